/*
 * Declares the requests for settings, word lists, interests, the first steps of newcomers, and
 * feedback. Nothing is sent from here: `get` and `post` only pair a path with the fields it takes
 * and the shape of its answer. They set `operationId` and `userId` apart as fields that the app
 * fills in, so callers pass just the rest. The records are constants built on loading, so each has
 * to stand above the records and requests that use it.
 */
import { json, list, maybe, number, optional, type RecordOf, record, text, whole } from '../common/record'
import { FeedbackConfigModel, Language, OutfitModel, SelfiePromptModel } from '../models'
import { numbered } from './pages'
import { get, operationID, operationId, post, userId } from './request'

// Settings and catalogues of the service

export const getUserNames = get('/i18n/usernames', { operationId }, record({ names: list(text()) }))
/** Words that are not allowed in profiles and characters. */
export const getForbiddenWords = get('/character/info/forbiddenWords', {}, record({ forbiddenWords: list(text()) }))
/**
 * Both inputs are filled in automatically, so a caller passes nothing.
 */
export const getPictureIdeas = post(
  '/img/prompt/list/v2',
  { operationID, userId },
  record({ promptList: list(SelfiePromptModel), outfitList: list(OutfitModel), forbiddenWords: list(text()) }),
)
/** The languages that characters can answer in. */
export const getChatLanguages = get('/chat/supportedLang', { operationId }, record({ languages: list(Language) }))
/**
 * Only `operationID` is filled in; the caller has to supply `language` and `ip`.
 */
export const getBlockedPages = post(
  '/user/blockedPages',
  { operationID, language: text(), ip: text() },
  record({ blockedPages: list(text()) }),
)
export const getPhoneCode = get('/common/phoneCode', {}, record({ countryCode: text() }))
/** What a version brings; its number is that of `versionCode`. */
export const AppUpdateInfo = record({ version: whole(), content: text() })
export type AppUpdateInfo = RecordOf<typeof AppUpdateInfo>
/**
 * The whole answer may be null, not just its fields, so check it before reading `version`.
 */
export const getNewestVersion = get('/app/version', {}, maybe(AppUpdateInfo))

/**
 * The keys are the names used in the exchanged data, so the mixed spelling has to stay.
 */
export const InterestsModel = record({
  interest: text(),
  interest_id: text(),
  seq: whole(),
  icon_url: text(),
  category: maybe(text()),
})
export type InterestsModel = RecordOf<typeof InterestsModel>
/** Figures about the service. Only those that it sends are shown. */
export const WaitingPageStats = record({
  characterCount: maybe(whole()),
  chatsToday: maybe(text()),
  onlineNow: maybe(text()),
  rating: maybe(number()),
})
export type WaitingPageStats = RecordOf<typeof WaitingPageStats>
/** May arrive as a bare list. */
export const Interests = record({ list: maybe(list(InterestsModel)), waitingPageStats: maybe(WaitingPageStats) })
/**
 * Left as plain JSON because two shapes are possible: a bare list or an `Interests` record. The
 * caller has to tell them apart before reading it.
 */
export const getInterests = get('/user/interest/v2/list', {}, json())
export const getOwnInterests = get('/user/interest/me', {}, list(InterestsModel))
export const saveInterests = post('/user/interest/save', { operationId, interestIds: list(text()) })
/** Somebody whom newcomers could meet. */
const OnboardingBot = record({
  botId: text(),
  name: text(),
  chatMsgCount: whole(),
  shortBio: text(),
  backgroundThumbnailUrl: text(),
  backgroundUrl: text(),
})
export type OnboardingBot = RecordOf<typeof OnboardingBot>
/**
 * Kept private as a value; other files get only the type and reach the record through
 * `OnboardingData`.
 */
const OnboardingTag = record({
  tagId: whole(),
  name: text(),
  coverUrl: text(),
  /** The letters of the name. */
  fontFamily: text(),
  fontWeight: whole(),
  fontSize: whole(),
  botList: list(OnboardingBot),
})
export type OnboardingTag = RecordOf<typeof OnboardingTag>
export const OnboardingData = record({ defaultTagId: whole(), tags: list(OnboardingTag) })
export type OnboardingData = RecordOf<typeof OnboardingData>
export const getOnboarding = get('/onboarding/v1/list', { gender: whole() }, OnboardingData)
/**
 * Neither field is nullable, so callers must pass both, as in `{ tagIdList: [3, 7], botId: 'b1'
 * }`.
 */
export const saveOnboarding = post('/onboarding/v1/selection', { tagIdList: list(whole()), botId: text() })

// Reports

/** Feedback or a complaint; `source` names the subject. */
export const sendFeedback = post('/user/feedback', {
  operationID,
  userId,
  content: text(),
  source: text(),
  score: whole(),
  ...optional({
    botId: text(),
    botKind: whole(),
    taskId: text(),
    messageId: text(),
    url: text(),
    reasons: list(text()),
    creatorId: text(),
    imageUrls: list(text()),
  }),
})
/** A request for support. */
export const sendReport = post('/user/feedback/report', {
  operationId,
  content: text(),
  source: text(),
  email: text(),
  attachments: list(record({ type: text(), url: text() })),
  ...optional({ sub_option: text(), process_description: text(), order_id: text() }),
})
/**
 * `numbered` starts at page 1 with 20 entries and keeps the size within 1 to 100, so 500 becomes
 * 100 and 0 becomes 1. The answer has no `hasMore`.
 */
export const getFeedbackOptions = get(
  '/user/feedback/config',
  { operationId, ...numbered },
  record({ list: list(FeedbackConfigModel) }),
)
