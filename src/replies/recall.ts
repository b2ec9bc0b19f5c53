import type { MemoryParamModel, MessageModel } from '../models'

/** Neither method throws, and both return within seconds. */
interface Memory {
  /** Returns what a character remembers about a message, or null. */
  recall(message: MessageModel): Promise<MemoryParamModel | null>
  /** Returns a conversation without the facts that the user has deleted. */
  withoutForgotten(messages: MessageModel[]): Promise<MessageModel[]>
}

let current: Memory = { recall: async () => null, withoutForgotten: async messages => messages }
export const recall: Memory['recall'] = message => current.recall(message)
export const withoutForgotten: Memory['withoutForgotten'] = messages => current.withoutForgotten(messages)

/** Set by `memory` at startup. */
export function recallWith(memory: Memory) {
  current = memory
}
