/*
 * Puts unfinished characters and stories into one list, latest change first, and lets the user
 * resume or delete each. Two functions at the end turn either kind into the same `Draft` shape,
 * whose `open` and `remove` carry what is special to that kind, so the class acts on a draft
 * without asking what it is. The list is derived from the two stores on reading and isn't held in
 * a field here; a deletion therefore changes the store, and the list follows from it.
 */
import { makeAutoObservable } from 'mobx'
import { botDrafts, draftCover } from '../../../characters'
import { track } from '../../../common/track'
import { generations, photo } from '../../../generation'
import { t } from '../../../i18n'
import type { CustomBotDraftModel, StoryUgcDraft } from '../../../models'
import { closePage, open } from '../../../navigation'
import { storyDrafts } from '../../../stories'
import { confirm } from '../../../ui'

declare module '../../../navigation' {
  interface Routes {
    /** `from` is the place where the user came from, by its name in events. */
    '/editDraft': { from: string }
  }
}

/** Something that the user has begun to make. */
export interface Draft {
  draftId: string
  name: string
  text: string
  cover: string
  /** In milliseconds. */
  changedAt: number
  /** The character whose pictures are being drawn. */
  botId: string
  /**
   * Chooses the icon and the placeholder name on the card; opening and removing don't depend on
   * it.
   */
  isStory: boolean
  open: () => void
  remove: () => void
}

/** The characters and stories that the user has begun to make. */
export class EditDraftLogic {
  readonly #gone: AbortSignal

  constructor({ from }: { from: string }, gone: AbortSignal) {
    this.#gone = gone
    makeAutoObservable(this, {}, { autoBind: true })
    track('EditDraftShow', { from })
  }

  /** The latest first. */
  get drafts(): readonly Draft[] {
    const all = [...botDrafts().all.map(characterDraft), ...storyDrafts().all.map(storyDraft)]
    // Sorting happens in place, which is fine because `all` is a new array and neither store's own
    // order changes. With `changedAt` of 300, 100 and 200, the result is 300, 200, 100.
    return all.sort((a, b) => b.changedAt - a.changedAt)
  }

  async delete({ remove }: Draft) {
    track('DeleteDraftDialogShow')
    // Without a yes nothing is removed, and the confirm event isn't sent.
    if (!(await confirm({ name: 'DeleteDraftTipsDialog', text: t('deleteYourDraftQuestion') }))) return
    track('DeleteDraftDialogConfirm')
    remove()
    // Reads the list again after the removal and counts both kinds, so a remaining story keeps the
    // page open when the last character draft goes.
    if (!this.drafts.length) closePage(this.#gone)
  }
}

function characterDraft(draft: CustomBotDraftModel): Draft {
  const { draftId, character, generatePhotoFieldText, updateTime } = draft
  const { userId: botId, name, career, backgroundUrl } = character
  // A draft whose character has no id yet can't have a drawing task. The cover then skips the
  // drawn pictures, and `remove` has nothing to discard.
  const task = botId ? generations().of(photo, botId) : undefined
  return {
    ...{ draftId, botId, name, text: career || generatePhotoFieldText, changedAt: updateTime, isStory: false },
    // Or the first picture that was drawn for them.
    cover: backgroundUrl || task?.results[0]?.thumbnailUrl || draftCover(draft),
    open() {
      track('EditDraftClick')
      void open('/createBot', { from: 'edit_draft', draftId })
    },
    remove() {
      // The task is kept by `generations` under the character's id, not inside the draft, so it is
      // discarded in a step of its own.
      if (task) generations().discard(task)
      botDrafts().remove(draftId)
    },
  }
}

/**
 * A story has no character, so `botId` is empty, and the card shows no tag for pictures being
 * drawn.
 */
function storyDraft({ draftId, title, brief, coverUrl, step, updatedAt }: StoryUgcDraft): Draft {
  return {
    ...{ draftId, botId: '', name: title, text: brief, cover: coverUrl, changedAt: updatedAt, isStory: true },
    open() {
      const age = { draft_id: draftId, draft_age_ms: Math.max(Date.now() - updatedAt, 0) }
      track('StoryUgcDraftResumeClick', { ...age, saved_step: step, entry_from: 'mine_draft' })
      void open('/storyUgcCreate', { from: 'mine_draft', draftId })
    },
    remove: () => void storyDrafts().remove(draftId),
  }
}
