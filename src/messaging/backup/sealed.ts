/** Why a file can't be opened. */
type SealProblem = 'foreign' | 'wrongPassword' | 'damaged'

export class SealError extends Error {
  readonly problem: SealProblem

  constructor(problem: SealProblem) {
    super(`The file does not open: ${problem}`)
    this.problem = problem
  }
}

/** A file consists of this mark, a salt, a password check, a nonce and the encrypted text. */
const mark = new TextEncoder().encode('Quorvel backup 1\n')
const [saltLength, checkLength, nonceLength] = [16, 16, 12]
const headLength = mark.length + saltLength + checkLength + nonceLength
/** Slow on purpose, against guessing. */
const iterations = 600_000

/** Compresses and encrypts a text with a password. */
export async function seal(text: string, password: string): Promise<Blob> {
  const [salt, nonce] = [random(saltLength), random(nonceLength)]
  const { key, check } = await keyFrom(password, salt)
  const packed = await through(new CompressionStream('gzip'), new TextEncoder().encode(text))
  const locked = await crypto.subtle.encrypt({ name: 'AES-GCM', iv: nonce }, key, packed)
  return new Blob([mark, salt, check, nonce, locked])
}

/** Throws a `SealError` if a file can't be a backup, which shows before its password is known. */
export async function recognizeBackup(file: Blob) {
  const head = new Uint8Array(await file.slice(0, headLength).arrayBuffer())
  if (mark.some((byte, i) => byte !== head[i])) throw new SealError('foreign')
  if (head.length < headLength) throw new SealError('damaged')
}

/** Throws a `SealError` if that fails. */
export async function unseal(file: Blob, password: string): Promise<string> {
  await recognizeBackup(file)
  const bytes = new Uint8Array(await file.arrayBuffer())
  let at = mark.length
  const next = (length: number) => bytes.slice(at, (at += length))
  const { key, check } = await keyFrom(password, next(saltLength))
  if (next(checkLength).some((byte, i) => byte !== check[i])) throw new SealError('wrongPassword')
  try {
    const iv = next(nonceLength)
    const packed = await crypto.subtle.decrypt({ name: 'AES-GCM', iv }, key, bytes.slice(at))
    return new TextDecoder().decode(await through(new DecompressionStream('gzip'), new Uint8Array(packed)))
  } catch {
    throw new SealError('damaged')
  }
}

const random = (length: number) => crypto.getRandomValues(new Uint8Array(length))

async function keyFrom(password: string, salt: Uint8Array<ArrayBuffer>) {
  const secret = new TextEncoder().encode(password.normalize('NFKC'))
  const source = await crypto.subtle.importKey('raw', secret, 'PBKDF2', false, ['deriveBits'])
  const bits = await crypto.subtle.deriveBits({ name: 'PBKDF2', hash: 'SHA-256', salt, iterations }, source, 384)
  const key = await crypto.subtle.importKey('raw', bits.slice(0, 32), 'AES-GCM', false, ['encrypt', 'decrypt'])
  return { key, check: new Uint8Array(bits.slice(32)) }
}

const through = (stream: CompressionStream | DecompressionStream, bytes: Uint8Array<ArrayBuffer>) =>
  new Response(new Blob([bytes]).stream().pipeThrough(stream)).arrayBuffer()
