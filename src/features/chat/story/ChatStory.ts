import { makeAutoObservable, reaction, when } from 'mobx'
import { currentMessageMode } from '../../../characters'
import { chatMotionUrl } from '../../../models'
import { transitionTime } from '../../../navigation'
import type { Chat } from '../Chat'

/** In milliseconds: a film needs more time than a picture. */
const [pictureTime, filmTime] = [3000, 5000]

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

  get duration(): number {
    return chatMotionUrl(this.#chat.bot) ? filmTime : pictureTime
  }

  begin() {
    const { name, canTrail } = currentMessageMode(this.#chat.bot)
    if (!canTrail || this.#chat.gone.aborted) return
    this.beginning = name
    clearTimeout(this.#end)
    this.#end = setTimeout(this.finish, this.duration)
  }

  finish() {
    clearTimeout(this.#end)
    this.beginning = ''
  }
}
