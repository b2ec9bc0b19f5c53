import {
  addMoment,
  addMoments,
  deleteFilm,
  deleteSelfie,
  generateFilm,
  getFilmProgress,
  listFilmModels,
  listFilmStyles,
  listFilms,
  listSelfies,
  rateFilm,
  removeMoment,
} from '../../src/contract'
import { en } from '../../src/i18n/en'
import { FilmStatus, MediaContentModel, TaskStatus } from '../../src/models'
import { momentsOf, withMoment, withoutMoment } from '../characters/albums/album'
import type { Parts } from '../parts'
import type { Api } from '../requests/Api'
import { Refusal, Refused } from '../requests/envelope'
import { pageOf } from '../requests/pages'
import { filmOrder } from './filmOrder'
import { filmStyles, secondsOfRound } from './filmStyles'
import { checkWords } from './orders'
import { ownStudio } from './Studio'

/** In gems, by the length in seconds, without and with sound. */
const filmPrices = [
  { duration: secondsOfRound, gems: 30, audio_price: 35, is_default: true },
  { duration: 2 * secondsOfRound, gems: 50, audio_price: 55 },
]
export const filmPrice = filmPrices[0]!.gems

const statuses: Record<number, number> = {
  [TaskStatus.successful]: FilmStatus.successful,
  [TaskStatus.failed]: FilmStatus.failed,
}

/** Requests for films, and for all that users have had made of a character. */
export function filmPaths(api: Api, parts: Parts) {
  const { characters, clock, drawings, gems, keepsakes, comicPages, madeCharacters } = parts
  const gone = () => new Refusal(Refused.notFound, en.noLongerThere)

  api.own(generateFilm, ({ userId, input: { operationId, duration, ...wish } }) => {
    const { botId, prompt, withAudio } = wish
    checkWords(prompt)
    const offer = duration ? filmPrices.find(one => one.duration === duration) : filmPrices[0]
    if (!offer) throw new Refusal(Refused.unreadable, 'No film has this length.')
    const begun = drawings.ofOperation(userId, operationId)
    const videoId =
      begun ??
      drawings.start(userId, {
        operationId,
        price: withAudio ? offer.audio_price : offer.gems,
        botId,
        orders: [filmOrder(parts, userId, { ...wish, rounds: offer.duration / secondsOfRound })],
      })
    keepsakes.keep(userId, botId, 'film', videoId)
    return { videoId, user: { userId, gems: gems.balance(userId) } }
  })

  api.own(getFilmProgress, ({ userId, input: { videoId } }) => {
    const { taskStatus = TaskStatus.running, progress = 0, images = [] } = drawings.resultOf(userId, videoId)
    const { url = '', thumbnailUrl = '' } = images[0] ?? {}
    return { status: statuses[taskStatus] ?? FilmStatus.running, progress, url, thumbnailUrl }
  })

  api.own(listFilmStyles, () => ({
    list: Object.entries(filmStyles).map(([styleId, { name, group, isPair }]) => ({
      ...{ styleId, name, styleType: group, logName: styleId, gender: everybody, style: everybody },
      url: `/pictures/styles/film-${styleId}.mp4`,
      thumbnailUrl: `/pictures/styles/film-${styleId}.webp`,
      needStitch: isPair === true,
    })),
  }))

  api.own(listFilmModels, () => [
    {
      modelId: ownStudio,
      title: 'Figurine',
      description: en.figurineHint,
      freeModel: true,
      price: filmPrice,
      durationPrices: filmPrices,
    },
  ])

  function show(userId: string, botId: string, films: { url: string; videoId: string }[]) {
    const found = films.map(({ url, videoId }) => {
      const film = drawings.resultOf(userId, videoId).images?.find(film => film.url === url)
      if (!film) throw gone()
      return { url, thumbnailUrl: film.thumbnailUrl, createdAt: clock() }
    })
    for (const moment of found) {
      const character = characters.open(userId, botId)
      // The main picture comes alive wherever it is shown.
      const isMain = drawings.sourceOf(moment.url) === character.backgroundUrl
      const media = withMoment(character, moment)
      madeCharacters.change(userId, botId, isMain ? { motionVideoUrl: moment.url } : { media })
    }
  }

  api.own(addMoment, ({ userId, input: { botId, url, videoId } }) => show(userId, botId, [{ url, videoId }]))
  api.own(addMoments, ({ userId, input: { botId, videos } }) => show(userId, botId, videos))

  api.own(removeMoment, ({ userId, input: { botId, url } }) => {
    const character = characters.open(userId, botId)
    const isMain = character.motionVideoUrl === url
    madeCharacters.change(userId, botId, isMain ? { motionVideoUrl: '' } : { media: withoutMoment(character, url) })
    return null
  })

  // Nobody else looks at ratings here.
  api.own(rateFilm, ({ userId, input: { videoId } }) => void drawings.resultOf(userId, videoId))

  api.own(listFilms, ({ userId, input: { botId, ...page } }) => {
    const moments = momentsOf(characters.open(userId, botId)).map(({ url }) => url)
    return {
      selfVideos: pageOf(keepsakes.of(userId, botId, 'film'), page).list.map(({ taskId: videoId, ...film }) =>
        MediaContentModel.make({
          ...{ ...film, characterId: botId, videoId, locked: false },
          isMoment: moments.includes(film.url),
        }),
      ),
    }
  })

  api.own(deleteFilm, ({ userId, input: { videoId } }) => {
    if (!keepsakes.forget(userId, videoId)) throw gone()
    return null
  })

  api.own(listSelfies, ({ userId, input: { botId } }) => ({
    imgs: keepsakes.of(userId, botId, 'selfie').map(({ url, taskId }) => ({ url, taskId, locked: false, blurUrl: '' })),
    cursor: 0,
  }))

  api.own(deleteSelfie, ({ userId, input: { taskId, url } }) => {
    if (!keepsakes.forget(userId, taskId, url) && !comicPages.forget(userId, taskId)) throw gone()
    return null
  })
}

/** Bits for all genders and styles. */
const everybody = 7
