import { code, list, maybe, part, type RecordOf, record, text, whole } from '../common/record'
import {
  BotStyle,
  Gender,
  GenerateResult,
  ImgGeneratorBotStyleModel,
  PhotoLikeStatus,
  PromptModel,
  SelfieGenerateModel,
  UserModel,
} from '../models'
import { numbered } from './pages'
import { get, operationID, operationId, post, userId } from './request'

// Whatever the service makes in the background: one request starts it, another one follows it.

/** The service has begun. */
export const Accepted = record({
  taskId: text(),
  /** The user's gems after the payment. */
  user: maybe(part(UserModel)),
})
export type Accepted = RecordOf<typeof Accepted>

/** Keep the `operationID` for retries, so that the user pays only once. */
const portrait = {
  operationID: text(),
  userId,
  prompt: text(),
  gender: code(Gender, Gender.unknown),
  /** The `imageStyle` of each. */
  style: list(whole()),
  /** What the user has agreed to pay, in gems. */
  price: whole(),
  from: text(),
  unlockType: text(),
  modelId: maybe(text()),
}

/**
 * Says what a picture won't show of a wish, before it is paid. `botId` is the character whom it shows; without one, the
 * wish describes somebody. With `msgId`, it tells of that message, and with `url`, a film of that picture is wished for.
 */
export const checkPictureWish = post(
  '/img/check',
  {
    operationID,
    userId,
    prompt: text(),
    botId: text(),
    msgId: text(),
    url: text(),
    styleId: text(),
    modelId: maybe(text()),
  },
  record({ notice: text() }),
)

/** Draws a character from a description. */
export const generatePhoto = post(
  '/img/generate/v2',
  {
    ...portrait,
    botId: text(),
    outfitId: maybe(text()),
    /** A picture to follow. */
    url: maybe(text()),
  },
  Accepted,
)
export const getPhotoProgress = post('/img/progress', { operationID, taskId: text() }, GenerateResult)

/** Draws somebody who is known, such as a character of the user's chats. */
export const generateSelfie = post(
  '/img/user/generate/v2',
  { ...portrait, botId: text(), outfitId: maybe(text()), url: maybe(text()) },
  Accepted,
)
export const getSelfieProgress = post(
  '/img/user/progress/v2',
  { operationID, userId, taskId: text(), from: text() },
  GenerateResult,
)

/** Draws a persona. */
export const generatePersonaPicture = post('/img/persona/generate/v2', portrait, Accepted)
export const getPersonaPictureProgress = post(
  '/img/persona/progress/v2',
  { operationID, taskId: text() },
  GenerateResult,
)

/** Draws somebody anew whom a picture of the user shows. Keep the `operationID` for retries. */
export const redrawPicture = post(
  '/img/redraw',
  {
    ...{ operationID: text(), userId, originalUrl: text(), from: text(), style_id: text() },
    /** Whom the picture shall show. Without it, it is as the user is. */
    gender: code(Gender, Gender.unknown),
  },
  Accepted,
)
export const getRedrawProgress = post('/img/redraw/progress', { operationID, taskId: text() }, GenerateResult)

/** Draws the scene that a message tells of. Keep the `operationId` for retries. */
export const generateContextImage = post(
  '/img/context/generate',
  { operationId: text(), botId: text(), msgId: text(), seq: whole() },
  Accepted,
)
/** Draws it anew, under the same id. Keep the `operationId` for retries. */
export const regenerateContextImage = post(
  '/img/context/regenerate',
  { operationId: text(), taskId: text(), botId: text() },
  Accepted,
)
export const getContextImageProgress = get('/img/context/progress', { operationId, taskId: text() }, GenerateResult)
export const rateContextImage = post('/img/context/like', {
  operationId,
  taskId: text(),
  likeStatus: code(PhotoLikeStatus, PhotoLikeStatus.noState),
})

/**
 * Puts drawn pictures into a chat, as the character's messages. A repeated request puts them there once. `source` is what
 * they are: "selfie" or "comic".
 */
export const sendDrawn = post('/img/v2/pick', {
  taskId: text(),
  botId: text(),
  chatBotId: text(),
  images: list(text()),
  source: text(),
})

// What the user can choose from

export const listPictureModels = post(
  '/img/model/list',
  { operationId, style: code(BotStyle, BotStyle.unknown) },
  list(SelfieGenerateModel),
)
export const listPictureStyles = post(
  '/img/style/list',
  { operationId, ...numbered, gender: code(Gender, Gender.unknown) },
  record({ list: list(ImgGeneratorBotStyleModel) }),
)

export const listPrompts = get('/img/user/prompt/list', { operationID }, record({ promptList: list(PromptModel) }))
export const addPrompt = post('/img/user/prompt/add', { operationID, prompt: text() }, record({ promptId: text() }))
export const updatePrompt = post('/img/user/prompt/update', { operationID, prompt: text(), promptId: text() })
export const deletePrompt = post('/img/user/prompt/delete', { operationID, promptId: text() })

/** The words that a picture was drawn from. Empty if the user hasn't ordered it. */
export const getPicturePrompt = get(
  '/img/prompt',
  { operationID, botId: text(), url: text() },
  record({ prompt: text() }),
)

/** Describes a picture of the user in words, for another one like it. `hash` as in `reviewPicture`. */
export const describePicture = post(
  '/img/prompt/gen',
  { operationId, url: text(), hash: text() },
  record({ taskId: text() }),
)
/** The status is 0 until the description is there. */
export const getPictureDescription = get(
  '/img/prompt/gen/progress',
  { operationId, taskId: text() },
  record({ prompt: text(), status: whole() }),
)
