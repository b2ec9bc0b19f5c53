export { LayerStack, useIsOnTop, usePlace } from './LayerStack'
export { beforeBack, closePage, navigation, open, type Routes, type RouteTable, transitionTime } from './navigation'
export { type Page, page } from './page'
export { changeRootPage, type PageType, rootPage, tabWanted } from './rootPage'
