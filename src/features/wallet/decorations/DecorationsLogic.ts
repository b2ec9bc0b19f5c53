/*
 * Keeps the state of a page where decorations are looked at, bought and worn, either for a bot or
 * for a persona. Creating it starts the first load, and the loaded list in `all` is what the tabs
 * filter and what a purchase updates. Wearing takes one of two paths: for a bot the server is
 * asked first and the result goes into the character store, while for a persona the change stays
 * here and is passed on through `onDecorationChanged`.
 */
import { makeAutoObservable, observableRef } from 'mobx'
import { ask } from '../../../api'
import { characters } from '../../../characters'
import { track } from '../../../common/track'
import {
  type BotDecorationModel,
  buyDecoration,
  DecorationType,
  listDecorations,
  wearDecoration,
} from '../../../contract'
import { t } from '../../../i18n'
import { botEventParams, DecorationConfigModel, type PersonaModel, type UserModel } from '../../../models'
import { open } from '../../../navigation'
import { userManager } from '../../../session'
import { clearNew, toast } from '../../../ui'
import { decorations } from '../../../wallet'
import { showDecoration } from './showDecoration'

interface ForBot {
  bot: UserModel
}
interface ForPersona {
  persona: PersonaModel
  onDecorationChanged: (worn: DecorationConfigModel) => unknown
}
declare module '../../../navigation' {
  interface Routes {
    '/decorationsPage': ForBot | ForPersona
  }
}

/** What a character can wear in the user's chats, or the user's persona. */
export class DecorationsLogic {
  currentTab: DecorationType = DecorationType.frame
  /** Null until they have loaded. */
  all: readonly BotDecorationModel[] | null = null
  hasFailed = false
  /** What the persona wears. It is saved with the persona. */
  ofPersona: DecorationConfigModel
  readonly #args: ForBot | ForPersona
  readonly #gone: AbortSignal

  constructor(args: ForBot | ForPersona, gone: AbortSignal) {
    this.#args = args
    // For a bot this is only the fallback that `worn` uses when the bot has no config of its own.
    this.ofPersona = 'persona' in args ? args.persona.decorationConfig : DecorationConfigModel.make()
    this.#gone = gone
    // Only the references of `all` and `ofPersona` are observed, so both must be replaced whole:
    // changing a decoration in place would redraw nothing. Binding lets the views pass methods
    // such as `load` as bare handlers.
    makeAutoObservable(this, { all: observableRef, ofPersona: observableRef }, { autoBind: true })
    track('DecorationPageShow', { from: this.#from })
    void this.load()
    // Whoever leaves at once hasn't seen them.
    const timer = setTimeout(clearNew, 2000, 'decoration')
    gone.addEventListener('abort', () => clearTimeout(timer))
  }

  /** Of whoever wears it. */
  get avatarUrl(): string {
    return 'persona' in this.#args ? this.#args.persona.avatarUrl : this.#args.bot.avatarUrl
  }

  get worn(): DecorationConfigModel {
    return this.#bot?.decorationConfig ?? this.ofPersona
  }

  get shown(): BotDecorationModel[] {
    // Empty before loading as well as for a tab without decorations, so look at `all` to tell the
    // two apart.
    return (this.all ?? []).filter(({ type }) => type === this.currentTab)
  }

  isWorn({ decorationId }: BotDecorationModel): boolean {
    const { avatarFrame, chatBubble } = this.worn
    return decorationId === avatarFrame || decorationId === chatBubble
  }

  selectTab(tab: DecorationType) {
    this.currentTab = tab
    track('DecorationsTabChange', { from: this.#from, type: tab })
  }

  async load(): Promise<boolean> {
    const wish = { botId: this.#bot?.userId ?? '', scene: this.#bot ? 'bot' : 'persona' }
    // Loading is tied to the page's signal, while buying and wearing pass none.
    const { result, data } = await ask(listDecorations, wish, { signal: this.#gone })
    this.#install(result ? data.list.flatMap(({ decorationList }) => decorationList) : null)
    return result
  }

  onTapDecoration(decoration: BotDecorationModel) {
    track('DecorationCardClick', { from: this.#from, type: decoration.type, decoration_id: decoration.decorationId })
    void showDecoration(this, decoration)
  }

  /** Whoever has too few gems is led to the store. */
  async buy({ decorationId, type, price }: BotDecorationModel): Promise<void> {
    // A price equal to the balance can still be paid: with 100 gems, a price of 100 goes on to buy
    // and 101 opens the store.
    if (price > userManager.user.gems) return void open('/store', { from: `${type}_${this.#from}` })
    const wish = { botId: this.#bot?.userId ?? '', decorationId, unlockType: type, from: type }
    const { result, data, errorMsg } = await ask(buyDecoration, wish)
    // The request can succeed without the purchase doing so, hence both checks.
    if (!result || !data.isSuccess) return toast.refused(errorMsg)
    userManager.updateUser(data.user)
    track('GemsPaidSuccess', { ...(this.#bot && botEventParams(this.#bot)), unlock_type: type, cost: price })
    this.#unlock(decorationId)
  }

  /** Puts it on, or takes it off. Returns whether that was possible. */
  async wear({ decorationId, type }: BotDecorationModel, isOn: boolean): Promise<boolean> {
    const id = isOn ? decorationId : ''
    track(isOn ? 'DecorationSaveClick' : 'DecorationRemoveClick', {
      ...{ from: this.#from, type, decoration_id: decorationId },
    })
    // Replaces just the slot of this type, so a new frame leaves the chat bubble as it was.
    const worn = { ...this.worn, [type === DecorationType.frame ? 'avatarFrame' : 'chatBubble']: id }
    const bot = this.#bot
    if (!bot) {
      this.#dressPersona(worn)
      return true
    }
    const wish = { botId: bot.userId, decorationId: id, decorationType: type }
    const { result, errorMsg } = await ask(wearDecoration, wish)
    // The store changes only after the server has agreed, so a refusal leaves nothing to roll
    // back.
    if (result) characters().save({ ...bot, decorationConfig: worn })
    else toast.refused(errorMsg, t('saveFailed'))
    return result
  }

  get #from(): 'persona' | 'character' {
    return this.#bot ? 'character' : 'persona'
  }

  get #bot(): UserModel | null {
    if (!('bot' in this.#args)) return null
    const { bot } = this.#args
    // The store comes first because `wear` saves there; the bot from the arguments would still
    // show the old config.
    return characters().get(bot.userId) ?? bot
  }

  #dressPersona(worn: DecorationConfigModel) {
    this.ofPersona = worn
    if ('persona' in this.#args) this.#args.onDecorationChanged(worn)
  }

  #install(all: BotDecorationModel[] | null) {
    this.hasFailed = !all
    // A failed reload keeps the list from before.
    if (!all) return
    this.all = all
    decorations().install(all)
  }

  #unlock(id: string) {
    this.all =
      this.all?.map(decoration => (decoration.decorationId === id ? { ...decoration, unlocked: true } : decoration)) ??
      null
  }
}
