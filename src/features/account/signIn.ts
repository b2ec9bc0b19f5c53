import { ask, type NetResultData } from '../../api'
import { record, text, whole } from '../../common/record'
import { track } from '../../common/track'
import { deleteAccount as deleteOwnAccount, type OwnUser, verify } from '../../contract'
import { currentLocale, t } from '../../i18n'
import { AuthChannel } from '../../models'
import { changeRootPage } from '../../navigation'
import { deviceLocale } from '../../platform/device'
import { deviceName } from '../../platform/deviceName'
import { userManager } from '../../session'
import { stored, storedPerUser } from '../../storage'
import { toast } from '../../ui'

export type ChannelName = keyof typeof AuthChannel

/** The last channel used on this device, which the sign-in page highlights. */
export const lastLoginMethod = stored('LAST_LOGIN_METHOD', text())
export const loginMethod = storedPerUser('LOGIN_METHOD', text())

/** The address or number with a pending code. Phones may close the page while the user reads their mail. */
const SentCode = record({ channel: text(), address: text(), sentAt: whole() })
export const noCode = SentCode.make()
export const sentCode = stored('SENT_CODE', SentCode)
/** In milliseconds. */
const codeLives = 10 * 60_000

/** The channel of a code that was sent and can still be typed. */
export const isCodeAwaited = (): string | false => {
  const { channel, sentAt } = sentCode.get()
  return Date.now() - sentAt < codeLives && channel
}

/** Why a sign-in failed. */
export type Refusal = Pick<NetResultData, 'errorMsg' | 'isNetworkError'>

/** Signs in and shows the next page, or returns why it failed. */
export async function signIn(channel: ChannelName, appKey: string, code = ''): Promise<Refusal | null> {
  const { result, data, errorCode, errorMsg, isNetworkError } = await ask(verify, {
    appKey,
    authChannel: AuthChannel[channel],
    code,
    deviceModel: deviceName(),
    deviceLanguage: deviceLocale.baseName,
    platform: 2,
    timeZoneOffset: -Math.trunc(new Date().getTimezoneOffset() / 60),
  })
  track('ServerLogin', { type: 'register', success: result, errorCode, 'x-language': currentLocale() })
  if (!result || !(await enter(data, channel))) {
    track('LoginFailed', { type: channel, reason: 'apiRequestFailed', errCode: errorCode })
    return { errorMsg: errorMsg || t('loginFailed'), isNetworkError }
  }
  if (channel === 'email') track('EmailLoginSuccess')
  if (data.isRegister) track('NewUserRegistered', { method: channel })
  void lastLoginMethod.set(channel)
  return null
}

/** Goes on as the user whom the service has signed in. Returns `false` if it names nobody. */
export async function enter(answer: OwnUser, method: string): Promise<boolean> {
  if (!(await userManager.signedIn(answer))) return false
  track('LoginSuccess', { method })
  void loginMethod.set(method)
  showFirstPage()
  return true
}

export async function logOut(): Promise<void> {
  await userManager.signOut()
  showFirstPage()
}

/**
 * Deletes the user's account and everything stored for them. Returns `false` if the service refused; the user has then
 * been told.
 */
export async function deleteAccount(reasonText: string): Promise<boolean> {
  const answer = await ask(deleteOwnAccount, { reasonText })
  if (!answer.result) {
    toast.refused(answer.errorMsg)
    return false
  }
  await userManager.signOut({ forget: true })
  showFirstPage()
  toast.success(t('deletedSuccessfully'))
  return true
}

/** Shows the sign-in page, the profile set-up or the main tabs. */
export function showFirstPage() {
  if (!userManager.isSignedIn) changeRootPage('login')
  else changeRootPage(userManager.user.hasSetProfile ? 'tab' : 'setProfile')
}
