/** The reasons for refusals. The app reacts to some of these codes, and shows the message for the others. */
export const Refused = {
  unreadable: 400,
  badSignature: 401,
  clockOff: 402,
  codeWrong: 403,
  notFound: 404,
  changedElsewhere: 409,
  tooLong: 413,
  tooOften: 429,
  failed: 500,
  alreadyConnected: 2016,
  notEditable: 1001,
  notEnoughGems: 1100,
  characterGone: 2022,
  creatorBlocked: 2600,
  alreadyFinished: 2800,
  forbiddenWord: 3004,
  notSupported: 6002,
  sessionUnknown: 21402,
  /** The app removes what it has stored for the user. */
  signedOutElsewhere: 21415,
} as const

export class Refusal extends Error {
  readonly code: number
  readonly data: unknown

  constructor(code: number, message: string, data: unknown = null) {
    super(message)
    this.code = code
    this.data = data
  }
}

export interface Envelope {
  errCode: number
  errMsg: string
  data: unknown
  timestamp: number
}

export const answer = (data: unknown, timestamp: number): Envelope => ({
  errCode: 0,
  errMsg: '',
  data: data ?? null,
  timestamp,
})

export const refusal = ({ code, message, data }: Refusal, timestamp: number): Envelope => ({
  errCode: code,
  errMsg: message,
  data,
  timestamp,
})

/** AES-256-CBC. The key is the UTF-8 text itself, and its first half is the initialisation vector. */
export async function encrypted(answer: object, key: string): Promise<{ d: string }> {
  const bytes = new TextEncoder().encode(key)
  const aes = await crypto.subtle.importKey('raw', bytes, 'AES-CBC', false, ['encrypt'])
  const plain = new TextEncoder().encode(JSON.stringify(answer))
  const cipher = await crypto.subtle.encrypt({ name: 'AES-CBC', iv: bytes.slice(0, 16) }, aes, plain)
  return { d: base64(new Uint8Array(cipher)) }
}

const base64 = (bytes: Uint8Array) => {
  let text = ''
  for (let i = 0; i < bytes.length; i += 0x8000) text += String.fromCharCode(...bytes.subarray(i, i + 0x8000))
  return btoa(text)
}
