/*
 * Lets the user pick a chat and a picture for its icon, then add it to the home screen. Scrolling
 * the upper row sets the logic's index, and with it the pictures in the lower row; choosing one of
 * these changes the icon above. Only when `add` ends as manual does a hint appear below.
 */
import { observer } from 'mobx-react-lite'
import { t } from '../../../i18n'
import { Picture } from '../../../media'
import { displayName } from '../../../models'
import { page } from '../../../navigation'
import { Button, homeScreenHint, Screen } from '../../../ui'
import { AddChatWidgetLogic } from './AddChatWidgetLogic'

type Props = { logic: AddChatWidgetLogic }

export default page(AddChatWidgetLogic, ({ logic }) => (
  <Screen title={t('addToHomeScreen')} className="" bottom={<Button onClick={logic.add}>{t('add')}</Button>}>
    <Icons logic={logic} />
    <Photos logic={logic} />
    {logic.isManual && (
      <p role="status" className="px-32 pt-32 text-center text-14 text-balance text-white/80">
        {homeScreenHint()}
      </p>
    )}
  </Screen>
))

/** The chats as they will look on the home screen. The one in the middle is chosen. */
const Icons = observer(({ logic }: Props) => {
  const { bots, index, select, iconOf } = logic
  // A tap only scrolls; the scroll handler alone selects. Five icons of 144 can scroll by 576, so
  // at 300 the index is round(300 / 576 * 4) = 2. A single icon can't scroll, and `Math.max` then
  // prevents 0 / 0. Overscrolling may give -1, which `select` ignores.
  return (
    <div
      onScroll={({ currentTarget: { scrollLeft, scrollWidth, clientWidth } }) =>
        select(Math.round((scrollLeft / Math.max(1, scrollWidth - clientWidth)) * (bots.length - 1)))
      }
      className="flex snap-x snap-mandatory overflow-x-auto px-[calc(50%-4.5rem)] py-40"
    >
      {bots.map((bot, i) => (
        <button
          key={bot.userId}
          type="button"
          aria-pressed={i === index}
          onClick={({ currentTarget }) => currentTarget.scrollIntoView({ inline: 'center', behavior: 'smooth' })}
          className={`flex w-144 shrink-0 snap-center flex-col items-center gap-12 transition ${i === index ? '' : 'scale-82 opacity-50'}`}
        >
          <span className="size-112 overflow-hidden rounded-24 bg-white/5">
            <Picture src={iconOf(bot)} />
          </span>
          <span className="max-w-full truncate px-8 text-14">{displayName(bot)}</span>
        </button>
      ))}
    </div>
  )
})

/**
 * Compares with `chosen`, the whole picture, because the icon cut from it may have another
 * address. The addresses can be keys since `photos` has no duplicates.
 */
const Photos = observer(({ logic: { photos, chosen, choose } }: Props) => (
  <div className="flex gap-8 overflow-x-auto px-16 py-2">
    {photos.map((photo, i) => (
      <button
        key={photo}
        type="button"
        aria-label={`${t('photo')} ${i + 1}`}
        aria-pressed={photo === chosen}
        onClick={() => void choose(photo)}
        className="relative size-64 shrink-0 overflow-hidden rounded-12 bg-white/5 transition active:scale-96"
      >
        <Picture src={photo} className="object-cover object-top" />
        {photo === chosen && <i className="absolute inset-0 rounded-12 edge-bright" />}
      </button>
    ))}
  </div>
))
