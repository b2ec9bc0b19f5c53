/** A folder can only be used by one worker at a time, so each database has its own. */
export const databaseFolder = (name: string) => `databases/${encodeURIComponent(name)}`

/** A terminated worker may hold its folder for a moment. */
export async function onceFree<T>(work: () => Promise<T>): Promise<T> {
  for (let attempt = 1; ; attempt++) {
    try {
      return await work()
    } catch (error) {
      if (attempt === 50) throw error
      await new Promise(resolve => setTimeout(resolve, 100))
    }
  }
}

/** For deleted accounts. */
export async function deleteDatabase(name: string) {
  const [parent, folder] = databaseFolder(name).split('/')
  const root = await navigator.storage.getDirectory()
  const databases = await root.getDirectoryHandle(parent!, { create: true })
  await onceFree(() => databases.removeEntry(folder!, { recursive: true }))
}
