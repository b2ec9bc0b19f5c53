import { flag, list, maybe, number, part, record, text, whole } from '../common/record'
import { MediaContentModel, SelfieGenerateModel, UserModel, VideoStyleModel } from '../models'
import { numbered } from './pages'
import { get, operationID, operationId, post, userId } from './request'

// Short films that users have made of pictures.

/** Keep the `operationId` for retries, so that the user pays only once. */
export const generateFilm = post(
  '/video/generate',
  {
    operationId: text(),
    botId: text(),
    from: text(),
    /** The picture that comes alive. */
    url: text(),
    /** What happens, unless a style says so. */
    prompt: text(),
    styleId: text(),
    modelId: maybe(text()),
    /** In seconds. */
    duration: whole(),
    withAudio: flag(),
  },
  record({ videoId: text(), user: maybe(part(UserModel)) }),
)

/** See `FilmStatus`. */
export const getFilmProgress = get(
  '/video/progress',
  { operationId, videoId: text() },
  record({ status: whole(), progress: number(), url: text(), thumbnailUrl: text() }),
)

export const listFilmStyles = get(
  '/video/style/v2',
  { operationId, modelId: maybe(text()) },
  record({ list: list(VideoStyleModel) }),
)
export const listFilmModels = post('/video/model/list', { operationId }, list(SelfieGenerateModel))

/** Puts a film into a chat, as the character's message. A repeated request puts it there once. */
export const sendFilm = post('/video/v2/pick', { videoId: text(), chatBotId: text() })

/** Shows a film to everybody, on the page of one's own character. */
export const addMoment = post('/bot/video/add', { operationId, botId: text(), url: text(), videoId: text() })

/** Shows several at once. */
export const addMoments = post('/bot/video/batchAdd', {
  operationId,
  botId: text(),
  videos: list(record({ url: text(), videoId: text() })),
})

export const removeMoment = post('/bot/video/delete', { operationId, botId: text(), url: text() })

export const rateFilm = post('/video/rating', {
  operationId,
  videoId: text(),
  content: text(),
  score: whole(),
  reasons: list(text()),
})

/** The films that the user has of a character, the newest first. */
export const listFilms = post(
  '/character/list/video',
  { operationId, botId: text(), ...numbered },
  record({ selfVideos: list(MediaContentModel) }),
)
export const deleteFilm = post('/character/video/delete', { operationId, botId: text(), videoId: text() })

/** Photos that a character has taken for the user, and comics. `source` is "selfie" or "comic". */
export const listSelfies = post(
  '/character/v2/listSelfiePhoto',
  { operationID, userId, botId: text(), source: text(), cursor: whole() },
  record({ imgs: list(record({ url: text(), taskId: text(), locked: flag(), blurUrl: text() })), cursor: whole() }),
)
export const deleteSelfie = post('/character/selfie/delete', {
  operationId,
  botId: text(),
  taskId: text(),
  url: text(),
})
