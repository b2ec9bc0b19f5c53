export { LayerStack } from './LayerStack'
export { beforeBack, closePage, navigation, open, type Routes, type RouteTable, transitionTime } from './navigation'
export { page } from './page'
export { changeRootPage, type PageType, rootPage } from './rootPage'
