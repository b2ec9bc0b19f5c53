import { observer } from 'mobx-react-lite'
import { t } from '../../../i18n'
import { Icon } from '../../../ui'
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
      {isTipShown && (
        <span
          role="status"
          className="pointer-events-none absolute right-0 bottom-full mb-10 rounded-12 rounded-br-8 bg-toast px-12 py-8 text-14 font-medium whitespace-nowrap shadow-float [animation:rise_300ms_var(--ease-out)]"
        >
          {t('holdWhileSpeaking')}
        </span>
      )}
    </button>
  )
})
