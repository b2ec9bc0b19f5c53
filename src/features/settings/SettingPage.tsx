/*
 * Lists the settings in groups of rows. What a row shows is read from where it is kept: the user
 * of the session, the personas, the chat filter, the notices or the languages. Rows that only lead
 * elsewhere open their route directly, while those that track an event or take several steps call
 * SettingLogic. The chat filter, the installation and the choice of whom to show have functions of
 * their own. Several rows depend on what the platform, the test group or the account allows.
 */
import { arm } from '../../analytics'
import { changeShowMe, personas, showMeLabel } from '../../characters'
import { isForTesters, packageInfo } from '../../common/packageInfo'
import { currentLocale, findLanguage, t } from '../../i18n'
import { awayNotices, chatFilter, conversations } from '../../messaging'
import { iconUrl } from '../../models'
import { open, page } from '../../navigation'
import { canChooseIcon, hasHomeScreen } from '../../platform/homeScreen'
import { notices } from '../../platform/notices'
import { answerLanguage, appIcon, userManager } from '../../session'
import { askToInstall, Entry, Icon, NewDot, RowGroup, Screen, SwitchEntry } from '../../ui'
import { SettingLogic } from './SettingLogic'

/**
 * The row for push notices has three cases. If permission() is null and there is a home screen, a
 * plain entry asks the user to install the app, with a text about notices. If it is null and there
 * is no home screen, the row is missing. Any other value brings the switch, so a refused
 * permission still shows one, and turning it on can end in the warning from the logic. The two
 * conditions exclude each other and must go on doing so, or the row would appear twice.
 */
export default page(SettingLogic, ({ logic }) => {
  // The switches show chatConfig and hold no value of their own; a toggle hands the wanted value
  // to the logic, and the row changes once the user's data does. The gem beside the account
  // depends on accountBindingReward > 0, not on the bare number, since React would draw a 0 as
  // text.
  const { userId, showMeType, chatConfig, accountBindingReward } = userManager.user
  // The first row wraps askToInstall in a function because it takes an optional text, and whatever
  // a row passes to its handler must not arrive as that text. The two language rows differ: one
  // shows the language of the characters' answers, the other that of the app. Adding a chat to the
  // home screen needs both a home screen and at least one visible conversation. Permanent memory
  // appears only in the 'Old' arm of its test, the filter switch only if the filter can be off,
  // and the debug tools only for testers.
  return (
    <Screen title={t('settings')}>
      {hasHomeScreen() && (
        <RowGroup>
          <Entry icon="download" label={t('installApp')} onClick={() => askToInstall()} />
        </RowGroup>
      )}
      <RowGroup title={t('accountAndLogin')}>
        <Entry
          icon="user"
          label={t('myAccount')}
          value={accountBindingReward > 0 && <Icon name="gem" size={20} className="text-bright" />}
          onClick={() => open('/myAccount')}
        />
        <Entry icon="smartphone" label={t('devices')} onClick={() => open('/devices')} />
        <Entry icon="drama" label={t('persona')} value={personas().global?.name} onClick={logic.onTapPersona} />
      </RowGroup>
      <RowGroup title={t('chat')}>
        <Entry
          icon="languages"
          label={t('chatLanguage')}
          value={answerLanguage().localTranslation}
          onClick={() => open('/language')}
        />
        <SwitchEntry
          icon="corner-down-left"
          label={t('changeReturnToSend')}
          on={chatConfig.keyboardReturnToSend}
          onToggle={logic.onToggleClickEnterToSend}
        />
        {arm('ab_platinum_benefit_test') === 'Old' && (
          <SwitchEntry
            icon="sparkles"
            label={t('permanentMemory')}
            on={chatConfig.permanentMemory}
            onToggle={logic.onTogglePermanentMemory}
          />
        )}
        <SwitchEntry
          icon="audio-lines"
          label={t('autoPlayTextMessages')}
          on={chatConfig.autoTextToVoice}
          onToggle={logic.onToggleAutoTextToVoice}
        />
        <SwitchEntry
          icon="asterisk"
          label={t('audioNarration')}
          on={chatConfig.audioNarration}
          onToggle={logic.onToggleAudioNarration}
        />
        <SwitchEntry
          icon="phone"
          label={t('callsFromCharacters')}
          on={chatConfig.incomingCalls}
          onToggle={logic.onToggleIncomingCalls}
        />
        {chatFilter.canBeOff && (
          <SwitchEntry
            icon="shield-check"
            label={t('hideExplicitMessages')}
            on={chatFilter.isOn}
            onToggle={chatFilter.toggle}
          />
        )}
        {hasHomeScreen() && conversations().visible.length > 0 && (
          <Entry icon="smartphone" label={t('addToHomeScreen')} onClick={() => open('/addChatWidget', {})} />
        )}
        <Entry icon="archive" label={t('chatBackup')} onClick={() => open('/chatBackup')} />
      </RowGroup>
      <RowGroup title={t('notification')}>
        {notices.permission() === null && hasHomeScreen() && (
          <Entry icon="bell" label={t('pushNotifications')} onClick={() => askToInstall(t('noticesNeedInstall'))} />
        )}
        {notices.permission() !== null && (
          <SwitchEntry
            icon="bell"
            label={t('pushNotifications')}
            on={awayNotices.isOn}
            onToggle={logic.onTogglePushNotifications}
          />
        )}
        <SwitchEntry
          icon="users"
          label={t('characterUpdates')}
          on={chatConfig.followeeFeatureNotify}
          onToggle={logic.onToggleFolloweeFeatureNotify}
        />
      </RowGroup>
      <RowGroup title={t('general')}>
        <Entry
          icon="globe"
          label={t('appLanguage')}
          value={findLanguage(currentLocale()).localTranslation}
          onClick={() => open('/localLanguage')}
        />
        <Entry
          icon="users"
          label={t('showMe')}
          value={showMeLabel(showMeType)}
          onClick={() => changeShowMe('settings_showme')}
        />
        {canChooseIcon() && (
          <Entry
            icon="panels-top-left"
            label={t('appIcon')}
            value={
              <span className="flex items-center gap-12">
                <NewDot kind="app_icon" />
                <img src={iconUrl(appIcon())} alt="" className="size-32 rounded-8" />
              </span>
            }
            onClick={() => open('/changeAppIcon')}
          />
        )}
        <Entry icon="ban" label={t('blockList')} onClick={() => open('/blockList')} />
      </RowGroup>
      <RowGroup title={t('help')}>
        <Entry icon="mail" label={t('feedbackAndOfficialSupport')} onClick={logic.onTapFeedback} />
        <Entry icon="refresh-cw" label={t('checkForUpdates')} onClick={logic.onTapCheckForUpdates} />
        <Entry icon="shield-check" label={t('privacyPolicy')} onClick={() => logic.openWebPage('/privacy')} />
        <Entry icon="file-text" label={t('termsOfUse')} onClick={() => logic.openWebPage('/tos')} />
      </RowGroup>
      {isForTesters && (
        <RowGroup>
          <Entry icon="settings" label={t('debugTools')} onClick={() => open('/debugTools')} />
        </RowGroup>
      )}
      <footer className="flex flex-col items-center pt-24 text-12 text-white/50">
        <button type="button" onClick={logic.onTapCopyUserId} className="tap relative flex items-center gap-4 py-4">
          UID:{userId}
          <Icon name="copy" size={12} />
        </button>
        {t('version', packageInfo.version)}
      </footer>
    </Screen>
  )
})
