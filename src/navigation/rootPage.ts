import { observable, runInAction } from 'mobx'
import { navigation } from './navigation'

/** What lies below everything else. */
export type PageType = 'login' | 'setProfile' | 'registerWaiting' | 'tab'

const root = observable({ pageType: 'login' as PageType })

export const rootPage = (): PageType => root.pageType

/** Shows another root page, and closes what is open above it. */
export function changeRootPage(pageType: PageType) {
  runInAction(() => {
    root.pageType = pageType
  })
  navigation.closeAll()
}
