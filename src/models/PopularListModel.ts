/*
 * Defines a titled list of characters as a record and derives its type, so a new field is added in
 * one place.
 */
import { list, part, type RecordOf, record, text, whole } from '../common/record'
import { UserModel } from './UserModel'

/** A list of popular characters. */
export const PopularListModel = record({
  title: text(),
  titleId: whole(),
  titleType: whole(),
  tag: text(),
  logName: text(),
  description: text(),
  image: text(),
  data: list(part(UserModel)),
})
export type PopularListModel = RecordOf<typeof PopularListModel>
