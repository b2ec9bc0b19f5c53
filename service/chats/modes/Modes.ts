import {
  choicesIn,
  effectivePrice,
  MessageModeModel,
  priceFactor,
  type StoryModeSettings,
  withChoices,
} from '../../../src/models'
import type { Gems } from '../../accounts/Gems'
import type { ServiceSettings } from '../../settings'
import type { Storage } from '../../storage'
import type { Manner } from '../listening/answer'
import { modesOf, storySettings } from './list'

/** The replies that everybody can try a story mode with. */
export const mostTrials = 5

/** A reply in a mode. */
interface Order {
  mode: number
  /** The message that is answered. */
  questionId: string
  /** The chat in which it was written. */
  botId?: string
}

/** The modes in which characters answer, and who pays for them. */
export class Modes {
  readonly #storage: Storage
  readonly #gems: Gems
  readonly #hasModel: boolean
  /** The story settings change the price. */
  readonly #isPriced: boolean

  constructor(storage: Storage, gems: Gems, { model, experiments }: ServiceSettings) {
    this.#storage = storage
    this.#gems = gems
    this.#hasModel = model !== null
    this.#isPriced = experiments.story_personalize_fix === 'Price_Personalize'
    storage.create(`
      create table storyChoice (
        userId text not null references user on delete cascade, sectionKey text not null, value integer not null,
        primary key (userId, sectionKey)
      ) without rowid;
    `)
  }

  /** With their prices for a user. */
  of(userId: string): MessageModeModel[] {
    const priceRate = String(this.#isPriced ? priceFactor(this.storySettings(userId)) : 1)
    return modesOf(this.#hasModel).map(({ manner: _, ...mode }) =>
      MessageModeModel.make({ ...mode, priceRate: mode.canTrail ? priceRate : '1' }),
    )
  }

  /** How a character answers a user in a mode. Undefined for the usual way. */
  manner(userId: string, mode: number): Manner | undefined {
    const settings = this.storySettings(userId)
    return modesOf(this.#hasModel)
      .find(known => known.mode === mode)
      ?.manner?.({ ...choicesIn(settings, 'format'), ...choicesIn(settings, 'preference') })
  }

  storySettings(userId: string): StoryModeSettings {
    const rows = this.#storage.all('select sectionKey, value from storyChoice where userId = ?', userId)
    const chosen = new Map(rows.map(row => [row.sectionKey, Number(row.value)]))
    return withChoices(
      storySettings(this.#hasModel),
      ({ sectionKey, defaultValue }) => chosen.get(sectionKey) ?? defaultValue,
    )
  }

  choose(userId: string, choices: Record<string, number>) {
    const sections = storySettings(this.#hasModel).flatMap(({ groups }) => groups.flatMap(({ sections }) => sections))
    this.#storage.transaction(() => {
      for (const { sectionKey, options } of sections) {
        const value = choices[sectionKey]
        if (options.some(option => option.value === value))
          this.#storage.run('insert or replace into storyChoice values (?, ?, ?)', userId, sectionKey, value!)
      }
    })
  }

  trialsLeft(userId: string): number {
    return Math.max(0, mostTrials - this.#gems.count(userId, 'storyTrial'))
  }

  canPay(userId: string, order: Order): boolean {
    return this.#priceOf(userId, order) <= this.#gems.balance(userId) || this.trialsLeft(userId) > 0
  }

  /** Takes what a reply costs, and only once, also if it is told anew. Trials come first. */
  pay(userId: string, order: Order) {
    const price = this.#priceOf(userId, order)
    const operationId = `story ${order.mode} ${order.questionId}`
    if (!price || this.#gems.has(userId, operationId)) return
    if (this.trialsLeft(userId)) this.#gems.give(userId, operationId, 0, 'storyTrial')
    // Somebody may have spent the rest in the meantime. They still get what was begun.
    else if (this.#gems.balance(userId) >= price) this.#gems.pay(userId, operationId, price, 'story', order.botId)
  }

  #priceOf(userId: string, { mode }: Order): number {
    const found = this.of(userId).find(known => known.mode === mode)
    return found ? effectivePrice(found) : 0
  }
}
