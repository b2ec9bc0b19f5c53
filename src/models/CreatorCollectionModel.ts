import { list, type RecordOf, record, text, whole } from '../common/record'
import { UserModel } from './UserModel'

/** Characters that somebody has put together. */
export const CreatorCollectionModel = record({
  collectionId: text(),
  title: text(),
  description: text(),
  characterCount: whole(),
  /** 1 if others may see it, or else 0. */
  public: whole(1),
  /** Only some of them. */
  characters: list(UserModel),
  createdAt: whole(),
  updatedAt: whole(),
})
export type CreatorCollectionModel = RecordOf<typeof CreatorCollectionModel>
