import { flag, list, maybe, optional, type RecordOf, record, text, whole } from '../common/record'
import { PromptInfoModel, UserModel } from '../models'
import { get, operationID, operationId, post, userId } from './request'

// Characters that users make.

/** The longest texts of a character. */
export const characterLengths = {
  name: 30,
  identity: 30,
  description: 2000,
  hiddenSecret: 2000,
  greeting: 300,
  shortBio: 120,
  tag: 20,
} as const
export const mostTags = 5

/** These could be taken for markup or for a placeholder such as {{user}}. */
export const notInNames = /[<>{}]/

const { shortBio, avatarUrl, backgroundUrl, interests, gender, visibility, name, voiceId } = UserModel.fields
const { description, history, greeting, hiddenSecret, isHistoryNewUi } = PromptInfoModel.fields
const baseInfo = { shortBio, avatarUrl, backgroundUrl, interests, gender, visibility, name, voiceId }
const promptInfo = { description, history, greeting, hiddenSecret, isHistoryNewUi }
const photo = { is_public: flag(true), url: text() }

/** Keep the `operationID` for retries, so that the character is only published once. */
const character = {
  operationID: text(),
  userId,
  /** Of the character that the pictures were drawn for, if any. */
  botId: text(),
  identity: text(),
  baseInfo: record({ ...baseInfo, gptType: whole(5), photos: list(record(photo)) }),
  promptInfo: record(promptInfo),
  ratingPhotos: list(record({ ...photo, score: whole() })),
  taskId: text(),
}
export const createCharacter = post('/bot/create', { ...character, theme: maybe(text()) }, UserModel)
/** For a character with drawn pictures. */
export const createDrawnCharacter = post('/bot/v3/create', character, record({ bot: UserModel }))
/** Begins a character, so that pictures can be drawn for it. Nobody sees it until it is created. */
export const beginCharacter = post(
  '/bot/create/basic',
  { operationID: text(), userId, gender: whole(), style: whole(), theme: maybe(text()) },
  record({ bot: UserModel }),
)
/** Changes only what is given. With an `action`, puts photos into the album (0) or removes them (1). */
export const updateCharacter = post(
  '/bot/update',
  {
    operationID,
    userId,
    botId: text(),
    ...optional({ ...baseInfo, identity: text(), ...promptInfo, action: whole(), photos: list(record(photo)) }),
  },
  UserModel,
)

/** Their chats stay on the users' devices. */
export const deleteCharacter = post('/bot/delete', { operationID, userId, botId: text(), reason: text() })

/** Tags to choose from. With `singleChoice`, only one of them fits a character. */
export const UGCTagSuggestConfig = record({ title: text(), data: list(text()), singleChoice: flag() })
export type UGCTagSuggestConfig = RecordOf<typeof UGCTagSuggestConfig>
export const getTagGroups = get('/bot/tag/config', { operationId }, list(UGCTagSuggestConfig))

const written = { name: text(), identity: text(), forCharacter: text(), originalBackground: text(), greeting: text() }
/** Has the texts written that are still empty, fitting the picture (`url`) or its description (`text`). */
export const writeCharacter = post(
  '/img/botInfo/gen',
  {
    operationId,
    ...optional({ activityId: text(), url: text(), hash: text(), text: text() }),
    gender: whole(),
    ...written,
  },
  record({ taskId: text() }),
)
/** `status` is 0 while they are being written. */
export const getWrittenCharacter = get(
  '/img/botInfo/gen/progress',
  { operationId, taskId: text() },
  record({ status: whole(), ...optional(written) }),
)
