import type { TextKey } from '../../i18n'
import type { Page } from '../../navigation'
import type { IconName } from '../../ui'

interface TabPlace {
  icon: IconName
  title: TextKey
  page: () => Promise<{ default: Page<undefined> }>
}

/** The main tabs, from left to right, under the names by which events know them. */
export const tabs = {
  match: { icon: 'house', title: 'home', page: () => import('./HomePage') },
  mine: { icon: 'user', title: 'mine', page: () => import('../profile/MinePage') },
} satisfies Record<string, TabPlace>

export type Tab = keyof typeof tabs
