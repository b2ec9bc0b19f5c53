import { flag, list, maybe, type RecordOf, record, text, whole } from '../../common/record'

export const MessageModeDescModel = record({ title: text(), description: text(), color: text() })

/** A style of reply that the service offers, with its price. */
export const MessageModeModel = record({
  /** The kind of chat it is for: 0 plain, 1 story, 2 novel. */
  type: whole(),
  /** With `type`, the mode's identity; a character keeps this code. */
  mode: whole(),
  name: text(),
  groupName: text(),
  price: whole(),
  freeMessageLimit: maybe(whole()),
  description: text(),
  detail: text(),
  icon: text(),
  logName: text(),
  limitWords: whole(),
  /** May be tried with the free messages of a new user. */
  canTrail: flag(),
  stream: flag(),
  rewriteDisable: flag(),
  detailFeature: list(MessageModeDescModel),
  isDefaultMode: flag(),
  priceRate: text('1'),
})
export type MessageModeModel = RecordOf<typeof MessageModeModel>
