import { makeAutoObservable, observableRef } from 'mobx'
import type { PlainTextKey } from '../../i18n'
import type { StoryUgcCharacter, StoryUgcDraft } from '../../models'

type Text = 'title' | 'brief' | 'overview' | 'plot' | 'userRole' | 'memory'
/** A text of the story, or one of somebody in it, after their id. */
export type Field = Text | `${string}.name` | `${string}.brief`

/** What is missing or wrong, by the field where it can be mended. */
export type Faults = Partial<Record<string, PlainTextKey>>

/** A story while the user writes it. All steps share it: a field's name leads to its text, its fault and its place. */
export class StoryForm {
  draft: StoryUgcDraft
  /** They are told once the user wants to go on, and go with the next change. */
  faults: Faults = {}

  constructor(draft: StoryUgcDraft) {
    this.draft = draft
    makeAutoObservable(this, { draft: observableRef, faults: observableRef }, { autoBind: true })
  }

  /** `field` is where it was changed. */
  change(values: Partial<StoryUgcDraft>, field?: string) {
    this.draft = { ...this.draft, ...values }
    if (!field || !this.faults[field]) return
    const { [field]: _, ...others } = this.faults
    this.faults = others
  }

  replace(draft: StoryUgcDraft) {
    this.draft = draft
  }

  /** Returns whether there are none. */
  tell(faults: Faults): boolean {
    this.faults = faults
    return !Object.keys(faults).length
  }

  text(field: Field): string {
    const [id, part] = field.split('.')
    if (!part) return this.draft[field as Text]
    return this.person(id!)?.[part as 'name' | 'brief'] ?? ''
  }

  write(field: Field, text: string) {
    const [id, part] = field.split('.')
    if (part) this.changePerson(id!, { [part]: text }, field)
    else this.change({ [field]: text }, field)
  }

  person(localId: string): StoryUgcCharacter | undefined {
    return this.draft.characters.find(person => person.localId === localId)
  }

  changePerson(localId: string, values: Partial<StoryUgcCharacter>, field?: string) {
    const characters = this.draft.characters.map(person =>
      person.localId === localId ? { ...person, ...values } : person,
    )
    this.change({ characters }, field)
  }
}
