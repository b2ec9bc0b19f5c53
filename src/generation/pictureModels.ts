import { makeAutoObservable, observable } from 'mobx'
import { ask } from '../api'
import { type Account, perAccount } from '../common/account'
import { map, text } from '../common/record'
import { listPictureModels } from '../contract'
import type { BotStyle, SelfieGenerateModel } from '../models'
import { appConfig } from '../session'
import { type Stored, storedPerUser } from '../storage'

/** The models that can draw characters, and which of them the user chose for each. */
class SelfieModelManager {
  readonly #account: Account
  readonly #byStyle = observable.map<BotStyle, readonly SelfieGenerateModel[]>({}, { deep: false })
  /** Model ids by character. */
  readonly #chosen: Stored<Record<string, string>>

  constructor(account: Account) {
    this.#account = account
    this.#chosen = storedPerUser('SELFIE_SELECTED_MODEL', map(text()), { account })
    makeAutoObservable(this)
  }

  /** Empty until they are loaded. */
  of(style: BotStyle): readonly SelfieGenerateModel[] {
    return this.#byStyle.get(style) ?? []
  }

  /** Returns `false` if that failed. */
  async load(style: BotStyle): Promise<boolean> {
    if (this.#byStyle.has(style)) return true
    const { result, data } = await ask(listPictureModels, { style }, { signal: this.#account.gone })
    if (result) this.#byStyle.set(style, data)
    return result
  }

  /** The user's last choice for this character, or the first model. */
  chosenFor(botId: string, style: BotStyle): SelfieGenerateModel | undefined {
    const models = this.of(style)
    return models.find(({ modelId }) => modelId === this.#chosen.get()[botId]) ?? models[0]
  }

  choose(botId: string, { modelId }: SelfieGenerateModel) {
    void this.#chosen.set({ ...this.#chosen.get(), [botId]: modelId })
  }
}

export const pictureModels = perAccount(account => new SelfieModelManager(account))

/** In gems. Without a price of its own, a model costs the usual one. */
export const priceOfModel = (model: SelfieGenerateModel | null): number =>
  model && !model.freeModel ? model.price : appConfig().unlockSelfiePriceConfig.original
