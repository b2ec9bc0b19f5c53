import type { JsonObject } from '../common/record'

/** Opens an encrypted answer: AES-256 with the key's text as it stands, and its first half as the initial vector. */
export async function decryptJson(payload: string, keyText: string): Promise<JsonObject> {
  const key = new TextEncoder().encode(keyText)
  const aes = await crypto.subtle.importKey('raw', key, 'AES-CBC', false, ['decrypt'])
  const cipher = Uint8Array.from(atob(payload), char => char.charCodeAt(0))
  const plain = await crypto.subtle.decrypt({ name: 'AES-CBC', iv: key.slice(0, 16) }, aes, cipher)
  const json: unknown = JSON.parse(new TextDecoder().decode(plain))
  if (typeof json !== 'object' || json === null || Array.isArray(json)) throw new Error('The answer holds no object')
  return json as JsonObject
}
