/*
 * Watches the rows of a chat for locked media and looks up which of them are already unlocked,
 * tries to unlock newly received ones for free, and handles taps. A tap runs through tracking,
 * unlocking if needed, and then the comic reader or the picture viewer. The shared state is the
 * list's rows and the app-wide record of unlocked media, and the lookups end with the chat's
 * `gone` signal.
 */
import { reaction, when } from 'mobx'
import { findUnlocked, unlockForFree, unlockMedia } from '../../characters'
import { openComic } from '../../generation'
import { unlockedMedia } from '../../media'
import { chatFilter } from '../../messaging'
import {
  isFromUser,
  type Media,
  type MessageModel,
  MessageType,
  messageReceived,
  nameOf,
  PictureSource,
  parsePictureMessage,
  sceneContent,
} from '../../models'
import { open } from '../../navigation'
import type { Chat } from './Chat'
import type { ChatScenes } from './ChatScenes'
import { drawingOf, mediaOf } from './cell/scenes'
import type { ChatMessageList } from './list/ChatMessageList'

/** Opens the pictures and videos of a chat, and unlocks them first if necessary. */
export class ChatMedia {
  readonly #chat: Chat
  readonly #list: ChatMessageList
  readonly #scenes: ChatScenes

  constructor(chat: Chat, list: ChatMessageList, scenes: ChatScenes) {
    this.#chat = chat
    this.#list = list
    this.#scenes = scenes
    // Urls that were looked up before. The reaction runs again whenever the locked media change,
    // and without this set it would ask for the same ones each time.
    const asked = new Set<string>()
    const { gone: signal } = chat
    reaction(
      () => this.#locked,
      locked => {
        for (const media of locked.filter(({ url }) => !asked.has(url))) {
          asked.add(media.url)
          void findUnlocked(chat.bot, media)
        }
      },
      { fireImmediately: true, signal },
    )
    messageReceived.on(message => message.bot_id === chat.id && void this.#receive(message), signal)
  }

  /**
   * Opens a medium after a tap. It stops if the unlocking doesn't succeed. A comic falls back to
   * the viewer if `openComic` reports that it didn't open.
   */
  readonly onTap = async (media: Media, message: MessageModel) => {
    const from = message.content_type === MessageType.richMedia ? 'card_media' : nameOfSource(message)
    if (from) this.#chat.track('ChatPhotoClick', { from, message_id: message.client_msg_id })
    if (unlockedMedia().isLocked(media) && !(await this.#unlock(media, message))) return
    if (!media.isComic || !(await openComic(this.#chat.bot, media.url, 'chat_page_comic'))) this.#show(media)
  }

  /** Lets a photo of the character come alive, if the message shows one. */
  filmOf(message: MessageModel): (() => unknown) | undefined {
    const { bot } = this.#chat
    // For other types of message the list is empty, so `photo` is undefined and no film is
    // offered.
    const [photo] = message.content_type === MessageType.image ? mediaOf(message) : []
    if (
      !photo ||
      photo.isComic ||
      isFromUser(message) ||
      bot.storyId ||
      chatFilter.hides(message) ||
      unlockedMedia().isLocked(photo)
    )
      return
    return () => open('/generateVideo', { bot, from: 'chat_photo', url: photo.url })
  }

  get #locked(): Media[] {
    return this.#list.rows.flatMap(mediaOf).filter(media => unlockedMedia().isLocked(media))
  }

  async #receive(message: MessageModel) {
    for (const media of mediaOf(message)) {
      // An unlock of the same medium may already be running, for example after a tap. Waiting for
      // its end keeps the two from overlapping. The media of a message take their turns one after
      // the other.
      await when(() => !unlockedMedia().isUnlocking(media))
      await unlockForFree(this.#chat.bot, media, placeOf(media, message), message.client_msg_id)
    }
  }

  #unlock(media: Media, message: MessageModel): Promise<boolean> {
    this.#chat.track('PhotoGemUnlockClick', { from: 'chat_page_image' })
    return unlockMedia(this.#chat.bot, media, placeOf(media, message), message.client_msg_id)
  }

  /** Together with all others that can be seen in the chat. */
  #show({ url }: Media) {
    const seen = this.#list.rows
      .filter(message => !chatFilter.hides(message) && !drawingOf(message))
      .flatMap(message => mediaOf(message).map(media => ({ ...media, isFromUser: isFromUser(message) })))
      .filter(media => !unlockedMedia().isLocked(media))
    // The index counts within the filtered list, not the rows. It is -1 if the tapped medium was
    // filtered out.
    const index = seen.findIndex(media => media.url === url)
    const { bot, isOnTop } = this.#chat
    // Unlocking can take a while, and the user may have opened another page since. The viewer must
    // not cover that.
    if (index < 0 || !isOnTop) return
    const onRedraw = ({ sceneId }: Media) => {
      // Looked up at the time of the request, since the rows can have changed while the viewer was
      // open.
      const message = this.#list.rows.find(message => sceneContent(message).taskId === sceneId)
      return message && this.#scenes.draw(message, sceneId)
    }
    void open('/imagePreviewer', { pictures: seen, index, bot, from: 'chat', onRedraw })
  }
}

/**
 * A video in a rich media message gives `chat_media_video`, a photo in a picture message
 * `chat_photo`.
 */
const placeOf = ({ isVideo }: Media, { content_type }: MessageModel): string =>
  `chat_${content_type === MessageType.richMedia ? 'media_' : ''}${isVideo ? 'video' : 'photo'}`

/**
 * An empty name means that the tap isn't tracked.
 */
function nameOfSource(message: MessageModel): string {
  const { source } = parsePictureMessage(message)
  return source === PictureSource.none ? '' : nameOf(PictureSource, source)
}
