import { observer } from 'mobx-react-lite'
import { type MouseEvent, type ReactNode, useEffect, useLayoutEffect, useRef } from 'react'
import { followFinger } from '../../common/followFinger'
import { t } from '../../i18n'
import { displayName, type Media, type UserModel } from '../../models'
import { navigation } from '../../navigation'
import { Avatar, Icon, IconButton, type IconName, press } from '../../ui'
import { fly, placeOf } from './flight'

interface Props {
  /** The one that is shown, in the element that is `aria-current`. It flies out of its place on the page below. */
  picture: Media | undefined
  /** Aborts when the page closes. */
  gone: AbortSignal
  onTap: (event: MouseEvent) => unknown
  onHold?: () => unknown
  /** Whether a finger that moves down may pull the picture away. */
  mayPull: (event: PointerEvent) => boolean
  /** What stands above the pictures. */
  controls: ReactNode
  children: ReactNode
}

/** Shows pictures in full. Whoever pulls them down is done with them. */
export const Viewer = observer(({ picture, gone, onTap, onHold, mayPull, controls, children }: Props) => {
  const viewer = useRef<HTMLDivElement>(null)
  const ground = useRef<HTMLDivElement>(null)
  const bars = useRef<HTMLDivElement>(null)
  const stage = useRef<HTMLDivElement>(null)
  const shown = useRef(picture)
  shown.current = picture

  /** Before the page below is seen, the small picture there goes, as it can't be in two places at once. */
  const uncovered = useRef<HTMLImageElement>(undefined)
  const uncover = () => {
    const place = shown.current && placeOf(shown.current, viewer.current!)
    uncovered.current?.style.removeProperty('visibility')
    place?.style.setProperty('visibility', 'hidden')
    uncovered.current = place
    return place
  }

  useLayoutEffect(() => {
    const flies = (isBack: boolean) => {
      const place = uncover()
      const box = stage.current!.querySelector('[aria-current=true]') ?? stage.current!
      fly(stage.current!, box, place, isBack)
    }
    flies(false)
    gone.addEventListener('abort', () => flies(true))
  }, [])

  useEffect(() => dragAway(stage.current!, [ground.current!, bars.current!], { begins: mayPull, uncover }), [])
  useEffect(() => () => void uncovered.current?.style.removeProperty('visibility'), [])

  return (
    <div ref={viewer} className="relative h-full overflow-hidden">
      <div ref={ground} className="veil-enter absolute inset-0 bg-black in-data-closing:veil-leave" />
      <div ref={stage} {...press(onTap, onHold)} className="relative size-full">
        {children}
      </div>
      <div ref={bars} className="veil-enter in-data-closing:veil-leave">
        {controls}
      </div>
    </div>
  )
})

interface Pull {
  begins: (event: PointerEvent) => boolean
  /** The page below will be seen. */
  uncover: () => unknown
}

/** Bypasses React to follow the finger at once. */
const dragAway = (stage: HTMLElement, around: readonly HTMLElement[], { begins, uncover }: Pull) => {
  const move = (offset: number) => {
    if (offset && !stage.style.transform) uncover()
    const part = Math.min(1, offset / stage.clientHeight)
    stage.style.transform = offset ? `translateY(${offset}px) scale(${1 - 0.3 * part})` : ''
    for (const { style } of around) style.opacity = offset ? String(1 - part) : ''
  }
  return followFinger(stage, 'down', {
    begins,
    moves: move,
    ends: (offset, speed) => {
      if (offset > far || speed > fast) return void navigation.back()
      stage.animate({ transform: [stage.style.transform || 'none', 'none'] }, { duration: 200, easing: 'ease-out' })
      move(0)
    },
  })
}
/** In pixels, and pixels per millisecond. */
const [far, fast] = [140, 0.6]

interface BarProps {
  /** Which of how many is shown. Of several kinds, the one that is shown has a `number`. */
  places?: readonly Place[]
  /** Who shows it, in place of that. */
  bot?: UserModel
  /** Controls on the right. */
  children: ReactNode
}

interface Place {
  icon?: IconName
  number?: number
  count: number
}

export const ViewerBar = ({ places = [], bot, children }: BarProps) => (
  <header className="absolute inset-x-8 top-[max(env(safe-area-inset-top),0.5rem)] flex items-center justify-between">
    <div className="flex min-w-0 flex-1 items-center gap-8">
      <IconButton
        name="chevron-left"
        stroke={2.25}
        label={t('back')}
        onClick={() => navigation.back()}
        className="glass"
      />
      {bot && (
        <>
          <Avatar src={bot.avatarUrl} size={32} />
          <b className="truncate text-14 font-medium text-shadow-photo">{displayName(bot)}</b>
        </>
      )}
    </div>
    {places.some(({ count }) => count > 1) && (
      <span className="glass flex items-center gap-12 rounded-full px-12 py-4 text-14 font-medium tabular-nums">
        {places.map(({ icon, number, count }) => (
          <span key={icon ?? ''} className={`flex items-center gap-4 ${number ? '' : 'text-white/50'}`}>
            {icon && <Icon name={icon} size={14} />}
            {number ? `${number}/${count}` : count}
          </span>
        ))}
      </span>
    )}
    <div className="flex flex-1 justify-end gap-8">{children}</div>
  </header>
)
