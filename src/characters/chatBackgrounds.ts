import { ask, type NetResultData } from '../api'
import { type Account, perAccount } from '../common/account'
import { map, text } from '../common/record'
import { setChatBackground } from '../contract'
import { fromDataUrl, isDataUrl, uploadPicture } from '../media'
import { type Stored, storedPerUser } from '../storage'
import { characters } from './CharacterStore'

type Answer = Pick<NetResultData, 'result' | 'isNetworkError' | 'errorMsg'>

/**
 * What users put behind their chats: the address of a picture, a colour, or nothing for the character's picture. One of
 * their own is a data URL until it is uploaded.
 */
class ChatBackgrounds {
  readonly #account: Account
  /** By character, what the service doesn't know yet. */
  readonly #unsent: Stored<Record<string, string>>

  constructor(account: Account) {
    this.#account = account
    this.#unsent = storedPerUser('CHAT_BACKGROUNDS_UNSENT', map(text()), { account })
  }

  /** Changes it at once. Without a connection, the service learns about it later; if it refuses, nothing has changed. */
  async set(botId: string, background: string): Promise<Answer> {
    const before = characters().get(botId)?.chatBackground ?? ''
    characters().change(botId, { chatBackground: background })
    await this.#unsent.set({ ...this.#unsent.get(), [botId]: background })
    const answer = await this.#send(botId, background)
    if (!answer.result && !answer.isNetworkError) characters().change(botId, { chatBackground: before })
    return answer
  }

  /** Called whenever the service is reachable again. */
  async flush() {
    for (const [botId, background] of Object.entries(this.#unsent.get())) {
      const { result, isNetworkError } = await this.#send(botId, background)
      if (!result && !isNetworkError) characters().change(botId, { chatBackground: '' })
    }
  }

  async #send(botId: string, background: string): Promise<Answer> {
    const { url, reason, isRefused = false } = await uploaded(background)
    // The user has chosen something else in the meantime.
    if (this.#unsent.get()[botId] !== background) return { result: true, isNetworkError: false, errorMsg: '' }
    const answer = reason
      ? { result: false, isNetworkError: !isRefused, errorMsg: reason }
      : await ask(setChatBackground, { botId, chatImageUrl: url }, { signal: this.#account.gone })
    const { [botId]: latest, ...others } = this.#unsent.get()
    if (answer.isNetworkError || latest !== background) return answer
    await this.#unsent.set(others)
    // The service may have sent an older state in the meantime.
    if (answer.result) characters().change(botId, { chatBackground: url })
    return answer
  }
}

const uploaded = (background: string) =>
  isDataUrl(background) ? uploadPicture(fromDataUrl(background)) : { url: background, reason: '', isRefused: false }

export const chatBackgrounds = perAccount(account => new ChatBackgrounds(account))
