/*
 * Signs users in as guests or by e-mail code, and connects further channels to an account. Each
 * way in first passes provenKey, which throws unless the proof holds; only then is an account
 * entered or connected and a session begun.
 */
import { code, number, record, text } from '../../src/common/record'
import { AuthChannel } from '../../src/models'
import type { Api } from '../requests/api'
import { Refusal, Refused } from '../requests/envelope'
import type { Accounts } from './accounts'
import type { EmailCodes } from './emailCodes'
import type { Profiles } from './profiles'
import type { Sessions } from './sessions'

const SignIn = record({
  authChannel: code(AuthChannel, AuthChannel.release),
  appKey: text(),
  code: text(),
  deviceModel: text(),
})
const Address = record({ email: text() })
const Login = record({ userId: text() })
const Disconnect = record({ unBindChannel: number(-1) })

interface Parts {
  accounts: Accounts
  profiles: Profiles
  sessions: Sessions
  codes: EmailCodes
  showCode(email: string, code: string): void
}

export function signInPaths(api: Api, { accounts, profiles, sessions, codes, showCode }: Parts) {
  // next runs before showCode, so when it refuses for too many codes, nothing is shown.
  api.open('POST /common/emailCode', ({ input }) => {
    const email = addressIn(Address.read(input).email)
    showCode(email, codes.next(email))
  })

  api.open('POST /auth/verify', ({ input, giveSession }) => {
    // The proof is checked before enter is called, so a wrong code neither opens an account nor
    // begins a session.
    const { userId, isRegister } = accounts.enter(...provenKey(input))
    giveSession(sessions.begin(userId, SignIn.read(input).deviceModel))
    return { user: profiles.own(userId), isRegister }
  })

  // Begins no session: it only confirms that the user the app remembers is the one of its session.
  api.own('POST /user/login', ({ userId, input }) => {
    if (Login.read(input).userId !== userId) throw new Refusal(Refused.sessionUnknown, 'Please sign in again.')
    return { user: profiles.own(userId) }
  })

  // The app sends this when the user signs out, and nothing after it.
  api.own('POST /auth/removeFcmToken', ({ session }) => sessions.end(session))

  api.own('POST /user/bind/account', ({ userId, input }) => {
    accounts.connect(userId, ...provenKey(input))
    return profiles.own(userId)
  })

  api.own('POST /user/unbind/account', ({ userId, input }) => {
    accounts.disconnect(userId, Disconnect.read(input).unBindChannel)
    return profiles.own(userId)
  })

  api.own('POST /auth/deleteAccount', ({ userId }) => accounts.delete(userId))

  /** The channel and the key, once it is sure that they belong to whoever asks. */
  function provenKey(input: unknown): [channel: number, key: string] {
    const { authChannel, appKey, code } = SignIn.read(input)
    // A guest without a key falls through to the refusal below.
    if (authChannel === AuthChannel.guest && appKey) return [authChannel, appKey]
    if (authChannel !== AuthChannel.email) throw new Refusal(Refused.unreadable, 'Sign in as a guest or by e-mail.')
    const email = addressIn(appKey)
    // Throws if the code doesn't fit, so the return is reached only with a right one.
    codes.check(email, code)
    return [authChannel, email]
  }
}

function addressIn(text: string): string {
  // The address is what codes are kept under, so spaces around it or capitals must not make it a
  // different one between asking for a code and using it.
  const address = text.trim().toLowerCase()
  if (!/^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(address) || address.length > 254)
    throw new Refusal(Refused.unreadable, 'This is no e-mail address.')
  return address
}
