import { flag, type RecordOf, record, text, whole } from '../common/record'
import { CreatorLevelInfoModel } from './UserModel'

/** A person as shown in a row or on a card. */
export const SimpleUserInfo = record({
  userId: text(),
  name: text(),
  avatar: text(),
  bio: text(),
  userTag: text(),
  subscribeType: text(),
  follower: whole(),
  followed: flag(),
  creatorLevel: CreatorLevelInfoModel,
  characterCnt: whole(),
  isBlockerUser: flag(),
  isBlockedByCreator: flag(),
})
export type SimpleUserInfo = RecordOf<typeof SimpleUserInfo>
