/*
 * Derives the novels that were begun from conversations that have a last message and aren't
 * archived.
 */
import { characters, lastReadAt } from '../../../characters'
import { archivedConversation, conversations } from '../../../messaging'
import type { UserModel } from '../../../models'

/** The novels that the user has begun, the last one first. Observable. */
export function novelsBegun(): UserModel[] {
  const begun = conversations().all.flatMap(({ conversationId, lastMessage }) => {
    const novel = characters().get(conversationId)
    if (!novel?.novelId || !lastMessage || archivedConversation.get(conversationId)) return []
    // Reading counts like a new message: sent at 100 and read at 250 gives 250.
    return { novel, time: Math.max(lastMessage.send_time, lastReadAt(novel.novelId).get()) }
  })
  return begun.sort((a, b) => b.time - a.time).map(({ novel }) => novel)
}
