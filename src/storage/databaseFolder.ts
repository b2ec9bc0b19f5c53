/** A folder belongs to one worker at a time, so each database has its own. */
export const databaseFolder = (name: string) => `databases/${encodeURIComponent(name)}`

/** The worker that had a folder may hold it for a moment after its end. */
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

/** For a user who has deleted their account. */
export async function deleteDatabase(name: string) {
  const [parent, folder] = databaseFolder(name).split('/')
  const root = await navigator.storage.getDirectory()
  const databases = await root.getDirectoryHandle(parent!, { create: true })
  await onceFree(() => databases.removeEntry(folder!, { recursive: true }))
}
