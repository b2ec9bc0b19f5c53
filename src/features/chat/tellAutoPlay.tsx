import { rich } from '../../i18n'
import { open } from '../../navigation'
import { toast } from '../../ui'

/** Says that characters speak by themselves from now on, and leads to where that can be changed. */
export const tellAutoPlay = () =>
  toast.show({
    kind: 'success',
    text: rich(
      'autoPlayVoiceIsOn',
      words => <b className="font-medium">{words}</b>,
      words => <u>{words}</u>,
    ),
    seconds: 6,
    onClick: () => open('/setting'),
  })
