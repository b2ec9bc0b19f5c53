import { observable, runInAction } from 'mobx'
import { event } from '../common/event'
import { navigation } from './navigation'

/** The page below all layers. */
export type PageType = 'login' | 'setProfile' | 'registerWaiting' | 'tab'

const root = observable({ pageType: 'login' as PageType, tab: '' })

export const rootPage = (): PageType => root.pageType

/** Replaces the root page and closes everything above it. */
export function changeRootPage(pageType: PageType) {
  if (pageType !== root.pageType) navigation.rootChanges()
  runInAction(() => {
    root.pageType = pageType
  })
  navigation.closeAll()
}

/** The visible main tab, by its name in events. */
export const shownTab = (): string => root.tab

export function showTab(tab: string) {
  runInAction(() => {
    root.tab = tab
  })
}

/** A page asks for one of the main tabs, by its name in events. */
export const tabWanted = event<string>()

/** The user tapped the tab that they see: what it shows moves to the top and loads again. */
export const tabTappedAgain = event()
