/*
 * Holds the text written to the character on the current card and hands it to the chat. The card
 * is read through a function each time, so the limit, tracking and sending follow the deck. When
 * another card's id becomes current, a reaction clears the text.
 */
import { makeAutoObservable, reaction } from 'mobx'
import { openBot, wordsLimit } from '../../../characters'
import { track } from '../../../common/track'
import { botEventParams, type UserModel } from '../../../models'
import { ChatPageTextFieldController } from '../../../ui'

/** The text for the character on the current card. It is passed to the chat. */
export class DeckInput {
  readonly field: ChatPageTextFieldController
  readonly #card: () => UserModel | undefined

  constructor(card: () => UserModel | undefined, gone: AbortSignal) {
    this.#card = card
    this.field = new ChatPageTextFieldController({
      maxLength: () => wordsLimit(card()),
      onAction: () => {
        const bot = card()
        if (bot) track('ActionButtonClick', botEventParams(bot))
      },
    })
    makeAutoObservable(this, {}, { autoBind: true })
    // Must follow makeAutoObservable, whose autoBind lets clear be passed without its object.
    reaction(() => card()?.userId, this.clear, { signal: gone })
  }

  async openChatWithInput() {
    const defaultInputText = this.field.text.trim()
    const card = this.#card()
    if (!card || !this.field.canBeSent) return
    track('SwipePageSendMessage', { sendText: true, ...botEventParams(card) })
    // The text is cleared only if the chat opens, so a failed attempt loses nothing.
    if (await openBot(card, 'swiper_card', { defaultInputText })) this.clear()
  }

  clear() {
    this.field.setText('')
    this.field.field?.blur()
  }
}
