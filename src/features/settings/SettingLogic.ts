/*
 * Carries out what the settings page can't do by opening another page alone. The chat switches
 * pass one changed field to switchSetting, while notices and memory have calls of their own and
 * are tracked here. Methods are bound, so the page can hand them to its rows as they are.
 */
import { makeAutoObservable } from 'mobx'
import { personas, switchMemory, switchSetting } from '../../characters'
import { settings } from '../../common/settings'
import { track } from '../../common/track'
import { t } from '../../i18n'
import { awayNotices } from '../../messaging'
import { appIcons } from '../../models'
import { open, openUrl } from '../../navigation'
import { copy } from '../../platform/clipboard'
import { findUpdate } from '../../platform/updates'
import { userManager } from '../../session'
import { busy, newerVersion, noticeNew, offerUpdate, toast } from '../../ui'

declare module '../../navigation' {
  interface Routes {
    '/setting': undefined
  }
}

export class SettingLogic {
  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
    track('SettingPageShow', { from: 'settings' })
    // The persona row shows the name of the global persona, which may be missing until this has
    // loaded.
    void personas().load()
    void noticeNew('app_icon', 'READ_APP_ICONS_DATA', appIcons)
  }

  /**
   * The setting goes by two names: the first argument in snake case, and the field of chatConfig
   * that changes. Both must fit each other.
   */
  onToggleClickEnterToSend(keyboardReturnToSend: boolean) {
    return switchSetting('keyboard_return_to_send', { keyboardReturnToSend })
  }

  onToggleAutoTextToVoice(autoTextToVoice: boolean) {
    return switchSetting('auto_text_voice_msg', { autoTextToVoice })
  }

  onToggleAudioNarration(audioNarration: boolean) {
    return switchSetting('audio_narration', { audioNarration })
  }

  onToggleIncomingCalls(incomingCalls: boolean) {
    return switchSetting('incoming_calls', { incomingCalls })
  }

  onToggleFolloweeFeatureNotify(followeeFeatureNotify: boolean) {
    return switchSetting('followee_feature_notify', { followeeFeatureNotify })
  }

  async onTogglePushNotifications(isOn: boolean) {
    // Tracked before the attempt, so the event tells what the user wanted even if the notices then
    // stay blocked.
    track('SettingsSwitchClick', { switch_type: 'push_notifications', status: isOn })
    if (!(await awayNotices.turn(isOn))) toast.warn(t('notificationsBlocked'), 5)
  }

  onTogglePermanentMemory(isOn: boolean) {
    track('SettingsSwitchClick', { switch_type: 'permanent_memory', status: isOn })
    return switchMemory(isOn)
  }

  onTapPersona() {
    track('PersonaClick', { from: 'settings_page' })
    void open('/persona')
  }

  onTapFeedback() {
    track('MailFeedbackClick', { from: 'setting' })
    void open('/feedback')
  }

  async onTapCheckForUpdates() {
    // The two sources are asked at the same time, under one sign of being busy.
    const [outcome, next] = await busy(Promise.all([findUpdate(), newerVersion()]))
    // One source is enough: an outcome of 'none' together with a newer version still leads to the
    // offer. Only without either does 'none' mean up to date, and whatever else comes back counts
    // as a failed check.
    if (outcome === 'found' || next) await offerUpdate(next)
    else if (outcome === 'none') toast.success(t('noUpdatesAvailable'))
    else toast.error(t('updateCheckFailed'))
  }

  openWebPage(path: '/privacy' | '/tos') {
    // The path brings its own leading slash, so it is joined to the address as it is.
    openUrl(settings.webUrl + path)
  }

  async onTapCopyUserId() {
    if (await copy(userManager.user.userId)) toast.success(t('uidCopied'))
    else toast.error(t('somethingWentWrongTryAgain'))
  }
}
