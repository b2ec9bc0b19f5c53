import { makeAutoObservable, observableRef } from 'mobx'
import { ask } from '../../../api'
import { addMoment, deleteFilm, deleteSelfie, listFilms, listSelfies } from '../../../contract'
import { t } from '../../../i18n'
import { type Media, pictureAt, type UserModel } from '../../../models'
import { open } from '../../../navigation'
import { busy, confirm, toast } from '../../../ui'
import { askForFilm } from './askForFilm'

const mostFilms = 20

interface Made extends Media {
  /** That of the task which made it. */
  taskId: string
  /** Everybody sees it on the character's page. */
  isMoment?: boolean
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
      ...films.data.selfVideos.map(({ videoId: taskId, url, thumbnailUrl, isMoment }) => ({
        ...pictureAt(url, { thumbnailUrl, isVideo: true }),
        ...{ taskId, isMoment },
      })),
      ...selfies.data.imgs.map(({ taskId, url }) => ({ ...pictureAt(url), taskId })),
    ])
  }

  /** What could become a moment. */
  get films(): readonly Made[] {
    return this.all.filter(({ isVideo, isMoment }) => isVideo && !isMoment)
  }

  /** Lets the user choose a film that everybody may see. Returns `false` if there is no new moment. */
  async addMoment(): Promise<boolean> {
    const chosen = await askForFilm(this.films)
    if (!chosen) return false
    const { url, taskId: videoId } = chosen
    const { result, errorMsg } = await busy(ask(addMoment, { botId: this.#bot.userId, url, videoId }))
    if (!result) toast.refused(errorMsg)
    else {
      toast.success(t('addedToMoment'))
      await this.load()
    }
    return result
  }

  show(all: readonly Made[]) {
    this.all = all
  }

  open(one: Made) {
    const onDelete = ({ url }: Media) => this.remove(this.all.find(other => other.url === url)!)
    return open('/imagePreviewer', {
      pictures: this.all,
      index: this.all.indexOf(one),
      bot: this.#bot,
      from: 'bot_profile',
      onDelete,
    })
  }

  /** Returns whether it is gone. */
  async remove(one: Made): Promise<boolean> {
    if (!(await confirm({ text: t('deleteImageQuestion'), confirm: t('delete'), danger: true }))) return false
    const { userId: botId } = this.#bot
    const { taskId, url, isVideo } = one
    const { result, errorMsg } = await busy(
      isVideo ? ask(deleteFilm, { botId, videoId: taskId }) : ask(deleteSelfie, { botId, taskId, url }),
    )
    if (result) this.show(this.all.filter(other => other !== one))
    else toast.error(errorMsg || t('somethingWentWrongTryAgain'))
    return result
  }
}
