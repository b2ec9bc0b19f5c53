import { makeAutoObservable, observableRef } from 'mobx'
import { askForOwnPicture, personas } from '../../../characters'
import { track } from '../../../common/track'
import { type GenerateTask, generations, isTaskFinished, personaPicture } from '../../../generation'
import { t } from '../../../i18n'
import { botEventParams, type DecorationConfigModel, PersonaModel, type UserModel } from '../../../models'
import { beforeBack, closePage, open } from '../../../navigation'
import { userManager } from '../../../session'
import { askForPicture, busy, confirm, toast } from '../../../ui'

interface EditPersonaArgs {
  /** The character whose chat the user came from. */
  bot?: UserModel | undefined
  /** Of the persona, or of the draft of a new one. If omitted, a new one is created. */
  id?: string
  /** What a new one begins with. */
  model?: PersonaModel
}
declare module '../../../navigation' {
  interface Routes {
    '/editPersona': EditPersonaArgs
  }
}

/**
 * Edits a copy of a persona, or creates a new one. Once its picture is being drawn, the copy is kept with that as a
 * draft, until the user has chosen a picture and saved it.
 */
export class EditPersonaLogic {
  persona: PersonaModel
  readonly #before: PersonaModel
  readonly #id: string
  readonly #bot: UserModel | undefined
  readonly #gone: AbortSignal

  constructor({ bot, id = crypto.randomUUID(), model }: EditPersonaArgs, gone: AbortSignal) {
    this.#id = id
    this.#before =
      personas().all?.find(({ personaId }) => personaId === id) ??
      PersonaModel.read({ ...model, gender: userManager.user.gender })
    const drawing = generations().of(personaPicture, id)
    this.persona = drawing ? personaPicture.wish.read(drawing.wish).persona : this.#before
    this.#bot = bot
    this.#gone = gone
    makeAutoObservable(this, { persona: observableRef }, { autoBind: true })
    track('PersonaEditPageShow', this.#event)
    generations().shownBy(personaPicture, id, gone)
    beforeBack(
      gone,
      () =>
        !this.isChanged ||
        this.drawing !== undefined ||
        confirm({ title: t('discardChangesQuestion'), confirm: t('discard') }),
    )
  }

  get isNew(): boolean {
    return !this.persona.personaId
  }

  get isChanged(): boolean {
    return JSON.stringify(this.persona) !== JSON.stringify(this.#before)
  }

  /** Pictures that are being drawn, or from which the user can still choose. */
  get drawing(): GenerateTask | undefined {
    return generations().of(personaPicture, this.#id)
  }

  /** The user has another picture than before. */
  get hasNewPicture(): boolean {
    return this.persona.avatarUrl !== this.#before.avatarUrl
  }

  get canSave(): boolean {
    return this.persona.name.trim() !== ''
  }

  change(values: Partial<PersonaModel>) {
    this.persona = { ...this.persona, ...values }
    const { drawing, persona } = this
    if (drawing) generations().revise(personaPicture, drawing, { persona })
  }

  async changePicture() {
    const way = this.drawing && !this.hasNewPicture ? 'draw' : await askForOwnPicture('persona')
    if (!way) return
    const avatarUrl =
      way === 'upload'
        ? await askForPicture()
        : await open('/drawPersona', { draftId: this.#id, persona: this.persona })
    if (typeof avatarUrl === 'string' && avatarUrl && !this.#gone.aborted) this.change({ avatarUrl })
  }

  dress() {
    const { persona } = this
    const onDecorationChanged = (decorationConfig: DecorationConfigModel) => this.change({ decorationConfig })
    void open('/decorationsPage', { persona, onDecorationChanged })
  }

  async save() {
    const persona = { ...this.persona, name: this.persona.name.trim(), description: this.persona.description.trim() }
    const { result, data, errorMsg } = await busy(personas().save(persona, this.#id))
    if (!result) return toast.refused(errorMsg, t('saveFailed'))
    const { personaId } = data
    const [type, { isGlobal }] = [this.isNew ? 'add' : 'update', persona] as const
    track('PersonaSave', { ...this.#event, type, personaId, isGlobal })
    toast.success(t('savedSuccessfully'))
    // Whoever makes one while they chat wants to be that person there.
    if (this.#bot && this.isNew) await busy(personas().use(this.#bot, personaId))
    const { drawing } = this
    if (drawing && this.hasNewPicture && isTaskFinished(drawing)) generations().discard(drawing)
    // The user can still choose, so the pictures now belong to the saved one.
    else if (drawing)
      generations().revise(personaPicture, drawing, { draftId: personaId, persona: { ...persona, personaId } })
    closePage(this.#gone)
  }

  async delete() {
    const { personaId, name } = this.#before
    const text = personaId ? t('deleteNamedWarning', name) : t('resultDiscardedGemsLost', this.drawing?.price ?? 0)
    if (!(await confirm({ name: 'DeletePersonaDialog', text, confirm: t('delete'), danger: true }))) return
    if (personaId) {
      const { result, errorMsg } = await busy(personas().delete(personaId))
      if (!result) return toast.refused(errorMsg)
      track('PersonaDelete', { ...this.#event, personaId })
    }
    toast.success(t('deletedSuccessfully'))
    if (this.drawing) generations().discard(this.drawing)
    closePage(this.#gone)
  }

  get #event() {
    return this.#bot && botEventParams(this.#bot)
  }
}
