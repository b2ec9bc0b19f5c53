import { flag, list, map, number, type RecordOf, record, text, whole } from '../common/record'
import { Language } from './Language'

/** An experiment and the user's arm. */
export const ABTestConfig = record({
  flagrTestId: whole(),
  flagrTestName: text(),
  variantId: whole(),
  variantKey: text(),
})
export type ABTestConfig = RecordOf<typeof ABTestConfig>

export const ShortcutConfig = record({ type: whole(), localizedName: map(text()), localizedText: map(text()) })
export type ShortcutConfig = RecordOf<typeof ShortcutConfig>

/** A gift to a creator: a preset amount, or the range for a custom one. */
export const RewardCreatorConfig = record({
  isDefault: flag(true),
  defaultGemsCount: whole(20),
  imgUrl: text(),
  customizedGemsMinCount: whole(100),
  customizedGemsMaxCount: whole(5000),
})
export type RewardCreatorConfig = RecordOf<typeof RewardCreatorConfig>

/** The points that the user earns by chatting with a character. */
export const FavorConfigModel = record({
  minTextFavor: whole(10),
  maxTextFavor: whole(20),
  voiceFavor: whole(10),
  exceedDailyLimitFavor: whole(2),
  textWordsCountDivision: whole(15),
  dailyFavorLimit: whole(2500),
  levelUpNeedFavorsLess8: { ...list(whole()), fallback: () => [0, 50, 50, 100, 100, 200, 300, 400, 800] },
  levelUpNeedFavorOver8: whole(1500),
})
export type FavorConfigModel = RecordOf<typeof FavorConfigModel>

const texts = () => map(list(text()))

/** Limits, prices, switches and suggestions, set by the service. */
export const AppConfigModel = record({
  outOfProfilesRuler: record({
    enableOutOfProfiles: flag(true),
    durationInSeconds: whole(60),
    recoverCountAfterPeriod: whole(5),
    maxRecoverCount: whole(15),
    initialFreeCount: whole(15),
    unlockGems: whole(100),
  }),
  iMessageAddress: text(),
  /** The key for notices that come while the app is closed. Empty if the service sends none. */
  pushKey: text(),
  /** The same for apps from a store: the name of the project that brings them. */
  phonePushKey: text(),
  sendMsgCountLimitForRate: whole(50),
  reviewConfig: record({ reviewing: flag(), version: text() }),
  flagrTests: list(ABTestConfig),
  extraChatBgs: list(text()),
  conversationDurationInSeconds: whole(120),
  voiceRecordMaxSeconds: whole(60),
  sendMessageWordsLimit: whole(500),
  minAvailableVersion: text(),
  unlockPhotoGemsPrice: whole(5),
  favorConfig: FavorConfigModel,
  selfiePromptWordsLimit: whole(200),
  unlockSelfiePriceConfig: record({ original: whole(100), increase: whole(10) }),
  enablePosthog: flag(true),
  debugIds: list(text()),
  minAvailableVersionAndroid: text(),
  showXmppKickOutDialog: flag(),
  unlockVideoGemsPrice: whole(50),
  rewardCreatorConfigs: list(RewardCreatorConfig),
  enableMultiChoicesRegisterVersion: whole(),
  rewardRatio: number(0.5),
  randomUsername: texts(),
  swipeCardProbability: whole(50),
  localizedSuggestIdentities: texts(),
  localizedSuggestTags: texts(),
  localizedShortcutConfigs: list(ShortcutConfig),
  longTextGems: whole(5),
  enableLocalLivekitRecord: flag(true),
  generateVideoPrice: whole(100),
  languageMapDataList: list(Language),
  featuredCharacterPhotoLength: whole(15),
  featuredCharacterBioLength: whole(30),
  featuredCharacterDescriptionLength: whole(1000),
  featuredCharacterGreetingLength: whole(30),
  maxSubmitFeatureBotCount: whole(5),
  spliceImageMaxHeight: whole(1200),
  enableSentry: flag(true),
  enableStoryMode: flag(),
  firebaseLogEvents: list(text()),
  maxInputMessageWords: whole(1000),
  generateStoryImgPrice: whole(50),
  /** Maps part of a host name to other domains that serve the same files. */
  alternateDomainName: texts(),
  /** Events that are not tracked. */
  filterEvents: list(text()),
  specialFeaturedCharacterDescriptionLength: {
    ...map(whole()),
    fallback: (): Record<string, number> => ({ 'zh-Hant': 200 }),
  },
  homeNativeAdIndex: whole(8),
  swipeCardCacheMaxSize: whole(1000),
  permanentMemoryPrice: whole(1),
  videoGuideViewWaitSecond: whole(6),
  maxCollectionBotCount: whole(300),
  comicGeneratePrice: whole(50),
  basePersonaCount: whole(20),
  extraSlotPrice: whole(30),
  showGemsAdBannerAllEntries: flag(),
  taskBannerMaxGems: whole(60),
  taskBannerMaxNewGems: whole(230),
  mirabendPosthogWhitelist: list(text()),
  chatBackupMessageLimit: whole(2000),
  maxConversationCount: whole(2),
  creatorRevenueShareExchangeQuors: whole(1),
  creatorRevenueShareExchangeGems: whole(1),
  creatorRevenueShareMinimumQuors: whole(400),
  creatorRevenueShareRate: number(3),
  freeAppIconIdList: list(text()),
})
export type AppConfigModel = RecordOf<typeof AppConfigModel>

/** The value for a language, or else the English one. */
export const localizedValue = <T>(values: Record<string, T>, language: string): T | undefined =>
  values[language] ?? values.en

/** The minimum length of a character's description for being featured. */
export const localizedMinLength = (config: AppConfigModel, language: string): number =>
  config.specialFeaturedCharacterDescriptionLength[language] ?? config.featuredCharacterDescriptionLength

/** The points needed to complete a level. */
export const favorNeededForLevel = ({ favorConfig }: AppConfigModel, level: number): number =>
  favorConfig.levelUpNeedFavorsLess8[level] ?? favorConfig.levelUpNeedFavorOver8
