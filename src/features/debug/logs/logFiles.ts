import { log } from '../../../common/log'

const latest = 'latest.log'
const mostBytes = 2 * 2 ** 20
const mostFiles = 10
/** In milliseconds: lines are written together. */
const writeEvery = 1000

const folder = async () => (await navigator.storage.getDirectory()).getDirectoryHandle('log', { create: true })

/** Writes the log to files, a new one whenever the last is full, beginning with what was logged before. */
export function keepLogFiles() {
  let lines = [...log.recent]
  log.addOutput(line => lines.push(line))
  const write = async () => {
    const batch = lines
    lines = []
    // Logging a failure would fail as well.
    if (batch.length > 0) await append(batch.map(line => `${line}\n\n`).join('')).catch(() => {})
    setTimeout(write, writeEvery)
  }
  void write()
}

async function append(text: string) {
  const place = await folder()
  const handle = await place.getFileHandle(latest, { create: true })
  const file = await handle.getFile()
  const isFull = file.size > 0 && file.size + text.length > mostBytes
  if (isFull) {
    await write(await place.getFileHandle(nameFor(new Date()), { create: true }), file)
    const others = (await logFiles()).filter(({ name }) => name !== latest)
    for (const { name } of others.slice(mostFiles)) await place.removeEntry(name)
  }
  await write(handle, text, isFull ? 0 : file.size)
}

async function write(handle: FileSystemFileHandle, data: Blob | string, position = 0) {
  const output = await handle.createWritable({ keepExistingData: position > 0 })
  await output.write({ type: 'write', position, data })
  await output.close()
}

/** Such as 2026-03-07-09-05-41.log, in local time. */
function nameFor(now: Date): string {
  const parts = [now.getMonth() + 1, now.getDate(), now.getHours(), now.getMinutes(), now.getSeconds()]
  return `${[now.getFullYear(), ...parts.map(part => String(part).padStart(2, '0'))].join('-')}.log`
}

/** The current one first, then the newest. */
export async function logFiles(): Promise<File[]> {
  const files: File[] = []
  for await (const entry of (await folder()).values())
    if (entry.kind === 'file') files.push(await (entry as FileSystemFileHandle).getFile())
  const age = (file: File) => (file.name === latest ? Number.NEGATIVE_INFINITY : -file.lastModified)
  return files.sort((a, b) => age(a) - age(b))
}

export const deleteLogFile = async (name: string) => (await folder()).removeEntry(name)
