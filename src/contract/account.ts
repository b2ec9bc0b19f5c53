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
export const login = post('/user/login', { operationID, userId }, OwnUser)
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

/** Returns an `AppConfigModel` as JSON text. */
export const loadConfig = post('/user/loadConfig', { operationID }, maybe(text()))
