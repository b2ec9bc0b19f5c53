import { flag, list, number, type RecordOf, record, text, whole } from '../common/record'
import { operationID, post, userId } from './request'

export const DecorationType = { frame: 'avatar_frame', bubble: 'chat_bubble' } as const
export type DecorationType = (typeof DecorationType)[keyof typeof DecorationType]

/** Something that a character wears: a frame around their face, or a look for what they say. */
export const BotDecorationModel = record({
  decorationId: text(),
  /** The user may put it on. */
  unlocked: flag(),
  name: text(),
  price: number(),
  type: text(),
  /** Whoever has reached this level with a character needn't buy the frame for them. */
  unlockLevel: whole(),
  /** Only creators of this level have it, if it isn't 0. */
  unlockCreatorLevel: whole(),
  url: text(),
  /** The size of a frame, relative to the face. */
  scale: number(1.28),
  /** What lies between the corners of a bubble stretches. The corners are this large, in design units. */
  chatBubbleConfig: record({ centerSliceLeft: number(), centerSliceTop: number() }),
})
export type BotDecorationModel = RecordOf<typeof BotDecorationModel>

/** `botId` is the character that they are for. */
export const listDecorations = post(
  '/decoration/list',
  { operationID, userId, botId: text(), scene: text() },
  record({ list: list(record({ decorationList: list(BotDecorationModel) })) }),
)
export const buyDecoration = post(
  '/decoration/purchase',
  { operationID, userId, botId: text(), decorationId: text(), unlockType: text(), from: text() },
  record({ isSuccess: flag(), user: record({ gems: whole() }) }),
)
/** Without an id, the character wears none of this type. */
export const wearDecoration = post('/user/setBotDecoration', {
  operationID,
  userId,
  botId: text(),
  decorationId: text(),
  decorationType: text(),
})
