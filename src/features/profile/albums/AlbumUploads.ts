import { makeAutoObservable } from 'mobx'
import { addToAlbum } from '../../../characters'
import { type Account, perAccount } from '../../../common/account'
import { id, list, type RecordOf, record, text } from '../../../common/record'
import { track } from '../../../common/track'
import { t } from '../../../i18n'
import { fromDataUrl, uploadPicture } from '../../../media'
import { botEventParams, UserModel } from '../../../models'
import { boxes, type Stored, storedPerUser } from '../../../storage'

/** A photo on its way into an album. */
const AlbumUpload = record({
  id: id(),
  bot: UserModel,
  /** The photo as a data URL. */
  picture: text(),
  /** Where the service has put it, if it has. An album never gets the same address twice. */
  url: text(),
  /** Why it has not arrived. Empty while it is being sent. */
  failure: text(),
})
export type AlbumUpload = RecordOf<typeof AlbumUpload>

/**
 * Sends photos into the albums of the user's characters, one after the other, whether or not a page shows them. After a
 * restart, they go on with the first album that is opened.
 */
class AlbumUploads {
  readonly #account: Account
  readonly #kept: Stored<AlbumUpload[]>
  #sending = Promise.resolve()

  constructor(account: Account) {
    this.#account = account
    this.#kept = storedPerUser('ALBUM_UPLOADS', list(AlbumUpload), { box: boxes.data, account })
    makeAutoObservable(this, {}, { autoBind: true })
    for (const upload of this.waiting) if (!upload.failure) this.#send(upload.id)
  }

  get waiting(): readonly AlbumUpload[] {
    return this.#kept.get()
  }

  of(botId: string): AlbumUpload[] {
    return this.waiting.filter(upload => upload.bot.userId === botId)
  }

  add(bot: UserModel, pictures: readonly string[]) {
    const added = pictures.map(picture => AlbumUpload.make({ id: crypto.randomUUID(), bot, picture }))
    this.#keep([...this.waiting, ...added])
    for (const upload of added) this.#send(upload.id)
  }

  retry({ id }: AlbumUpload) {
    this.#change(id, { failure: '' })
    this.#send(id)
  }

  remove({ id }: AlbumUpload) {
    this.#keep(this.waiting.filter(upload => upload.id !== id))
  }

  #change(id: string, values: Partial<AlbumUpload>) {
    this.#keep(this.waiting.map(upload => (upload.id === id ? { ...upload, ...values } : upload)))
  }

  #keep(uploads: AlbumUpload[]) {
    if (!this.#account.gone.aborted) void this.#kept.set(uploads)
  }

  /** One that fails doesn't hold up the others. */
  #send(id: string) {
    this.#sending = this.#sending.then(async () => {
      const upload = this.waiting.find(upload => upload.id === id)
      if (!upload) return
      const failure = await this.#upload(upload).catch(() => t('imageUploadFailed'))
      if (failure) this.#change(id, { failure })
      else this.remove(upload)
    })
  }

  /** Returns why it failed, if it did. */
  async #upload({ id, bot, picture, url: known }: AlbumUpload): Promise<string> {
    const { url, reason } = known ? { url: known, reason: '' } : await uploadPicture(fromDataUrl(picture))
    if (!url) return reason
    this.#change(id, { url })
    const { result, errorMsg } = await addToAlbum(bot.userId, url, this.#account.gone)
    if (!result) return errorMsg || t('imageUploadFailed')
    track('CharPhotoUpload', botEventParams(bot))
    return ''
  }
}

export const albumUploads = perAccount(account => new AlbumUploads(account))
