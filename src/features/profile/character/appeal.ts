/*
 * Asks a creator for the reason of an appeal, sends it to the service and reports the outcome in a
 * toast and in events. The question stays the same for both decisions, but its title, its event
 * type and the character it concerns depend on which one was made.
 */
import { ask } from '../../../api'
import { characters } from '../../../characters'
import { track } from '../../../common/track'
import { appealForCharacter } from '../../../contract'
import { dateAndTime, t } from '../../../i18n'
import { reviewEventParams, type UserModel } from '../../../models'
import { askForText, toast } from '../../../ui'

/** What the service has decided against a character, by its codes. */
export const Decision = { takedown: 0, limitedVisibility: 1 } as const
/**
 * Shares its name with the constant above and stands for its values, 0 or 1, which are also what
 * the request sends.
 */
type Decision = (typeof Decision)[keyof typeof Decision]

/**
 * These two error codes get a warning of their own; others show the service's message.
 */
const alreadyAppealed = 14002
const tooEarly = 14004

/** Lets a creator object to a decision. Resolves once the sheet has closed. */
export async function appeal(bot: UserModel, decision: Decision): Promise<void> {
  const { userId, originalBotId } = bot
  const isLimited = decision === Decision.limitedVisibility
  // The decision is about the character that a clone was made from.
  const botId = (isLimited && originalBotId) || userId
  // For a limited clone c made from o, `botId` is o; for a takedown of c it is c. The renewal
  // after success uses `userId`, so it concerns c in both cases.
  const event = { bot_id: botId, appeal_type: isLimited ? 'limited_visibility' : 'bot_takedown' }
  track('BotAppealPageShow', { ...event, ...reviewEventParams(bot) })
  const question = {
    title: t(isLimited ? 'submitAnAppeal' : 'appealForReReview'),
    label: t('canYouTellUsMore'),
    ...{ value: '', maxLength: 500, lines: 6, required: true },
  }
  await askForText('AppealBottomSheet', question, async reason => {
    // Spreading counts code points, so a simple emoji counts as 1 where `length` would say 2.
    track('BotAppealSubmit', { ...event, appeal_content_length: [...reason].length })
    const { result, errorCode, errorMsg, data } = await ask(appealForCharacter, { botId, reason, appealType: decision })
    if (result) {
      track('BotAppealSubmitSuccess', event)
      toast.success(t('submittedSuccessfully'))
      void characters().renew(userId)
      return true
    }
    track('BotAppealSubmitFailed', { ...event, failure_reason: 'request_failed', error_code: errorCode })
    if (errorCode === alreadyAppealed) toast.warn(t('appealUnderReview'), 5)
    else if (errorCode === tooEarly) toast.warn(t('appealNotApprovedResubmitAfter', when(data.cooldownUntil)), 10)
    else toast.refused(errorMsg)
    return false
  })
}

/**
 * A time of 0 or less means there is none to show and gives an empty string.
 */
const when = (time: number) => (time > 0 ? dateAndTime(time) : '')
