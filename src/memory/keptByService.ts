/*
 * Lists, counts and deletes facts by asking the service, with each answer passing through
 * `accepted`, which turns a failed request into an exception.
 */
import { ask, type NetResultData } from '../api'
import { countMemories, deleteMemories, listMemories } from '../contract'
import type { MemoryItem, MemoryPage } from './MirabendManager'

/** The facts of users for whom the service remembers. All methods throw if it doesn't answer. */
export const keptByService = {
  async items(botId: string, { role, limit, offset }: MemoryPage): Promise<MemoryItem[]> {
    // Without a role, this asks for the same type as for 'user', and the items then carry the role
    // null.
    const type = role === 'assistant' ? 1 : 2
    const { results } = accepted(await ask(listMemories, { botId, type, limit, offset, direction: 'desc' }))
    return results.map(({ id, memory: content, createdAt }) => {
      // Milliseconds become seconds, the unit `MirabendManager` expects: 5000 turns into 5.
      return { id, content, createdAt: createdAt / 1000, role: role ?? null }
    })
  },

  async count(botId: string): Promise<number> {
    return accepted(await ask(countMemories, { botId })).count
  },

  async forget(memoryIds: readonly string[]) {
    // The returned data is dropped; the call is there to throw if the deletion failed.
    accepted(await ask(deleteMemories, { memoryIds }))
  },
}

function accepted<Data>({ result, data, errorMsg }: NetResultData<Data>): Data {
  if (!result) throw new Error(`The service gave no memories: ${errorMsg}`)
  return data
}
