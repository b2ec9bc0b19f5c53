export { stepChanged } from './doubleTaps'
export { type LayerKind, showWhenBroken } from './held'
export { LayerStack, useIsOnTop, usePlace } from './LayerStack'
export {
  beforeBack,
  closeCovered,
  closePage,
  navigation,
  open,
  type Routes,
  type RouteTable,
  transitionTime,
  undoByBack,
} from './navigation'
export { loadPage, type Page, type PageCode, page, preparePage } from './page'
export { changeRootPage, type PageType, rootPage, shownTab, showTab, tabWanted } from './rootPage'
