/** Names that are followed by the user's id. All others come after it. */
const namesBeforeId = [
  'swip_page_cached_next_offset_',
  'swip_page_cached_bot_ids_',
  'AI_GENERATE_TASKS_',
  'storyUgc:v1:',
  'COMIC_SCRIPT_DRAFT_',
  'COMIC_SCRIPT_DELETE_PANEL_REMINDER_DISABLED_',
]

/** The key for a user's value on the device. */
export function userScopedKey(userId: string, name: string): string {
  const start = namesBeforeId.find(other => name.startsWith(other)) ?? ''
  return start + userId + name.slice(start.length)
}

/** The prefixes of all keys that belong to a user. */
export const userKeyStarts = (userId: string): string[] =>
  ['', ...namesBeforeId].map(name => userScopedKey(userId, name))
