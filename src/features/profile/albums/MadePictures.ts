import { makeAutoObservable, observableRef } from 'mobx'
import { ask } from '../../../api'
import { deleteFilm, deleteSelfie, listFilms, listSelfies } from '../../../contract'
import { t } from '../../../i18n'
import { type Media, pictureAt, type UserModel } from '../../../models'
import { open } from '../../../navigation'
import { busy, confirm, toast } from '../../../ui'

const mostFilms = 20

interface Made extends Media {
  /** That of the task which made it. */
  taskId: string
}

/** The photos and films that the user has had made of a character. Nobody else sees them. */
export class MadePictures {
  all: readonly Made[] = []
  readonly #bot: UserModel
  readonly #gone: AbortSignal

  constructor(bot: UserModel, gone: AbortSignal) {
    this.#bot = bot
    this.#gone = gone
    makeAutoObservable(this, { all: observableRef }, { autoBind: true })
    void this.load()
  }

  async load() {
    const { userId: botId } = this.#bot
    const signal = this.#gone
    const [films, selfies] = await Promise.all([
      ask(listFilms, { botId, page: 1, pageSize: mostFilms }, { signal }),
      ask(listSelfies, { botId, source: 'selfie', cursor: 0 }, { signal }),
    ])
    this.show([
      ...films.data.selfVideos.map(({ videoId: taskId, url, thumbnailUrl }) => ({
        ...pictureAt(url, { thumbnailUrl, isVideo: true }),
        taskId,
      })),
      ...selfies.data.imgs.map(({ taskId, url }) => ({ ...pictureAt(url), taskId })),
    ])
  }

  show(all: readonly Made[]) {
    this.all = all
  }

  open(one: Made) {
    return open('/imagePreviewer', { pictures: this.all, index: this.all.indexOf(one), bot: this.#bot })
  }

  async remove(one: Made) {
    if (!(await confirm({ text: t('deleteImageQuestion'), confirm: t('delete'), danger: true }))) return
    const { userId: botId } = this.#bot
    const { taskId, url, isVideo } = one
    const { result, errorMsg } = await busy(
      isVideo ? ask(deleteFilm, { botId, videoId: taskId }) : ask(deleteSelfie, { botId, taskId, url }),
    )
    if (result) this.show(this.all.filter(other => other !== one))
    else toast.error(errorMsg || t('somethingWentWrongTryAgain'))
  }
}
