export { LayerStack, useIsOnTop, usePlace } from './LayerStack'
export { beforeBack, closePage, navigation, open, type Routes, type RouteTable, transitionTime } from './navigation'
export { loadPage, type Page, type PageCode, page, preparePage, showForMissingPages } from './page'
export { changeRootPage, type PageType, rootPage, tabWanted } from './rootPage'
