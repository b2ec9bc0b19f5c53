export { appConfig } from './appConfig'
export { appIcon, changeAppIcon, tellAppIcon } from './appIcon'
export { type BlockablePage, findBlockedPages, followBlockedPages, isPageBlocked } from './blockedPages'
export {
  answerLanguage,
  answerLanguages,
  followDeviceLanguage,
  saveChatConfig,
  savePermanentMemory,
} from './chatConfig'
export { guestId } from './credentials'
export { changeAppLanguage, languageChanged, restoreLanguage } from './language'
export { botInfoForbiddenWords, feedbackConfig, selfieData, supportedLanguages, tagGroups } from './serviceLists'
export { afterSignIn, onReconnect, sessionRefused, userForgotten, userManager, whileSignedIn } from './userManager'
