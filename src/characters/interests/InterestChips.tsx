/*
 * Draws the interest catalogue held by `interestsManager` as chips, with shimmering shapes until
 * it has come and a retry view after a failure. The choice itself lives with the parent: a click
 * builds a new array and hands it to `onChange`, and the chips change only when `chosen` comes
 * back updated.
 */
import { observer } from 'mobx-react-lite'
import { t } from '../../i18n'
import { Chip, Icon, NetworkErrorView, toast } from '../../ui'
import { tagName } from '../tagName'
import { interestsManager } from './InterestsManager'

const mostInterests = 8

interface Props {
  chosen: readonly string[]
  onChange: (chosen: string[]) => void
}

/** The interests to choose from. */
export const InterestChips = observer(({ chosen, onChange }: Props) => {
  const { interests, hasCome, failed } = interestsManager
  // Removal is tried first, so a chosen chip can be taken back even at the limit; with eight
  // chosen, a ninth only brings the toast.
  const toggle = (id: string) => {
    if (chosen.includes(id)) onChange(chosen.filter(other => other !== id))
    else if (chosen.length < mostInterests) onChange([...chosen, id])
    else toast.warn(t('pickUpToTags', mostInterests))
  }
  return (
    <>
      {failed && <NetworkErrorView onRetry={() => interestsManager.load()} />}
      <div className="flex flex-wrap gap-x-8 gap-y-12">
        {!hasCome && !failed && <ChipShapes />}
        {interests.map(({ interest_id, interest, icon_url }) => (
          <Chip
            key={interest_id}
            label={tagName(interest)}
            icon={icon_url ? <img src={icon_url} alt="" className="size-18" /> : <Icon name="sparkles" size={18} />}
            chosen={chosen.includes(interest_id)}
            onClick={() => toggle(interest_id)}
          />
        ))}
      </div>
    </>
  )
})

const ChipShapes = () => (
  <div role="status" aria-label={t('loading')} className="contents">
    {Array.from({ length: 18 }, (_, i) => (
      <i key={i} className={`h-40 rounded-full shimmer ${['w-112', 'w-104', 'w-96'][i % 3]}`} />
    ))}
  </div>
)
