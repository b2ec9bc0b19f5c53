import { currentAccount, SessionEnded } from '../common/account'
import { describeError, log } from '../common/log'
import { isDevelop, packageInfo } from '../common/packageInfo'
import { settings } from '../common/settings'
import { appConfig } from '../session'

/** What nobody caught ends here. */
export function catchErrors() {
  addEventListener('error', ({ error, message }) => {
    // No error: the browser tells the rest of the sizes with the next frame.
    if (!message.startsWith('ResizeObserver loop')) reportError(error ?? message)
  })
  addEventListener('unhandledrejection', event => {
    event.preventDefault()
    reportError(event.reason)
  })
}

const reported = new Set<string>()

/** Notes an error that the app has no answer to, and tells the makers of it, each one once. */
export function reportError(error: unknown) {
  if (isEnd(error)) return
  log.error('uncaught', 'ERROR', error)
  const { errorReportUrl } = settings
  if (!errorReportUrl || isDevelop || !appConfig().enableSentry || isHarmless(error)) return
  const text = describeError(error)
  if (reported.has(text)) return
  reported.add(text)
  const { version, flavor } = packageInfo
  const report = { error: text, version, flavor, userId: currentAccount().userId, time: Date.now() }
  fetch(errorReportUrl, { method: 'POST', body: JSON.stringify(report), keepalive: true }).catch(() => {})
}

/** Whoever asked has gone: the user signed out, or closed the page. */
const isEnd = (error: unknown) => error instanceof SessionEnded || nameOf(error) === 'AbortError'

/** The network, a full device, or what a browser reports without need: nothing that the app could do better. */
const isHarmless = (error: unknown) =>
  ['TimeoutError', 'NetworkError', 'QuotaExceededError'].includes(nameOf(error)) ||
  /Failed to fetch|Load failed|NetworkError|database or disk is full/.test(String(error))

const nameOf = (error: unknown) => (error instanceof Error || error instanceof DOMException ? error.name : '')
