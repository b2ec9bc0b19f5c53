/*
 * Shows how far a character is from being featured, and lets its creator submit it. The logic
 * works out the progress from the character's current state. The requirements lead to where photos
 * or texts can be added, and once they are met the button at the bottom asks for the review. The
 * character's review status decides what that button says and whether it still works.
 */
import { askToFeature, FeatureRules } from '../../../characters'
import { rich, t } from '../../../i18n'
import { ReviewStatus } from '../../../models'
import { page } from '../../../navigation'
import { Button, ProgressBar, Screen } from '../../../ui'
import { FeaturedProgressLogic } from './FeaturedProgressLogic'

/**
 * With `part` at 0.5, 0.75 or 1, the text reads 50%, 75% or 100%, so it needs no rounding. The two
 * rules with an `onTap` are those the creator can act on, and the bar starts at half because of
 * the other two.
 */
export default page(FeaturedProgressLogic, ({ logic }) => {
  const { bot, part, progress } = logic
  const { photos, hasPhotos, hasTexts, missing } = progress
  // Undefined for every status but the two below. The button then says 'submit', and only `part`
  // can disable it.
  const submitted = submittedAs[bot.reviewStatus]
  return (
    <Screen
      title={t('submitToFeatured')}
      bottom={
        <Button disabled={part < 1 || !!submitted} onClick={() => askToFeature(bot)}>
          {t(submitted ?? 'submit')}
        </Button>
      }
    >
      <section className="mt-8 mb-24 rounded-16 bg-white/5 p-16 text-14 text-white/64">
        <p>
          {rich('primedForSpotlight', word => (
            <b className="text-white">{word}</b>
          ))}
        </p>
        <p className="flex items-center gap-12 pt-16 text-white tabular-nums">
          <ProgressBar progress={part} label={t('submitToFeatured')} className="flex-1" />
          {100 * part}%
        </p>
      </section>
      <h2 className="pb-12 text-16 font-bold">{t('featuredCharacterRequirements')}</h2>
      <FeatureRules
        progress={{
          photos: { isMet: hasPhotos, count: `${photos.has}/${photos.needs}`, onTap: logic.addPhotos },
          texts: { isMet: hasTexts, missing, onTap: logic.writeMore },
        }}
      />
    </Screen>
  )
})

/**
 * The values are keys of texts, shown on the button in place of 'submit'. A status listed here
 * also disables the button, so one after which a character may be submitted again must stay out.
 */
const submittedAs: Partial<Record<ReviewStatus, 'underReview' | 'featured'>> = {
  [ReviewStatus.featureRequesting]: 'underReview',
  [ReviewStatus.featureAccepted]: 'featured',
}
