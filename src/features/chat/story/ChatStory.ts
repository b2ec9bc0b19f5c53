import { makeAutoObservable, observable, reaction, when } from 'mobx'
import { currentMessageMode } from '../../../characters'
import { chatMotionUrl } from '../../../models'
import { transitionTime } from '../../../navigation'
import type { Chat } from '../Chat'
import type { ChatMessageList } from '../list/ChatMessageList'

/** In milliseconds: a film needs more time than a picture. */
const [pictureTime, filmTime] = [3000, 5000]

/** Follows the mode of the chat. When the user switches to a story mode, the story begins in full screen. */
export class ChatStory {
  /** The name of the mode whose beginning is shown. */
  beginning = ''
  /** The modes that the user has switched to since the page was opened, by the last message before. */
  readonly newModes = observable.map<string, string>()
  readonly #chat: Chat
  readonly #list: ChatMessageList
  #end: ReturnType<typeof setTimeout> | undefined

  constructor(chat: Chat, list: ChatMessageList) {
    this.#chat = chat
    this.#list = list
    makeAutoObservable(this, {}, { autoBind: true })
    const signal = chat.gone
    reaction(
      () => currentMessageMode(chat.bot).mode,
      async () => {
        this.note()
        // The user has chosen it on another device.
        if (chat.isOnTop) return
        await when(() => chat.isOnTop, { signal }).catch(() => {})
        setTimeout(this.begin, transitionTime)
      },
      { signal },
    )
  }

  /** From the next message on, the chat tells which mode it is in. */
  note() {
    const last = this.#list.rows.at(-1)
    if (last) this.newModes.set(last.client_msg_id, currentMessageMode(this.#chat.bot).name)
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
