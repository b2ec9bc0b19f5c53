/*
 * Decides which tracks are kept, and for whom. After `startAnalytics`, tracks go through `keep`,
 * which drops what the app's configuration excludes, adds the user and puts the rest into the
 * queues for the service and the makers. The queues fill before sign-in too, but are emptied only
 * while somebody is signed in.
 */
import { ask } from '../api'
import { currentAccount } from '../common/account'
import { event } from '../common/event'
import { isDevelop, packageInfo } from '../common/packageInfo'
import { flag, list, text } from '../common/record'
import { settings } from '../common/settings'
import { type Properties, sendTracksTo, type Tracker, track } from '../common/track'
import { getReportedEvents, reportEvents, usuallyReported } from '../contract'
import { currentLocale } from '../i18n'
import { afterSignIn, appConfig, whileSignedIn } from '../session'
import { stored } from '../storage'
import { ReportQueue } from './ReportQueue'

/**
 * While this is empty, `usuallyReported` applies instead.
 */
const reportedNames = stored('SERVICE_ANALYTICS_EVENT_LIST', list(text()))
const withLanguage = ['ChatPageShow', 'BotCardClick', 'MessageSendStart', 'MessageModePageShow', 'FirstMessageSend']

const opened = stored('IS_FIRST_INSTALL_RECORDED', flag())

/** What users write about their characters. An id says enough to those who make the app. */
const unwritten = { bot_name: undefined, bot_career: undefined, bot_tag: undefined, tag: undefined }

/** Every event, as it is reported. */
export const eventTracked = event<{ name: string; properties: Properties; time: number }>()

/** What the service wants to know. */
const forService = new ReportQueue(
  '_events/',
  async (events, signal) => (await ask(reportEvents, { events }, { signal })).result,
)

/** Everything, for whoever makes the app better. */
const forMakers = new ReportQueue('_reports/', async (reports, signal) => {
  const { version, flavor } = packageInfo
  const request = { method: 'POST', body: JSON.stringify({ version, flavor, reports }), signal }
  const response = await fetch(settings.reportUrl, request).catch(() => null)
  // The `catch` above also swallows the abort at sign-out. Without this line that would count as a
  // failed delivery, and the queue's loop would go on.
  signal.throwIfAborted()
  return response?.ok === true
})

/** Nothing leaves the device before the user has agreed to it, which they do by signing in. */
export function startAnalytics() {
  // Comes before `FirstOpen` is tracked, so that `keep` is in place for it.
  sendTracksTo(keep)
  if (!opened.get()) {
    track('FirstOpen')
    void opened.set(true)
  }

  afterSignIn(async account => {
    // A refusal leaves the stored names as they were, and sending starts all the same.
    await askForNames(account.gone)
    await forService.sendFor(account)
  })
  if (settings.reportUrl) whileSignedIn(account => forMakers.sendFor(account))
}

const keep: Tracker = (name, given, time) => {
  const { enablePosthog, enableSentry, filterEvents } = appConfig()
  const isError = name === 'AppError'
  // Errors depend on `enableSentry` alone and are dropped in development; `enablePosthog` and
  // `filterEvents` have no say in them.
  if (isError ? isDevelop || !enableSentry : !enablePosthog || filterEvents.includes(name)) return
  // `false` for other events, which adds nothing when spread.
  const language = withLanguage.includes(name) && { app_language: currentLocale() }
  const properties = { ...given, user_id: currentAccount().userId, ...language }
  eventTracked.emit({ name, properties, time })
  // `unwritten` comes last so that its `undefined` replaces the given values; JSON then leaves
  // those keys out.
  if (settings.reportUrl) forMakers.add(name, { ...properties, ...unwritten }, time)
  const names = reportedNames.get()
  if ((names.length ? names : usuallyReported).includes(name)) forService.add(name, properties, time)
}

async function askForNames(gone: AbortSignal) {
  const { result, data } = await ask(getReportedEvents, {}, { signal: gone })
  if (result && data) await reportedNames.set(data)
}
