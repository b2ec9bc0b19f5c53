import { ask } from '../api'
import { currentAccount } from '../common/account'
import { flag, id, json, list, map, record, text, whole } from '../common/record'
import { sendTracksTo, type Tracker, track } from '../common/track'
import { getReportedEvents, reportEvents, usuallyReported } from '../contract'
import { currentLocale } from '../i18n'
import { pause } from '../platform/network'
import { afterSignIn, appConfig } from '../session'
import { boxes, stored, userScopedKey } from '../storage'

const QueuedEvent = record({ event_type: id(), data: map(json()), timestamp: whole() })

const reportedNames = stored('SERVICE_ANALYTICS_EVENT_LIST', list(text()))
const withLanguage = ['ChatPageShow', 'BotCardClick', 'MessageSendStart', 'MessageModePageShow', 'FirstMessageSend']

const batchSize = 100
const minute = 60_000

const opened = stored('IS_FIRST_INSTALL_RECORDED', flag())

/** Sends the events that the service asks for. They are queued on the device until there is a user and a network. */
export function startAnalytics() {
  sendTracksTo(keep)
  if (!opened.get()) {
    track('FirstOpen')
    void opened.set(true)
  }

  afterSignIn(async ({ userId, gone }) => {
    await askForNames(gone)
    for (;;) {
      while (await sendSome(userId, gone));
      await pause(minute, gone)
    }
  })
}

let count = 0

const keep: Tracker = (name, properties, time) => {
  const { enablePosthog, filterEvents } = appConfig()
  const names = reportedNames.get()
  if (!enablePosthog || filterEvents.includes(name) || !(names.length ? names : usuallyReported).includes(name)) return
  const { userId } = currentAccount()
  const data = { ...properties, user_id: userId, ...(withLanguage.includes(name) && { app_language: currentLocale() }) }
  // Keys sort by time, so events are sent in the order in which they happened.
  const key = `${queueOf(userId)}${time}.${String(count++).padStart(9, '0')}`
  void boxes.analytics.put(key, QueuedEvent.make({ event_type: name, data, timestamp: time }))
}

const queueOf = (userId: string) => userScopedKey(userId || 'guest', '_events/')

async function askForNames(gone: AbortSignal) {
  const { result, data } = await ask(getReportedEvents, {}, { signal: gone })
  if (result && data) await reportedNames.set(data)
}

/** Returns whether there is more to send. */
async function sendSome(userId: string, gone: AbortSignal): Promise<boolean> {
  const box = boxes.analytics
  const waiting = [queueOf(''), queueOf(userId)].flatMap(queue => box.keys.filter(key => key.startsWith(queue)).sort())
  const batch = waiting.slice(0, batchSize)
  if (!batch.length) return false
  const events = batch.flatMap(key => QueuedEvent.parse(box.get(key)) ?? [])
  const { result } = await ask(reportEvents, { events }, { signal: gone })
  if (result) await Promise.all(batch.map(key => box.delete(key)))
  return result && waiting.length > batch.length
}
