/*
 * Checks a character against the requirements for being featured, shows them as a list in a
 * dialog, and submits it if the user confirms. The same list of rules decides the title, the marks
 * on the rows and whether the button can be pressed, so they cannot disagree. After a successful
 * submission the shared store is changed at once and then loaded again.
 */
import { ask } from '../../../api'
import { characters } from '../../../characters'
import { track } from '../../../common/track'
import { submitToFeatured } from '../../../contract'
import { currentLocale, t } from '../../../i18n'
import { botEventParams, CustomBotStatus, localizedMinLength, ReviewStatus, type UserModel } from '../../../models'
import { appConfig } from '../../../session'
import { Button, Dialog, Icon, showNamedDialog, toast } from '../../../ui'

interface Rule {
  label: string
  /** How much there is, and how much is needed. */
  has: number
  /**
   * Reaching this number exactly is enough.
   */
  needs: number
}

/** What a character needs before it can be shown to everybody. */
function rulesFor({ media, shortBio, promptInfo, interests }: UserModel): Rule[] {
  // The limits come from the app's configuration, except for the single tag; the one for the
  // description also depends on the language. Texts are measured by `length`, spaces included.
  // With 2 further photos and 3 needed, the main picture makes it 3 and the rule is met.
  const config = appConfig()
  return [
    // The main picture counts, too.
    { label: t('photos'), has: media.photoCount + 1, needs: config.featuredCharacterPhotoLength },
    { label: t('bio'), has: shortBio.length, needs: config.featuredCharacterBioLength },
    {
      label: t('description'),
      has: promptInfo.description.length + promptInfo.hiddenSecret.length,
      needs: localizedMinLength(config, currentLocale()),
    },
    { label: t('greeting'), has: promptInfo.greeting.length, needs: config.featuredCharacterGreetingLength },
    { label: t('tags'), has: interests.length, needs: 1 },
  ]
}

/** Shows what a character still needs to be featured, and lets its creator submit it. */
export async function askToFeature(bot: UserModel): Promise<void> {
  const rules = rulesFor(bot)
  const isReady = rules.every(({ has, needs }) => has >= needs)
  const event = { photo_count: bot.media.photoCount, ...botEventParams(bot) }
  track(isReady ? 'FeaturedSubmitShow' : 'FeaturedRequirementShow', event)
  // "Not now" closes without a value, so only the submit button leads to `submit`. The numbers in
  // the rows stop at what is needed: 240 characters where 100 are required read as 100/100.
  const isSure = await showNamedDialog<boolean>('FeatureSubmitDialog', close => (
    <Dialog
      title={t(isReady ? 'submitForFeaturedQuestion' : 'notReadyForFeatured')}
      text={isReady ? textFor(bot) : undefined}
      buttons={
        <>
          <Button kind="quiet" onClick={() => close()}>
            {t('notNow')}
          </Button>
          <Button disabled={!isReady} onClick={() => close(true)}>
            {t('submit')}
          </Button>
        </>
      }
    >
      <ul className="mt-16 rounded-16 bg-white/5 px-16 py-8 text-14">
        {rules.map(({ label, has, needs }) => (
          <li key={label} className="flex items-center gap-8 py-6">
            <Icon
              name={has >= needs ? 'circle-check' : 'circle-alert'}
              size={18}
              className={has >= needs ? 'text-good' : 'text-warn'}
            />
            <span className="flex-1 text-left">{label}</span>
            <span className="text-white/64 tabular-nums">
              {Math.min(has, needs)}/{needs}
            </span>
          </li>
        ))}
      </ul>
    </Dialog>
  ))
  if (isSure) await submit(bot)
}

/**
 * The review status is looked at first; visibility matters only when no request is pending or
 * accepted.
 */
function textFor({ reviewStatus, visibility }: UserModel): string {
  if (reviewStatus === ReviewStatus.featureRequesting) return t('underReviewSubmitAgainQuestion')
  if (reviewStatus === ReviewStatus.featureAccepted) return t('alreadyLiveResubmitQuestion')
  return t(visibility === CustomBotStatus.Public ? 'meetsFeaturedRequirements' : 'featuredBecomesPublic')
}

async function submit(bot: UserModel) {
  const { userId: botId } = bot
  track('FeaturedSubmitConfirm', { photo_count: bot.media.photoCount, ...botEventParams(bot) })
  const { result, data, errorMsg } = await ask(submitToFeatured, { botId })
  if (!result) return toast.error(errorMsg || t('somethingWentWrongTryAgain'))
  // A request can succeed without the submission being taken. The answer then says how long to
  // wait.
  if (!data.submitted) {
    // Turns the remaining milliseconds into a time on the user's clock: 5,400,000 at 14:00 gives
    // 15:30. Only the time of day is shown, not the date.
    const time = new Date(Date.now() + data.featuredUpdateResetRemainMs)
    const shown = time.toLocaleTimeString(currentLocale(), { timeStyle: 'short' })
    return toast.error(t('featuredAlreadySubmitted', shown), 5)
  }
  toast.success(t('submittedSuccessfully'))
  // Lets every view of this character show the pending request and its public state before the
  // next answer arrives.
  characters().change(botId, {
    reviewStatus: ReviewStatus.featureRequesting,
    visibility: CustomBotStatus.Public,
    canSubmitFeaturedUpdate: data.canSubmitFeaturedUpdate,
  })
  // Awaited, so `askToFeature` resolves only after this lookup has ended.
  await characters().find(botId)
}
