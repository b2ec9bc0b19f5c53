import type { MemoryParamModel, XMPPMessageModel } from '../models'

/** What the character remembers that fits a message of the user; null for nothing. It never fails, and never takes long. */
type Recall = (message: XMPPMessageModel) => Promise<MemoryParamModel | null>

let current: Recall = async () => null
export const recall: Recall = message => current(message)

/** `memory` hands in what it knows when the app starts. */
export function recallWith(next: Recall) {
  current = next
}
