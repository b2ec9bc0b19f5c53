import { ask, type NetResultData } from '../api'
import { type Account, perAccount } from '../common/account'
import { map, text } from '../common/record'
import { setChatBackground } from '../contract'
import { type Stored, storedPerUser } from '../storage'
import { characters } from './CharacterStore'

/** What users put behind their chats: the address of a picture, a colour, or nothing for the character's picture. */
class ChatBackgrounds {
  readonly #account: Account
  /** By character, what the service doesn't know yet. */
  readonly #unsent: Stored<Record<string, string>>

  constructor(account: Account) {
    this.#account = account
    this.#unsent = storedPerUser('CHAT_BACKGROUNDS_UNSENT', map(text()), { account })
  }

  /** Changes it at once. Without a connection, the service learns about it later; if it refuses, nothing has changed. */
  async set(botId: string, background: string): Promise<NetResultData> {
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
      const { result } = await this.#send(botId, background)
      // The service may have sent an older state in the meantime.
      if (result) characters().change(botId, { chatBackground: background })
    }
  }

  async #send(botId: string, chatImageUrl: string): Promise<NetResultData> {
    const answer = await ask(setChatBackground, { botId, chatImageUrl }, { signal: this.#account.gone })
    const { [botId]: latest, ...others } = this.#unsent.get()
    if (!answer.isNetworkError && latest === chatImageUrl) await this.#unsent.set(others)
    return answer
  }
}

export const chatBackgrounds = perAccount(account => new ChatBackgrounds(account))
