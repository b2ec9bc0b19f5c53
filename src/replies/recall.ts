import type { MemoryParamModel, XMPPMessageModel } from '../models'

/** Returns what a character remembers about a message, or null. Never throws and returns within seconds. */
type Recall = (message: XMPPMessageModel) => Promise<MemoryParamModel | null>

let current: Recall = async () => null
export const recall: Recall = message => current(message)

/** Set by `memory` at startup. */
export function recallWith(next: Recall) {
  current = next
}
