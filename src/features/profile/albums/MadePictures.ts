/*
 * Finds the films and selfies that the user has had made of one character, and lets the user view
 * them, delete them or turn films into moments. Loading fetches both kinds in parallel, and show
 * then sets the list and the failure flag together. It is tied to the page being on top, and runs
 * again on reconnecting if the last attempt failed.
 */
import { makeAutoObservable, observableRef } from 'mobx'
import { ask } from '../../../api'
import { addMoments, deleteFilm, deleteSelfie, listFilms, listSelfies } from '../../../contract'
import { t } from '../../../i18n'
import { CustomBotStatus, type Media, pictureAt, type UserModel } from '../../../models'
import { open, whenOnTop } from '../../../navigation'
import { onReconnect } from '../../../session'
import { busy, toast } from '../../../ui'
import { askForFilms } from './askForFilms'
import { deleteMedia } from './deleteMedia'

const pageSize = 20

interface Made extends Media {
  /** That of the task which made it. */
  taskId: string
}

/** The photos and films that the user has had made of a character. Nobody else sees them. */
export class MadePictures {
  all: readonly Made[] = []
  hasFailed = false
  readonly #bot: UserModel
  readonly #gone: AbortSignal

  constructor(bot: UserModel, gone: AbortSignal) {
    this.#bot = bot
    this.#gone = gone
    // With observableRef, only assigning all is noticed, so the array has to be replaced, not
    // changed in place. This call also binds load, so it must come before load is handed to
    // whenOnTop.
    makeAutoObservable(this, { all: observableRef }, { autoBind: true })
    whenOnTop(gone, this.load)
    onReconnect(() => this.hasFailed && void this.load(), gone)
  }

  async load(): Promise<boolean> {
    const [films, selfies] = await Promise.all([this.#findFilms(), this.#findSelfies()])
    const isWhole = films !== null && selfies !== null
    // All or nothing: if the selfies fail, films that did arrive are dropped too, and the earlier
    // list stays, with hasFailed set.
    this.show(isWhole ? [...films, ...selfies] : this.all, !isWhole)
    return isWhole
  }

  /** Lets the user choose some of these films, for everybody to see. Returns `false` if there is no new moment. */
  async addMoments(films: readonly Made[]): Promise<boolean> {
    const chosen = await askForFilms(films)
    if (!chosen) return false
    const { userId: botId, visibility } = this.#bot
    // The contract calls a film's task videoId; findFilms renames it the other way.
    const videos = chosen.map(({ url, taskId: videoId }) => ({ url, videoId }))
    const { result, errorMsg } = await busy(ask(addMoments, { botId, videos }))
    if (!result) toast.refused(errorMsg)
    else toast.success(t(visibility === CustomBotStatus.Public ? 'aiVideoAddedSuccessfully' : 'addedToMoment'))
    return result
  }

  show(all: readonly Made[], hasFailed = false) {
    this.all = all
    this.hasFailed = hasFailed
  }

  open(one: Made) {
    // The previewer hands back plain Media, which has no taskId, so the entry is found again by
    // its address.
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
    const { userId: botId } = this.#bot
    const { taskId, url, isVideo } = one
    // The request is passed as a function, so that deleteMedia decides when to send it. A film is
    // identified by its task alone, a selfie by task and address.
    const isGone = await deleteMedia(this.#bot, isVideo ? 'video' : 'selfie', () =>
      isVideo ? ask(deleteFilm, { botId, videoId: taskId }) : ask(deleteSelfie, { botId, taskId, url }),
    )
    if (isGone) this.show(this.all.filter(other => other !== one))
    return isGone
  }

  async #findFilms(): Promise<Made[] | null> {
    const found: Made[] = []
    // Goes on while the pages so far were full. After 20 films on page 1, found.length equals (2 -
    // 1) * 20, so page 2 is requested. If that brings 5 more, 25 isn't 40 and the loop ends.
    for (let page = 1; found.length === (page - 1) * pageSize; page++) {
      const request = { botId: this.#bot.userId, page, pageSize }
      const { result, data } = await ask(listFilms, request, { signal: this.#gone })
      // Null instead of the films so far, so that load can tell a failure from an empty list.
      if (!result) return null
      if (!data.selfVideos.length) break
      found.push(
        ...data.selfVideos.map(({ videoId: taskId, url, thumbnailUrl }) => ({
          ...pictureAt(url, { thumbnailUrl, isVideo: true }),
          taskId,
        })),
      )
    }
    return found
  }

  async #findSelfies(): Promise<Made[] | null> {
    const found: Made[] = []
    for (let cursor = 0; ; ) {
      const request = { botId: this.#bot.userId, source: 'selfie', cursor }
      const { result, data } = await ask(listSelfies, request, { signal: this.#gone })
      if (!result) return null
      found.push(...data.imgs.map(({ taskId, url }) => ({ ...pictureAt(url), taskId })))
      // The end is an empty cursor or the same one again. Without the second check, a repeated
      // cursor would fetch the same page forever.
      if (!data.cursor || data.cursor === cursor) return found
      cursor = data.cursor
    }
  }
}
