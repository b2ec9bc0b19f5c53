/*
 * Decides whether a character can be put forward to be featured, leads its creator there, and
 * sends the request. Each path measures the character with rulesFor, then offers a dialog, shows a
 * toast or opens the progress page. Both dialogs end in submit, which writes the outcome back to
 * the character store. Flags and a time stored per user keep the unasked offers from coming back
 * too often.
 */
import { ask } from '../api'
import { flag, whole } from '../common/record'
import { track } from '../common/track'
import { submitToFeatured } from '../contract'
import { currentLocale, t } from '../i18n'
import {
  botEventParams,
  CustomBotStatus,
  isCustom,
  isMine,
  localizedMinLength,
  ReviewStatus,
  type UserModel,
} from '../models'
import { open } from '../navigation'
import { appConfig } from '../session'
import { storedPerUser } from '../storage'
import { Button, Dialog, DontRemind, Icon, showNamedDialog, toast } from '../ui'
import { characters } from './CharacterStore'
import { offerToShare } from './offerToShare'

interface Rule {
  label: string
  /** How much there is, and how much is needed. */
  has: number
  needs: number
}

/** What a character needs before it can be shown to everybody. */
function rulesFor({ media, shortBio, promptInfo, interests }: UserModel): Rule[] {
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

/**
 * Reaching the number is enough: 3 of 3 is met, 2 of 3 is not.
 */
const isMet = ({ has, needs }: Rule) => has >= needs

/** How far a character is on the way to everybody: its photos, and all that is written about it. */
export function featureProgress(bot: UserModel) {
  const [photos, ...texts] = rulesFor(bot)
  // One line for each text that falls short. A bio of 12 characters where 50 are needed gives its
  // label and "12/50". With nothing missing the list is empty, which makes hasTexts true.
  const missing = texts.filter(rule => !isMet(rule)).map(({ label, has, needs }) => `${label} ${has}/${needs}`)
  return { photos: photos!, hasPhotos: isMet(photos!), hasTexts: !missing.length, missing: missing.join('\n') }
}

const asksNoMore = storedPerUser('DONT_SHOW_RESUBMIT_FEATURE', flag())
/** The service takes only a few a day. In milliseconds. */
const acceptedFrom = storedPerUser('FEATURED_UPDATE_RESET_TIME', whole())

/** After a change: offers once to feature a character who now has everything, and then to feature the changes. */
export async function offerToFeature(bot: UserModel) {
  // Every condition must hold, or the user isn't bothered: a custom character of their own, all
  // rules met, and no waiting time left from an earlier refusal in submit.
  if (!isCustom(bot) || !isMine(bot) || !rulesFor(bot).every(isMet) || Date.now() < acceptedFrom.get()) return
  const { reviewStatus, visibility, canSubmitFeaturedUpdate, userId } = bot
  const isSubmitted = reviewStatus === ReviewStatus.featureAccepted || reviewStatus === ReviewStatus.featureRequesting
  const wasOffered = storedPerUser(`FEATURED_BOT_ALL_SET_FINISH_${userId}`, flag())
  if (!isSubmitted && !wasOffered.get()) {
    // Set before the dialog opens, so an offer that is turned down counts as made, too. The key
    // contains the character's id, so each one gets its own offer.
    void wasOffered.set(true)
    await askToFeature(bot)
  } else if (isSubmitted && visibility === CustomBotStatus.Public && canSubmitFeaturedUpdate && !asksNoMore.get()) {
    // Only the submit button closes with true. "Not now" closes without a value, so nothing is
    // sent.
    const isSure = await showNamedDialog<boolean>('FeatureSubmitDialog', close => (
      <Dialog
        title={t('submitForFeaturedQuestion')}
        text={t('submitChangesForFeatured')}
        buttons={
          <>
            <Button kind="quiet" onClick={() => close()}>
              {t('notNow')}
            </Button>
            <Button onClick={() => close(true)}>{t('submit')}</Button>
          </>
        }
      >
        <DontRemind onChange={isOn => asksNoMore.set(isOn)} />
      </Dialog>
    ))
    if (isSure) await submit(bot)
  }
}

/** After new photos: tells how many more it takes to be featured, or offers that once there are enough. */
export async function tellPhotoProgress(botId: string) {
  // The character must already be in the store, as nothing here loads it.
  const bot = characters().get(botId)!
  const { photos, hasPhotos } = featureProgress(bot)
  if (!hasPhotos) {
    track('FeaturePhotoProgressToastShow', { photo_count: bot.media.photoCount, ...botEventParams(bot) })
    // If 5 are needed and the album has 2 photos, the main picture makes it 3, and the toast asks
    // for 2 more.
    return toast.success(t('moreImagesForFeatured', photos.needs - photos.has), 5)
  }
  toast.success(t('savedSuccessfully'))
  // Remembered for each character, so later photos only bring the toast. It is set even if the
  // texts still fall short, in which case offerToFeature returns without asking.
  const wereEnough = storedPerUser(`FEATURED_BOT_PHOTO_COUNT_ENOUGH_${botId}`, flag())
  if (wereEnough.get()) return
  void wereEnough.set(true)
  await offerToFeature(bot)
}

/** Tells what is missing if a public character already has most of what it takes to be featured. */
export async function encourageToFeature(bot: UserModel): Promise<boolean> {
  const rules = rulesFor(bot)
  // True only between the two ends: more than half of the rules are met, but not all. The caller
  // gets the answer after the dialog has closed, and true means that it was shown.
  const isNear = bot.visibility === CustomBotStatus.Public && hasMost(rules) && !rules.every(isMet)
  if (isNear) await showFeaturing(bot)
  return isNear
}

/**
 * With five rules, half is 2.5, so three must be met.
 */
const hasMost = (rules: Rule[]) => rules.filter(isMet).length > rules.length / 2

/** Lets its creator submit a character to be featured, or shows what it still needs. */
export async function askToFeature(bot: UserModel): Promise<void> {
  track('FeaturedButtonClick', { photo_count: bot.media.photoCount, ...botEventParams(bot) })
  // Here the dialog appears only when everything is met; otherwise the progress page opens. The
  // stored waiting time isn't checked, so a creator can still try before it is over.
  if (rulesFor(bot).every(isMet)) return showFeaturing(bot)
  track('FeaturedRequirementShow', { photo_count: bot.media.photoCount, ...botEventParams(bot) })
  void open('/featuredProgress', { bot })
}

/**
 * Shared by askToFeature, which comes with all rules met, and encourageToFeature, which comes with
 * some missing. Readiness is worked out once, before the dialog opens, so its title, its button
 * and what follows agree.
 */
async function showFeaturing(bot: UserModel): Promise<void> {
  const rules = rulesFor(bot)
  const isReady = rules.every(isMet)
  const event = { photo_count: bot.media.photoCount, ...botEventParams(bot) }
  track(isReady ? 'FeaturedSubmitShow' : 'FeaturedRequirementShow', event)
  // Five of five met asks to submit, three or four says almost, and two or fewer says not ready.
  const title = isReady ? 'submitForFeaturedQuestion' : hasMost(rules) ? 'almostFeatured' : 'notReadyForFeatured'
  const isSure = await showNamedDialog<boolean>('FeatureSubmitDialog', close => (
    <Dialog
      title={t(title)}
      text={isReady ? textFor(bot) : undefined}
      buttons={
        <>
          <Button kind="quiet" onClick={() => close()}>
            {t('notNow')}
          </Button>
          <Button onClick={() => close(true)}>{t(isReady ? 'submit' : 'edit')}</Button>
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
  // The same button means submit or edit, so a true answer has to be read together with isReady.
  if (isSure && isReady) await submit(bot)
  else if (isSure) void open('/featuredProgress', { bot })
}

/**
 * A request under review and a character already featured come first; only for the others does it
 * matter whether they are public, as being featured makes them so.
 */
function textFor({ reviewStatus, visibility }: UserModel): string {
  if (reviewStatus === ReviewStatus.featureRequesting) return t('underReviewSubmitAgainQuestion')
  if (reviewStatus === ReviewStatus.featureAccepted) return t('alreadyLiveResubmitQuestion')
  return t(visibility === CustomBotStatus.Public ? 'meetsFeaturedRequirements' : 'featuredBecomesPublic')
}

async function submit(bot: UserModel) {
  const { userId: botId } = bot
  track('FeaturedSubmitConfirm', { photo_count: bot.media.photoCount, ...botEventParams(bot) })
  const { result, data, errorCode, errorMsg } = await ask(submitToFeatured, { botId })
  // Both kinds of failure are reported through this one; the second adds when the next attempt is
  // possible.
  const fail = (more: { next_available_time?: number } = {}) => {
    const failure = { from: 'feature_submit', error_code: errorCode, error_msg: errorMsg }
    track('FeatureSubmitFailed', { ...failure, ...more, ...botEventParams(bot) })
  }
  if (!result) {
    fail()
    return toast.refused(errorMsg)
  }
  if (!data.submitted) {
    // The service tells how long is left, not a time of day. With 3,600,000 left this is one hour
    // from now by the device's clock, the same clock that offerToFeature compares it with.
    const time = Date.now() + data.featuredUpdateResetRemainMs
    void acceptedFrom.set(time)
    fail({ next_available_time: time })
    const shown = new Date(time).toLocaleTimeString(currentLocale(), { timeStyle: 'short', numberingSystem: 'latn' })
    return toast.error(t('featuredAlreadySubmitted', shown), 5)
  }
  toast.success(t('submittedSuccessfully'))
  // Shown at once, without waiting for the renewal below, which then brings the service's own
  // state. If that says the character is already accepted, sharing is offered straight away.
  characters().change(botId, {
    reviewStatus: ReviewStatus.featureRequesting,
    visibility: CustomBotStatus.Public,
    canSubmitFeaturedUpdate: data.canSubmitFeaturedUpdate,
  })
  const now = await characters().renew(botId)
  if (now?.reviewStatus === ReviewStatus.featureAccepted) offerToShare(now)
}
