import { log } from '../../common/log'
import { t } from '../../i18n'
import { confirm } from './Dialog'

/** Explains what to do when the microphone can't be opened. */
export function showMicrophoneHelp(error: unknown) {
  log.warning('the microphone cannot be opened', 'AUDIO_RECORDER', error)
  const isRefused = error instanceof DOMException && error.name === 'NotAllowedError'
  return confirm({
    name: 'RequestPermissionDialog',
    title: t(isRefused ? 'allowVoiceAccess' : 'noMicrophone'),
    text: t(isRefused ? 'microphoneAccess' : 'noMicrophoneHint'),
    confirm: t('gotIt'),
    cancel: null,
  })
}
