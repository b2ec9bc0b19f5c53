import { isEmail } from '../../src/common/isEmail'
import {
  bindAccount,
  deleteAccount,
  login,
  removeFcmToken,
  sendEmailCode,
  unbindAccount,
  verify,
} from '../../src/contract'
import { AuthChannel } from '../../src/models'
import type { Parts } from '../parts'
import type { Api } from '../requests/Api'
import { Refusal, Refused } from '../requests/envelope'

interface Key {
  authChannel: number
  appKey: string
  code: string
}

export function signInPaths(api: Api, { accounts, profiles, sessions, codes, showCode }: Parts) {
  api.open(sendEmailCode, ({ input }) => {
    const email = addressIn(input.email)
    const code = codes.next(email)
    if (code) showCode(email, code)
  })

  api.open(verify, ({ input, giveSession }) => {
    const { userId, isRegister } = accounts.enter(...provenKey(input))
    const session = sessions.begin(userId, input.deviceModel)
    giveSession(session)
    return { user: signedIn(userId, session), isRegister }
  })

  api.own(login, ({ userId, session, named }) => {
    if (named !== userId) throw new Refusal(Refused.sessionUnknown, 'Please sign in again.')
    return { user: signedIn(userId, session) }
  })

  // The app's last request when the user signs out.
  api.own(removeFcmToken, ({ session }) => sessions.end(session))

  api.own(bindAccount, ({ userId, input }) => {
    accounts.connect(userId, ...provenKey(input))
    return profiles.own(userId)
  })

  api.own(unbindAccount, ({ userId, input }) => {
    accounts.disconnect(userId, input.unBindChannel)
    return profiles.own(userId)
  })

  api.own(deleteAccount, ({ userId }) => accounts.delete(userId))

  const signedIn = (userId: string, session: string) => ({
    ...profiles.own(userId),
    xmppToken: sessions.messageKeyOf(session),
  })

  /** Returns the channel and key once the caller has proved that they own them. */
  function provenKey({ authChannel, appKey, code }: Key): [channel: number, key: string] {
    if (authChannel === AuthChannel.guest && appKey) return [authChannel, appKey]
    if (authChannel !== AuthChannel.email) throw new Refusal(Refused.unreadable, 'Sign in as a guest or by e-mail.')
    const email = addressIn(appKey)
    codes.check(email, code)
    return [authChannel, email]
  }
}

function addressIn(text: string): string {
  const address = text.trim().toLowerCase()
  if (!isEmail(address)) throw new Refusal(Refused.unreadable, 'This is not a valid e-mail address.')
  return address
}
