import { makeAutoObservable, observableRef } from 'mobx'
import { messageWordsLimit } from '../analytics'
import { ask, type NetResultData } from '../api'
import { type Account, perAccount } from '../common/account'
import { getMessageModes, setMessageMode } from '../contract'
import { chatKind, MessageModeModel, type UserModel } from '../models'
import { appConfig } from '../session'
import { characters } from './CharacterStore'

/** The reply styles that the service offers for each kind of chat. */
class MessageModes {
  modes: readonly MessageModeModel[] = []
  readonly #account: Account
  #loading: Promise<void> | null = null

  constructor(account: Account) {
    this.#account = account
    makeAutoObservable(this, { modes: observableRef })
  }

  /** Fetches the styles. Concurrent calls share one request; if it fails, nothing changes. */
  ensureLoaded(): Promise<void> {
    this.#loading ??= this.#load().finally(() => {
      this.#loading = null
    })
    return this.#loading
  }

  modesOfType(type = 0): MessageModeModel[] {
    return this.modes.filter(mode => mode.type === type)
  }

  findStoredMode(mode: number, type: number): MessageModeModel | undefined {
    return this.modesOfType(type).find(stored => stored.mode === mode)
  }

  defaultModeOf(type = 0): MessageModeModel {
    return this.modesOfType(type).find(mode => mode.isDefaultMode) ?? MessageModeModel.make({ ...standard, type })
  }

  /** Lets a character answer in another style from now on. */
  async use({ userId: botId }: UserModel, mode: number): Promise<NetResultData> {
    const answer = await ask(setMessageMode, { botId, mode }, { signal: this.#account.gone })
    if (answer.result) characters().change(botId, { messageMode: mode })
    return answer
  }

  setModes(modes: readonly MessageModeModel[]) {
    this.modes = modes
  }

  async #load() {
    const { result, data } = await ask(getMessageModes, {}, { signal: this.#account.gone })
    if (result && data.supportedModes) this.setModes(data.supportedModes)
  }
}

const standard = { name: 'Standard Mode', groupName: 'Classic Mode', logName: 'standard', isDefaultMode: true }

export const messageModes = perAccount(account => new MessageModes(account))

/** The style in which a character answers. */
export function currentMessageMode(character: UserModel): MessageModeModel {
  const type = chatKind(character)
  const { messageMode: mode } = character
  const { icon } = messageModes().defaultModeOf(type)
  return messageModes().findStoredMode(mode, type) ?? MessageModeModel.make({ type, mode, icon })
}

/** The maximum length of a message to this character, which grows with the length of their replies. */
export function wordsLimit(character?: UserModel): number {
  const limit = (character && currentMessageMode(character).limitWords) || messageWordsLimit()
  return Math.max(limit, appConfig().maxInputMessageWords)
}
