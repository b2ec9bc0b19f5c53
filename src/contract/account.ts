import { code, flag, isObject, list, maybe, optional, part, type RecordOf, record, text, whole } from '../common/record'
import {
  AdsQuota,
  AuthChannel,
  ChatConfigModel,
  Gender,
  ShowMeType,
  SubscriptionQuotaModel,
  UserModel,
} from '../models'
import { operationID, operationId, post, userId } from './request'

/** The signed-in user's own record. The key for the message service comes within it. */
export const OwnUser = record(
  { user: UserModel, userTag: maybe(text()), isRegister: maybe(flag()), xmppToken: maybe(text()) },
  answer => ({ ...answer, xmppToken: isObject(answer.user) ? answer.user.xmppToken : null }),
)
export type OwnUser = RecordOf<typeof OwnUser>

/** `appKey` is a guest's secret, or the address that `code` was sent to. */
const key = { authChannel: code(AuthChannel, AuthChannel.release), appKey: text(), code: text() }

export const sendEmailCode = post('/common/emailCode', {
  operationID,
  email: text(),
  /** 0 to sign in, 1 to connect an address. */
  source: whole(),
})
/** Numbers begin with a plus sign and the country's digits. `source` is as above. */
export const sendPhoneCode = post('/common/phoneVerification', { operationID, phone: text(), source: whole() })
export const verify = post(
  '/auth/verify',
  {
    operationId,
    ...key,
    deviceModel: text(),
    deviceLanguage: text(),
    platform: whole(2),
    timeZoneOffset: whole(),
  },
  OwnUser,
)
/** A browser asks to be signed in by a phone. The phone reads `uuid` and `qrCode`; `key` stays in the browser. */
export const beginWebLogin = post(
  '/auth/web/begin',
  { operationId, deviceModel: text() },
  record({ uuid: text(), qrCode: text(), key: text() }),
)
/** Answers as soon as the phone has confirmed, or without a user after a while. */
export const collectWebLogin = post('/auth/web/collect', { operationId, uuid: text(), key: text() }, OwnUser)
const scanned = { uuid: text(), qrCode: text() }
/** The device that a code belongs to. */
export const findWebLogin = post('/auth/web/find', { operationID, ...scanned }, record({ device: text() }))
export const confirmWebLogin = post('/auth/web', { operationID, ...scanned })

/** A token with which the web site signs the user in, once. It is added to the address as `uuid`. */
export const getWebAuthToken = post(
  '/auth/getWebAuthToken',
  { operationID, userId },
  record({ token: text(), goToWebURL: text() }),
)

/** Where the user is signed in. */
const Device = record({ deviceId: whole(), name: text(), begunAt: whole(), isCurrent: flag() })
export type Device = RecordOf<typeof Device>
export const getDevices = post('/auth/devices', { operationID, userId }, record({ devices: list(Device) }))
export const endDevice = post('/auth/devices/end', { operationID, userId, deviceId: whole() })

export const login = post('/user/login', { operationID, userId }, OwnUser)
/** How this device is reached while the app is closed: its browser's subscription as JSON, or empty. */
export const saveFcmToken = post('/auth/saveFcmToken', { operationID, userId, fcmToken: text() })
/** Also ends the session. */
export const removeFcmToken = post('/auth/removeFcmToken', { operationID, userId })
export const deleteAccount = post('/auth/deleteAccount', { operationID, userId, reasonText: text() })
export const bindAccount = post('/user/bind/account', { operationID, userId, ...key, appleId: text() }, part(UserModel))
export const unbindAccount = post(
  '/user/unbind/account',
  { operationID, userId, unBindChannel: whole(-1) },
  part(UserModel),
)

/** Switches the characters' memory on or off. */
export const setPermanentMemory = post('/user/setPermanentMemory', { operationId, enabled: flag(), optOut: flag() })

export const getMe = post('/user/me', { operationID, userId }, OwnUser)
const profile = {
  name: text(),
  birthday: maybe(whole()),
  gender: code(Gender, Gender.unknown),
  passions: list(whole()),
  showMeType: code(ShowMeType, ShowMeType.Everyone),
}
export const setProfile = post(
  '/user/setProfile',
  { operationID, userId, ...profile, styles: maybe(list(text())) },
  record({ user: UserModel, initialTab: text() }),
)
export const updateProfile = post(
  '/user/updateProfile',
  { operationID, userId, ...optional({ ...profile, bio: text(), avatarUrl: text() }) },
  record({ user: UserModel }),
)
export const setChatConfig = post(
  '/user/setChatConfig',
  { operationID, userId, ...optional(ChatConfigModel.fields) },
  OwnUser,
)
export const setLanguage = post('/auth/setLanguage', { operationID, appLanguage: text() })

export const Quota = record({
  remainingQuota: maybe(SubscriptionQuotaModel),
  /** What the user has at the start of each period. */
  subscribeQuota: maybe(SubscriptionQuotaModel),
  adsQuota: maybe(AdsQuota),
  remainRestTimes: maybe(whole()),
  textMsgExpireAt: maybe(whole()),
})
export type Quota = RecordOf<typeof Quota>
export const getQuota = post('/user/quota', { operationID, userId }, Quota)
/** Fills up the free text messages, which is possible a few times a day. */
export const resetTextMessages = post('/user/quota/resetTextMsg', { operationID: text() }, Quota)
/** Gives another free selfie for a notice that was watched. Keep the `operationID` for retries. */
export const earnFreeSelfie = post(
  '/user/quota/incFreeSelfie',
  { operationID: text() },
  record({ remainFreeCount: whole(), remainAdsCount: whole() }),
)

/** Returns an `AppConfigModel` as JSON text. */
export const loadConfig = post('/user/loadConfig', { operationID }, maybe(text()))
