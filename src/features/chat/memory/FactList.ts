/*
 * Loads one side of a character's memory page by page and lets the user select, correct and delete
 * facts. Both kinds of change run through `#change`, which shows progress, reports a failure and
 * fetches the list again after a success. The list is also fetched again when new memories arrive,
 * until the page's signal aborts.
 */
import { makeAutoObservable, observableRef } from 'mobx'
import { personas, withNames } from '../../../characters'
import { SessionEnded } from '../../../common/account'
import { log } from '../../../common/log'
import { track } from '../../../common/track'
import { t } from '../../../i18n'
import { type MemoryItem, memoriesArrived, memory } from '../../../memory'
import { chatIdOf, type UserModel } from '../../../models'
import { userManager } from '../../../session'
import { askForText, busy, CustomPagingController, confirm, toast } from '../../../ui'
import { MemoryBadge } from './MemoryBadge'

/**
 * A full page is taken as a sign of more: 20 items at offset 0 lead to offset 20, and 7 items
 * there end the list. With exactly 40 facts, a third, empty page ends it.
 */
const pageSize = 20

/** What a character has learned about the user or about itself, newest first. The user can correct and delete facts. */
export class FactList {
  readonly list: CustomPagingController<MemoryItem>
  /** The selected facts, or null when not selecting. */
  selected: ReadonlySet<string> | null = null
  readonly #chatId: string

  constructor(bot: UserModel, role: 'user' | 'assistant', gone: AbortSignal) {
    this.#chatId = chatIdOf(bot)
    // An empty persona name falls back to the account's name, too. It is looked up once, so a
    // later change shows in a new FactList.
    const userName = personas().in(bot)?.name || userManager.user.name
    const named = (item: MemoryItem) => ({ ...item, content: withNames(item.content, bot, userName) })
    const load = async (offset = 0) => {
      const items = await memory().items(this.#chatId, { role, limit: pageSize, offset })
      return { items: items.map(named), next: items.length === pageSize ? offset + pageSize : null }
    }
    this.list = new CustomPagingController(load, gone)
    memoriesArrived.on(() => void this.list.refresh(), gone)
    makeAutoObservable(this, { list: false, selected: observableRef }, { autoBind: true })
  }

  /** Also starts a selection. */
  toggle(id: string) {
    const others = [...(this.selected ?? [])].filter(other => other !== id)
    // Builds a new set because `selected` is observed by reference, and a change inside the old
    // one would go unnoticed. Toggling "a" twice from null gives {a} and then an empty set, not
    // null, so the selection goes on.
    this.selected = new Set(this.selected?.has(id) ? others : [...others, id])
  }

  cancelSelection() {
    this.selected = null
  }

  async edit(fact: MemoryItem) {
    const field = { label: t('memory'), value: fact.content, maxLength: 200, lines: 4, required: true }
    await askForText('EditMemorySheet', { title: t('editMemory'), ...field }, async text => {
      return text === fact.content || this.#change(memory().correct(this.#chatId, fact, text))
    })
  }

  async delete(ids: readonly string[]) {
    const isSure = await confirm({
      name: 'BatchDeleteMemoryDialog',
      title: t('deleteMemoryQuestion'),
      confirm: t('delete'),
      danger: true,
    })
    if (!isSure) return
    // After a failure the selection stays, so the user can try again without choosing anew.
    if (!(await this.#change(memory().forget(this.#chatId, ids)))) return
    MemoryBadge.forget(this.#chatId, ids.length)
    this.cancelSelection()
    toast.success(t('deletedSuccessfully'))
    track('PermanentMemoryDeleteSuccess', { count: ids.length })
  }

  /** Returns `false` after showing a failure. */
  async #change(change: Promise<void>): Promise<boolean> {
    try {
      await busy(change)
    } catch (error) {
      // The end of a session is passed on to the caller instead of being reported here as a failed
      // change.
      if (error instanceof SessionEnded) throw error
      log.error('memories cannot be changed', 'CoreMemory', error)
      toast.error(t('somethingWentWrongTryAgain'))
      return false
    }
    // Offsets have shifted.
    void this.list.refresh()
    return true
  }
}
