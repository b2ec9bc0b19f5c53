import { log } from '../../common/log'
import { t } from '../../i18n'
import { confirm } from './Dialog'

/** Explains what to do when the microphone can't be opened. `reason` tells what it is needed for. */
export function showMicrophoneHelp(
  error: unknown,
  reason: 'microphoneAccess' | 'microphoneAndVoiceAccess' = 'microphoneAccess',
) {
  log.warning('the microphone cannot be opened', 'AUDIO_RECORDER', error)
  const isRefused = error instanceof DOMException && error.name === 'NotAllowedError'
  return confirm({
    name: 'RequestPermissionDialog',
    title: t(isRefused ? 'allowVoiceAccess' : 'noMicrophone'),
    text: t(isRefused ? reason : 'noMicrophoneHint'),
    confirm: t('gotIt'),
    cancel: null,
  })
}
