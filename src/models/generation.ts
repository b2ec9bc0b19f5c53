import { code, flag, list, number, type RecordOf, record, text, whole } from '../common/record'
import { BotStyle, Gender, PhotoLikeStatus } from './enumerations'

export const TaskStatus = { initializing: 0, running: 1, successful: 2, failed: 3, timeout: 4 } as const
export type TaskStatus = (typeof TaskStatus)[keyof typeof TaskStatus]

/** A picture, film or page that the service makes. Until it is finished, it may only have a `thumbnailUrl`. */
export const GenerateResultModel = record({
  url: text(),
  isSafe: flag(),
  blurUrl: text(),
  thumbnailUrl: text(),
  /** Of whom it shows, if the service knows. */
  gender: code(Gender, Gender.unknown),
})
export type GenerateResultModel = RecordOf<typeof GenerateResultModel>

/** How far a task of the service is. */
export const GenerateResult = record(
  {
    taskStatus: code(TaskStatus, TaskStatus.initializing),
    /** From 0 to 1. */
    progress: number(),
    /** The seconds until there is something new to see. 0 if unknown. */
    etaRelative: number(),
    images: list(GenerateResultModel),
    failedNum: whole(),
    refundGems: whole(),
  },
  // A single one may come by itself.
  ({ image, ...answer }) =>
    image ? { ...answer, images: [...(Array.isArray(answer.images) ? answer.images : []), image] } : answer,
)
export type GenerateResult = RecordOf<typeof GenerateResult>

export const ModelStyleColor = record({ color: text(), stops: number() })
/** The price of a film of this length, in seconds. */
export const DurationPriceModel = record({
  duration: whole(),
  gems: whole(),
  is_default: flag(),
  audio_price: whole(),
  show_toast: flag(),
})
export type DurationPriceModel = RecordOf<typeof DurationPriceModel>

/** One of the models that the user can choose to make pictures or films. */
export const SelfieGenerateModel = record({
  modelId: text(),
  title: text(),
  description: text(),
  /** The address of an SVG. */
  icon: text(),
  /** It has no price of its own. */
  freeModel: flag(),
  price: whole(),
  bgColors: list(ModelStyleColor),
  textColors: list(text()),
  durationPrices: list(DurationPriceModel),
})
export type SelfieGenerateModel = RecordOf<typeof SelfieGenerateModel>

/** A style for pictures of characters, with an example. */
export const ImgGeneratorBotStyleModel = record({
  id: whole(),
  /** Sent with requests. */
  imageStyle: whole(),
  name: text(),
  url: text(),
  botId: text(),
  botStyle: code(BotStyle, BotStyle.unknown),
  gender: code(Gender, Gender.unknown),
})
export type ImgGeneratorBotStyleModel = RecordOf<typeof ImgGeneratorBotStyleModel>

/** A description that the user keeps for later pictures. */
export const PromptModel = record({ promptId: text(), prompt: text() })
export type PromptModel = RecordOf<typeof PromptModel>

/** The picture of a scene in a chat. The message only has its `taskId`. */
export const ContextImgTaskModel = record({
  taskId: text(),
  botId: text(),
  images: list(record({ thumbnailUrl: text(), url: text() })),
  taskStatus: code(TaskStatus, TaskStatus.initializing),
  likeStatus: code(PhotoLikeStatus, PhotoLikeStatus.noState),
})
export type ContextImgTaskModel = RecordOf<typeof ContextImgTaskModel>
