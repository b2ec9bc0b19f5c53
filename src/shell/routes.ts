import type { RouteTable } from '../navigation'

/** Where each page's code lies. It is loaded when the page is first opened. */
export const routes: RouteTable = {
  '/botInfoDetail': () => import('../features/characters/BotInfoDetailPage'),
  '/emailLogin': () => import('../features/account/EmailLoginPage'),
}
