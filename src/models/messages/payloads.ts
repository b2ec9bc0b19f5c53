import {
  code,
  flag,
  isObject,
  type JsonObject,
  list,
  maybe,
  parseJson,
  type RecordOf,
  type RecordType,
  record,
  text,
  whole,
} from '../../common/record'
import { type Media, pictureAt } from '../MediaContentModel'
import type { MessageModel } from './MessageModel'

export const MessagePaidFrom = { unknown: -1, gems: 0 } as const

/** A voice message or a line of narration. */
export const AudioMessageModel = record({
  uuid: text(),
  soundPath: text(),
  sourceUrl: text(),
  dataSize: whole(),
  /** In milliseconds. */
  duration: whole(),
  /** How loud it is from beginning to end, up to 100. */
  wave: list(whole()),
  /** The words. Empty if nobody has written them down. */
  content: text(),
  character_id: text(),
  character_image_name: text(),
  /** In a novel, the picture behind it. */
  scene_image_name: text(),
  voiceCall: flag(),
  voiceCallId: text(),
  /** Shown as text, with optional voice. */
  textMsg: flag(),
  unlocked: flag(),
  needPay: flag(),
  price: whole(),
  resetTimes: whole(),
  paidFrom: code(MessagePaidFrom, MessagePaidFrom.gems),
  stream: flag(),
  streamNotFinish: flag(),
})
export type AudioMessageModel = RecordOf<typeof AudioMessageModel>

export const PictureSource = { none: 0, photos: 1, selfie: 2, video: 3, comic: 4 } as const
export const PictureLockedBy = { noPay: 0, freeSelfie: 1 } as const

export const PictureModel = record({ size: whole(), width: whole(), height: whole(), url: text(), blurUrl: text() })
export type PictureModel = RecordOf<typeof PictureModel>

export const PictureMessageModel = record({
  sourcePath: text(),
  sourcePicture: maybe(PictureModel),
  bigPicture: maybe(PictureModel),
  snapshotPicture: maybe(PictureModel),
  locked: flag(),
  blurUrl: text(),
  thumbnailUrl: text(),
  lockedBy: code(PictureLockedBy, PictureLockedBy.noPay),
  source: code(PictureSource, PictureSource.none),
  textMsg: text(),
})
export type PictureMessageModel = RecordOf<typeof PictureMessageModel>

export const VideoMessageModel = record({
  videoUrl: text(),
  snapshotUrl: text(),
  locked: flag(),
  checked: flag(),
  blurUrl: text(),
})
export type VideoMessageModel = RecordOf<typeof VideoMessageModel>

export const RichMediaMessageModel = record({
  text: text(),
  photos: list(PictureMessageModel),
  videos: list(VideoMessageModel),
})
export type RichMediaMessageModel = RecordOf<typeof RichMediaMessageModel>

/** A message from the service itself. */
export const OfficialMessageModel = record({ title: text(), summary: text(), body: text() })

export const VoiceCallStatusType = {
  pending: 0,
  timeOver: 1,
  canceled: 2,
  accepted: 3,
  finished: 4,
  declined: 5,
} as const

export const VoiceCallMessageModel = record({
  status: code(VoiceCallStatusType, VoiceCallStatusType.pending),
  duration: whole(),
  voiceCallId: text(),
  /** "system" if the service wrote the record. */
  from: text(),
})
export type VoiceCallMessageModel = RecordOf<typeof VoiceCallMessageModel>

/** What the chat calls it. Pending is a call by the character that rings, or that nobody has taken. */
export function callTitle({ status }: VoiceCallMessageModel) {
  if (status === VoiceCallStatusType.canceled) return 'canceledCall'
  return status === VoiceCallStatusType.pending ? 'youReceivedAPhoneCall' : 'voiceCall'
}

export const MultiTextChoicesMessageData = record({
  content: text(),
  msgId: text(),
  gptType: whole(),
  selected: flag(),
})
export const MultiTextChoicesMessageModel = record({ choices: list(MultiTextChoicesMessageData), price: whole() })
export type MultiTextChoicesMessageModel = RecordOf<typeof MultiTextChoicesMessageModel>

export const NovelChoice = record({ msgId: text(), content: text() })
export type NovelChoice = RecordOf<typeof NovelChoice>
export const NovelChoicesMessageModel = record({ choices: list(NovelChoice) })
export type NovelChoicesMessageModel = RecordOf<typeof NovelChoicesMessageModel>

