/*
 * Asks in a sheet where a language should be saved, then saves it there. A tapped row passes its
 * types to `saveAs`, which goes through them in order with the functions in `saving`. The sheet
 * closes with true once they have all succeeded.
 */
import { log } from '../../../common/log'
import { track } from '../../../common/track'
import { currentLocale, isLocale, t } from '../../../i18n'
import type { Language } from '../../../models'
import { answerLanguages, changeAppLanguage, saveChatConfig, userManager } from '../../../session'
import { ActionRow, busy, RowGroup, Sheet, showAppBottomSheet, toast } from '../../../ui'

/** The language of the app, or the one that characters answer in. */
export type LanguageType = 'app' | 'chat'

/** Saves a language for the app, for chats, or for both if possible. Returns whether it was saved. */
export const showLanguageSheet = (type: LanguageType, language: Language) =>
  showAppBottomSheet<boolean>('ChangeLanguageBottomSheet', close => {
    // After a failure the sheet stays open, so the user can try again or choose the other row.
    const save = async (types: LanguageType[]) => {
      if (await busy(saveAs(types, language))) close(true)
    }
    return (
      <Sheet title={language.localTranslation} close={close}>
        <RowGroup>
          {isForBoth(language) && (
            <ActionRow
              label={t(type === 'app' ? 'saveAppAndChatLanguage' : 'saveChatAndAppLanguage')}
              onClick={() => save(['chat', 'app'])}
            />
          )}
          <ActionRow label={t(type === 'app' ? 'saveAppLanguage' : 'saveChatLanguage')} onClick={() => save([type])} />
        </RowGroup>
      </Sheet>
    )
  })

const names = { app: 'appLanguage', chat: 'chatLanguage' } as const

/**
 * The app goes by `languageCode` and chats by `language`, so both have to be known: the first as a
 * locale, the second among the languages that characters answer in.
 */
const isForBoth = ({ language, languageCode }: Language) =>
  isLocale(languageCode) && answerLanguages().some(offered => offered.language === language)

/** The chat language comes first: if the service refuses it, nothing has changed. */
async function saveAs(types: LanguageType[], language: Language): Promise<boolean> {
  // Stops at the first failure, and the toast names it. With chat and app, a refused chat language
  // means that the app's isn't tried.
  for (const type of types) {
    if (await saving[type](language)) continue
    toast.error(`${t(names[type])}: ${t('saveFailed')}`)
    return false
  }
  toast.success(t('savedSuccessfully'))
  return true
}

const saving: Record<LanguageType, (language: Language) => Promise<boolean>> = {
  async chat({ language }) {
    // Tracked ahead of saving, since `change` compares with the language used so far.
    track('ChatLanguageConfirm', { language, change: language !== userManager.user.chatConfig.chatLanguage })
    return (await saveChatConfig({ chatLanguage: language })).result
  },
  async app({ languageCode }) {
    // Already in use counts as saved, so saving for both works when only the chat language
    // differs.
    if (languageCode === currentLocale()) return true
    try {
      await changeAppLanguage(languageCode, 'setting_page')
      return true
    } catch (error) {
      // A failed load becomes false here, which lets `saveAs` report it like a refusal.
      log.error('failed to load the texts of a language', 'SettingAppLanguage', error)
      return false
    }
  },
}
