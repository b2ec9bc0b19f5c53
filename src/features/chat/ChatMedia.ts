import { unlockMedia } from '../../characters'
import { unlockedMedia } from '../../media'
import { chatFilter } from '../../messaging'
import { type Media, type MessageModel, MessageType, nameOf, PictureSource, parsePictureMessage } from '../../models'
import { open } from '../../navigation'
import type { Chat } from './Chat'
import { mediaOf } from './cell/scenes'
import type { ChatMessageList } from './list/ChatMessageList'

/** Opens the pictures and videos of a chat, and unlocks them first if necessary. */
export class ChatMedia {
  readonly #chat: Chat
  readonly #list: ChatMessageList

  constructor(chat: Chat, list: ChatMessageList) {
    this.#chat = chat
    this.#list = list
  }

  readonly onTap = async (media: Media, message: MessageModel) => {
    const from = message.content_type === MessageType.richMedia ? 'card_media' : nameOfSource(message)
    if (from) this.#chat.track('ChatPhotoClick', { from, message_id: message.client_msg_id })
    if (unlockedMedia().isLocked(media) && !(await this.#unlock(media, message))) return
    this.#show(media)
  }

  #unlock(media: Media, message: MessageModel): Promise<boolean> {
    this.#chat.track('PhotoGemUnlockClick', { from: 'chat_page_image' })
    return unlockMedia(this.#chat.bot, media, media.isVideo ? 'chat_video' : 'chat_photo', message.client_msg_id)
  }

  /** Together with all others that can be seen in the chat. */
  #show({ url }: Media) {
    const seen = this.#list.rows
      .filter(message => !chatFilter.hides(message))
      .flatMap(mediaOf)
      .filter(media => !unlockedMedia().isLocked(media))
    const index = seen.findIndex(media => media.url === url)
    if (index >= 0 && this.#chat.isOnTop) void open('/imagePreviewer', { pictures: seen, index })
  }
}

function nameOfSource(message: MessageModel): string {
  const { source } = parsePictureMessage(message)
  return source === PictureSource.none ? '' : nameOf(PictureSource, source)
}
