import { observer } from 'mobx-react-lite'
import { t } from '../../../i18n'
import { Icon, Tip } from '../../../ui'
import type { ChatRecorder } from './ChatRecorder'

/** Records while it is held, and follows the finger. After a tap, it sends. */
export const RecordButton = observer(({ recorder }: { recorder: ChatRecorder }) => {
  const { isOn, isHeld, isInCancelZone, isTipShown, slid } = recorder
  const ground = isInCancelZone ? 'bg-danger-deep' : isOn ? 'bg-white text-ink' : 'bg-white/10 text-white/80'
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
      {isTipShown && !isOn && (
        <Tip above className="right-0 w-max max-w-221" point="right-20">
          {t('holdWhileSpeaking')}
        </Tip>
      )}
    </button>
  )
})
