import { flag, list, maybe, type RecordOf, record, text, whole } from '../../common/record'

export const MessageModeDescModel = record({ title: text(), description: text(), color: text() })

/** A reply style that the service offers, with its price. */
export const MessageModeModel = record({
  /** The kind of chat: 0 plain, 1 story, 2 novel. */
  type: whole(),
  /** Identifies the mode together with `type`. Characters store this code. */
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
  /** New users can try it with their free messages. */
  canTrail: flag(),
  stream: flag(),
  rewriteDisable: flag(),
  detailFeature: list(MessageModeDescModel),
  isDefaultMode: flag(),
  priceRate: text('1'),
})
export type MessageModeModel = RecordOf<typeof MessageModeModel>

/** What a reply costs, in gems. */
export const effectivePrice = ({ price, priceRate }: MessageModeModel): number =>
  price ? decimal(price * (Number(priceRate) || 1), 0) : 0

/** Rounds like somebody who calculates by hand, without the tiny errors of binary fractions. */
export function decimal(value: number, digits: number): number {
  const factor = 10 ** digits
  return Math.round(Number((value * factor).toPrecision(12))) / factor
}
