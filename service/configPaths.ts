/*
 * Answers what the app asks about its surroundings: configuration, experiment groups, version,
 * languages, names and picture ideas. Prices and limits are imported from the modules of their
 * features, so a change there reaches the app as well. The configuration is put together anew on
 * each load, from the settings and the groups that the user has chosen, which are kept in a table
 * created here. Names, languages and picture ideas are the same for everybody.
 */
import { packageInfo, versionCode } from '../src/common/packageInfo'
import {
  getBlockedPages,
  getChatLanguages,
  getNewestVersion,
  getPhoneCode,
  getPictureIdeas,
  getUserNames,
  loadConfig,
  pinVariant,
  setLanguage,
} from '../src/contract'
import { type AppConfigModel, BotStyle, experiments, Gender, RewardCreatorConfig } from '../src/models'
import { forbiddenWords } from './accounts/forbiddenWords'
import { leastQuors } from './accounts/Quors'
import { featuredFrom } from './characters/creation/featured'
import { identities, photoIdeas, photoWishes, userNames } from './characters/creation/suggestions'
import { interests } from './characters/interests'
import { comicPrice } from './comics/comicPaths'
import { picturePrice } from './drawing/drawingPaths'
import { filmPrice } from './drawing/filmPaths'
import { outfits } from './drawing/outfits'
import { scenePrice } from './drawing/scenePaths'
import type { Parts } from './parts'
import type { Api } from './requests/Api'
import { Refusal, Refused } from './requests/envelope'
import { mostOfMessage } from './requests/lengths'
import type { ServiceSettings } from './settings'
import { mostOnADay } from './tasks/tasks'
import { looks } from './writing/ideas'

/** Overrides of the app's defaults: no data leaves this machine, and there are no ads. */
const appConfig = ({ push, phonePush }: ServiceSettings, arms: Record<string, string>): Partial<AppConfigModel> => ({
  flagrTests: Object.entries(arms).map(([flagrTestName, variantKey], i) => ({
    flagrTestId: i + 1,
    flagrTestName,
    variantId: i + 1,
    variantKey,
  })),
  rewardCreatorConfigs: [
    ...[20, 50, 100, 200].map(defaultGemsCount => RewardCreatorConfig.make({ defaultGemsCount })),
    RewardCreatorConfig.make({ isDefault: false }),
  ],
  pushKey: push?.publicKey ?? '',
  phonePushKey: phonePush?.project_id ?? '',
  homeNativeAdIndex: 0,
  unlockSelfiePriceConfig: { original: picturePrice, increase: 0 },
  generateStoryImgPrice: scenePrice,
  comicGeneratePrice: comicPrice,
  generateVideoPrice: filmPrice,
  maxInputMessageWords: mostOfMessage,
  localizedShortcutConfigs: [
    ...photoWishes.map(([en, text]) => ({ type: 1, localizedName: { en }, localizedText: { en: text } })),
    ...photoIdeas.map(([en, text]) => ({ type: 3, localizedName: { en }, localizedText: { en: text } })),
  ],
  randomUsername: { en: userNames },
  localizedSuggestIdentities: { en: identities },
  localizedSuggestTags: { en: interests },
  ...featuredFrom,
  taskBannerMaxNewGems: mostOnADay,
  creatorRevenueShareMinimumQuors: leastQuors,
})

export function configPaths(api: Api, { settings, storage, messageNotices }: Parts) {
  // The primary key allows one group per user and experiment, and the rows go when the account
  // does.
  storage.create(`
    create table chosenArm (
      userId text not null references user on delete cascade, experiment text not null, arm text not null,
      primary key (userId, experiment)
    ) without rowid;
  `)
  const armsOf = (userId: string) => {
    const chosen = storage.all('select experiment, arm from chosenArm where userId = ?', userId)
    // The later spread wins. If the settings put an experiment in group a and the user has chosen
    // b, the user gets b; experiments without a row keep the group from the settings.
    return { ...settings.experiments, ...Object.fromEntries(chosen.map(({ experiment, arm }) => [experiment, arm])) }
  }

  // The app expects the configuration as JSON text.
  api.own(loadConfig, ({ userId }) => JSON.stringify(appConfig(settings, armsOf(userId))))

  // Both ids are places in the app's list of experiments, from 1.
  if (settings.testControls)
    api.own(pinVariant, ({ userId, input: { flagId, variantId } }) => {
      // A `flagId` of 1 reads index 0. With 0, or a number past the end, there is no entry, and
      // `?? []` leaves both names undefined for the check below instead of failing here. The ids
      // hang on the order of `experiments`, so moving an entry changes what they mean.
      const [experiment, arms] = Object.entries(experiments)[flagId - 1] ?? []
      const arm = arms?.[variantId - 1]
      if (!experiment || !arm) throw new Refusal(Refused.unreadable, 'There is no such experiment or group.')
      // Choosing again replaces the earlier group, where a plain insert would fail on the primary
      // key. The app sees the change when it next loads its configuration.
      storage.run('insert or replace into chosenArm values (?, ?, ?)', userId, experiment, arm)
    })

  // The same names as `randomUsername` in the configuration, but on a path that uses no user id.
  api.open(getUserNames, () => ({ names: userNames }))

  api.open(getBlockedPages, () => ({ blockedPages: [] }))

  // The app only needs its country for phone numbers and consent to ads.
  api.open(getPhoneCode, () => ({ countryCode: '' }))

  // The app's files come from here, too. Whoever has had it open for long, or has none but its own, runs an older one.
  api.open(getNewestVersion, () => ({ version: versionCode(packageInfo.version), content: '' }))

  // The characters' lines are written in English.
  api.own(getChatLanguages, () => ({
    languages: [
      {
        language: 'English',
        languageCode: 'en',
        languageLocalCode: 'en-US',
        localTranslation: 'English',
        languageI18n: 'English',
      },
    ],
  }))

  // An outfit without `sex` is listed six times, for three genders in two styles; one with `sex`
  // twice, for its own gender in both styles. `Gender.unknown` therefore gets only outfits without
  // `sex`. The picture's path ignores the style, and all but `Gender.male` get the one ending in
  // woman. `metricId` counts the looks from 1 within each gender, so reordering `looks` changes
  // which prompt an id stands for.
  api.own(getPictureIdeas, () => ({
    promptList: Object.entries(Gender).flatMap(([name, gender]) =>
      looks.map((prompt, i) => ({ metricId: `${name}-${i + 1}`, prompt, gender })),
    ),
    outfitList: [Gender.female, Gender.male, Gender.unknown].flatMap(gender =>
      [BotStyle.reality, BotStyle.anime].flatMap(style =>
        Object.entries(outfits)
          .filter(([, { sex }]) => !sex || gender === (sex === 'woman' ? Gender.female : Gender.male))
          .map(([outfitId, { name, group }]) => ({
            ...{ gender, style, outfitId, name, styleType: group, logName: outfitId },
            url: `/pictures/styles/outfit-${outfitId}-${gender === Gender.male ? 'man' : 'woman'}.webp`,
          })),
      ),
    ),
    forbiddenWords,
  }))

  // The app translates what it shows. A closed one is told things in its language.
  api.own(setLanguage, ({ session, input }) => messageNotices.speak(session, input.appLanguage))
}
