import { list, part, type RecordOf, record, text, whole } from '../common/record'
import { UserModel } from './UserModel'

/** A contest for which people make characters. */
export const ThemeCreationConfigModel = record({
  id: text(),
  title: text(),
  /** In one line. */
  subtitle: text(),
  /** What to make, and what there is to win. */
  describeText: text(),
  bannerUrl: text(),
  /** When it ends, as ISO 8601. Empty if nobody knows yet. */
  createEndTime: text(),
})
export type ThemeCreationConfigModel = RecordOf<typeof ThemeCreationConfigModel>

/** A contest that is over. */
export const EventCollectionModel = record({
  id: text(),
  title: text(),
  subtitle: text(),
  describeText: text(),
  bannerUrl: text(),
  detailTopUrl: text(),
  /** How many characters took part. */
  botCount: whole(),
  /** The first of them. */
  data: list(part(UserModel)),
})
export type EventCollectionModel = RecordOf<typeof EventCollectionModel>
