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
import { botEventParams, type UserModel } from '../../../models'
import { open } from '../../../navigation'
import { userManager } from '../../../session'
import { clearNew, toast } from '../../../ui'
import { decorations } from '../../../wallet'
import { showDecoration } from './showDecoration'

interface DecorationsPageArg {
  bot: UserModel
}
declare module '../../../navigation' {
  interface Routes {
    '/decorationsPage': DecorationsPageArg
  }
}

const from = 'character'

/** What a character can wear in the user's chats. */
export class DecorationsLogic {
  currentTab: DecorationType = DecorationType.frame
  /** Null until they have loaded. */
  all: readonly BotDecorationModel[] | null = null
  hasFailed = false
  readonly #bot: UserModel
  readonly #gone: AbortSignal

  constructor({ bot }: DecorationsPageArg, gone: AbortSignal) {
    this.#bot = bot
    this.#gone = gone
    makeAutoObservable(this, { all: observableRef }, { autoBind: true })
    track('DecorationPageShow', { from })
    void this.load()
    // Whoever leaves at once hasn't seen them.
    const timer = setTimeout(clearNew, 2000, 'decoration')
    gone.addEventListener('abort', () => clearTimeout(timer))
  }

  get bot(): UserModel {
    return characters().get(this.#bot.userId) ?? this.#bot
  }

  get shown(): BotDecorationModel[] {
    return (this.all ?? []).filter(({ type }) => type === this.currentTab)
  }

  isWorn({ decorationId }: BotDecorationModel): boolean {
    const { avatarFrame, chatBubble } = this.bot.decorationConfig
    return decorationId === avatarFrame || decorationId === chatBubble
  }

  selectTab(tab: DecorationType) {
    this.currentTab = tab
    track('DecorationsTabChange', { from, type: tab })
  }

  async load() {
    const { result, data } = await ask(
      listDecorations,
      { botId: this.bot.userId, scene: 'bot' },
      { signal: this.#gone },
    )
    this.#install(result ? data.list.flatMap(({ decorationList }) => decorationList) : null)
  }

  onTapDecoration(decoration: BotDecorationModel) {
    track('DecorationCardClick', { from, type: decoration.type, decoration_id: decoration.decorationId })
    void showDecoration(this, decoration)
  }

  /** Whoever has too few gems is led to the store. */
  async buy({ decorationId, type, price }: BotDecorationModel): Promise<void> {
    const { userId: botId } = this.bot
    if (price > userManager.user.gems) return void open('/store', { from: `${type}_character` })
    const wish = { botId, decorationId, unlockType: type, from: type }
    const { result, data, errorMsg } = await ask(buyDecoration, wish)
    if (!result || !data.isSuccess) return toast.refused(errorMsg)
    userManager.updateUser(data.user)
    track('GemsPaidSuccess', { ...botEventParams(this.bot), unlock_type: type, cost: price })
    this.#unlock(decorationId)
  }

  /** Puts it on, or takes it off. Returns whether the service has accepted that. */
  async wear({ decorationId, type }: BotDecorationModel, isOn: boolean): Promise<boolean> {
    const { userId: botId } = this.bot
    const worn = isOn ? decorationId : ''
    const { result, errorMsg } = await ask(wearDecoration, { botId, decorationId: worn, decorationType: type })
    if (!result) {
      toast.refused(errorMsg, t('saveFailed'))
      return false
    }
    const slot = type === DecorationType.frame ? 'avatarFrame' : 'chatBubble'
    characters().save({ ...this.bot, decorationConfig: { ...this.bot.decorationConfig, [slot]: worn } })
    return true
  }

  #install(all: BotDecorationModel[] | null) {
    this.hasFailed = !all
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
