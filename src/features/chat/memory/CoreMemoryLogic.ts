import { makeAutoObservable } from 'mobx'
import { track } from '../../../common/track'
import { t } from '../../../i18n'
import { memory } from '../../../memory'
import { chatIdOf, chatKind, displayName, type UserModel } from '../../../models'
import { beforeBack, open } from '../../../navigation'
import { userManager } from '../../../session'
import { busy, confirm } from '../../../ui'
import { FactList } from './FactList'
import { MemoryBadge } from './MemoryBadge'
import { PinnedMemory } from './PinnedMemory'

interface CoreMemoryArgs {
  bot: UserModel
}
declare module '../../../navigation' {
  interface Routes {
    '/coreMemory': CoreMemoryArgs
  }
}

export type MemoryTab = 'pinned_memory' | 'user' | 'bot'

/** What a character remembers: a text by the user, and facts from their conversations. */
export class CoreMemoryLogic {
  tab: MemoryTab = 'pinned_memory'
  readonly bot: UserModel
  readonly pinned: PinnedMemory
  readonly facts: Record<'user' | 'bot', FactList>
  readonly #chatId: string

  constructor({ bot }: CoreMemoryArgs, gone: AbortSignal) {
    this.bot = bot
    this.#chatId = chatIdOf(bot)
    this.pinned = new PinnedMemory(this.#chatId, gone)
    this.facts = {
      user: new FactList(bot, 'user', gone),
      bot: new FactList(bot, 'assistant', gone),
    }
    makeAutoObservable(this, { bot: false, pinned: false, facts: false }, { autoBind: true })
    track('CoreMemoryPageShow', { type: this.tab })
    if (!this.isActive) track('PermanentMemoryInactiveShow')
    beforeBack(gone, () => this.#mayLeave())
    void this.#learn()
  }

  /** Stories and novels have no facts. */
  get tabs(): MemoryTab[] {
    return chatKind(this.bot) === 0 ? ['pinned_memory', 'user', 'bot'] : ['pinned_memory']
  }

  get isActive(): boolean {
    return userManager.user.chatConfig.permanentMemory
  }

  /** The facts on the open tab. */
  get shown(): FactList | null {
    return this.tab === 'pinned_memory' ? null : this.facts[this.tab]
  }

  show(tab: MemoryTab) {
    if (this.shown?.selected) return
    this.tab = tab
    track('CoreMemoryPageShow', { type: tab })
  }

  onTapToSetting() {
    void open('/setting')
  }

  async onTapHelp() {
    track('CoreMemoryDetailClick')
    const text = t('coreMemoryKeepsEverything', displayName(this.bot))
    await confirm({ name: 'CoreMemoryHelpSheet', title: t('coreMemory'), text, confirm: t('gotIt'), cancel: null })
  }

  /** For debugging. */
  async showDiagnoseDialog() {
    const text = JSON.stringify(await busy(memory().status(this.#chatId)), null, 2)
    await confirm({ name: 'MirabendDiagnose', title: 'Mirabend Diagnose', text, confirm: 'Close', cancel: null })
  }

  /** What the user has just told should be there, too. */
  async #learn() {
    if (!memory().isOn) return
    await memory().learn(this.#chatId)
    MemoryBadge.see(this.#chatId, await memory().count(this.#chatId))
    for (const { list } of Object.values(this.facts)) void list.refresh()
  }

  #mayLeave(): boolean | Promise<boolean> {
    if (this.shown?.selected) {
      this.shown.cancelSelection()
      return false
    }
    return (
      !this.pinned.isChanged || confirm({ title: t('discardChangesQuestion'), confirm: t('discard'), danger: true })
    )
  }
}
