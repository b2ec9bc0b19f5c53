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
  /** Counts changes, to detect outdated responses. */
  #changes = 0
  /** Kept until the service confirms the payment, so that a retry isn't charged again. */
  #paymentId = crypto.randomUUID()

  constructor(account: Account) {
    this.#gone = account.gone
    this.#kept = storedPerUser('PERSONA_LIST', maybe(list(PersonaModel)), { box: boxes.data, account })
    makeAutoObservable(this)
  }

  /** The global one first, then the newest. `null` until the list has been loaded once. */
  get all(): readonly PersonaModel[] | null {
    return this.#kept.get()?.toSorted((a, b) => Number(b.isGlobal) - Number(a.isGlobal)) ?? null
  }

  /** The maximum number of personas. */
  get allowance(): number {
    return appConfig().basePersonaCount + userManager.user.paidPersonaSlots
  }

  get hasFreeSlot(): boolean {
    return (this.all?.length ?? 0) < this.allowance
  }

  /** Used in all chats without a persona of their own. */
  get global(): PersonaModel | undefined {
    return this.all?.find(persona => persona.isGlobal)
  }

  /** The persona in the current chat with a character. */
  in({ personaId }: UserModel): PersonaModel | undefined {
    return this.all?.find(persona => persona.personaId === personaId) ?? this.global
  }

  /** The picture shown beside the user's messages in that chat. */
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

  /** Adds a persona, or updates it if it has an id. Pass the same `attempt` for retries, so that only one is added. */
  async save(persona: PersonaModel, attempt: string): Promise<NetResultData<{ personaId: string }>> {
    const { personaId, ...content } = persona
    const options = { signal: this.#gone }
    const answer = personaId
      ? await ask(updatePersona, persona, options)
      : await ask(addPersona, { operationID: attempt, ...content }, options)
    if (!answer.result) return this.#refused(answer)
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

  /** Selects a persona for the current chat with a character. An empty id selects the global one. */
  async use(bot: UserModel, personaId: string): Promise<NetResultData> {
    const { userId: botId, currentHistoryBotId: historyBotId } = bot
    const chat = { botId, historyBotId, personaId: personaId || null }
    const answer = await ask(applyPersona, chat, { signal: this.#gone })
    if (!answer.result) return this.#refused(answer)
    const now = characters().get(botId)
    if (now) {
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

  /** The persona may be gone, as the user has deleted it on another device. */
  #refused<A extends NetResultData>(answer: A): A {
    if (!answer.isNetworkError) void this.load()
    return answer
  }

  #change(change: (personas: PersonaModel[]) => PersonaModel[]): Promise<void> {
    this.#changes++
    return this.#kept.set(change(this.#kept.get() ?? []))
  }
}

export const personas = perAccount(account => new PersonaManager(account))
