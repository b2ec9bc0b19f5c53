import { makeAutoObservable } from 'mobx'
import { type Account, perAccount } from '../common/account'
import { log } from '../common/log'
import { packed } from '../common/record'
import { type GenerateTask, generations, pictureSubject, storyPicture } from '../generation'
import { isStoryBegun, StoryUgcCharacter, StoryUgcDraft } from '../models'
import { boxes, userScopedKey } from '../storage'
import { changesIn } from './content'

/** The stories that the user is writing, and changes to published ones. They are kept on the device. */
class StoryDrafts {
  readonly #userId: string
  /** As they were read last, so that views can compare them. */
  readonly #read = new Map<string, { raw: unknown; draft: StoryUgcDraft | undefined }>()

  constructor({ userId }: Account) {
    this.#userId = userId
    makeAutoObservable(this)
  }

  /** The latest first, without those in which there is nothing new. */
  get all(): readonly StoryUgcDraft[] {
    return this.#kept.filter(hasNews).toSorted((a, b) => b.updatedAt - a.updatedAt)
  }

  get(draftId: string): StoryUgcDraft | undefined {
    const raw = boxes.data.get(this.#keyOf(draftId))
    const known = this.#read.get(draftId)
    if (known?.raw === raw) return known?.draft
    const draft = packed(StoryUgcDraft).parse(raw)
    this.#read.set(draftId, { raw, draft })
    return draft
  }

  /** Returns `false` if the device can't keep it. The former state then stays. */
  async save(draft: StoryUgcDraft): Promise<boolean> {
    try {
      // Drafts stay in order, even if the device's clock is set back.
      const updatedAt = Math.max(Date.now(), draft.updatedAt)
      await boxes.data.putStrict(this.#keyOf(draft.draftId), { ...draft, updatedAt, ownerId: this.#userId })
      return true
    } catch (error) {
      log.error('a draft could not be kept', 'STORY', error)
      return false
    }
  }

  /** Its pictures that are being drawn, or that the user hasn't chosen from yet. */
  drawingsFor(draftId: string): readonly GenerateTask[] {
    const start = pictureSubject(draftId, '')
    return generations().all.filter(({ type, subject }) => type === storyPicture.type && subject.startsWith(start))
  }

  /** Nobody is led back to it by a picture: whatever is still drawn for it goes into the library. */
  async remove(draftId: string) {
    for (const task of this.drawingsFor(draftId)) generations().discard(task)
    await boxes.data.delete(this.#keyOf(draftId))
  }

  /** After a story was deleted. */
  async removeOf(storyId: string) {
    for (const { draftId } of this.#kept.filter(draft => draft.storyId === storyId)) await this.remove(draftId)
  }

  get #kept(): readonly StoryUgcDraft[] {
    const start = this.#keyOf('')
    return boxes.data.keys.filter(key => key.startsWith(start)).flatMap(key => this.get(key.slice(start.length)) ?? [])
  }

  #keyOf(draftId: string): string {
    return userScopedKey(this.#userId, `storyUgc:v1::draft:${draftId}`)
  }
}

export const storyDrafts = perAccount(account => new StoryDrafts(account))

/** Whether a draft has something that would be missed: a begun story, or changes to a published one. */
export const hasNews = (draft: StoryUgcDraft): boolean =>
  draft.storyId ? Object.keys(changesIn(draft)).length > 0 : isStoryBegun(draft)

/** A story of which there is nothing yet, except for somebody to be in it. */
export const newStory = (draftId: string): StoryUgcDraft =>
  StoryUgcDraft.make({
    draftId,
    public: true,
    publicDetailFields: ['overview', 'characters'],
    characters: [newPerson()],
  })

export const newPerson = (): StoryUgcCharacter => StoryUgcCharacter.make({ localId: crypto.randomUUID() })
