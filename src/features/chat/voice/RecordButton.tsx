/*
 * Draws the round voice button from the state of the `ChatRecorder` and hands its pointer and
 * click events straight back to it. The button keeps no state: icon, label, colour and offset all
 * follow the recorder.
 */
import { observer } from 'mobx-react-lite'
import { t } from '../../../i18n'
import { Icon } from '../../../ui'
import type { ChatRecorder } from './ChatRecorder'

interface Props {
  recorder: ChatRecorder
  /** It is being pointed out. */
  isMeant?: boolean
}

/** Records while it is held, and follows the finger. After a tap, it sends. */
export const RecordButton = observer(({ recorder, isMeant }: Props) => {
  // Reading these inside the observer is what redraws the button as the finger moves.
  const { isOn, isHeld, isInCancelZone, slid } = recorder
  const isBright = isOn || isMeant
  // The cancel zone is tested first, since a recording button is bright too.
  const ground = isInCancelZone ? 'bg-danger-deep' : isBright ? 'bg-white text-ink' : 'bg-white/10 text-white/80'
  return (
    <button
      type="button"
      aria-label={t(isOn && !isHeld ? 'send' : 'recordVoice')}
      onPointerDown={recorder.onPress}
      onContextMenu={event => event.preventDefault()}
      onClick={recorder.onClick}
      style={{ translate: `${-slid}px` }}
      className={`relative my-[calc((1lh-1.375rem)/2)] flex size-48 shrink-0 touch-none items-center justify-center rounded-full transition-[scale,background-color] select-none ${ground} ${isHeld && isOn ? 'z-1 scale-125' : ''}`}
    >
      <Icon name={isInCancelZone ? 'trash-2' : isOn && !isHeld ? 'arrow-up' : 'mic'} stroke={isOn ? 2.25 : undefined} />
    </button>
  )
})
