export { stepChanged } from './doubleTaps'
export { type LayerKind, showWhenBlocked, showWhenBroken } from './held'
export { LayerStack, useIsOnTop, usePlace } from './LayerStack'
export {
  beforeBack,
  closeCovered,
  closePage,
  isOnTop,
  navigation,
  open,
  type Routes,
  type RouteTable,
  reopenWith,
  transitionTime,
  undoByBack,
  whenOnTop,
} from './navigation'
export { isOwnSite, openUrl } from './openUrl'
export { loadPage, type Page, type PageCode, page, preparePage, unlessBlocked } from './page'
export { changeRootPage, type PageType, rootPage, shownTab, showTab, tabTappedAgain, tabWanted } from './rootPage'
