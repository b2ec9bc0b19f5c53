/*
 * A page of plain explanation: what it means to be featured, what is required and how to submit a
 * character. It has no state and takes no arguments. `FeatureRules` is used without progress here,
 * unlike on the page for a single character.
 */
import { FeatureRules } from '../../../characters'
import { rich, t } from '../../../i18n'
import { page } from '../../../navigation'
import { Screen } from '../../../ui'

/**
 * Adds the path to the routes by merging with the interface in `navigation`. This affects types
 * only and leaves nothing at run time.
 */
declare module '../../../navigation' {
  interface Routes {
    '/forFeaturedCharacter': undefined
  }
}

/**
 * `page` takes a class for the page's logic. There is nothing to keep here, so it is empty.
 */
class ForFeaturedCharacter {}

/**
 * Given to `rich` for both texts, so that their emphasised words look the same.
 */
const strong = (word: string) => <b className="font-medium text-white">{word}</b>

/** What featured characters are, and how one becomes one. */
export default page(ForFeaturedCharacter, () => (
  <Screen title={t('forFeaturedCharacter')} className="px-16 text-14 text-white/64">
    <p className="pt-8 pb-24">{rich('primedForSpotlight', strong)}</p>
    <h2 className="pb-12 text-16 font-bold text-white">{t('featuredCharacterRequirements')}</h2>
    <FeatureRules />
    <h2 className="pt-32 pb-8 text-16 font-bold text-white">{t('howToSubmitForFeaturedCharacter')}</h2>
    <p className="whitespace-pre-line">{rich('howToSubmitForFeaturedCharacterDesc', strong)}</p>
  </Screen>
))
