import { makeAutoObservable, observableRef } from 'mobx'
import { track } from '../../../common/track'
import { drawnFace, type GenerateTask, generations, isTaskFinished, personaPicture } from '../../../generation'
import { t } from '../../../i18n'
import type { Gender, ImgGeneratorBotStyleModel, PersonaModel } from '../../../models'
import { closePage } from '../../../navigation'
import { busy, confirm } from '../../../ui'

interface DrawPersonaArgs {
  /** See `personaPicture`. */
  draftId: string
  persona: PersonaModel
}
declare module '../../../navigation' {
  interface Routes {
    /** Closes with the address of the chosen face. */
    '/drawPersona': DrawPersonaArgs
  }
}

const from = 'persona_profile'

/** Has pictures of a persona drawn, of which the user chooses one. */
export class DrawPersonaLogic {
  prompt: string
  style: ImgGeneratorBotStyleModel | null = null
  readonly #draftId: string
  readonly #persona: PersonaModel
  readonly #gone: AbortSignal

  constructor({ draftId, persona }: DrawPersonaArgs, gone: AbortSignal) {
    this.#draftId = draftId
    this.#persona = persona
    this.#gone = gone
    this.prompt = this.task ? personaPicture.wish.read(this.task.wish).prompt : persona.description
    makeAutoObservable(this, { style: observableRef }, { autoBind: true })
  }

  get gender(): Gender {
    return this.#persona.gender
  }

  /** What is being drawn, or waits for the user. */
  get task(): GenerateTask | undefined {
    return generations().of(personaPicture, this.#draftId)
  }

  get isDrawing(): boolean {
    return this.task !== undefined && !isTaskFinished(this.task)
  }

  /** In gems. */
  get price(): number {
    return personaPicture.price(this.#wish)
  }

  get canDraw(): boolean {
    return this.prompt.trim() !== '' || this.style !== null
  }

  write(prompt: string) {
    this.prompt = prompt
  }

  toggleStyle(style: ImgGeneratorBotStyleModel) {
    this.style = style.id === this.style?.id ? null : style
  }

  async draw() {
    track('SelfieGenerateStart', { from, use_auto_prompt: false, style_list: this.#wish.imageStyle.map(String) })
    await generations().start(personaPicture, this.#wish)
  }

  async choose(url: string) {
    const face = await busy(drawnFace(url))
    if (face) closePage(this.#gone, face)
  }

  /** Those that there are were paid for. */
  async drawOthers() {
    const { task } = this
    if (task && (await confirm({ text: t('resultDiscardedGemsLost', task.price), confirm: t('discard') })))
      generations().discard(task)
  }

  get #wish() {
    const { prompt, style } = this
    return personaPicture.wish.make({
      ...{ from, draftId: this.#draftId, persona: this.#persona, prompt: prompt.trim() },
      imageStyle: style ? [style.imageStyle] : [],
    })
  }
}
