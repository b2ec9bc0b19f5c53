import { makeAutoObservable } from 'mobx'
import { fromDataUrl, uploadPicture } from '../../../media'
import { busy, pickPhotos, toast } from '../../../ui'

interface Attachment {
  /** As a data URL. */
  readonly picture: string
  /** Where the service has it, once it has arrived. */
  url: string
}

/** Pictures that the user adds to a message to us. */
export class Attachments {
  list: Attachment[] = []
  readonly most: number

  constructor(most: number) {
    this.most = most
    makeAutoObservable(this, { most: false }, { autoBind: true })
  }

  get isFull(): boolean {
    return this.list.length >= this.most
  }

  async add() {
    const pictures = await busy(pickPhotos(this.most - this.list.length))
    this.added(pictures)
  }

  added(pictures: readonly string[]) {
    this.list.push(...pictures.map(picture => ({ picture, url: '' })))
  }

  remove(attachment: Attachment) {
    this.list = this.list.filter(other => other !== attachment)
  }

  clear() {
    this.list = []
  }

  /** Returns their addresses, or null if the user has been told that one didn't arrive. The others needn't be sent again. */
  async upload(): Promise<string[] | null> {
    const reasons = await Promise.all(this.list.map(attachment => this.#upload(attachment)))
    const reason = reasons.find(Boolean)
    if (!reason) return this.list.map(({ url }) => url)
    toast.error(reason, 5)
    return null
  }

  async #upload(attachment: Attachment): Promise<string> {
    if (attachment.url) return ''
    const { url, reason } = await uploadPicture(fromDataUrl(attachment.picture))
    this.arrived(attachment, url)
    return reason
  }

  arrived(attachment: Attachment, url: string) {
    attachment.url = url
  }
}
