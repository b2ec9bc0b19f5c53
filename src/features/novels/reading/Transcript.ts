/*
 * Gathers the lines of a novel's chat, page by page, as plain entries that a view can draw.
 * `loadMore` fetches backwards from the oldest message it knows, turns each message into one entry
 * or none, and appends the result, so the list runs from newest to oldest. The flags for loading
 * and completion keep calls from overlapping or going on past the beginning. The novel's opening
 * scene isn't a message, so it is added by hand behind the last page.
 */
import { makeAutoObservable, observableRef } from 'mobx'
import { openingRead } from '../../../characters'
import { log } from '../../../common/log'
import { t } from '../../../i18n'
import { messages } from '../../../messages'
import {
  audioContent,
  isFromUser,
  type MessageModel,
  MessageStatus,
  MessageType,
  messageText,
  type NovelDetailModel,
} from '../../../models'
import { toast } from '../../../ui'
import { isLine } from '../playback/Playback'

export interface Entry {
  id: string
  /** Empty if it is told. */
  name: string
  text: string
  isUser: boolean
}

const pageSize = 50

/** Everything that was said in a novel so far, newest first. */
export class Transcript {
  entries: readonly Entry[] = []
  isLoading = false
  isComplete = false
  readonly #novel: NovelDetailModel
  readonly #readerName: string
  /**
   * Where the next page ends: the first message of the page fetched last, even if it gave no
   * entry. Undefined at first, and then no `before` is sent.
   */
  #oldest: MessageModel | undefined

  constructor(novel: NovelDetailModel, readerName: string) {
    this.#novel = novel
    this.#readerName = readerName
    makeAutoObservable(this, { entries: observableRef }, { autoBind: true })
  }

  /** Loads older lines, until there is something new to see. Returns whether that went well. */
  async loadMore(): Promise<boolean> {
    if (this.isLoading || this.isComplete) return true
    this.setLoading(true)
    try {
      const before = this.entries.length
      // A page can consist of messages that aren't shown, and the list would stay as it was. So it
      // goes on until an entry is added or the history ends.
      while (!this.isComplete && this.entries.length === before) await this.#loadPage()
      return true
    } catch (error) {
      log.error('Load novel transcript failed', 'NOVEL_CHAT', error)
      toast.error(t('somethingWentWrongTryAgain'))
      return false
    } finally {
      this.setLoading(false)
    }
  }

  /**
   * A method, so that the change after the `await` in `loadMore` is an action for MobX too.
   */
  setLoading(isLoading: boolean) {
    this.isLoading = isLoading
  }

  add(entries: readonly Entry[], isComplete: boolean) {
    this.entries = [...this.entries, ...entries]
    this.isComplete = isComplete
  }

  async #loadPage() {
    const { botId, openingScene, novelId } = this.#novel
    const page = await messages().page(botId, { limit: pageSize, ...(this.#oldest && { before: this.#oldest }) })
    this.#oldest = page[0]
    // With exactly 50 messages in all, the first page is full and counts as incomplete; the second
    // is empty and ends it.
    const isComplete = page.length < pageSize
    const told = page.toReversed().flatMap(this.#entryOf)
    const text = openingScene.trim()
    // On another device, only what followed it is known.
    const isBegun = openingRead(novelId).get() || this.entries.length + told.length > 0
    const hasOpening = isComplete && text !== '' && isBegun
    this.add([...told, ...(hasOpening ? [{ id: 'opening', name: '', text, isUser: false }] : [])], isComplete)
  }

  /**
   * An arrow function, so that it keeps `this` when `flatMap` gets it bare.
   */
  readonly #entryOf = (message: MessageModel): Entry[] => {
    const text = messageText(message).trim()
    const isUser = isFromUser(message) && message.content_type === MessageType.text
    const isSaid = isUser ? message.status === MessageStatus.succeeded : isLine(message) && message.display
    if (!text || !isSaid) return []
    const { character_id: who } = audioContent(message)
    const speaker = this.#novel.characters.find(({ characterId }) => characterId === who)
    return [{ id: message.client_msg_id, name: isUser ? this.#readerName : (speaker?.name ?? ''), text, isUser }]
  }
}
