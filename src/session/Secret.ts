import { log } from '../common/log'
import { once } from '../common/once'
import { boxes } from '../storage'

interface Sealed {
  iv: Uint8Array<ArrayBuffer>
  data: ArrayBuffer
}

/**
 * A text that only this device can read. It is encrypted with a key that the browser never reveals, so a copied store
 * is useless elsewhere.
 */
export class Secret {
  readonly #name: string
  #writing: Promise<void> = Promise.resolve()

  constructor(name: string) {
    this.#name = name
  }

  /** Empty if there is none or it can't be decrypted. */
  async read(): Promise<string> {
    const sealed = boxes.settings.get(this.#name) as Sealed | undefined
    if (!sealed) return ''
    try {
      const plain = await crypto.subtle.decrypt({ name: 'AES-GCM', iv: sealed.iv }, await deviceKey(), sealed.data)
      return new TextDecoder().decode(plain)
    } catch (error) {
      log.error('failed to read a secret', this.#name, error)
      return ''
    }
  }

  /** Resolves when the text is stored. The last call wins, however long each takes. */
  write(text: string): Promise<void> {
    return this.#next(async () => {
      const iv = crypto.getRandomValues(new Uint8Array(12))
      const plain = new TextEncoder().encode(text)
      const data = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, await deviceKey(), plain)
      await boxes.settings.putStrict(this.#name, { iv, data } satisfies Sealed)
    })
  }

  remove(): Promise<void> {
    return this.#next(() => boxes.settings.delete(this.#name))
  }

  #next(step: () => Promise<void>): Promise<void> {
    this.#writing = this.#writing.catch(() => {}).then(step)
    return this.#writing
  }
}

const deviceKey = once(async (): Promise<CryptoKey> => {
  const kept = boxes.settings.get('DEVICE_KEY')
  if (kept instanceof CryptoKey) return kept
  const made = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt'])
  await boxes.settings.putStrict('DEVICE_KEY', made)
  return made
})
