import { makeAutoObservable, reaction, when } from 'mobx'
import { currentMessageMode, messageModes, modeOfMessage } from '../../../characters'
import { chatKind, chatMotionUrl, isFromUser } from '../../../models'
import { transitionTime } from '../../../navigation'
import type { Chat } from '../Chat'
import type { ChatMessageList } from '../list/ChatMessageList'

/** In milliseconds: a film needs more time than a picture. */
const [pictureTime, filmTime] = [3000, 5000]

/** Follows the mode of the chat. When the user switches to a story mode, the story begins in full screen. */
export class ChatStory {
  /** The name of the mode whose beginning is shown. */
  beginning = ''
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
        // The user has chosen it on another device.
        if (chat.isOnTop) return
        await when(() => chat.isOnTop, { signal }).catch(() => {})
        setTimeout(this.begin, transitionTime)
      },
      { signal },
    )
  }

  /** The names of the modes that the user has switched to, by the first message in each. */
  get newModes(): ReadonlyMap<string, string> {
    const { rows, part } = this.#list
    const names = new Map<string, string>()
    let before = part.hasOlder ? null : messageModes().defaultModeOf(chatKind(this.#chat.bot)).mode
    for (const message of rows) {
      const mode = message.ex?.messageMode ?? null
      if (mode === null || !isFromUser(message)) continue
      if (before !== null && mode !== before) names.set(message.client_msg_id, modeOfMessage(message).name)
      before = mode
    }
    return names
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
