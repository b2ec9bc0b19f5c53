import { en } from '../../src/i18n/en'
import { Refusal, Refused } from '../requests/envelope'

/** In milliseconds. */
const patience = 10_000

/** Hands a text message to an SMS service, as `{ "to": "+4930123456", "text": "..." }`. */
export async function sendText(service: string, to: string, text: string) {
  const headers = { 'content-type': 'application/json' }
  const request = { method: 'POST', headers, body: JSON.stringify({ to, text }), signal: AbortSignal.timeout(patience) }
  const isSent = await fetch(service, request).then(
    ({ ok }) => ok,
    () => false,
  )
  if (!isSent) throw new Refusal(Refused.failed, en.sendCodeFailed)
}
