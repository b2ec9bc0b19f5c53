import type { MessageModel } from '../models'

/** The service's confirmation of the user's message and the replies to it, keyed by id. */
export interface Confirmation {
  seq: number
  /** 0 if the service didn't say. */
  sendTime: number
  replies: Record<string, { sendTime: number; seq: number }>
}

/** The storage that replies need. */
export interface ReplyStore {
  /** The character has said something, or has answered. */
  hasBegun(botId: string): Promise<boolean>
  /** The conversation before a message, as the language model receives it, oldest first. */
  context(message: MessageModel, count: number): Promise<MessageModel[]>
  /** Stores a completed message of a character, or the user's own as the service understood it. */
  complete(message: MessageModel): Promise<{ message: MessageModel | null; newlyCompleted: boolean }>
  confirm(message: MessageModel, confirmation: Confirmation): Promise<void>
}

let current: () => ReplyStore = () => {
  throw new Error('Nobody keeps the replies')
}
export const replyStore = () => current()

/** Set by `messaging` at startup. */
export function keepRepliesIn(store: () => ReplyStore) {
  current = store
}
