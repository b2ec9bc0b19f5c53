import { observer } from 'mobx-react-lite'
import { knowsFilms } from '../../../generation'
import { t } from '../../../i18n'
import { Icon, RedDot } from '../../../ui'

/** Has the photo beside it come alive. */
export const FilmButton = observer(({ onClick }: { onClick: () => unknown }) => (
  <button
    type="button"
    aria-label={t('createVideo')}
    title={t('createVideo')}
    onClick={onClick}
    className="tap relative flex size-32 shrink-0 items-center justify-center rounded-full bg-black/32 transition active:scale-96"
  >
    <Icon name="clapperboard" size={16} />
    {!knowsFilms.get() && <RedDot className="top-0 right-0" />}
  </button>
))
