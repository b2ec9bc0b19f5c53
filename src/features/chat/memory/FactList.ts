import { makeAutoObservable, observableRef } from 'mobx'
import { SessionEnded } from '../../../common/account'
import { log } from '../../../common/log'
import { track } from '../../../common/track'
import { t } from '../../../i18n'
import { type MemoryItem, memory } from '../../../memory'
import { busy, CustomPagingController, confirm, toast } from '../../../ui'
import { MemoryBadge } from './MemoryBadge'

const pageSize = 20

/** What a character has learned about the user or about itself, newest first. The user can select and delete facts. */
export class FactList {
  readonly list: CustomPagingController<MemoryItem>
  /** The selected facts, or null when not selecting. */
  selected: ReadonlySet<number> | null = null
  readonly #chatId: string

  constructor(chatId: string, role: 'user' | 'assistant', gone: AbortSignal) {
    this.#chatId = chatId
    const load = async (offset = 0) => {
      const items = await memory().items(chatId, { role, limit: pageSize, offset })
      return { items, next: items.length === pageSize ? offset + pageSize : null }
    }
    this.list = new CustomPagingController(load, gone)
    makeAutoObservable(this, { list: false, selected: observableRef }, { autoBind: true })
  }

  /** Also starts a selection. */
  toggle(id: number) {
    const others = [...(this.selected ?? [])].filter(other => other !== id)
    this.selected = new Set(this.selected?.has(id) ? others : [...others, id])
  }

  cancelSelection() {
    this.selected = null
  }

  async deleteSelected() {
    const ids = [...(this.selected ?? [])]
    const isSure = await confirm({
      name: 'BatchDeleteMemoryDialog',
      title: t('deleteMemoryQuestion'),
      confirm: t('delete'),
      danger: true,
    })
    if (!isSure) return
    try {
      await busy(memory().forget(this.#chatId, ids))
    } catch (error) {
      if (error instanceof SessionEnded) throw error
      log.error('memories cannot be deleted', 'BatchDeleteMemory', error)
      return toast.error(t('somethingWentWrongTryAgain'))
    }
    MemoryBadge.forget(this.#chatId, ids.length)
    this.cancelSelection()
    toast.success(t('deletedSuccessfully'))
    track('PermanentMemoryDeleteSuccess', { count: ids.length })
    // Offsets have shifted.
    await this.list.refresh()
  }
}
