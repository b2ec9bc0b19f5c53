/** What characters remember belongs to their chats, so it is saved and restored with them. */
interface Memories {
  save(chatIds: readonly string[]): Promise<readonly unknown[]>
  /** `places` maps the chats of the backup to those that they are restored to. */
  restore(saved: readonly unknown[], places: ReadonlyMap<string, string>): Promise<void>
}

let current: Memories = { save: async () => [], restore: async () => {} }
export const memories = () => current

/** Set by `memory` at startup. */
export function backUpWith(memories: Memories) {
  current = memories
}
