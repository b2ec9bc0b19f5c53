import { makeAutoObservable } from 'mobx'
import { personas } from '../../characters'
import { settings } from '../../common/settings'
import { track } from '../../common/track'
import { t } from '../../i18n'
import { open } from '../../navigation'
import { copy } from '../../platform/clipboard'
import { saveChatConfig, savePermanentMemory, userManager } from '../../session'
import { confirm, toast } from '../../ui'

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

  async onToggleClickEnterToSend(keyboardReturnToSend: boolean) {
    track('SettingsSwitchClick', { switch_type: 'keyboard_return_to_send', status: keyboardReturnToSend })
    const { result, errorMsg } = await saveChatConfig({ keyboardReturnToSend })
    if (!result) toast.error(errorMsg || t('saveFailed'))
  }

  /** Explains the setting when it is switched on. */
  async onTogglePermanentMemory(isOn: boolean) {
    track('SettingsSwitchClick', { switch_type: 'permanent_memory', status: isOn })
    if (isOn) {
      track('PermanentMemoryDialogShow')
      const title = t('enablePermanentMemoryQuestion')
      const isSure = await confirm({ name: 'PermanentMemoryBottomSheet', title, text: t('autoMemoryHint') })
      track('PermanentMemoryDialogClick', { action: isSure ? 'enable' : 'close' })
      if (!isSure) return
    }
    const { result, errorMsg } = await savePermanentMemory(isOn)
    if (!result) toast.error(errorMsg || t('saveFailed'))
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
}
