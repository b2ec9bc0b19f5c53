import { makeAutoObservable, observableRef } from 'mobx'
import { personas } from '../../../characters'
import { track } from '../../../common/track'
import { t } from '../../../i18n'
import { botEventParams, PersonaModel, type UserModel } from '../../../models'
import { beforeBack, closePage } from '../../../navigation'
import { userManager } from '../../../session'
import { askForPicture, busy, confirm, toast } from '../../../ui'

interface EditPersonaArgs {
  /** The character whose chat the user came from. */
  bot?: UserModel | undefined
  /** If omitted, a new one is created. */
  persona?: PersonaModel
}
declare module '../../../navigation' {
  interface Routes {
    '/editPersona': EditPersonaArgs
  }
}

/** Edits a copy of a persona, or creates a new one. */
export class EditPersonaLogic {
  persona: PersonaModel
  readonly #before: PersonaModel
  readonly #bot: UserModel | undefined
  readonly #gone: AbortSignal
  readonly #attempt = crypto.randomUUID()

  constructor({ bot, persona }: EditPersonaArgs, gone: AbortSignal) {
    this.#before = persona ?? PersonaModel.read({ gender: userManager.user.gender })
    this.persona = this.#before
    this.#bot = bot
    this.#gone = gone
    makeAutoObservable(this, { persona: observableRef }, { autoBind: true })
    track('PersonaEditPageShow', this.#event)
    beforeBack(gone, () => !this.isChanged || confirm({ title: t('discardChangesQuestion'), confirm: t('discard') }))
  }

  get isNew(): boolean {
    return !this.persona.personaId
  }

  get isChanged(): boolean {
    return JSON.stringify(this.persona) !== JSON.stringify(this.#before)
  }

  get canSave(): boolean {
    return this.persona.name.trim() !== ''
  }

  change(values: Partial<PersonaModel>) {
    this.persona = { ...this.persona, ...values }
  }

  async changePicture() {
    const avatarUrl = await askForPicture()
    if (avatarUrl && !this.#gone.aborted) this.change({ avatarUrl })
  }

  async save() {
    const persona = { ...this.persona, name: this.persona.name.trim(), description: this.persona.description.trim() }
    const { result, data, errorMsg } = await busy(personas().save(persona, this.#attempt))
    if (!result) return toast.error(errorMsg || t('saveFailed'))
    const [type, { isGlobal }] = [this.isNew ? 'add' : 'update', persona] as const
    track('PersonaSave', { ...this.#event, type, personaId: data.personaId, isGlobal })
    toast.success(t('savedSuccessfully'))
    closePage(this.#gone)
  }

  async delete() {
    const { personaId, name } = this.#before
    const text = t('deleteNamedWarning', name)
    if (!(await confirm({ name: 'DeletePersonaDialog', text, confirm: t('delete'), danger: true }))) return
    const { result, errorMsg } = await busy(personas().delete(personaId))
    if (!result) return toast.error(errorMsg || t('somethingWentWrongTryAgain'))
    track('PersonaDelete', { ...this.#event, personaId })
    toast.success(t('deletedSuccessfully'))
    closePage(this.#gone)
  }

  get #event() {
    return this.#bot && botEventParams(this.#bot)
  }
}
