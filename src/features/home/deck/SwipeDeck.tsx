import { observer } from 'mobx-react-lite'
import { useDeferredValue, useEffect, useRef, useState } from 'react'
import { followFinger } from '../../../common/followFinger'
import { t } from '../../../i18n'
import { displayName } from '../../../models'
import { transitionTime } from '../../../navigation'
import { Dots, Icon, MessageBar, NetworkErrorView, Notice } from '../../../ui'
import { SwipeCard } from './SwipeCard'
import type { SwipeDeckController } from './SwipeDeckController'
import { watchPicture } from './watchPicture'
import './deck.css'

type Props = { logic: SwipeDeckController }

/** In pixels: pulling the first card down this far reloads the deck. */
const pullDistance = 150
/** In pixels per millisecond: above this speed, the distance no longer matters. */
const fast = 0.3

/**
 * A stack of cards. Passed cards move up and can be pulled down again. Only the cards near the top are rendered, the
 * next ones with their pictures, so that they appear at once. Texts and buttons are added once a card rests, so that
 * fast swiping never waits for them.
 */
export const SwipeDeck = observer(({ logic }: Props) => {
  const deck = useRef<HTMLElement>(null)
  // It comes first, so that it can keep two fingers from moving the card.
  useEffect(() => watchPicture(deck.current!, logic), [])
  useEffect(() => moveWithFinger(deck.current!, logic), [])
  useEffect(() => moveWithKeysAndWheel(deck.current!, logic), [])

  const { cards, index } = logic
  // Render the card after next once the animation has started.
  const last = useDeferredValue(index) + 2
  const near = [...new Set([index - 1, index, index + 1, last])].filter(at => at >= 0 && at <= cards.length)
  const resting = useResting(logic.current?.userId)
  return (
    <div className="relative h-full">
      <section
        ref={deck}
        aria-label={t('forYou')}
        className="relative isolate h-full touch-pan-x overflow-hidden select-none"
      >
        {near.map(at => (
          <div
            key={cards[at]?.userId ?? 'end'}
            data-place={at - index}
            style={{ zIndex: -at }}
            className={`absolute inset-0 transition-[translate,scale] duration-300 will-change-[translate] ${at < index ? '-translate-y-full' : at > index ? 'scale-94' : ''}`}
          >
            {cards[at] ? (
              <SwipeCard bot={cards[at]} logic={logic} isResting={cards[at].userId === resting} />
            ) : (
              <div className="flex h-full items-center justify-center rounded-b-24 bg-raised">
                {at === index && <AfterLastCard logic={logic} />}
              </div>
            )}
          </div>
        ))}
        {logic.showGuide && logic.current && <SwipeGuide />}
      </section>
      {logic.current && <DeckInputBar logic={logic} />}
    </div>
  )
})

/** The id of the top card once it rests. */
function useResting(id: string | undefined): string | undefined {
  const [resting, setResting] = useState(id)
  useEffect(() => {
    const timer = setTimeout(setResting, transitionTime, id)
    return () => clearTimeout(timer)
  }, [id])
  return resting
}

/**
 * Stays in place while the cards move behind it. While the user writes, the deck is locked, and a tap on it closes the
 * keyboard.
 */
const DeckInputBar = observer(({ logic: { input, current, isWatched } }: Props) => (
  <>
    {input.field.hasFocus && <div className="absolute inset-0" />}
    <div className={`absolute inset-x-16 bottom-20 transition ${isWatched ? 'opacity-0' : ''}`}>
      <MessageBar
        controller={input.field}
        label={t('chatWith', displayName(current!))}
        sendLabel={t('chatNow')}
        canSend={input.field.canBeSent}
        onSend={input.openChatWithInput}
        sendsByKey
        ground="bg-white/20 backdrop-blur-md"
      />
    </div>
  </>
))

