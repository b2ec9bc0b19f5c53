import { makeAutoObservable } from 'mobx'
import { messageWordsLimit } from '../analytics'
import { ask, type NetResultData } from '../api'
import { type Account, perAccount } from '../common/account'
import { list, map, whole } from '../common/record'
import { getMessageModes, setMessageMode } from '../contract'
import { chatKind, type MessageModel, MessageModeModel, type UserModel } from '../models'
import { appConfig, userManager } from '../session'
import { type Stored, storedPerUser } from '../storage'
import { characters } from './CharacterStore'

/** The reply styles that the service offers for each kind of chat. The device keeps them, as each has its price. */
class MessageModes {
  readonly #account: Account
  readonly #all: Stored<MessageModeModel[]>
  /** By character, the choices that the service doesn't know yet. */
  readonly #untold: Stored<Record<string, number>>
  #loading: Promise<void> | null = null

  constructor(account: Account) {
    this.#account = account
    this.#all = storedPerUser('MESSAGE_MODES', list(MessageModeModel), { account })
    this.#untold = storedPerUser('MESSAGE_MODES_UNSENT', map(whole()), { account })
    makeAutoObservable(this)
  }

  /** Fetches the styles. Concurrent calls share one request; if it fails, nothing changes. */
  ensureLoaded(): Promise<void> {
    this.#loading ??= this.#load().finally(() => {
      this.#loading = null
    })
    return this.#loading
  }

  modesOfType(type = 0): MessageModeModel[] {
    return this.#all.get().filter(mode => mode.type === type)
  }

  findStoredMode(mode: number, type: number): MessageModeModel | undefined {
    return this.modesOfType(type).find(stored => stored.mode === mode)
  }

  defaultModeOf(type = 0): MessageModeModel {
    return this.modesOfType(type).find(mode => mode.isDefaultMode) ?? MessageModeModel.make({ ...standard, type })
  }

  /** The code of the style that the user has chosen for a character. */
  chosenFor({ userId, messageMode }: UserModel): number {
    return this.#untold.get()[userId] ?? messageMode
  }

  /** Lets a character answer in another style from now on. Without a connection, the service learns of it later. */
  async use({ userId: botId }: UserModel, mode: number): Promise<Pick<NetResultData, 'result' | 'errorMsg'>> {
    const answer = userManager.isOffline ? null : await this.#tell(botId, mode)
    if (answer && !answer.isNetworkError) return answer
    await this.#untold.set({ ...this.#untold.get(), [botId]: mode })
    return { result: true, errorMsg: '' }
  }

  /** Called whenever the service is reachable again. */
  async flush() {
    await Promise.all(Object.entries(this.#untold.get()).map(([botId, mode]) => this.#tell(botId, mode)))
  }

  async #tell(botId: string, mode: number): Promise<NetResultData> {
    const answer = await ask(setMessageMode, { botId, mode }, { signal: this.#account.gone })
    if (answer.isNetworkError) return answer
    if (answer.result) characters().change(botId, { messageMode: mode })
    const { [botId]: latest, ...others } = this.#untold.get()
    if (latest === mode) await this.#untold.set(others)
    return answer
  }

  async #load() {
    const { result, data } = await ask(getMessageModes, {}, { signal: this.#account.gone })
    if (result && data.supportedModes) await this.#all.set(data.supportedModes)
  }
}

const standard = { name: 'Standard Mode', groupName: 'Classic Mode', logName: 'standard', isDefaultMode: true }

export const messageModes = perAccount(account => new MessageModes(account))

/** The style in which a character answers. */
export const currentMessageMode = (character: UserModel): MessageModeModel =>
  messageModeOf(character, messageModes().chosenFor(character))

/** The style in which the character answers this message: that of the time when it was written. */
export function modeOfMessage({ bot_id: chatId, ex }: MessageModel): MessageModeModel {
  const character = characters().ofChat(chatId)
  if (!character) return MessageModeModel.make({ mode: ex?.messageMode ?? 0 })
  return messageModeOf(character, ex?.messageMode ?? messageModes().chosenFor(character))
}

function messageModeOf(character: UserModel, mode: number): MessageModeModel {
  const type = chatKind(character)
  const { icon } = messageModes().defaultModeOf(type)
  return messageModes().findStoredMode(mode, type) ?? MessageModeModel.make({ type, mode, icon })
}

/** The maximum length of a message to this character, which grows with the length of their replies. */
export function wordsLimit(character?: UserModel): number {
  const limit = (character && currentMessageMode(character).limitWords) || messageWordsLimit()
  return Math.max(limit, appConfig().maxInputMessageWords)
}
