/*
 * Draws the characters as a row that snaps and seems endless. The list is rendered three times,
 * the view starts at the middle copy, and whenever scrolling ends near either side it is moved by
 * exactly one copy to the same character. Tapping a card's picture or its button reports the
 * character through `onMeet`.
 */
import { useLayoutEffect, useRef } from 'react'
import { MessageCount } from '../../../characters'
import type { OnboardingBot } from '../../../contract'
import { t } from '../../../i18n'
import { Picture } from '../../../media'
import { Button } from '../../../ui'
import '../account.css'

interface Props {
  bots: readonly OnboardingBot[]
  onMeet: (bot: OnboardingBot) => unknown
}

/** Characters side by side. There is no last one: after it, the first comes again. */
export const CharacterCarousel = ({ bots, onMeet }: Props) => {
  const box = useRef<HTMLUListElement>(null)
  // A single character isn't repeated. `length` then finds no second round and returns 0, which
  // switches the jumping off.
  const rounds = bots.length > 1 ? [0, 1, 2] : [0]
  /** From one round to the next. */
  const length = () => {
    // Measures from the first card to its copy in the next round, for four characters from child 0
    // to child 4. This includes the gaps between cards, which a sum of widths would miss.
    const [first, next] = [box.current?.children[0], box.current?.children[bots.length]] as HTMLElement[]
    return first && next ? next.offsetLeft - first.offsetLeft : 0
  }
  // Has no dependencies, so each render of the carousel returns to the start of the middle round.
  // As a layout effect it does so before the browser paints, and the first round doesn't flash up.
  useLayoutEffect(() => {
    if (box.current) box.current.scrollLeft = length()
  })
  // Runs when scrolling has ended, so that it doesn't disturb a swipe under way.
  const stayInTheMiddle = () => {
    const { current } = box
    const [one, at] = [length(), current?.scrollLeft ?? 0]
    if (!current || !one) return
    // With rounds 1000 wide, 400 becomes 1400 and 1600 becomes 600, while 500 to 1500 stays. The
    // same character is at both places, so the jump can't be seen.
    if (at < one / 2) current.scrollLeft = at + one
    else if (at > 1.5 * one) current.scrollLeft = at - one
  }
  return (
    <ul
      ref={box}
      onScrollEnd={stayInTheMiddle}
      className="flex min-h-0 flex-1 snap-x snap-mandatory gap-12 overflow-x-auto px-[7%] [scrollbar-width:none]"
    >
      {rounds.flatMap(round =>
        bots.map(bot => (
          <li
            key={`${round} ${bot.botId}`}
            className="flex w-[86%] shrink-0 snap-center flex-col overflow-hidden rounded-24 bg-raised supports-[animation-timeline:view()]:[animation:fade-aside_linear_both] supports-[animation-timeline:view()]:[animation-timeline:view(inline)]"
          >
            <Card bot={bot} onMeet={onMeet} />
          </li>
        )),
      )}
    </ul>
  )
}

/**
 * The thumbnail is preferred, with the full background in its place if there is none.
 */
const Card = ({ bot, onMeet }: { bot: OnboardingBot; onMeet: Props['onMeet'] }) => (
  <>
    <button
      type="button"
      aria-label={bot.name}
      onClick={() => onMeet(bot)}
      className="relative min-h-0 flex-1 text-left"
    >
      <Picture src={bot.backgroundThumbnailUrl || bot.backgroundUrl} className="object-cover object-top" />
      <span className="veil-bottom absolute inset-x-0 bottom-0 flex items-end gap-8 px-16 pt-72 pb-4 [--veil:var(--color-raised)]">
        <b className="line-clamp-2 min-w-0 flex-1 text-24">{bot.name}</b>
        <MessageCount count={bot.chatMsgCount} className="bg-black/32" />
      </span>
    </button>
    <p dir="auto" className="line-clamp-4 px-16 pt-4 text-14 text-white/80">
      {bot.shortBio}
    </p>
    <Button icon="message-circle" onClick={() => onMeet(bot)} className="m-16">
      {t('chatNow')}
    </Button>
  </>
)
