import { makeAutoObservable } from 'mobx'
import { t } from '../../../i18n'
import { fromDataUrl, uploadFile, uploadPicture } from '../../../media'
import { openFiles } from '../../../platform/files'
import { busy, photoIn, toast } from '../../../ui'
import { filmIn } from './filmIn'

interface Attachment {
  /** As a data URL, or a local address for a film. */
  readonly picture: string
  readonly film: File | null
  /** Where the service has it, once it has arrived. */
  url: string
}

/** Pictures and films that the user adds to a message to us. */
export class Attachments {
  list: Attachment[] = []
  readonly most: number
  readonly takesFilms: boolean

  constructor(most: number, { films = false } = {}) {
    this.most = most
    this.takesFilms = films
    makeAutoObservable(this, { most: false, takesFilms: false }, { autoBind: true })
  }

  get isFull(): boolean {
    return this.list.length >= this.most
  }

  async add() {
    const files = await openFiles(this.takesFilms ? 'image/*,video/*' : 'image/*')
    for (const file of files.slice(0, this.most - this.list.length)) {
      const film = file.type.startsWith('video/') ? file : null
      const picture = await busy(film ? filmIn(film) : photoIn(file))
      if (picture) this.added({ picture, film, url: '' })
    }
  }

  added(attachment: Attachment) {
    this.list.push(attachment)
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
    const { film, picture } = attachment
    const { url, reason } = film ? await uploadFilm(film) : await uploadPicture(fromDataUrl(picture))
    this.arrived(attachment, url)
    return reason
  }

  arrived(attachment: Attachment, url: string) {
    attachment.url = url
  }
}

async function uploadFilm(film: File) {
  const url = await uploadFile(film, 'mp4')
  return { url, reason: url ? '' : t('uploadFailedTryAgain') }
}
