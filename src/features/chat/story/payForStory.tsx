import { currentMessageMode, messageModes } from '../../../characters'
import { flag } from '../../../common/record'
import { track } from '../../../common/track'
import { rich, t } from '../../../i18n'
import { budget } from '../../../messaging'
import { chatKind, effectivePrice, type UserModel } from '../../../models'
import { open } from '../../../navigation'
import { userManager } from '../../../session'
import { storedPerUser } from '../../../storage'
import { Button, busy, Icon, Sheet, showAppBottomSheet, toast } from '../../../ui'

/** The user knows what this character's stories cost. */
const hasAgreed = (botId: string) => storedPerUser(`HAS_CONFIRMED_STORY_PAYMENT_${botId}`, flag())
/** The user knows that there are no free trials any more. */
const hasSeenEnd = storedPerUser('HAS_SHOWED_MESSAGE_MODE_TRAIL_RUNOUT_DIALOG', flag())

/** What the next answer costs, in gems. */
function priceOf(bot: UserModel): number {
  const mode = currentMessageMode(bot)
  return mode.canTrail && budget().forStories.trials > 0 ? 0 : effectivePrice(mode)
}

/** The user has enough gems for the next answer. Observable. */
export function canPayForStory(bot: UserModel): boolean {
  const price = priceOf(bot)
  return price === 0 || budget().forStories.gems >= price
}

/**
 * Before a message whose answer costs gems, asks once whether that is all right. The user can also go on in the free
 * mode. Nobody is asked who cries for help. Returns whether the message may be sent.
 */
export async function payForStory(bot: UserModel, isCry?: () => Promise<boolean>): Promise<boolean> {
  const mode = currentMessageMode(bot)
  const price = priceOf(bot)
  const isShort = !canPayForStory(bot)
  if (price === 0 || (!isShort && hasAgreed(bot.userId).get())) return true
  if (isCry && (await isCry())) return true

  const event = {
    bot_id: bot.userId,
    dialog_type: isShort ? ('gems_insufficient' as const) : ('payment_confirm' as const),
    price_gems: price,
    balance_gems: userManager.user.gems,
    message_mode: mode.logName,
  }
  const isTrialOver = !isShort && mode.canTrail && !hasSeenEnd.get()
  if (isTrialOver) track('TrialEndDialogShow', { message_mode: mode.logName })
  track('StoryModePayDialogShow', event)
  void hasSeenEnd.set(true)
  const question = t(isShort ? 'notEnoughGems' : isTrialOver ? 'keepStoryModeQuestion' : 'continueWithStoryQuestion')
  const answer = await ask(question, price, isShort)
  const goesOn = answer === 'continueStory'
  track('StoryModePayDialogClick', { ...event, click_type: clickTypes[answer ?? 'notNow'] })
  if (isTrialOver) track('TrialEndDialogClick', { message_mode: mode.logName, click_type: goesOn ? 'send' : 'close' })
  if (goesOn) void hasAgreed(bot.userId).set(true)
  if (answer === 'earnGems') void open('/taskCenter', { from: 'story_mode_pay_dialog' })
  return goesOn || (answer === 'notNow' && (await endStory(bot)))
}

const clickTypes = { continueStory: 'continue_and_send', earnGems: 'earn_gems', notNow: 'cancel' } as const

const ask = (question: string, price: number, isShort: boolean) =>
  showAppBottomSheet<'continueStory' | 'earnGems' | 'notNow'>(
    isShort ? 'StoryNotEnoughGemsBottomSheet' : 'StoryPaymentConfirmationBottomSheet',
    close => (
      <Sheet title={question} close={close}>
        <p className="text-14 text-white/80">
          {isShort
            ? t('needGemsForStory')
            : rich(
                'replyCostsNotice',
                <b className="whitespace-nowrap font-medium text-white">
                  <Icon name="gem" size={14} className="inline align-middle text-bright" /> {price}
                </b>,
              )}
        </p>
        <div className="flex flex-col gap-12 pt-24">
          {isShort ? (
            <Button onClick={() => close('earnGems')}>{t('earnFreeGems')}</Button>
          ) : (
            <Button onClick={() => close('continueStory')}>{t('continue')}</Button>
          )}
          <Button kind="quiet" onClick={() => close('notNow')}>
            {t('backToFreeMode')}
          </Button>
        </div>
      </Sheet>
    ),
  )

/** Goes on in the free mode. Returns whether the service has accepted it. */
export async function endStory(bot: UserModel): Promise<boolean> {
  const { mode } = messageModes().defaultModeOf(chatKind(bot))
  const { result, errorMsg } = await busy(messageModes().use(bot, mode))
  if (result) toast.success(t('messageModeReset'))
  else toast.refused(errorMsg, t('saveFailed'))
  return result
}
