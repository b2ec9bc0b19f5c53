import { conversations } from '../../messaging'
import { type PageCode, unlessBlocked } from '../../navigation'
import type { IconName } from '../../ui'

interface TabPlace {
  icon: IconName
  title: 'home' | 'messages' | 'search' | 'mine'
  page: PageCode<undefined>
  /** The number on the tab's badge. */
  badge?: () => number
}

/** Beside the search. */
export const contestPage: PageCode<undefined> = () => import('../creators/contests/ContestPage')

export type Tab = 'match' | 'message' | 'search' | 'mine'

/** The first page of the home tab. */
export const novelHome: PageCode<undefined> = () => import('../novels/home/NovelHomePage')

/** The main tabs from left to right, keyed by their names in events. */
export const tabs: Record<Tab, TabPlace> = {
  match: { icon: 'house', title: 'home', page: unlessBlocked('homePage', () => import('./HomePage')) },
  message: {
    icon: 'message-circle',
    title: 'messages',
    page: unlessBlocked('conversationListPage', () => import('../conversations/ConversationListPage')),
    badge: () => conversations().unreadTotal,
  },
  search: {
    icon: 'search',
    title: 'search',
    page: unlessBlocked('searchPage', () => import('./search/MatchSearchPage')),
  },
  mine: { icon: 'user', title: 'mine', page: unlessBlocked('minePage', () => import('../profile/MinePage')) },
}
