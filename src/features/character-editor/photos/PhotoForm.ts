import { makeAutoObservable, observableRef } from 'mobx'
import { ask } from '../../../api'
import { someOf } from '../../../common/someOf'
import { track } from '../../../common/track'
import { describePicture, getPictureDescription } from '../../../contract'
import { mayReplacePrompt, refusalOf } from '../../../generation'
import { t } from '../../../i18n'
import { type CustomBotDraftModel, Gender, type ImgGeneratorBotStyleModel } from '../../../models'
import { selfieData } from '../../../session'
import { askForPicture, toast } from '../../../ui'
import { whenReady } from '../whenReady'
import { type PictureWord, pictureWords } from './pictureWords'

export const longestPrompt = 400
const mostStyles = 3
const wordsAtOnce = 6
/** After that, one of them returns. */
const mostLikenesses = 4

/** What the user wants a drawn picture to show. Pages that draw keep one. */
export class PhotoForm {
  prompt: string
  /** Those that the user has chosen. */
  styles: readonly ImgGeneratorBotStyleModel[] = []
  /** Words to add to the description. */
  words: readonly PictureWord[] = []
  /** The last description that the app has written. */
  written: string
  /** A picture to follow, if any. */
  referenceUrl: string
  isWriting = false
  /** Descriptions of the reference. */
  likenesses: readonly string[]
  /** What the user has described, before the app finished it. */
  #own = ''
  readonly #from: string
  readonly #gone: AbortSignal

  /** `from` is the place, by its name in events. */
  constructor(from: string, draft: CustomBotDraftModel, gone: AbortSignal) {
    this.#from = from
    this.#gone = gone
    this.prompt = draft.generatePhotoFieldText
    this.written = draft.lastGenPrompt
    this.referenceUrl = draft.promptReferenceUrl
    this.likenesses = draft.generatePhotoPrompts
    makeAutoObservable(
      this,
      { styles: observableRef, words: observableRef, likenesses: observableRef },
      { autoBind: true },
    )
    this.changeWords()
    void selfieData().load()
  }

  get refusal(): string | undefined {
    return refusalOf(this.prompt)
  }

  /** The user has said something about the picture. */
  get isBegun(): boolean {
    return this.prompt.trim() !== '' || this.referenceUrl !== ''
  }

  get canGenerate(): boolean {
    return this.prompt.trim() !== '' && !this.refusal
  }

  write(prompt: string) {
    this.prompt = prompt
    if (!prompt.trim()) this.#own = ''
  }

  toggleStyle(style: ImgGeneratorBotStyleModel) {
    const others = this.styles.filter(({ id }) => id !== style.id)
    const action = others.length < this.styles.length ? 'remove' : others.length < mostStyles ? 'add' : 'filled'
    if (action === 'filled') toast.warn(t('selectUpToThreeStyles'))
    else this.styles = action === 'add' ? [...others, style] : others
    track('CreateStyleClick', { action, style_name: style.name, style_id: style.id, from: this.#from })
  }

  /** The styles for another gender are different. */
  forgetStyles() {
    this.styles = []
  }

  changeWords(isTapped = false) {
    if (isTapped) track('SuggestedPromptChange')
    this.words = someOf(pictureWords, wordsAtOnce)
  }

  addWord(word: string) {
    const prompt = this.prompt.trim() ? `${this.prompt.trimEnd()}, ${word}` : word
    if ([...prompt].length <= longestPrompt) this.prompt = prompt
  }

  /** Lets the user pick a picture that the drawn ones shall resemble. */
  async bringReference() {
    const from = this.#from
    const url = await askForPicture('background', (reason, isRefused) =>
      isRefused
        ? track('CreateBotReferenceImgReviewFailed', { from, reason })
        : track('CreateBotUploadReferencePhotoFailed', { from }),
    )
    if (!url) return
    track('CreateBotUploadReferencePhotoSuccess', { from })
    this.follow(url)
  }

  follow(referenceUrl: string) {
    this.referenceUrl = referenceUrl
    this.likenesses = []
  }

  /** Describes the reference, finishes what the user has begun, or writes a whole description that suits the gender. */
  async writeForMe(gender: Gender) {
    if (this.isWriting) return
    const event = { type: this.referenceUrl ? 'upload' : 'local' } as const
    track('CreateBotAutoPromptClick', event)
    if (!this.referenceUrl)
      track('PromptGenerateClick', { text_input: this.prompt ? 'not_empty' : 'empty', from: this.#from })
    const isOwn = this.prompt.trim() !== '' && this.prompt !== this.written
    if (isOwn) this.#own = this.referenceUrl ? '' : this.prompt.trim().replace(/[.,;]+$/, '')
    if (isOwn && this.referenceUrl && !(await mayReplacePrompt())) return
    this.setWriting(true)
    const written = this.referenceUrl
      ? this.#describe(this.referenceUrl)
      : this.#own
        ? Promise.resolve(finished(this.#own, this.prompt))
        : ideaFor(gender, this.prompt)
    const prompt = await written.finally(() => this.setWriting(false))
    if (!prompt) return toast.error(t('generatePromptFailed'))
    this.take(prompt)
    track('CreateBotAutoPromptSuccess', event)
  }

  setWriting(isWriting: boolean) {
    this.isWriting = isWriting
  }

  take(prompt: string) {
    this.prompt = prompt
    this.written = prompt
    if (this.referenceUrl && !this.likenesses.includes(prompt)) this.likenesses = [...this.likenesses, prompt]
  }

  async #describe(url: string): Promise<string | undefined> {
    if (this.likenesses.length >= mostLikenesses) return someOf(this.likenesses, 1)[0]
    const { result, data } = await ask(describePicture, { url, hash: '' }, { signal: this.#gone })
    if (!result) return undefined
    return (await whenReady(() => ask(getPictureDescription, data, { signal: this.#gone }), this.#gone))?.prompt
  }
}

/** The user's own description stays as it is. It only gets a face and a light that suit anybody. */
function finished(own: string, before: string): string {
  const finishes = [t('finishSmiling'), t('finishLaughing'), t('finishThoughtful'), t('finishCalm')]
  const others = finishes.map(finish => `${own}, ${finish}`).filter(prompt => prompt !== before)
  const fitting = others.filter(prompt => [...prompt].length <= longestPrompt)
  return someOf(fitting, 1)[0] ?? own
}

async function ideaFor(gender: Gender, before: string): Promise<string | undefined> {
  await selfieData().load()
  const ideas = selfieData().value.promptList.filter(idea => gender === Gender.unknown || idea.gender === gender)
  const others = ideas.map(({ prompt }) => prompt).filter(prompt => prompt !== before)
  return someOf(others, 1)[0]
}
