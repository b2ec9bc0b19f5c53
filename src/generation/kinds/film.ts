import { ask } from '../../api'
import { characters } from '../../characters'
import { flag, type RecordOf, record, text, whole } from '../../common/record'
import { track } from '../../common/track'
import { generateFilm, getFilmProgress } from '../../contract'
import { t } from '../../i18n'
import { FilmStatus, GenerateResult, TaskStatus } from '../../models'
import { open } from '../../navigation'
import { appConfig } from '../../session'
import { storedPerUser } from '../../storage'
import type { GenerateKind } from '../GenerateTask'
import { missingIn } from './missingIn'
import { ageOf, botOfTask } from './trackTasks'

const FilmWish = record({
  botId: text(),
  from: text(),
  /** The picture that comes alive. */
  url: text(),
  /** The one that the user chose. If they are in the film, too, `url` shows both. */
  chosenUrl: text(),
  prompt: text(),
  styleId: text(),
  /** In seconds. 0 leaves it to the service. */
  duration: whole(),
  withAudio: flag(),
  /** In gems, if a film like this has a price of its own. */
  price: whole(),
})
type FilmWish = RecordOf<typeof FilmWish>

const statuses: Record<number, TaskStatus> = {
  [FilmStatus.successful]: TaskStatus.successful,
  [FilmStatus.failed]: TaskStatus.failed,
  [FilmStatus.timeout]: TaskStatus.timeout,
}

const quote = /["“”„«»「」『』]/

/** The user has seen how films are made. */
export const knowsFilms = storedPerUser('HAS_ENTERED_VIDEO_GENERATE_PAGE', flag())

/** Short films of pictures of a character. Their subject is the character's id. */
export const film: GenerateKind<FilmWish> = {
  type: 'video',
  wish: FilmWish,
  subject: ({ botId }) => botId,
  price: ({ price }) => price || appConfig().generateVideoPrice,
  unlockType: () => 'video_generate',
  trackEnd(task, { styleId: style_id, duration, withAudio }, failure) {
    const { from, taskId: video_id } = task
    if (!failure) {
      const about = { ...botOfTask(task), from, style_id, duration: ageOf(task) }
      const length = { selected_model_duration: `${duration}s`, audio: withAudio ? 'on' : 'off' } as const
      track('VideoGenerateSuccess', { ...about, ...length })
      return
    }
    const { errorCode: error_code, errorMsg } = failure
    if (video_id) track('VideoTaskErrorOccurred', { from, video_id, error_code, api_error: errorMsg })
    else track('VideoGenerateCreateTaskFailed', { from, error_code, error_msg: errorMsg })
  },
  async missing({ prompt, botId, url, styleId, withAudio }) {
    const missing = await missingIn({ prompt, botId, url, styleId })
    // Nobody would hear what they say.
    return missing || withAudio || !quote.test(prompt) ? missing : `${t('audio')}: ${t('quotesAreSpoken')}`
  },
  async start({ price: _, chosenUrl: __, ...wish }, operationId) {
    const { data, ...answer } = await ask(generateFilm, { ...wish, operationId, modelId: null })
    return { ...answer, data: { taskId: data.videoId, user: data.user } }
  },
  async progress(videoId) {
    const { data, ...answer } = await ask(getFilmProgress, { videoId })
    const { status, progress, url, thumbnailUrl } = data
    // Without an address, it isn't there yet, whatever the status says.
    const isThere = status !== FilmStatus.successful || url !== ''
    const images = thumbnailUrl || url ? [{ url, thumbnailUrl }] : []
    return {
      ...answer,
      data: GenerateResult.read({
        taskStatus: isThere ? (statuses[status] ?? TaskStatus.running) : TaskStatus.running,
        ...{ progress, images, etaRelative: 3 },
      }),
    }
  },
  areKept: true,
  tips: ['regenerateVideoHint', 'fullBodyPhotoTip'],
  readyText: () => t('yourVideoIsReady'),
  async show({ botId }) {
    const bot = await characters().find(botId)
    if (bot) await open('/generateVideo', { bot, from: 'ready_notice' })
  },
}
