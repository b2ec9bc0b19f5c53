import type { JsonObject } from '../common/record'

/**
 * Decrypts a response with AES-256-CBC. The key is the UTF-8 text itself, and its first half is the initialisation
 * vector.
 */
export async function decryptJson(payload: string, keyText: string): Promise<JsonObject> {
  const key = new TextEncoder().encode(keyText)
  const aes = await crypto.subtle.importKey('raw', key, 'AES-CBC', false, ['decrypt'])
  const plain = await crypto.subtle.decrypt({ name: 'AES-CBC', iv: key.slice(0, 16) }, aes, bytesOf(payload))
  const json: unknown = JSON.parse(new TextDecoder().decode(plain))
  if (typeof json !== 'object' || json === null || Array.isArray(json)) throw new Error('The response is not an object')
  return json as JsonObject
}

/** `Uint8Array.from` is thirty times slower: it takes a second for a long list on a phone. */
function bytesOf(base64: string): Uint8Array<ArrayBuffer> {
  const chars = atob(base64)
  const bytes = new Uint8Array(chars.length)
  for (let i = 0; i < chars.length; i++) bytes[i] = chars.charCodeAt(i)
  return bytes
}
