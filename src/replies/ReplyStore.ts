import type { XMPPMessageModel } from '../models'

/** The service has the user's message, and the replies to it, which are named by their ids. */
export interface Confirmation {
  seq: number
  /** 0 when the service did not tell. */
  sendTime: number
  replies: Record<string, { sendTime: number; seq: number }>
}

/** What replies need of the messages on this device. */
export interface ReplyStore {
  /** Something was said in this chat. */
  hasContent(botId: string): Promise<boolean>
  /** The last things said before this message, as far as the language model reads them, oldest first. */
  context(message: XMPPMessageModel, count: number): Promise<XMPPMessageModel[]>
  /** Keeps a message of a character that is finished, or the user's own as the service understood it. */
  complete(message: XMPPMessageModel): Promise<{ message: XMPPMessageModel | null; newlyCompleted: boolean }>
  confirm(message: XMPPMessageModel, confirmation: Confirmation): Promise<void>
}

let current: () => ReplyStore = () => {
  throw new Error('Nobody keeps the replies')
}
export const replyStore = () => current()

/** `messaging` hands in its store when the app starts. */
export function keepRepliesIn(store: () => ReplyStore) {
  current = store
}
