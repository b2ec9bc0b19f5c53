/*
 * Answers the requests by which users get into their account, connect further ways in, and leave.
 * An address is first brought into one spelling, then `codes` makes a code for it, and `provenKey`
 * checks that code before `accounts.enter` or `profiles.connect` sees the key. Handlers under
 * `api.open` work without a session, while those under `api.own` receive the user whose session it
 * is.
 */
import { isEmail } from '../../src/common/isEmail'
import {
  bindAccount,
  deleteAccount,
  login,
  removeFcmToken,
  sendEmailCode,
  sendPhoneCode,
  unbindAccount,
  verify,
} from '../../src/contract'
import { en } from '../../src/i18n/en'
import { AuthChannel } from '../../src/models'
import type { Parts } from '../parts'
import type { Api } from '../requests/Api'
import { Refusal, Refused } from '../requests/envelope'
import { sendText } from './sendText'
import { signedIn } from './signedIn'

/**
 * A guest's `code` is not looked at.
 */
interface Key {
  authChannel: number
  appKey: string
  code: string
}

export function signInPaths(api: Api, parts: Parts) {
  const { accounts, messages, profiles, sessions, codes, settings, storage, showCode } = parts
  api.open(sendEmailCode, ({ input }) => {
    const email = addressIn(input.email)
    const code = codes.next(email)
    // Without a new code the request still succeeds, and the caller does not learn that nothing
    // was sent.
    if (code) showCode(email, code)
  })

  api.open(sendPhoneCode, async ({ input }) => {
    const phone = numberIn(input.phone)
    const code = codes.next(phone)
    if (!code) return
    if (!settings.smsUrl) return showCode(phone, code)
    await sendText(settings.smsUrl, phone, `${code} is your code for Quorvel.`).catch(error => {
      // Takes the code back before the error goes on, so that the user can ask again at once.
      codes.unsent(phone)
      throw error
    })
  })

  api.open(verify, ({ input, giveSession }) => {
    const { userId, isRegister } = accounts.enter(...provenKey(input))
    const session = sessions.begin(userId, input.deviceModel)
    giveSession(session)
    return { user: signedIn(parts, userId, session), isRegister }
  })

  api.own(login, ({ userId, session, named }) => {
    // The session is valid here, but the app names another account than the session's.
    if (named !== userId) throw new Refusal(Refused.sessionUnknown, en.signInExpired)
    return { user: signedIn(parts, userId, session) }
  })

  // The app's last request when the user signs out.
  api.own(removeFcmToken, ({ session }) => sessions.end(session))

  api.own(bindAccount, ({ userId, input }) => {
    // The connection and its reward are written together or not at all.
    storage.transaction(() => profiles.connect(userId, ...provenKey(input)))
    return profiles.own(userId)
  })

  api.own(unbindAccount, ({ userId, input }) => {
    accounts.disconnect(userId, input.unBindChannel)
    return profiles.own(userId)
  })

  api.own(deleteAccount, ({ userId }) => {
    storage.transaction(() => {
      sessions.endAll(userId)
      accounts.delete(userId)
    })
    // Rung after the transaction, so it stays silent if the deletion fails.
    messages.bell.ring(userId)
  })

  /** Returns the channel and key once the caller has proved that they own them. */
  function provenKey({ authChannel, appKey, code }: Key): [channel: number, key: string] {
    // A guest without a key falls through to the refusal below.
    if (authChannel === AuthChannel.guest && appKey) return [authChannel, appKey]
    if (authChannel !== AuthChannel.email && authChannel !== AuthChannel.phone)
      throw new Refusal(Refused.unreadable, 'Sign in as a guest, by e-mail or by phone.')
    const address = authChannel === AuthChannel.email ? addressIn(appKey) : numberIn(appKey)
    // Throws if the code is wrong. It needs the same spelling under which `codes.next` made the
    // code.
    codes.check(address, code)
    return [authChannel, address]
  }
}

function numberIn(text: string): string {
  // `+49 151 23456789` becomes `+4915123456789`, whose 13 digits lie within the allowed 7 to 15. A
  // number without its leading plus is refused.
  const number = text.replace(/[^+\d]/g, '')
  if (!/^\+\d{7,15}$/.test(number)) throw new Refusal(Refused.unreadable, en.invalidPhoneNumber)
  return number
}

function addressIn(text: string): string {
  const address = text.trim().toLowerCase()
  if (!isEmail(address)) throw new Refusal(Refused.unreadable, en.enterValidEmail)
  return address
}
