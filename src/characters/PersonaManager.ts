import { makeAutoObservable } from 'mobx'
import { ask, type NetResultData } from '../api'
import { type Account, perAccount } from '../common/account'
import { list, maybe } from '../common/record'
import { addPersona, applyPersona, deletePersona, listPersonas, purchasePersonaSlot, updatePersona } from '../contract'
import { PersonaModel, type UserModel } from '../models'
import { appConfig, userManager } from '../session'
import { boxes, type Stored, storedPerUser } from '../storage'
import { characters } from './CharacterStore'

/** The user's personas. */
class PersonaManager {
  readonly #gone: AbortSignal
  readonly #kept: Stored<PersonaModel[] | null>
  /** Counts changes, to detect lists that are older. */
  #changes = 0
  /** Stays the same until the service has confirmed the payment. */
  #paymentId = crypto.randomUUID()

  constructor(account: Account) {
    this.#gone = account.gone
    this.#kept = storedPerUser('PERSONA_LIST', maybe(list(PersonaModel)), { box: boxes.data, account })
    makeAutoObservable(this)
  }

  /** The one for all chats first, then the newest. `null` if this device doesn't know them yet. */
  get all(): readonly PersonaModel[] | null {
    return this.#kept.get()?.toSorted((a, b) => Number(b.isGlobal) - Number(a.isGlobal)) ?? null
  }

  /** How many the user can have. */
  get allowance(): number {
    return appConfig().basePersonaCount + userManager.user.paidPersonaSlots
  }

  get hasFreeSlot(): boolean {
    return (this.all?.length ?? 0) < this.allowance
  }

  /** The one for all chats that have no other. */
  get global(): PersonaModel | undefined {
    return this.all?.find(persona => persona.isGlobal)
  }

  /** Who the user is in the current chat with a character; `undefined` if simply themselves. */
  in({ personaId }: UserModel): PersonaModel | undefined {
    return this.all?.find(persona => persona.personaId === personaId) ?? this.global
  }

  /** The user's face in that chat. */
  avatarIn(bot: UserModel): string {
    return this.in(bot)?.avatarUrl || userManager.user.avatarUrl
  }

  async load(): Promise<NetResultData> {
    const before = this.#changes
    const answer = await ask(listPersonas, {}, { signal: this.#gone })
    if (before !== this.#changes) return this.load()
    if (answer.data.personaList) await this.#kept.set(answer.data.personaList)
    return answer
  }

  /** Adds a new persona or changes a known one. `attempt` identifies a new one if it is saved again after a failure. */
  async save(persona: PersonaModel, attempt: string): Promise<NetResultData> {
    const { personaId, ...content } = persona
    const options = { signal: this.#gone }
    const answer = personaId
      ? await ask(updatePersona, persona, options)
      : await ask(addPersona, { operationID: attempt, ...content }, options)
    if (!answer.result) return answer
    const saved = { ...persona, ...answer.data }
    await this.#change(personas => {
      const isKnown = personas.some(other => other.personaId === saved.personaId)
      const all = isKnown ? personas : [saved, ...personas]
      return all.map(other => {
        if (other.personaId === saved.personaId) return saved
        return saved.isGlobal ? { ...other, isGlobal: false } : other
      })
    })
    return answer
  }

  async delete(personaId: string): Promise<NetResultData> {
    const answer = await ask(deletePersona, { personaId }, { signal: this.#gone })
    if (answer.result) await this.#change(personas => personas.filter(other => other.personaId !== personaId))
    return answer
  }

  /** Makes the user somebody else in the current chat with a character. If empty, the one for all chats returns. */
  async use(bot: UserModel, personaId: string): Promise<NetResultData> {
    const { userId: botId, currentHistoryBotId: historyBotId } = bot
    const chat = { botId, historyBotId, personaId: personaId || null }
    const answer = await ask(applyPersona, chat, { signal: this.#gone })
    const now = characters().get(botId)
    if (answer.result && now) {
      characters().change(botId, {
        personaId: now.currentHistoryBotId === historyBotId ? personaId : now.personaId,
        historyList: now.historyList.map(history =>
          history.historyBotId === historyBotId ? { ...history, personaId } : history,
        ),
      })
    }
    return answer
  }

  async buySlot(): Promise<NetResultData> {
    const answer = await ask(purchasePersonaSlot, { operationID: this.#paymentId }, { signal: this.#gone })
    if (answer.result) {
      this.#paymentId = crypto.randomUUID()
      await userManager.refreshUser()
    }
    return answer
  }

  #change(change: (personas: PersonaModel[]) => PersonaModel[]): Promise<void> {
    this.#changes++
    return this.#kept.set(change(this.#kept.get() ?? []))
  }
}

export const personas = perAccount(account => new PersonaManager(account))
