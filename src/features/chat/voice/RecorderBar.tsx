/*
 * Lays out the bar of a running voice recording: a blinking dot or a delete button, the time, the
 * live wave, and then a hint or a pause button. It keeps no state and switches its parts on
 * `isHeld` and on what the inner recorder tells; the buttons call back into the `ChatRecorder`.
 */
import { observer } from 'mobx-react-lite'
import { durationLabel } from '../../../common/durationLabel'
import { t } from '../../../i18n'
import { Icon, IconButton } from '../../../ui'
import type { ChatRecorder } from './ChatRecorder'
import { LiveWave } from './LiveWave'

/** Stands in place of the field while the user speaks. */
export const RecorderBar = observer(
  ({ recorder: { recorder, isHeld, isInCancelZone, slid, pause, remove } }: Props) => {
    // Either flag stops the wave, and `isDone` also takes the pause button away. The hint fades
    // with the finger: at a `slid` of 56 its opacity is 1 - 56 / 112 = 0.5.
    const { isPaused, isDone } = recorder
    return (
      <div
        className={`absolute inset-y-0 right-56 left-0 flex items-center gap-8 overflow-hidden rounded-24 pr-4 transition-colors [animation:appear_200ms] ${isInCancelZone ? 'bg-danger-deep/48' : 'bg-white/10'}`}
      >
        {isHeld ? (
          <i className="ml-20 size-10 shrink-0 rounded-full bg-danger [animation:blink_1s_infinite]" />
        ) : (
          <IconButton name="trash-2" size={20} label={t('delete')} onClick={remove} className="-mr-8" />
        )}
        <span role="timer" className="shrink-0 text-16 font-medium tabular-nums">
          {durationLabel(recorder.seconds)}
        </span>
        <LiveWave levels={recorder.levels} isPaused={isPaused || isDone} />
        {isHeld && (
          <span
            className="flex shrink-0 items-center gap-2 pr-12 text-14 text-white/64"
            style={{ opacity: 1 - slid / 112 }}
          >
            <Icon name="chevron-left" size={16} />
            {t('slideToCancel')}
          </span>
        )}
        {!isHeld && !isDone && (
          <IconButton
            name={isPaused ? 'mic' : 'pause'}
            size={20}
            label={t(isPaused ? 'resumeRecording' : 'pause')}
            onClick={pause}
          />
        )}
      </div>
    )
  },
)

interface Props {
  recorder: ChatRecorder
}