/** Shown until the first touch. */
const SwipeGuide = () => (
  <div className="pointer-events-none absolute inset-0 flex flex-col items-center justify-center rounded-b-24 bg-black/50 pb-240">
    <Icon name="chevron-up" size={64} className="-mb-40 [animation:lift_1.2s_infinite]" />
    <Icon name="chevron-up" size={64} className="[animation:lift_1.2s_160ms_infinite]" />
    <p className="text-24 font-bold">{t('swipeToNext')}</p>
  </div>
)

/** Shows whether the next cards are loading, have failed, or don't exist. */
const AfterLastCard = observer(({ logic }: Props) => {
  const { failure, next } = logic.list
  if (failure) return <NetworkErrorView errorCode={failure.errorCode} onRetry={() => logic.list.loadNext()} />
  if (next !== null) return <Dots className="text-bright" />
  return (
    <Notice
      icon="sparkles"
      title={<span className="whitespace-pre-line">{t('moreProfilesComingSoon')}</span>}
      action={t('refresh')}
      onAction={logic.reloadFromFirstCard}
    />
  )
})

function moveWithFinger(deck: HTMLElement, logic: SwipeDeckController) {
  const cardAt = (place: number) => deck.querySelector<HTMLElement>(`[data-place="${place}"]`)
  let moved: HTMLElement[] = []
  let height = 0
  const move = (card: HTMLElement | null, translate: string, scale = '') => {
    if (!card) return
    if (!moved.includes(card)) moved.push(card)
    Object.assign(card.style, { transition: 'none', translate, scale })
  }
  /** The finger has turned back. Leave cards alone that are still moving from an earlier swipe. */
  const rest = (card: HTMLElement | null) => card && moved.includes(card) && move(card, '')
  return followFinger(deck, 'y', {
    mouse: true,
    begins() {
      logic.dismissGuide()
      height = deck.clientHeight
      return !logic.isRefreshing
    },
    moves(offset) {
      logic.watch(false)
      deck.dataset.dragging = ''
      const isLast = !logic.current
      if (offset < 0) {
        move(cardAt(0), `0 ${isLast ? offset / 5 : offset}px`)
        move(cardAt(1), '', String(0.94 + 0.06 * Math.min(1, -offset / height)))
        rest(cardAt(-1))
      } else if (logic.index > 0) {
        move(cardAt(-1), `0 ${offset - height}px`)
        rest(cardAt(0))
        rest(cardAt(1))
      } else {
        for (const place of [0, 1, 2]) move(cardAt(place), `0 ${offset / 3}px`)
        logic.setPullReady(offset >= pullDistance)
      }
    },
    ends(offset, speed) {
      delete deck.dataset.dragging
      for (const card of moved) Object.assign(card.style, { transition: '', translate: '', scale: '' })
      moved = []
      logic.setPullReady(false)
      const isFar = Math.abs(offset) > height / 4
      const goes = Math.abs(speed) > fast ? Math.sign(speed) === Math.sign(offset) : isFar
      if (logic.index === 0 && offset >= pullDistance) void logic.reloadFromFirstCard()
      else if (goes && offset < 0) logic.next()
      else if (goes) logic.previous()
    },
  })
}

/** In milliseconds: wheel events within this time belong to the same movement. */
const sameTurn = 150

function moveWithKeysAndWheel(deck: HTMLElement, logic: SwipeDeckController) {
  const gone = new AbortController()
  const { signal } = gone
  let lastTurn = 0
  const move = (down: boolean) => (down ? logic.next() : logic.previous())
  addEventListener(
    'keydown',
    event => {
      if (deck.closest('[inert]') || (event.key !== 'ArrowDown' && event.key !== 'ArrowUp')) return
      if (event.target instanceof HTMLTextAreaElement) return
      event.preventDefault()
      move(event.key === 'ArrowDown')
    },
    { signal },
  )
  deck.addEventListener(
    'wheel',
    ({ deltaX, deltaY, timeStamp }) => {
      const isNew = timeStamp - lastTurn > sameTurn
      lastTurn = timeStamp
      if (isNew && Math.abs(deltaY) > Math.abs(deltaX)) move(deltaY > 0)
    },
    { signal, passive: true },
  )
  return () => gone.abort()
}
