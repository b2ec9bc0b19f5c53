import { createECDH } from 'node:crypto'
import type { WebPushError } from 'web-push'

/** By these, browsers know that a notice comes from this service. */
export interface PushKeys {
  publicKey: string
  privateKey: string
  /** Where their makers can reach whoever runs it: an address that begins with mailto: or https: */
  contact: string
}

/** The public key follows from the private one. */
export function pushKeys(privateKey: string, contact: string): PushKeys {
  const curve = createECDH('prime256v1')
  curve.setPrivateKey(privateKey, 'base64url')
  return { publicKey: curve.getPublicKey('base64url'), privateKey, contact }
}

/** Sends a text to a device that is identified by its subscription. Returns `false` if it can't be reached any more. */
export type Push = (subscription: string, text: string) => Promise<boolean>

/** In seconds. News of yesterday needn't come any more. */
const livesFor = 24 * 3600

export const pushWith =
  ({ publicKey, privateKey, contact }: PushKeys): Push =>
  async (subscription, text) => {
    // Most services send none.
    const { default: webPush } = await import('web-push')
    try {
      const vapidDetails = { subject: contact, publicKey, privateKey }
      await webPush.sendNotification(JSON.parse(subscription), text, { vapidDetails, TTL: livesFor, timeout: 10_000 })
    } catch (error) {
      const { statusCode } = error as WebPushError
      if (statusCode === 404 || statusCode === 410) return false
      console.error('A notice could not be sent', error)
    }
    return true
  }

/** Where browsers receive notices. Without this list, a device could make the service write to any address. */
const hosts = /(^|\.)(googleapis\.com|google\.com|push\.services\.mozilla\.com|push\.apple\.com|notify\.windows\.com)$/

export function isSubscription(text: string): boolean {
  try {
    const { endpoint, keys } = JSON.parse(text)
    const { protocol, hostname, port } = new URL(endpoint)
    return protocol === 'https:' && !port && hosts.test(hostname) && Boolean(keys?.p256dh && keys.auth)
  } catch {
    return false
  }
}
