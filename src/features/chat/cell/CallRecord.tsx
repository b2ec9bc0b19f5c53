import { observer } from 'mobx-react-lite'
import { currentCall } from '../../../calls'
import { durationLabel } from '../../../common/durationLabel'
import { t } from '../../../i18n'
import { callTitle, VoiceCallStatusType, voiceCallContent } from '../../../models'
import { Icon } from '../../../ui'
import type { BodyProps } from './Words'

/** That the two have talked on the phone, and for how long, or that one of them wanted to. */
export const CallRecord = observer(({ message }: BodyProps) => {
  const call = voiceCallContent(message)
  const { status, duration, voiceCallId } = call
  const isFinished = status === VoiceCallStatusType.finished
  const isTaken = isFinished || currentCall()?.id === voiceCallId
  return (
    <span className="flex items-center gap-8">
      <Icon name={isTaken ? 'phone' : 'phone-missed'} size={16} />
      {t(isTaken ? 'voiceCall' : callTitle(call))}
      {isFinished && <span className="text-white/64 tabular-nums">{durationLabel(duration)}</span>}
    </span>
  )
})
