import { makeAutoObservable, reaction } from 'mobx'
import { storyLengths } from '../../../contract'
import { t } from '../../../i18n'
import { type PendingIntro, type StoryUgcSegment, textOf } from '../../../models'
import { ChatPageTextFieldController, confirm } from '../../../ui'
import type { StoryForm } from '../StoryForm'
import { partsFrom, textFrom } from './introText'

export const narrator = 'narration'

/** Writes the opening of a story, passage by passage, as in a chat. */
export class IntroComposer {
  readonly field: ChatPageTextFieldController
  /** The narrator, or the id of somebody in the story. */
  speaker: string
  /** The passage that is being changed, or nothing for a new one. */
  editing: string
  readonly #form: StoryForm
  #parts: PendingIntro['parts']

  constructor(form: StoryForm, gone: AbortSignal) {
    const { content: text, speaker, editingLocalId, parts } = form.draft.pendingIntro
    this.#form = form
    this.#parts = parts
    this.speaker = speaker
    this.editing = editingLocalId
    this.field = new ChatPageTextFieldController({ text, maxLength: () => this.room })
    makeAutoObservable(this, { field: false }, { autoBind: true })
    // Whatever is in the field survives the end of the app, too.
    reaction(
      () => this.pending,
      pendingIntro => form.change({ pendingIntro }),
      { signal: gone },
    )
  }

  get pending(): PendingIntro {
    return { content: this.field.text, speaker: this.speaker, editingLocalId: this.editing, parts: this.#parts }
  }

  /** How long the passage may be. */
  get room(): number {
    const others = this.#form.draft.intro.filter(({ localId }) => localId !== this.editing)
    return storyLengths.intro - [...others.map(textOf).join('')].length
  }

  get speakerName(): string | undefined {
    const person = this.#form.person(this.speaker)
    return person && (person.name.trim() || t('character'))
  }

  speakAs(speaker: string) {
    this.speaker = speaker
  }

  /** The reader's name takes this place. */
  insertReader() {
    const { field, text } = this.field
    const [start, end] = field ? [field.selectionStart, field.selectionEnd] : [text.length, text.length]
    this.field.setText(`${text.slice(0, start)}{{user}}${text.slice(end)}`)
    this.field.caret = { at: start + '{{user}}'.length }
    field?.focus()
  }

  /** Puts the passage into the opening, or back into its place. Does nothing if there is none. */
  add() {
    if (!this.field.canBeSent) return
    const { text } = this.field
    const isSpoken = this.speakerName !== undefined
    const passage: StoryUgcSegment = {
      localId: this.editing || crypto.randomUUID(),
      speakerType: isSpoken ? 'character' : narrator,
      characterLocalId: isSpoken ? this.speaker : '',
      content: isSpoken ? '' : text.replaceAll('*', '').trim(),
      parts: isSpoken ? partsFrom(text, this.#parts) : [],
    }
    const { intro } = this.#form.draft
    const isKnown = intro.some(({ localId }) => localId === passage.localId)
    this.#form.change(
      { intro: isKnown ? intro.map(one => (one.localId === passage.localId ? passage : one)) : [...intro, passage] },
      'intro',
    )
    this.clear()
  }

  async edit(passage: StoryUgcSegment) {
    const { localId, speakerType, characterLocalId, content, parts } = passage
    const isLost = this.editing !== localId && this.field.text.trim() !== ''
    const question = { name: 'ReplaceSegmentDialog', title: t('replaceSegmentQuestion'), confirm: t('replace') }
    if (isLost && !(await confirm(question))) return
    const isSpoken = speakerType === 'character'
    this.open({
      editingLocalId: localId,
      speaker: isSpoken ? characterLocalId : narrator,
      content: isSpoken ? textFrom(parts) : content,
      parts,
    })
  }

  open({ editingLocalId, speaker, content, parts }: PendingIntro) {
    this.editing = editingLocalId
    this.speaker = speaker
    this.#parts = parts
    this.field.setText(content)
    this.field.field?.focus()
  }

  remove({ localId }: StoryUgcSegment) {
    const intro = this.#form.draft.intro.filter(passage => passage.localId !== localId)
    this.#form.change({ intro }, 'intro')
    if (localId === this.editing) this.clear()
  }

  /** Ready for the next one, by the same speaker. */
  clear() {
    this.editing = ''
    this.#parts = []
    this.field.setText('')
  }
}
