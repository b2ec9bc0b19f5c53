/*
 * Manages the characters of a story draft and which of their cards are open. The characters stay
 * in the form's draft and are replaced through form.change with new arrays; only the open ids are
 * kept here.
 */
import { makeAutoObservable, observable } from 'mobx'
import { storyLimits } from '../../contract'
import { t } from '../../i18n'
import type { StoryUgcCharacter } from '../../models'
import { newPerson } from '../../stories'
import { confirm } from '../../ui'
import type { StoryForm } from './StoryForm'

/** Who is in a story. The first one is the main character. */
export class Cast {
  /** The ids of those whose cards are open. */
  readonly #open = observable.set<string>()
  readonly #form: StoryForm

  constructor(form: StoryForm) {
    this.#form = form
    const [main] = form.draft.characters
    if (main) this.#open.add(main.localId)
    makeAutoObservable(this, {}, { autoBind: true })
  }

  /** Whoever lacks something can't be closed. */
  isOpen({ localId }: StoryUgcCharacter): boolean {
    // Fields in faults begin with the localId of their character, so one fault is enough to hold
    // that card open, whatever toggle does to the set.
    return this.#open.has(localId) || Object.keys(this.#form.faults).some(field => field.startsWith(localId))
  }

  toggle({ localId }: StoryUgcCharacter) {
    // delete returns false if the id wasn't there, which means that the card was closed and is to
    // be opened.
    if (!this.#open.delete(localId)) this.#open.add(localId)
  }

  add() {
    const { characters } = this.#form.draft
    if (characters.length >= storyLimits.characters) return
    const person = newPerson()
    this.#open.add(person.localId)
    this.#form.change({ characters: [...characters, person] })
  }

  /** Their passages of the opening go, too. */
  async remove({ localId, name }: StoryUgcCharacter) {
    const speaks = this.#form.draft.intro.some(passage => passage.characterLocalId === localId)
    const isSure = await confirm({
      name: 'StoryUgcDeleteCharacterDialog',
      title: t('deleteNamedQuestion', name.trim() || t('character')),
      text: t(speaks ? 'removesIntroSegments' : 'removesCharacterFromStory'),
      confirm: t('delete'),
      danger: true,
    })
    if (!isSure) return
    // Read again after the question, as the draft may have changed while it was open.
    const { characters, intro } = this.#form.draft
    this.#form.change({
      characters: characters.filter(person => person.localId !== localId),
      intro: intro.filter(passage => passage.characterLocalId !== localId),
    })
  }

  makeMain(main: StoryUgcCharacter) {
    // Being main is a matter of position: making c main in a, b, c gives c, a, b.
    const others = this.#form.draft.characters.filter(person => person.localId !== main.localId)
    this.#form.change({ characters: [main, ...others] })
  }
}
