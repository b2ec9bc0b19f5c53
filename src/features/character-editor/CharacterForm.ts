import { makeAutoObservable, observableRef } from 'mobx'
import { saysAny } from '../../common/saysAny'
import { type characterLengths, notInNames } from '../../contract'
import { generations, photo } from '../../generation'
import { t } from '../../i18n'
import type { PromptInfoModel, UserModel } from '../../models'
import { botInfoForbiddenWords, userManager } from '../../session'

export type CharacterText = Exclude<keyof typeof characterLengths, 'tag'> | 'history'

/** What a character can't be without, in the order of the page. */
const needed = ['name', 'identity', 'hiddenSecret', 'description', 'greeting'] as const

/** A character while the user writes about them. */
export class CharacterForm {
  bot: UserModel

  constructor(bot: UserModel) {
    this.bot = bot
    makeAutoObservable(this, { bot: observableRef }, { autoBind: true })
    void botInfoForbiddenWords().load()
  }

  /** Words that are not allowed in the texts. */
  get forbidden(): readonly string[] {
    return userManager.user.isInReview ? botInfoForbiddenWords().value : []
  }

  text(field: CharacterText): string {
    const { name, career, shortBio, promptInfo } = this.bot
    return { ...promptInfo, name, shortBio, identity: career }[field]
  }

  change(values: Partial<UserModel>) {
    this.bot = { ...this.bot, ...values }
  }

  /** Takes over what was changed in a copy, and nothing else. */
  merge(before: UserModel, after: UserModel) {
    const promptInfo = { ...this.bot.promptInfo, ...changed(before.promptInfo, after.promptInfo) }
    this.change({ ...changed(before, after), promptInfo })
  }

  changePrompt(values: Partial<PromptInfoModel>) {
    this.change({ promptInfo: { ...this.bot.promptInfo, ...values } })
  }

  write(field: CharacterText, text: string) {
    const { [field]: _, ...textReviewRejectReason } = this.bot.textReviewRejectReason
    if (field === 'name' || field === 'shortBio') this.change({ [field]: text, textReviewRejectReason })
    else if (field === 'identity') this.change({ career: text, textReviewRejectReason })
    else this.changePrompt({ [field]: text })
  }

  /** Why a text can't stay as it is. */
  refusalOf(field: CharacterText): string | undefined {
    const text = this.text(field)
    const isName = field === 'name' || field === 'identity'
    if (isName && notInNames.test(text)) return t('notInNames')
    return saysAny(this.forbidden, text) ? t('textHasProhibitedWords') : undefined
  }

  /** What to say below a text: why it is refused, or what a reviewer has said about it. */
  errorOf(field: CharacterText): string | undefined {
    return this.refusalOf(field) ?? (this.bot.textReviewRejectReason[field] || undefined)
  }

  /** The first text that is missing or refused. */
  get unfinished(): CharacterText | undefined {
    return (
      needed.find(field => !this.text(field).trim() || this.refusalOf(field)) ??
      (['shortBio', 'history'] as const).find(field => this.refusalOf(field))
    )
  }

  /** The user has written something about the character. */
  get isBegun(): boolean {
    return needed.some(field => this.text(field).trim())
  }

  /** For events: where the picture comes from. */
  get photoType(): 'ai_generate' | 'upload_profile' {
    const { userId } = this.bot
    return userId && generations().of(photo, userId) ? 'ai_generate' : 'upload_profile'
  }

  get hasPictures(): boolean {
    return this.bot.avatarUrl !== '' && this.bot.backgroundUrl !== ''
  }
}

/** The values that differ. Records are never changed in place, so these are other objects. */
export const changed = <T extends object>(before: T, after: T): Partial<T> =>
  Object.fromEntries(Object.entries(after).filter(([key, value]) => value !== before[key as keyof T])) as Partial<T>
