/*
 * Requests texts for a character from the server and puts them into the form, sparing what the
 * user wrote. A run sends the user's own texts along with a picture or description, asks for the
 * result and stores it field by field. What was stored is remembered, so that a later run can tell
 * its own texts from the user's. The signal given at construction is passed to both requests.
 */
import { makeAutoObservable } from 'mobx'
import { ask } from '../../../api'
import { track } from '../../../common/track'
import { getWrittenCharacter, writeCharacter } from '../../../contract'
import { t } from '../../../i18n'
import type { Gender } from '../../../models'
import { confirm, toast } from '../../../ui'
import type { CharacterForm, CharacterText } from '../CharacterForm'
import { whenReady } from '../whenReady'

/** The texts that can be written for the user, by their names in requests. */
const fields = {
  name: 'name',
  identity: 'identity',
  forCharacter: 'hiddenSecret',
  originalBackground: 'description',
  greeting: 'greeting',
} as const satisfies Record<string, CharacterText>
type Field = keyof typeof fields
type Texts = Record<Field, string>
const all = Object.keys(fields) as Field[]

/** Writes what the user hasn't written. */
export class CharacterWriter {
  isWriting = false
  hasWritten = false
  readonly #form: CharacterForm
  readonly #contestId: string | undefined
  readonly #gone: AbortSignal
  /** What it wrote last. The user may want something else instead. */
  #written: Partial<Texts> = {}

  constructor(form: CharacterForm, contestId: string | undefined, gone: AbortSignal) {
    this.#form = form
    this.#contestId = contestId
    this.#gone = gone
    // Methods are bound so they can be passed as callbacks. The `#` fields are out of MobX's
    // reach, so changes to `#written` redraw nothing.
    makeAutoObservable(this, {}, { autoBind: true })
  }

  /** Fits the texts to a picture, or to its description. */
  async write(look: { url: string } | { text: string }, gender: Gender) {
    if (this.isWriting) return
    const kept = all.filter(field => this.#isUsers(field))
    // If all five texts are the user's, nothing would be left to write, so the user is asked
    // whether to replace them all. Declining ends here, before anything is tracked or sent.
    const isFull = kept.length === all.length
    if (isFull && !(await confirm({ text: t('replaceTextsQuestion'), confirm: t('replace') }))) return
    const event = { theme: this.#contestId ?? null }
    track('AIAutofillClick', event)
    this.setWriting(true)
    // An empty string stands for a text still to be written. If the user wrote only the name
    // "Mia", it is sent and the other four are empty, including those this class filled earlier.
    // After agreeing to replace, all five are empty.
    const textOf = (field: Field) => (isFull || !kept.includes(field) ? '' : this.#form.text(fields[field]))
    const texts = Object.fromEntries(all.map(field => [field, textOf(field)])) as Texts
    // The flag is cleared on failure too; otherwise `write` would return at its first line from
    // then on.
    const written = await this.#ask({ ...look, gender, ...texts }).finally(() => this.setWriting(false))
    if (!written) return toast.error(t('writingFailed'))
    this.take(written)
    track('AIAutofillGenerated', event)
  }

  /**
   * A method of its own because code after an `await` runs outside the MobX action that started
   * it.
   */
  setWriting(isWriting: boolean) {
    this.isWriting = isWriting
  }

  async #ask(wish: Texts & { gender: Gender; url?: string; text?: string }) {
    const about = { ...wish, activityId: this.#contestId }
    const { result, data } = await ask(writeCharacter, about, { signal: this.#gone })
    // The first request only yields what the second needs to fetch the texts. If it fails, the
    // result is undefined and `write` shows an error.
    return result ? whenReady(() => ask(getWrittenCharacter, data, { signal: this.#gone }), this.#gone) : undefined
  }

  take(texts: { [F in Field]: string | null }) {
    this.hasWritten = true
    for (const field of all) {
      const text = texts[field]
      // A null or empty text leaves the field as it was.
      if (!text) continue
      this.#written[field] = text
      this.#form.write(fields[field], text)
    }
  }

  #isUsers(field: Field): boolean {
    const text = this.#form.text(fields[field])
    // Compared exactly, so changing a single letter of a written text makes it the user's, and the
    // next run keeps it.
    return text.trim() !== '' && text !== this.#written[field]
  }
}
