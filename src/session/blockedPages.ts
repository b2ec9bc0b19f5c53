import { ask } from '../api'
import { byTesters } from '../common/byTesters'
import { flag, list, text } from '../common/record'
import { track } from '../common/track'
import { getBlockedPages } from '../contract'
import { deviceLocale } from '../platform/device'
import { onForeground } from '../platform/foreground'
import { connectionKind } from '../platform/network'
import { stored } from '../storage'

/** Where the law doesn't allow a page, the service names it. The last list holds until there is another one. */
const blocked = stored('BLOCKED_PAGES', list(text()))

const isIgnored = stored('DEBUG_DISABLE_PAGE_BLOCK', byTesters(flag()))

export type BlockablePage =
  'homePage' | 'conversationListPage' | 'chatPage' | 'createBotPage' | 'searchPage' | 'minePage'

export const isPageBlocked = (name: BlockablePage): boolean => !isIgnored.get() && blocked.get().includes(name)

// In milliseconds.
const patience = 3000
/** Phones need a moment to find their network again. */
const restOnReturn = 5000

/** Asks again whenever the user is back, who may have travelled meanwhile. */
export function followBlockedPages() {
  void findBlockedPages()
  let timer: ReturnType<typeof setTimeout> | undefined
  const checkAgain = () => {
    clearTimeout(timer)
    track('NetWorkStatusChanged', { result: [connectionKind()], from: 'check' })
    if (navigator.onLine) timer = setTimeout(findBlockedPages, restOnReturn)
  }
  onForeground(checkAgain, new AbortController().signal)
}

export async function findBlockedPages(): Promise<void> {
  const { language: code, script } = deviceLocale
  const language = [code, script].filter(Boolean).join('_')
  const answer = await ask(getBlockedPages, { language, ip: '' }, { timeout: patience }).catch(() => null)
  // Somebody has signed in meanwhile, and needs to know, too.
  if (!answer) return findBlockedPages()
  const { result, data } = answer
  if (result) await blocked.set([...new Set(data.blockedPages.map(name => name.trim()))].filter(Boolean))
  if (blocked.get().length) track('Block', { language })
}
