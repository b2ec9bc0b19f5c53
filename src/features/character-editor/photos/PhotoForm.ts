import { makeAutoObservable, observableRef } from 'mobx'
import { saysAny } from '../../../common/saysAny'
import { someOf } from '../../../common/someOf'
import { track } from '../../../common/track'
import { t } from '../../../i18n'
import { Gender, type ImgGeneratorBotStyleModel } from '../../../models'
import { selfieData, userManager } from '../../../session'
import { toast } from '../../../ui'
import { pictureWords } from './pictureWords'

export const longestPrompt = 400
const mostStyles = 3
const ideasAtOnce = 6

/** What the user wants a drawn picture to show. Pages that draw keep one. */
export class PhotoForm {
  prompt: string
  styles: readonly ImgGeneratorBotStyleModel[] = []
  /** Words to add to the description. */
  words: readonly string[] = []
  /** The last description that the app has written. */
  written: string
  readonly #from: string

  /** `from` is the place, by its name in events. */
  constructor(from: string, prompt = '', written = '') {
    this.#from = from
    this.prompt = prompt
    this.written = written
    makeAutoObservable(this, { styles: observableRef, words: observableRef }, { autoBind: true })
    this.changeWords()
    void selfieData().load()
  }

  get refusal(): string | undefined {
    const isForbidden = userManager.user.isInReview && saysAny(selfieData().value.forbiddenWords, this.prompt)
    return isForbidden ? t('textHasProhibitedWords') : undefined
  }

  get canGenerate(): boolean {
    return this.prompt.trim() !== '' && this.styles.length > 0 && !this.refusal
  }

  write(prompt: string) {
    this.prompt = prompt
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
    this.words = someOf(pictureWords, ideasAtOnce).map(word => t(word))
  }

  addWord(word: string) {
    const prompt = this.prompt.trim() ? `${this.prompt.trimEnd()}, ${word}` : word
    if ([...prompt].length <= longestPrompt) this.prompt = prompt
  }

  /** Writes a whole description that suits the gender. */
  async writeForMe(gender: Gender) {
    track('PromptGenerateClick', { text_input: this.prompt ? 'not_empty' : 'empty', from: this.#from })
    await selfieData().load()
    const ideas = selfieData().value.promptList.filter(idea => gender === Gender.unknown || idea.gender === gender)
    const others = ideas.map(({ prompt }) => prompt).filter(prompt => prompt !== this.prompt)
    const [idea] = someOf(others, 1)
    if (idea) this.take(idea)
    else toast.error(t('generatePromptFailed'))
  }

  take(idea: string) {
    this.prompt = idea
    this.written = idea
  }
}
