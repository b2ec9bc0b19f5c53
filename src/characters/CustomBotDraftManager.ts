import { makeAutoObservable } from 'mobx'
import { type Account, perAccount } from '../common/account'
import { list, packed } from '../common/record'
import { CustomBotDraftModel } from '../models'
import { boxes, type Stored, storedPerUser } from '../storage'

/** The characters that the user has begun to make. They are kept on the device. */
class CustomBotDraftManager {
  readonly #kept: Stored<CustomBotDraftModel[]>

  constructor(account: Account) {
    this.#kept = storedPerUser('CUSTOM_BOT_DRAFT', list(packed(CustomBotDraftModel)), { box: boxes.data, account })
    makeAutoObservable(this)
  }

  /** The latest first, without those in which there is nothing. */
  get all(): readonly CustomBotDraftModel[] {
    return this.#kept
      .get()
      .filter(hasContent)
      .toSorted((a, b) => b.updateTime - a.updateTime)
  }

  get(draftId: string): CustomBotDraftModel | undefined {
    return this.#kept.get().find(draft => draft.draftId === draftId)
  }

  /** Keeps a draft, unless it is older than what is there. Returns how it is kept. */
  save(draft: CustomBotDraftModel): CustomBotDraftModel {
    const known = this.get(draft.draftId)
    if (known && known.updateTime > draft.updateTime) return known
    // Drafts stay in order, even if the device's clock is set back.
    const saved = { ...draft, updateTime: Math.max(Date.now(), draft.updateTime + 1) }
    const others = this.#kept.get().filter(other => other.draftId !== draft.draftId && hasContent(other))
    void this.#kept.set([...others, saved])
    return saved
  }

  remove(draftId: string) {
    void this.#kept.set(this.#kept.get().filter(draft => draft.draftId !== draftId))
  }

  /** After a character was deleted. */
  removeOf(botId: string) {
    void this.#kept.set(this.#kept.get().filter(({ character }) => character.userId !== botId))
  }
}

export const botDrafts = perAccount(account => new CustomBotDraftManager(account))

/** Whether the user has put anything into a draft. A voice and a gender are there from the start. */
export function hasContent(draft: CustomBotDraftModel): boolean {
  const { character, photos, promptReferenceUrl, generatePhotoPrompts, generatePhotoFieldText } = draft
  const { userId, avatarUrl, backgroundUrl, name, shortBio, career, interests, promptInfo } = character
  const { description, history, greeting, background, hiddenSecret } = promptInfo
  const texts = [userId, avatarUrl, backgroundUrl, name, shortBio, career, promptReferenceUrl, generatePhotoFieldText]
  const lists = [photos, interests, generatePhotoPrompts]
  return [...texts, description, history, greeting, background, hiddenSecret, ...lists].some(({ length }) => length > 0)
}

/** What a draft looks like, as far as it has a picture. */
export const draftCover = ({ character, photos, promptReferenceUrl }: CustomBotDraftModel): string =>
  character.backgroundUrl || photos[0] || promptReferenceUrl
