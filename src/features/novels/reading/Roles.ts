import { makeAutoObservable } from 'mobx'
import { ask } from '../../../api'
import { novels, personas } from '../../../characters'
import { applyNovelPersona } from '../../../contract'
import { t } from '../../../i18n'
import { type NovelDetailModel, PersonaModel } from '../../../models'
import { open } from '../../../navigation'
import { toast } from '../../../ui'

/** The novel no longer allows any role but its own. */
const onlyItsOwn = 1604

/** Whom the reader plays in a novel: its own role, or one of their personas. */
export class Roles {
  /** The id of the persona that is picked, or nothing for the novel's role. Null before the reader has picked any. */
  picked: string | null = null
  readonly #novel: () => NovelDetailModel | undefined
  readonly #onDone: () => void

  constructor(novel: () => NovelDetailModel | undefined, onDone: () => void) {
    this.#novel = novel
    this.#onDone = onDone
    makeAutoObservable(this, {}, { autoBind: true })
    void personas().load()
  }

  get all(): readonly PersonaModel[] {
    return (personas().all ?? []).filter(({ personaId }) => personaId !== '')
  }

  /** The persona that the reader plays. Undefined if they play the novel's role. */
  get current(): PersonaModel | undefined {
    const novel = this.#novel()
    return novel?.enableCustomPersona ? this.all.find(({ personaId }) => personaId === novel.novelPersonaId) : undefined
  }

  /** The id of the persona that is marked. */
  get marked(): string {
    return (
      this.all.find(({ personaId }) => personaId === this.picked)?.personaId ??
      (this.picked === null ? (this.current?.personaId ?? '') : '')
    )
  }

  pick(personaId: string) {
    this.picked = personaId
  }

  create() {
    return this.#make({})
  }

  edit(id: string) {
    void open('/editPersona', { id })
  }

  /** Makes a persona of the reader's own out of the novel's role. */
  takeOver() {
    const role = this.#novel()?.userRole
    if (!role || !personas().hasFreeSlot) return void this.create()
    const { name, avatarUrl, description } = role
    void this.#make({ model: PersonaModel.make({ name, avatarUrl, description }) })
  }

  async confirm() {
    const novel = this.#novel()
    if (!novel) return
    const { botId, novelId, novelPersonaId } = novel
    const personaId = this.marked
    // Whoever plays the novel's role needs no connection for it.
    if (personaId === novelPersonaId) return this.#onDone()
    const { result, errorCode, errorMsg } = await ask(applyNovelPersona, { botId, personaId })
    if (errorCode === onlyItsOwn) {
      novels().setRole(novelId, { novelPersonaId: '', enableCustomPersona: false })
      toast.warn(t('novelDefaultCharacterOnly'))
    } else if (!result) return toast.refused(errorMsg)
    else novels().setRole(novelId, { novelPersonaId: personaId })
    this.#onDone()
  }

  /** Whoever makes a persona here wants to play it. */
  async #make(persona: { model?: PersonaModel }) {
    const known = this.all.map(({ personaId }) => personaId)
    await open(personas().hasFreeSlot ? '/editPersona' : '/persona', persona)
    const made = this.all.find(({ personaId }) => !known.includes(personaId))
    if (made) this.pick(made.personaId)
  }
}
