import { makeAutoObservable } from 'mobx'
import { botDrafts, draftCover } from '../../../characters'
import { track } from '../../../common/track'
import { generations, photo } from '../../../generation'
import { t } from '../../../i18n'
import type { CustomBotDraftModel } from '../../../models'
import { closePage, open } from '../../../navigation'
import { confirm } from '../../../ui'

declare module '../../../navigation' {
  interface Routes {
    /** `from` is the place where the user came from, by its name in events. */
    '/editDraft': { from: string }
  }
}

/** The characters that the user has begun to make. */
export class EditDraftLogic {
  readonly #gone: AbortSignal

  constructor({ from }: { from: string }, gone: AbortSignal) {
    this.#gone = gone
    makeAutoObservable(this, {}, { autoBind: true })
    track('EditDraftShow', { from })
  }

  get drafts(): readonly CustomBotDraftModel[] {
    return botDrafts().all
  }

  /** The draft's picture, or the first one that was drawn for it. */
  coverOf(draft: CustomBotDraftModel): string {
    const { userId, backgroundUrl } = draft.character
    const task = userId ? generations().of(photo, userId) : undefined
    return backgroundUrl || task?.results[0]?.thumbnailUrl || draftCover(draft)
  }

  edit({ draftId }: CustomBotDraftModel) {
    track('EditDraftClick')
    void open('/createBot', { from: 'edit_draft', draftId })
  }

  async delete({ draftId, character }: CustomBotDraftModel) {
    track('DeleteDraftDialogShow')
    if (!(await confirm({ name: 'DeleteDraftTipsDialog', text: t('deleteYourDraftQuestion') }))) return
    track('DeleteDraftDialogConfirm')
    const task = character.userId ? generations().of(photo, character.userId) : undefined
    if (task) generations().discard(task)
    botDrafts().remove(draftId)
    if (!this.drafts.length) closePage(this.#gone)
  }
}