/** Names the picture that is drawn of a scene. */
export const ContextImgTaskMessageModel = record({ taskId: text(), type: whole() })
export type ContextImgTaskMessageModel = RecordOf<typeof ContextImgTaskMessageModel>

/** Refers to the message that is pinned or unpinned. */
export const PinMessageModel = record({ clientMsgId: text(), seq: whole(), sendTime: whole() })
export type PinMessageModel = RecordOf<typeof PinMessageModel>

/** A rating of a message. */
export const CommentMessageModel = record({
  userID: text(),
  groupID: text(),
  sessionType: whole(1),
  clientMsgID: text(),
  emojiID: text(),
  senderID: text(),
  senderNickName: text(),
  sendTime: whole(),
  mark: flag(true),
})
export type CommentMessageModel = RecordOf<typeof CommentMessageModel>

/** The content of a message as an object, empty if it isn't JSON. */
export function contentObject(content: string): JsonObject {
  const value = parseJson(content)
  return isObject(value) ? value : {}
}

/** Reads a payload. The same message always returns the same object. */
function payload<T extends object>(model: RecordType<T>, normalize = (content: Record<string, unknown>) => content) {
  const known = new WeakMap<MessageModel, T>()
  return (message: MessageModel): T => {
    let read = known.get(message)
    if (!read) {
      read = model.read(normalize(contentObject(message.content)))
      known.set(message, read)
    }
    return read
  }
}

export const audioContent = payload(AudioMessageModel)
export const parsePictureMessage = payload(PictureMessageModel, normalizePictureJson)
export const videoContent = payload(VideoMessageModel)
export const richMediaContent = payload(RichMediaMessageModel)
export const officialContent = payload(OfficialMessageModel)
export const voiceCallContent = payload(VoiceCallMessageModel)
export const multiTextChoicesContent = payload(MultiTextChoicesMessageModel)
export const novelChoices = payload(NovelChoicesMessageModel)
export const sceneContent = payload(ContextImgTaskMessageModel)
export const pinContent = payload(PinMessageModel)

export function mediaOfPicture({ sourcePath, sourcePicture, source, ...picture }: PictureMessageModel): Media[] {
  const url = sourcePicture?.url || sourcePath
  const { thumbnailUrl, locked, blurUrl } = picture
  const isComic = source === PictureSource.comic
  return url ? [pictureAt(url, { thumbnailUrl, locked, isComic, blurUrl: blurUrl || sourcePicture?.blurUrl })] : []
}

export const mediaOfVideo = ({ videoUrl, snapshotUrl, blurUrl, locked }: VideoMessageModel): Media[] =>
  videoUrl ? [pictureAt(videoUrl, { thumbnailUrl: snapshotUrl, blurUrl, locked, isVideo: true })] : []

/** The reply that the user picked among several. */
export const selectedTextChoice = ({ choices }: MultiTextChoicesMessageModel) => choices.find(choice => choice.selected)

/** The same replies, one of which the user has picked. */
export const withChoice = (offered: MultiTextChoicesMessageModel, msgId: string): MultiTextChoicesMessageModel => ({
  ...offered,
  choices: offered.choices.map(choice => ({ ...choice, selected: choice.msgId === msgId })),
})

/** The choices to offer, without duplicates and empty ones. */
export function uniqueChoices({ choices }: NovelChoicesMessageModel): NovelChoice[] {
  const unique = new Map<string, NovelChoice>()
  for (const choice of choices) {
    const [msgId, content] = [choice.msgId.trim(), choice.content.trim()]
    if (msgId && content && !unique.has(msgId)) unique.set(msgId, { msgId, content })
  }
  return [...unique.values()]
}

/** Pictures may also arrive in a flat form, or with older keys. */
function normalizePictureJson(picture: Record<string, unknown>): Record<string, unknown> {
  const { sourcePicture } = picture
  const nested = typeof sourcePicture === 'object' && sourcePicture !== null
  const source = nested ? (sourcePicture as Record<string, unknown>) : 'url' in picture ? picture : null
  return {
    blurUrl: picture.blur_url,
    thumbnailUrl: picture.thumbnail_url,
    sourcePath: picture.source_path,
    lockedBy: picture.locked_by,
    ...picture,
    sourcePicture: source && { blurUrl: source.blur_url, ...source },
  }
}
