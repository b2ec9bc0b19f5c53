import { md5, sha1 } from '@noble/hashes/legacy.js'
import { bytesToHex, hexToBytes, utf8ToBytes } from '@noble/hashes/utils.js'

/** Consecutive lines of a memory file, the unit of search. */
export interface Chunk {
  id: string
  /** Its id in the vector store. */
  pointId: string
  startLine: number
  endLine: number
  content: string
  hash: string
  role: Role | null
}
export type Role = 'user' | 'assistant'

export interface ChunkSizes {
  chunkTokens: number
  chunkOverlapTokens: number
}

/** Copies only the sizes, since functions can't be sent to a worker. */
export const sizesIn = ({ chunkTokens, chunkOverlapTokens }: ChunkSizes): ChunkSizes => ({
  chunkTokens,
  chunkOverlapTokens,
})

/** Splits a file into overlapping chunks. `name` identifies the file. */
export function chunkLines(name: string, lines: readonly string[], sizes: ChunkSizes): Chunk[] {
  const budget = Math.max(32, 4 * sizes.chunkTokens)
  const overlap = Math.max(0, 4 * sizes.chunkOverlapTokens)
  const weights = lines.map(line => weightedLength(line) + 1)
  const chunks: Chunk[] = []
  let start = 0
  let weight = 0
  const close = (end: number) => {
    const part = lines.slice(start, end)
    const [id, content] = [`${name}:${chunks.length}`, part.join('\n')]
    const place = { startLine: start, endLine: end - 1 }
    chunks.push({ id, pointId: pointIdOf(id), ...place, content, hash: md5Hex(content), role: roleOf(part) })
  }
  for (const [i, more] of weights.entries()) {
    if (i > start && weight + more > budget) {
      close(i)
      const first = start
      start = i
      weight = 0
      while (start > first && weight + weights[start - 1]! <= overlap) weight += weights[--start]!
    }
    weight += more
  }
  close(lines.length)
  return chunks
}

export const md5Hex = (text: string): string => bytesToHex(md5(utf8ToBytes(text)))

/** An ideograph counts as four letters. */
const weightedLength = (line: string): number => line.length + 3 * (line.match(ideographs)?.length ?? 0)
const ideographs = /[\u2e80-\u9fff\ua000-\ua4ff\uac00-\ud7af\uf900-\ufaff\u{20000}-\u{2fa1f}]/gu

/** Returns the role that all lines start with, or null if they differ. */
export function roleOf(lines: readonly string[]): Role | null {
  const said = lines.map(line => line.trim()).filter(Boolean)
  return (
    (['user', 'assistant'] as const).find(role => said.length && said.every(line => line.startsWith(`[${role}]`))) ??
    null
  )
}

/** Derives a UUID from a chunk's id, so that a chunk always has the same point. */
function pointIdOf(id: string): string {
  const bytes = sha1(new Uint8Array([...urlNamespace, ...utf8ToBytes(id)])).slice(0, 16)
  bytes[6] = (bytes[6]! & 0x0f) | 0x50
  bytes[8] = (bytes[8]! & 0x3f) | 0x80
  return bytesToHex(bytes).replace(/^(.{8})(.{4})(.{4})(.{4})/, '$1-$2-$3-$4-')
}
const urlNamespace = hexToBytes('6ba7b8119dad11d180b400c04fd430c8')
