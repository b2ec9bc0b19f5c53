/*
 * Stacks the reading page: the scenery, a button over the full page that goes on with the story,
 * and on top a layer with the header and the body. That layer lets pointers through except where a
 * part asks for them, so a tap on an empty place reaches the button. The body chooses its view by
 * the phase of the stage, and handlers on the root hide the layer while a finger is held down.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useRef } from 'react'
import { t } from '../../../i18n'
import { hueStyle } from '../../../media'
import { novelCover } from '../../../models'
import { navigation, page } from '../../../navigation'
import { userManager } from '../../../session'
import { Dots, Icon, IconButton, Notice, whenHeld } from '../../../ui'
import { Choices } from './Choices'
import { NovelChatLogic } from './NovelChatLogic'
import { RoleChoice } from './RoleChoice'
import { Scenery } from './Scenery'
import { sparkleAtTaps } from './sparkles/sparkle'
import { OpeningView, TextBox } from './TextBox'

type Props = { logic: NovelChatLogic }

export default page(NovelChatLogic, ({ logic }) => {
  const { novel, isAlone, stage } = logic
  const root = useRef<HTMLDivElement>(null)
  // The effect runs after mounting, so the root element is there. What sparkleAtTaps returns is
  // handed to React as the cleanup.
  useEffect(() => sparkleAtTaps(root.current!), [])
  const finger = useFinger(logic)
  return (
    <div
      ref={root}
      {...finger}
      className="veil-hue relative h-full overflow-clip bg-(--veil) select-none"
      style={hueStyle(novel ? novelCover(novel) : '')}
    >
      <Scenery logic={logic} />
      <button
        type="button"
        aria-label={t('tapToContinue')}
        onClick={logic.tap}
        className="absolute inset-0 size-full"
      />
      <div
        className={`pointer-events-none absolute inset-0 flex flex-col pt-[max(env(safe-area-inset-top),0.5rem)] transition-opacity duration-150 ${isAlone ? 'opacity-0' : ''}`}
        inert={isAlone}
      >
        <header className="pointer-events-auto flex min-h-44 shrink-0 items-center text-shadow-photo">
          <IconButton name="chevron-left" stroke={2.25} label={t('back')} onClick={() => navigation.back()} />
          <h1 className="min-w-0 flex-1 truncate text-16 font-bold">{stage.phase === 'opening' ? '' : novel?.title}</h1>
          {userManager.isOffline && (
            <span role="status" aria-label={t('noConnection')}>
              <Icon name="wifi-off" size={18} />
            </span>
          )}
          <IconButton name="ellipsis" label={t('more')} onClick={logic.openSettings} className="mr-6" />
        </header>
        <Body logic={logic} />
      </div>
    </div>
  )
})

const Body = observer(({ logic }: Props) => {
  const { phase } = logic.stage
  // Asked before the phase, because loading can fail while the phase is still 'pageLoading', and
  // the dots would then hide the button to retry. logic.load clears hasFailed before it tries
  // again.
  if (logic.hasFailed)
    return (
      <div className="pointer-events-auto m-auto">
        <Notice icon="book-open" text={t('loadNovelFailed')} action={t('retry')} onAction={logic.load} />
      </div>
    )
  if (phase === 'pageLoading' || phase === 'restarting') return <Dots className="flex-1" />
  if (phase === 'opening') return <OpeningView logic={logic} />
  if (phase === 'identitySelection') return <RoleChoice logic={logic} />
  // One branch for both phases keeps the view mounted while an answer is sent and when sending is
  // over.
  if (phase === 'choices' || phase === 'sending') return <Choices logic={logic} />
  // Left for the phases in which a line, the reader's reply or the wait for the next line fills
  // the box.
  return <TextBox logic={logic} />
})

/** While a finger rests on the page, only the picture is there. Lifting it is no tap. */
function useFinger(logic: NovelChatLogic) {
  // A ref, since the click must see the value at once and a change needs no new drawing.
  const isHeld = useRef(false)
  const end = () => logic.setAlone(false)
  return {
    onPointerDown(event: React.PointerEvent) {
      // Cleared at each press: a hold that ends without a click would otherwise swallow the next
      // tap.
      isHeld.current = false
      if (!logic.canBeAlone) return
      whenHeld(event, () => {
        isHeld.current = true
        logic.setAlone(true)
      })
    },
    onPointerUp: end,
    onPointerCancel: end,
    // The click comes after the finger is lifted. Stopping it at the root in the capture phase
    // keeps it from the button below and from onClick, so a hold never goes on with the story.
    onClickCapture(event: React.MouseEvent) {
      if (isHeld.current) event.stopPropagation()
      isHeld.current = false
    },
    /** The words of a line can be scrolled, so they lie above the button. */
    onClick: ({ target }: React.MouseEvent) => (target as Element).closest('article') && logic.tap(),
    // A long press would otherwise open the browser's own menu over the picture.
    onContextMenu: (event: React.MouseEvent) => event.preventDefault(),
  }
}
