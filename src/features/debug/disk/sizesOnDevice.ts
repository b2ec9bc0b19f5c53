/**
 * Splits the storage used on the device into five parts, in bytes. Two folders are summed file by
 * file, the picture cache is summed body by body, and the key-value part comes from the browser's
 * own estimate. Whatever the estimate counts beyond these goes to the last part.
 */
export type Sizes = Record<'聊天记录' | '一般存储' | '图片' | '日志' | '其他', number>

/** What the app stores on the device, in bytes. Browsers don't tell the size of the key-value store, only that of all. */
export async function sizesOnDevice(): Promise<Sizes> {
  const root = await navigator.storage.getDirectory()
  const [{ usage = 0, ...more }, chats, log, pictures] = await Promise.all([
    navigator.storage.estimate(),
    sizeOf(root, 'databases'),
    sizeOf(root, 'log'),
    sizeOfCache('pictures'),
  ])
  // Not every browser gives `usageDetails`. Without it this part is 0 and its bytes end up in 其他.
  const { indexedDB = 0 } = (more as { usageDetails?: { indexedDB?: number } }).usageDetails ?? {}
  const known = { 聊天记录: chats, 一般存储: indexedDB, 图片: pictures, 日志: log }
  // The total is an estimate and may be less than the measured parts: 100 against 110 would give
  // -10, so it stops at 0.
  return { ...known, 其他: Math.max(0, usage - chats - indexedDB - pictures - log) }
}

/** 0 if there is no such folder. */
async function sizeOf(parent: FileSystemDirectoryHandle, name: string): Promise<number> {
  const folder = await parent.getDirectoryHandle(name).catch(() => null)
  if (!folder) return 0
  let size = 0
  for await (const entry of folder.values())
    size +=
      entry.kind === 'file' ? (await (entry as FileSystemFileHandle).getFile()).size : await sizeOf(folder, entry.name)
  return size
}

async function sizeOfCache(name: string): Promise<number> {
  // `caches.open` would create a missing cache, so its existence is checked first.
  if (!(await caches.has(name))) return 0
  const cache = await caches.open(name)
  const files = await Promise.all((await cache.keys()).map(request => cache.match(request)))
  // An entry that vanished since the keys were listed counts as 0.
  const sizes = await Promise.all(files.map(async file => (await file?.blob())?.size ?? 0))
  return sizes.reduce((sum, size) => sum + size, 0)
}
