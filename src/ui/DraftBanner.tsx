/*
 * Draws one wide button with a small stack of covers, a label and the number of drafts. The row is
 * reversed, so the first cover lies furthest right and each later one overlaps it by 20 of its 28
 * units: three covers take 28 + 8 + 8 = 44.
 */
import { observer } from 'mobx-react-lite'
import { t } from '../i18n'
import { Picture } from '../media'
import { Icon } from './Icon'

interface Props {
  /**
   * Shown as given, independent of `covers`, whose empty entries are drawn as a pencil.
   */
  count: number
  /** The pictures of the drafts; the first three are shown. */
  covers: readonly string[]
  onClick: () => unknown
}

/** Leads to what the user has begun to make. */
export const DraftBanner = observer(({ count, covers, onClick }: Props) => (
  <button
    type="button"
    onClick={onClick}
    className="flex min-h-56 w-full items-center gap-12 rounded-16 bg-white/5 px-16 text-left transition active:scale-96"
  >
    <span className="flex flex-row-reverse">
      {covers.slice(0, 3).map((cover, i) => (
        <span
          key={i}
          className="relative -ml-20 flex size-28 items-center justify-center overflow-hidden rounded-8 border border-raised bg-lifted last:ml-0"
        >
          {cover ? <Picture src={cover} className="object-cover object-top" /> : <Icon name="pencil" size={14} />}
        </span>
      ))}
    </span>
    <span className="flex-1 text-16 font-medium">{t('drafts')}</span>
    <span className="text-14 text-white/50">{count}</span>
    <Icon name="chevron-right" size={20} className="text-white/50" />
  </button>
))
