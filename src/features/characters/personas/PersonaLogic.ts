import { makeAutoObservable } from 'mobx'
import type { NetResultData } from '../../../api'
import { characters, personas, tellGemsMissing } from '../../../characters'
import { track } from '../../../common/track'
import { generations, isTaskFinished, ownProfile, personaPicture } from '../../../generation'
import { t } from '../../../i18n'
import { botEventParams, type PersonaModel, type UserModel } from '../../../models'
import { open } from '../../../navigation'
import { appConfig, onReconnect, userManager } from '../../../session'
import { busy, toast } from '../../../ui'
import { offerSlot } from './offerSlot'

interface Draft {
  id: string
  persona: PersonaModel
}

type PersonaPageArgs = { bot?: UserModel } | undefined
declare module '../../../navigation' {
  interface Routes {
    '/persona': PersonaPageArgs
  }
}

/** Lists the user's personas. If opened from a chat, the user selects one for it. */
export class PersonaLogic {
  /** Set if the list couldn't be loaded. */
  failure: NetResultData | null = null
  readonly #bot: UserModel | undefined

  constructor(args: PersonaPageArgs, gone: AbortSignal) {
    this.#bot = args?.bot
    makeAutoObservable(this, {}, { autoBind: true })
    void this.load()
    // Without a list, the notice in its place tries again.
    onReconnect(() => personas().all && void this.load(), gone)
  }

  get bot(): UserModel | undefined {
    return this.#bot && (characters().get(this.#bot.userId) ?? this.#bot)
  }

  /** The persona in the chat that the page was opened from. */
  get used(): PersonaModel | undefined {
    return this.bot && personas().in(this.bot)
  }

  async load(): Promise<boolean> {
    const answer = await personas().load()
    this.setFailure(answer.result ? null : answer)
    return answer.result
  }

  setFailure(failure: NetResultData | null) {
    this.failure = failure
  }

  /** New personas whose pictures are being drawn, or wait for the user. The newest first. */
  get drafts(): readonly Draft[] {
    const saved = new Set([ownProfile, ...(personas().all?.map(({ personaId }) => personaId) ?? [])])
    return generations()
      .all.filter(({ type, subject }) => type === personaPicture.type && !saved.has(subject))
      .map(({ subject, wish }) => ({ id: subject, persona: personaPicture.wish.read(wish).persona }))
      .reverse()
  }

  /** How far the picture is that is drawn for a persona or a draft. */
  stateOf(id: string): 'generating' | 'draft' | null {
    const task = generations().of(personaPicture, id)
    return task ? (isTaskFinished(task) ? 'draft' : 'generating') : null
  }

  create() {
    void open('/editPersona', { bot: this.bot })
  }

  edit(id: string) {
    void open('/editPersona', { bot: this.bot, id })
  }

  /** Selecting the current one again removes it from the chat. The global one can only be switched off for all. */
  async use(bot: UserModel, persona: PersonaModel) {
    const isUsed = persona === this.used
    if (isUsed && persona.isGlobal) return this.edit(persona.personaId)
    const { result, errorMsg } = await busy(personas().use(bot, isUsed ? '' : persona.personaId))
    if (!result) return toast.refused(errorMsg, t('saveFailed'))
    track('PersonaApply', { ...botEventParams(bot), personaId: persona.personaId })
    toast.success(t(this.used ? 'appliedSuccessfully' : 'removedSuccessfully'))
  }

  async buySlot() {
    if (userManager.user.gems < appConfig().extraSlotPrice) return tellGemsMissing('persona')
    track('PersonaMoreSlotsDialogShow', this.bot && botEventParams(this.bot))
    if ((await offerSlot()) && personas().hasFreeSlot) this.create()
  }
}
