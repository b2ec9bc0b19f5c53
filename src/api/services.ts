/*
 * Sets up the two HTTP clients and the socket address through which the program reaches its
 * service. Both clients get `url` and `headers` as functions, so a changed debug address, token or
 * clock reading needs no new client. General requests add a signature, locale data and a tester's
 * headers to the basic `identity`; message requests send `identity` alone, with a token of their
 * own. A session key that arrives in a response header is written back into the credentials.
 */
import { byTesters } from '../common/byTesters'
import { isDevelop, packageInfo, versionCode } from '../common/packageInfo'
import { flag, map, type RecordOf, record, text } from '../common/record'
import { serviceTime } from '../common/serviceTime'
import { settings } from '../common/settings'
import { signatureOf } from '../common/signature'
import { currentLocale } from '../i18n'
import { deviceLocale } from '../platform/device'
import { stored } from '../storage'
import { NetRequest } from './NetRequest'

/** For development: other addresses. */
export const debugServer = {
  apiUrl: stored('MODIFIED_DEBUG_SERVER_URL', text()),
  messageUrl: stored('MODIFIED_XMPP_API_HOST', text()),
}

/** A header that a tester adds to all requests. Unless forced, it replaces none. */
export const HeaderItem = record({ value: text(), enabled: flag(true), force: flag() })
export type HeaderItem = RecordOf<typeof HeaderItem>
export const addedHeaders = stored('DEBUG_NETWORK_HEADER', byTesters(map(HeaderItem)))

const apiUrl = () => (isDevelop && debugServer.apiUrl.get()) || settings.apiUrl

/**
 * Resolved against the page, so the configured address may also be a bare path such as `/api`.
 */
export const serviceAddress = (path: string): string => new URL(apiUrl() + path, location.href).href

/** Opens a socket to the service. */
export const openSocket = (path: string) => new WebSocket(serviceAddress(path).replace(/^http/, 'ws'))

export const netRequest = new NetRequest({
  tag: 'NETWORK_REQUEST',
  url: apiUrl,
  responseKey: settings.responseKey,
  timeout: 20_000,
  headers(json, { sessionKey }) {
    // Read once, because the signature covers the same timestamp that the header shows.
    const timestamp = String(serviceTime())
    return withAdded({
      ...identity(sessionKey),
      'user-info': `Quorvel_android_${packageInfo.version}_${versionCode(packageInfo.version)}`,
      'x-locale': deviceLocale.baseName,
      ...(deviceLocale.region && { 'x-country': deviceLocale.region }),
      'x-timestamp': timestamp,
      'x-signature': signatureOf(json, timestamp, settings.signingSalt),
      'x-language': currentLocale(),
    })
  },
  received(headers, credentials) {
    const sessionKey = headers.get('x-token')
    if (sessionKey) credentials.sessionKey = sessionKey
  },
})

export const messageNetRequest = new NetRequest({
  tag: 'MESSAGE_HTTP',
  url: () => (isDevelop && debugServer.messageUrl.get()) || settings.messageUrl,
  responseKey: settings.messageResponseKey,
  timeout: 60_000,
  headers: (_json, { messageToken }) => identity(messageToken),
})

const identity = (token: string): Record<string, string> => ({
  ...(token && { 'x-token': token }),
  'x-version': packageInfo.version,
  'x-platform': '2',
  'x-request-id': crypto.getRandomValues(new Uint32Array(2)).join(''),
})

function withAdded(headers: Record<string, string>): Record<string, string> {
  const items = Object.entries(addedHeaders.get()).filter(([, item]) => item.enabled)
  // An unforced `x-platform` is dropped here, since `identity` has set it already. A forced one
  // stays and wins, because the extra headers are spread last.
  const extra = items
    .filter(([name, item]) => item.force || !(name in headers))
    .map(([name, { value }]) => [name, value])
  return { ...headers, ...Object.fromEntries(extra) }
}
