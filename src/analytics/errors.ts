import { SessionEnded } from '../common/account'
import { describeError, log } from '../common/log'
import { track } from '../common/track'

/** Handles all uncaught errors. */
export function catchErrors() {
  addEventListener('error', ({ error, message }) => {
    // Harmless: the browser reports the remaining sizes in the next frame.
    if (!message.startsWith('ResizeObserver loop')) reportError(error ?? message)
  })
  addEventListener('unhandledrejection', event => {
    event.preventDefault()
    reportError(event.reason)
  })
}

const reported = new Set<string>()

/** Logs an unexpected error and reports it, once per session. */
export function reportError(error: unknown) {
  if (isEnd(error)) return
  log.error('uncaught', 'ERROR', error)
  const text = describeError(error)
  if (isHarmless(error) || reported.has(text)) return
  reported.add(text)
  track('AppError', { error: text, log: [...log.recent] })
}

/** The caller no longer needs the result: the user signed out or closed the page. */
const isEnd = (error: unknown) => error instanceof SessionEnded || nameOf(error) === 'AbortError'

/** Errors that the app can't do anything about: network failures, a full disk, false alarms of browsers. */
const isHarmless = (error: unknown) =>
  ['TimeoutError', 'NetworkError', 'QuotaExceededError'].includes(nameOf(error)) ||
  /Failed to fetch|Load failed|NetworkError|database or disk is full/.test(String(error))

const nameOf = (error: unknown) => (error instanceof Error || error instanceof DOMException ? error.name : '')
