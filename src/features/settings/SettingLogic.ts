import { makeAutoObservable } from 'mobx'
import { personas, switchMemory } from '../../characters'
import { settings } from '../../common/settings'
import { track } from '../../common/track'
import { t } from '../../i18n'
import type { ChatConfigModel } from '../../models'
import { open } from '../../navigation'
import { copy } from '../../platform/clipboard'
import { saveChatConfig, userManager } from '../../session'
import { toast } from '../../ui'

declare module '../../navigation' {
  interface Routes {
    '/setting': undefined
  }
}

export class SettingLogic {
  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
    track('SettingPageShow', { from: 'settings' })
    void personas().load()
  }

  onToggleClickEnterToSend(keyboardReturnToSend: boolean) {
    return this.#save('keyboard_return_to_send', { keyboardReturnToSend })
  }

  onToggleAutoTextToVoice(autoTextToVoice: boolean) {
    return this.#save('auto_text_voice_msg', { autoTextToVoice })
  }

  onToggleAudioNarration(audioNarration: boolean) {
    return this.#save('audio_narration', { audioNarration })
  }

  onToggleIncomingCalls(incomingCalls: boolean) {
    return this.#save('incoming_calls', { incomingCalls })
  }

  onTogglePermanentMemory(isOn: boolean) {
    track('SettingsSwitchClick', { switch_type: 'permanent_memory', status: isOn })
    return switchMemory(isOn)
  }

  onTapPersona() {
    track('PersonaClick', { from: 'settings_page' })
    void open('/persona')
  }

  openWebPage(path: '/privacy' | '/tos') {
    window.open(settings.webUrl + path, '_blank', 'noopener')
  }

  async onTapCopyUserId() {
    if (await copy(userManager.user.userId)) toast.success(t('uidCopied'))
    else toast.error(t('somethingWentWrongTryAgain'))
  }

  async #save(switch_type: string, values: Partial<ChatConfigModel>) {
    track('SettingsSwitchClick', { switch_type, status: Object.values(values)[0] === true })
    const { result, errorMsg } = await saveChatConfig(values)
    if (!result) toast.error(errorMsg || t('saveFailed'))
  }
}
