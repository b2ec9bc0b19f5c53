/*
 * Shows a sideways scrolling row of tiles with the user's balances and remaining free uses. The
 * component reads observed values from the session and wallet, so tiles follow spending without a
 * reload. The balances open a page when tapped; the free uses are for reading only. Tiles that
 * depend on data not yet there are left out instead of showing a wrong 0.
 */
import { observer } from 'mobx-react-lite'
import { grouped, t } from '../../i18n'
import { open } from '../../navigation'
import { userManager } from '../../session'
import { Icon, type IconName, RedDot } from '../../ui'
import { quors, tasks } from '../../wallet'

/** What the user has, and what is still free today. */
export const AllowanceRow = observer(() => {
  const { gems } = userManager.user
  // Null means there is no amount to show and hides the tile, whereas 0 is shown.
  const { available } = quors()
  const { remaining, loaded } = userManager.quota
  const { unlimitedPhotos, photoCount, unlimitedVideos, videoCount } = remaining
  const { voiceMessageSeconds, voiceCallMinutes, msgTrailCount } = remaining
  // Most entries stay even at 0, but story modes appear only above 0. Seconds of voice are rounded
  // down to whole minutes, so 119 reads as 1. The icon also serves as the React key, so it must
  // differ between entries.
  const free: (readonly [icon: IconName, value: string | number, label: string])[] = [
    ['image', unlimitedPhotos ? '∞' : photoCount, t('photos')],
    ['play', unlimitedVideos ? '∞' : videoCount, t('moments')],
    ['audio-lines', t('minutes', Math.floor(voiceMessageSeconds / 60)), t('voice')],
    ['phone', t('minutes', voiceCallMinutes), t('call')],
    ...(msgTrailCount > 0 ? ([['book-open', msgTrailCount, t('storyModes')]] as const) : []),
  ]
  return (
    <dl className="-mx-16 flex gap-8 overflow-x-auto overscroll-x-contain px-16 pt-20">
      <Tile
        icon="gem"
        value={grouped(gems)}
        label={t('gems')}
        className="text-bright"
        onClick={() => open('/store', { from: 'mine_store' })}
        hasNews={tasks().claimable.length > 0}
      />
      {available !== null && (
        <Tile
          icon="coins"
          value={grouped(available)}
          label={t('quors')}
          className="text-gold"
          onClick={() => open('/availableQuors')}
        />
      )}
      {loaded && free.map(([icon, value, label]) => <Tile key={icon} icon={icon} value={value} label={label} />)}
    </dl>
  )
})

interface Props {
  icon: IconName
  value: string | number
  label: string
  /** For the icon. */
  className?: string
  /**
   * Without it the tile has no button and can't be focused.
   */
  onClick?: () => unknown
  hasNews?: boolean
}

/**
 * The label comes first in the markup, as a `dt` must precede its `dd`, and the reversed column
 * puts it below the value. The button is an empty layer over the whole tile, so it needs its own
 * label made of both texts.
 */
const Tile = ({ icon, value, label, className = 'text-white/80', onClick, hasNews }: Props) => (
  <div className="relative flex min-h-80 min-w-80 shrink-0 flex-col-reverse items-center justify-center rounded-12 bg-white/5">
    <dt className="px-8 text-12 text-white/50">{label}</dt>
    <dd className="flex flex-col items-center gap-4 text-14 font-medium">
      <Icon name={icon} size={22} className={className} />
      {value}
    </dd>
    {hasNews && <RedDot className="top-8 right-8" />}
    {onClick && (
      <button type="button" aria-label={`${label}: ${value}`} onClick={onClick} className="absolute inset-0" />
    )}
  </div>
)
