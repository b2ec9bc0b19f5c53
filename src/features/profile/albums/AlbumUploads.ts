import { makeAutoObservable, observableShallow } from 'mobx'
import { ask } from '../../../api'
import { type Account, perAccount } from '../../../common/account'
import { event } from '../../../common/event'
import { track } from '../../../common/track'
import { updateCharacter } from '../../../contract'
import { t } from '../../../i18n'
import { fromDataUrl, uploadPicture } from '../../../media'
import { botEventParams, type UserModel } from '../../../models'

/** A photo on its way into an album. */
export interface AlbumUpload {
  readonly id: string
  readonly bot: UserModel
  /** The photo as a data URL. */
  readonly picture: string
  /** Why it has not arrived. Empty while it is being sent. */
  readonly failure: string
}

export const photoAdded = event<{ botId: string; url: string }>()

/** Sends photos into the albums of the user's characters, one after the other, whether or not a page shows them. */
class AlbumUploads {
  waiting: readonly AlbumUpload[] = []
  readonly #account: Account
  #sending = Promise.resolve()

  constructor(account: Account) {
    this.#account = account
    makeAutoObservable(this, { waiting: observableShallow }, { autoBind: true })
  }

  of(botId: string): AlbumUpload[] {
    return this.waiting.filter(upload => upload.bot.userId === botId)
  }

  add(bot: UserModel, pictures: readonly string[]) {
    const added = pictures.map(picture => ({ id: crypto.randomUUID(), bot, picture, failure: '' }))
    this.waiting = [...this.waiting, ...added]
    for (const upload of added) this.#send(upload)
  }

  retry(upload: AlbumUpload) {
    this.change(upload, '')
    this.#send(upload)
  }

  remove({ id }: AlbumUpload) {
    this.waiting = this.waiting.filter(upload => upload.id !== id)
  }

  change({ id }: AlbumUpload, failure: string) {
    this.waiting = this.waiting.map(upload => (upload.id === id ? { ...upload, failure } : upload))
  }

  /** One that fails doesn't hold up the others. */
  #send(upload: AlbumUpload) {
    this.#sending = this.#sending.then(async () => {
      const failure = await this.#upload(upload).catch(() => t('imageUploadFailed'))
      if (failure) this.change(upload, failure)
      else this.remove(upload)
    })
  }

  /** Returns why it failed, if it did. */
  async #upload({ bot, picture }: AlbumUpload): Promise<string> {
    const { url, reason } = await uploadPicture(fromDataUrl(picture))
    if (!url) return reason
    const { userId: botId } = bot
    const photos = [{ url, is_public: true }]
    const { result, errorMsg } = await ask(
      updateCharacter,
      { botId, action: 0, photos },
      { signal: this.#account.gone },
    )
    if (!result) return errorMsg || t('imageUploadFailed')
    track('CharPhotoUpload', botEventParams(bot))
    photoAdded.emit({ botId, url })
    return ''
  }
}

export const albumUploads = perAccount(account => new AlbumUploads(account))
