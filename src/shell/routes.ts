import type { RouteTable } from '../navigation'

/** Imports each page's code when it is first opened. */
export const routes: RouteTable = {
  '/allBotByCreator': () => import('../features/profile/creator/AllBotByCreatorPage'),
  '/archived': () => import('../features/conversations/ArchivedPage'),
  '/blockList': () => import('../features/profile/people/BlockListPage'),
  '/chatBackup': () => import('../features/settings/backup/BackUpPage'),
  '/chatHistory': () => import('../features/chat/histories/ChatHistoryPage'),
  '/coreMemory': () => import('../features/chat/memory/CoreMemoryPage'),
  '/deleteAccount': () => import('../features/account/myAccount/DeleteAccountPage'),
  '/editPersona': () => import('../features/characters/personas/EditPersonaPage'),
  '/editProfile': () => import('../features/profile/edit/EditProfilePage'),
  '/emailLogin': () => import('../features/account/EmailLoginPage'),
  '/followerList': () => import('../features/profile/people/FollowerListPage'),
  '/language': () => import('../features/account/language/LanguagePage'),
  '/localLanguage': () => import('../features/account/language/LocalLanguagePage'),
  '/matchSearchPage': () => import('../features/home/search/MatchSearchPage'),
  '/mostPopular': () => import('../features/home/popular/MostPopularPage'),
  '/myAccount': () => import('../features/account/myAccount/MyAccountPage'),
  '/newChatHistory': () => import('../features/conversations/NewChatHistoryPage'),
  '/normalChatPage': () => import('../features/chat/ChatPage'),
  '/persona': () => import('../features/characters/personas/PersonaPage'),
  '/pinnedMessages': () => import('../features/chat/pinned/PinnedMessagesPage'),
  '/popularDetail': () => import('../features/home/popular/PopularDetailPage'),
  '/profile': () => import('../features/profile/character/ProfilePage'),
  '/searchBotTag': () => import('../features/home/search/SearchBotTagPage'),
  '/setting': () => import('../features/settings/SettingPage'),
}
