import { makeAutoObservable, observable } from 'mobx'
import { perAccount } from '../common/account'
import { fromDataUrl, isDataUrl, uploadPicture } from '../media'
import { type MessageModel, MessageType, PictureModel, parsePictureMessage } from '../models'

/** Uploads the pictures in the user's messages. Until then, a message itself contains its picture. */
class OutgoingPictures {
  /** How much has been sent, from 0 to 1, by the message's id. */
  readonly #parts = observable.map<string, number>()

  /** Why the service doesn't want a picture, by the message's id. */
  readonly #refusals = new Map<string, string>()

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  /** How much of the message's picture has been sent, from 0 to 1. Undefined unless it is being uploaded. */
  progressOf(message: MessageModel): number | undefined {
    return this.#parts.get(message.client_msg_id)
  }

  /** Why the message's picture was refused. Empty unless it was. */
  refusalOf(message: MessageModel): string {
    return this.#refusals.get(message.client_msg_id) ?? ''
  }

  /** Returns the message as it can be sent, or null if its picture was refused or didn't reach the service. */
  async upload(message: MessageModel): Promise<MessageModel | null> {
    if (message.content_type !== MessageType.image) return message
    const { sourcePath, sourcePicture, textMsg } = parsePictureMessage(message)
    if (!isDataUrl(sourcePath)) return message
    const { client_msg_id: id } = message
    const file = fromDataUrl(sourcePath)
    this.#report(id, 0)
    try {
      const { url, reason, isRefused } = await uploadPicture(file, part => this.#report(id, part))
      if (isRefused) this.#refusals.set(id, reason)
      const picture = PictureModel.make({ ...sourcePicture, url, size: file.size })
      return url ? { ...message, content: JSON.stringify({ sourcePicture: picture, textMsg }) } : null
    } finally {
      this.#report(id)
    }
  }

  #report(id: string, part?: number) {
    if (part === undefined) this.#parts.delete(id)
    else this.#parts.set(id, part)
  }
}

export const outgoingPictures = perAccount(() => new OutgoingPictures())
