import { makeAutoObservable, reaction, when } from 'mobx'
import { currentMessageMode } from '../../../characters'
import { transitionTime } from '../../../navigation'
import type { Chat } from '../Chat'

/** In milliseconds. */
export const introTime = 3000

/** When the user switches to a story mode, the story begins in full screen. */
export class ChatStory {
  /** The name of the mode whose beginning is shown. */
  beginning = ''
  readonly #chat: Chat
  #end: ReturnType<typeof setTimeout> | undefined

  constructor(chat: Chat) {
    this.#chat = chat
    makeAutoObservable(this, {}, { autoBind: true })
    const signal = chat.gone
    reaction(
      () => chat.bot.messageMode,
      async () => {
        // The user comes from the page with the modes.
        await when(() => chat.isOnTop, { signal }).catch(() => {})
        setTimeout(this.begin, transitionTime)
      },
      { signal },
    )
  }

  begin() {
    const { name, canTrail } = currentMessageMode(this.#chat.bot)
    if (!canTrail || this.#chat.gone.aborted) return
    this.beginning = name
    clearTimeout(this.#end)
    this.#end = setTimeout(this.finish, introTime)
  }

  finish() {
    clearTimeout(this.#end)
    this.beginning = ''
  }
}
