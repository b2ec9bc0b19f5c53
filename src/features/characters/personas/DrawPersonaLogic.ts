/*
 * Gathers what a picture of a persona should look like and returns the chosen face to the page
 * that asked. The prompt, style and photo are combined in `#wish`, which the `DrawingOrder`
 * fetches through a callback. `choose` closes the page with the face as its result.
 */
import { makeAutoObservable, observableRef } from 'mobx'
import { track } from '../../../common/track'
import { askForFacePhoto, DrawingOrder, drawnFace, personaPicture } from '../../../generation'
import type { ImgGeneratorBotStyleModel, PersonaModel } from '../../../models'
import { closePage } from '../../../navigation'
import { busy } from '../../../ui'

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

/** Has pictures of a persona drawn, of which the user chooses one. */
export class DrawPersonaLogic {
  prompt: string
  style: ImgGeneratorBotStyleModel | null = null
  /** A photo of the user's own face, to be drawn anew. */
  photoUrl = ''
  readonly order
  readonly persona: PersonaModel
  readonly #draftId: string
  readonly #gone: AbortSignal

  constructor({ draftId, persona }: DrawPersonaArgs, gone: AbortSignal) {
    this.#draftId = draftId
    this.persona = persona
    this.#gone = gone
    this.prompt = persona.description
    makeAutoObservable(this, { style: observableRef, order: false, persona: false }, { autoBind: true })
    this.order = new DrawingOrder(
      {
        kind: personaPicture,
        subject: draftId,
        // A function, so that the order gets the values of that moment rather than those at the
        // start.
        wish: () => this.#wish,
        before: ({ from, imageStyle }) =>
          track('SelfieGenerateStart', { from, use_auto_prompt: false, style_list: imageStyle.map(String) }),
      },
      gone,
    )
    // If this draft already has a task, its prompt replaces the description of the persona. Style
    // and photo start empty even then.
    if (this.order.task) this.prompt = personaPicture.wish.read(this.order.task.wish).prompt
  }

  write(prompt: string) {
    this.prompt = prompt
  }

  toggleStyle(style: ImgGeneratorBotStyleModel) {
    // A second tap on the chosen style removes it.
    this.style = style.id === this.style?.id ? null : style
  }

  async bringPhoto() {
    const photoUrl = await askForFacePhoto()
    if (photoUrl) this.follow(photoUrl)
  }

  /**
   * An empty address removes the photo. The prompt stays, and is part of the wish even beside a
   * photo.
   */
  follow(photoUrl: string) {
    this.photoUrl = photoUrl
  }

  async choose(url: string) {
    const face = await busy(drawnFace(url))
    // Without a face the page stays open for another choice.
    if (face) closePage(this.#gone, face)
  }

  get #wish() {
    const { style, persona, photoUrl } = this
    const prompt = this.prompt.trim()
    // One of the three is enough; a prompt of mere spaces doesn't count.
    if (!prompt && !style && !photoUrl) return null
    const imageStyle = style ? [style.imageStyle] : []
    const from = photoUrl ? 'persona_redrawing' : 'persona_profile'
    return personaPicture.wish.make({ from, draftId: this.#draftId, persona, prompt, imageStyle, photoUrl })
  }
}
