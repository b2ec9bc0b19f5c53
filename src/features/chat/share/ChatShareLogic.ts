import { makeAutoObservable, observable } from 'mobx'
import { ask } from '../../../api'
import { shareLink } from '../../../characters'
import { currentAccount, SessionEnded } from '../../../common/account'
import { log } from '../../../common/log'
import { trackWith } from '../../../common/track'
import { shareChat } from '../../../contract'
import { t } from '../../../i18n'
import { chatHistory } from '../../../messaging'
import {
  botEventParams,
  canSelectMessageForShare,
  isOpenChoice,
  type MessageModel,
  type UserModel,
} from '../../../models'
import { closePage } from '../../../navigation'
import { toast } from '../../../ui'
import { showSharePicture } from './showSharePicture'

interface ChatSharePageArgs {
  bot: UserModel
  /** The chat, oldest message first. */
  messages: readonly MessageModel[]
  /** The ids of the messages that are chosen at first. */
  chosen: readonly string[]
  /** The page closes with the messages, for a comic, instead of sharing them. */
  isForComic?: boolean
}
declare module '../../../navigation' {
  interface Routes {
    '/chatShare': ChatSharePageArgs
  }
}

const mostMessages = 20

/** Lets the user choose messages, and shares them as a link or a picture. */
export class ChatShareLogic {
  readonly bot: UserModel
  readonly messages: readonly MessageModel[]
  /** The id of the message that is visible at first. */
  readonly start: string | undefined
  readonly isForComic: boolean
  readonly #gone: AbortSignal
  readonly #chosen = observable.set<string>()
  readonly #track = trackWith(() => botEventParams(this.bot))

  constructor({ bot, messages, chosen, isForComic = false }: ChatSharePageArgs, gone: AbortSignal) {
    this.bot = bot
    // The character hasn't said what nobody has chosen yet.
    this.messages = messages.filter(message => !isOpenChoice(message))
    this.start = chosen[0] ?? messages.at(-1)?.client_msg_id
    this.isForComic = isForComic
    this.#gone = gone
    for (const id of chosen) this.#chosen.add(id)
    makeAutoObservable(this, { bot: false, messages: false, start: false, isForComic: false }, { autoBind: true })
    if (!isForComic) this.#track('ChatSharePageShow')
  }

  canChoose(message: MessageModel): boolean {
    return canSelectMessageForShare(message, false)
  }

  isChosen({ client_msg_id: id }: MessageModel): boolean {
    return this.#chosen.has(id)
  }

  /** Oldest first. */
  get chosen(): readonly MessageModel[] {
    return this.messages.filter(this.isChosen)
  }

  toggle(message: MessageModel) {
    const { client_msg_id: id } = message
    if (!this.canChoose(message)) toast.error(t(this.isForComic ? 'messageNotForComics' : 'messageNotShareable'))
    else if (this.#chosen.delete(id)) return
    else if (this.#chosen.size === mostMessages) toast.error(t('maxTwentyMessages'))
    else this.#chosen.add(id)
  }

  /** Hands the messages to the page that asked for them. */
  finish() {
    closePage(this.#gone, this.chosen)
  }

  shareLink() {
    const count = this.chosen.length
    return shareLink(this.#publish(), link => {
      this.#track('ChatSharePageShareClick', { link, count })
      return t('shareChatText', ` ${link}`)
    })
  }

  sharePicture() {
    this.#track('ChatSharePageGenerateClick', { count: this.chosen.length })
    return showSharePicture(this.bot, this.chosen)
  }

  async #publish() {
    try {
      // The service must know the messages first.
      const known = await chatHistory().numbered(this.chosen.map(message => message.client_msg_id))
      const seqList = known.map(message => message.seq).toSorted((a, b) => a - b)
      const request = { botId: known[0]!.bot_id, seqList }
      const { result, data, errorMsg } = await ask(shareChat, request, { signal: currentAccount().gone })
      return { result, errorMsg, data: { shareLink: data.link } }
    } catch (error) {
      if (error instanceof SessionEnded) throw error
      log.warning('messages cannot be shared', 'CHAT_SHARE', error)
      return { result: false, errorMsg: '', data: { shareLink: '' } }
    }
  }
}
