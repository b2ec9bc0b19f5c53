/** Names that the user's id follows. It stands before all others. */
const namesBeforeId = ['swip_page_cached_next_offset_', 'swip_page_cached_bot_ids_']

/** The key under which the device keeps a value of a user. */
export function userScopedKey(userId: string, name: string): string {
  const start = namesBeforeId.find(other => name.startsWith(other)) ?? ''
  return start + userId + name.slice(start.length)
}

/** All keys of a user begin with one of these. */
export const userKeyStarts = (userId: string): string[] =>
  ['', ...namesBeforeId].map(name => userScopedKey(userId, name))
