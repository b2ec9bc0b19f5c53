/*
 * Keeps the state behind the screen of what a character remembers: the open tab, the user's own
 * notes, and two lists of facts, one about the user and one about the character. On creation it
 * ties these to one abort signal, reports the tab, guards the way back and starts learning from
 * the chat. The open tab steers the rest, because `shown` follows from it, and switching, leaving
 * and tracking ask `shown` whether a list is open or in selection.
 */
import { makeAutoObservable } from 'mobx'
import { arm } from '../../../analytics'
import { currentMessageMode } from '../../../characters'
import { track } from '../../../common/track'
import { t } from '../../../i18n'
import { memory } from '../../../memory'
import { botEventParams, chatIdOf, chatKind, displayName, type UserModel } from '../../../models'
import { beforeBack, navigation, open } from '../../../navigation'
import { busy, confirm } from '../../../ui'
import { FactList } from './FactList'
import { MemoryBadge } from './MemoryBadge'
import { PinnedMemory } from './PinnedMemory'

interface CoreMemoryArgs {
  bot: UserModel
  tab?: MemoryTab
}
declare module '../../../navigation' {
  interface Routes {
    '/coreMemory': CoreMemoryArgs
  }
}

export type MemoryTab = 'pinned_memory' | 'user' | 'bot'

/** What a character remembers: a text by the user, and facts from their conversations. */
export class CoreMemoryLogic {
  tab: MemoryTab
  readonly bot: UserModel
  readonly pinned: PinnedMemory
  readonly facts: Record<'user' | 'bot', FactList>
  readonly #chatId: string

  constructor({ bot, tab = 'pinned_memory' }: CoreMemoryArgs, gone: AbortSignal) {
    this.bot = bot
    this.tab = tab
    this.#chatId = chatIdOf(bot)
    this.pinned = new PinnedMemory(this.#chatId, gone)
    this.facts = {
      user: new FactList(bot, 'user', gone),
      bot: new FactList(bot, 'assistant', gone),
    }
    // Comes before #trackTab, which reads the computed `shown`. With autoBind the page can pass
    // methods such as onTapHelp as bare handlers.
    makeAutoObservable(this, { bot: false, pinned: false, facts: false }, { autoBind: true })
    this.#trackTab()
    beforeBack(gone, () => this.#mayLeave())
    void this.#learn()
  }

  /** Stories and novels have no facts. */
  get tabs(): MemoryTab[] {
    return chatKind(this.bot) === 0 ? ['pinned_memory', 'user', 'bot'] : ['pinned_memory']
  }

  /** The user must choose a story mode first. */
  get needsStoryMode(): boolean {
    return isPartOfStories() && !currentMessageMode(this.bot).canTrail
  }

  /** The facts on the open tab. */
  get shown(): FactList | null {
    return this.tab === 'pinned_memory' ? null : this.facts[this.tab]
  }

  show(tab: MemoryTab) {
    // A selection belongs to the open tab. If the tab could change now, the buttons for it would
    // vanish while the hidden list stayed in selection.
    if (this.shown?.selected) return
    this.tab = tab
    this.#trackTab()
  }

  onTapToSetting() {
    void open('/setting')
  }

  /** `from` is the place where the user tapped. */
  openModes(from: 'core_memory_story_modes_placeholder' | 'core_memory_help') {
    const { bot } = this
    track('CoreMemoryButtonClick', { from, ...botEventParams(bot) })
    // Characters are compared by id, so another object for the same one matches too. A page of
    // modes that is already open is returned to instead of stacked again, as
    // MessageModeLogic.openMemory does in the other direction.
    const isSame = (args: { bot: UserModel }) => args.bot.userId === bot.userId
    if (!navigation.returnTo('/messageMode', isSame)) void open('/messageMode', { bot, from })
  }

  async onTapHelp() {
    track('CoreMemoryDetailClick')
    // Read once before the sheet opens, so that the label of its button and what follows the tap
    // agree even if the mode changes meanwhile.
    const { needsStoryMode } = this
    const text = t(
      isPartOfStories() ? 'coreMemoryHeartOfStoryModes' : 'coreMemoryKeepsEverything',
      displayName(this.bot),
    )
    const answer = t(needsStoryMode ? 'enterStoryModes' : 'gotIt')
    const question = { name: 'CoreMemoryHelpSheet', title: t('coreMemory'), text, confirm: answer, cancel: null }
    const goesOn = await confirm(question)
    if (goesOn && needsStoryMode) this.openModes('core_memory_help')
  }

  /** For debugging. */
  async showDiagnoseDialog() {
    const text = JSON.stringify(await busy(memory().status(this.#chatId)), null, 2)
    await confirm({ name: 'MirabendDiagnose', title: 'Mirabend Diagnose', text, confirm: 'Close', cancel: null })
  }

  /** What the user has just told should be there, too. */
  async #learn() {
    if (!memory().isOn) return MemoryBadge.see(this.#chatId)
    // Learning comes before counting, so that what is learned now is counted as seen and doesn't
    // light the badge. The lists are fetched again last, without waiting for them.
    await memory().learn(this.#chatId)
    await MemoryBadge.see(this.#chatId)
    for (const { list } of Object.values(this.facts)) void list.refresh()
  }

  #trackTab() {
    track('CoreMemoryPageShow', { type: this.tab })
    if (this.shown && !memory().isActive) track('PermanentMemoryInactiveShow')
  }

  #mayLeave(): boolean | Promise<boolean> {
    // Going back during a selection just ends the selection. The next attempt gets to the question
    // about unsaved notes, which is skipped if the text equals the saved one.
    if (this.shown?.selected) {
      this.shown.cancelSelection()
      return false
    }
    return (
      !this.pinned.isChanged || confirm({ title: t('discardChangesQuestion'), confirm: t('discard'), danger: true })
    )
  }
}

const isPartOfStories = () => arm('ab_platinum_benefit_test') === 'New'
