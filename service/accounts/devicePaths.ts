/*
 * Binds the requests about devices and browser sign-in to webLogins and sessions. A browser begins
 * and collects without a session, while finding, confirming and ending need the phone's own.
 */
import {
  beginWebLogin,
  collectWebLogin,
  confirmWebLogin,
  endDevice,
  findWebLogin,
  getDevices,
  getWebAuthToken,
} from '../../src/contract'
import type { Parts } from '../parts'
import type { Api } from '../requests/Api'
import { signedIn } from './signedIn'

/** Requests about the devices on which somebody is signed in, and of browsers that a phone signs in. */
export function devicePaths(api: Api, parts: Parts) {
  const { messages, sessions, webLogins } = parts

  api.open(beginWebLogin, ({ input }) => webLogins.begin(input.deviceModel))

  api.open(collectWebLogin, async ({ input, giveSession }) => {
    const login = await webLogins.collect(input.uuid, input.key)
    // Without a login to hand over, the answer is an empty user and no session is given.
    if (!login) return { user: {} }
    giveSession(login.session)
    return { user: signedIn(parts, login.userId, login.session) }
  })

  api.own(findWebLogin, ({ input }) => ({ device: webLogins.find(input.uuid, input.qrCode).device }))
  api.own(confirmWebLogin, ({ userId, input }) => webLogins.confirm(userId, input.uuid, input.qrCode))

  api.own(getWebAuthToken, ({ userId }) => ({ token: webLogins.tokenFor(userId), goToWebURL: '/' }))

  api.own(getDevices, ({ userId, session }) => ({ devices: sessions.of(userId, session) }))
  api.own(endDevice, ({ userId, input }) => {
    sessions.endDevice(userId, input.deviceId)
    // Rung after the session has ended, so that a request woken by it finds the device signed out.
    messages.bell.ring(userId)
  })
}
