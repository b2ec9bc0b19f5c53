/*
 * Gives the creator of a character the entries for editing and for getting it featured, and shows
 * nobody else anything. A story gets only its editor. For a custom character, featuringOf turns
 * the review state into a label, a value and the action of the second entry.
 */
import { observer } from 'mobx-react-lite'
import { askToFeature } from '../../../characters'
import { t } from '../../../i18n'
import { isCustom, isMine, ReviewStatus, type UserModel } from '../../../models'
import { open } from '../../../navigation'
import { editStory } from '../../../stories'
import { Entry, RowGroup } from '../../../ui'
import { appeal, Decision } from './appeal'

interface Props {
  bot: UserModel
  /** Why the main picture wasn't approved, if it wasn't. */
  refusal: string
}

/** What the creator of a character can do with them. */
export const OwnerCard = observer(({ bot, refusal }: Props) => {
  if (!isMine(bot)) return null
  if (bot.storyId) {
    return (
      <RowGroup>
        <Entry icon="pencil" label={t('edit')} onClick={() => editStory(bot, 'bot_profile')} />
      </RowGroup>
    )
  }
  if (!isCustom(bot)) return null
  const { label, value, run } = featuringOf(bot)
  // Reasons are kept per text, and a blank one counts as none. One real reason is enough to mark
  // the edit entry.
  const hasRefusedText = Object.values(bot.textReviewRejectReason).some(reason => reason.trim() !== '')
  return (
    <RowGroup>
      <Entry
        icon="pencil"
        label={t('editCharacter')}
        value={hasRefusedText && <span className="text-warn">{t('notApproved')}</span>}
        onClick={() => open('/editBotPage', { bot, from: 'bot_profile' })}
      />
      <Entry icon="sparkles" label={label} value={value} onClick={run} />
      {refusal && (
        <p role="note" className="px-16 pb-12 pl-52 text-14 text-warn">
          {refusal}
        </p>
      )}
    </RowGroup>
  )
})

/** How far a character is on the way to everybody, and the next step. */
function featuringOf(bot: UserModel): { label: string; value?: string; run: () => unknown } {
  // The order matters: a limit on visibility wins over the review status, so a character that is
  // accepted but limited offers the appeal and no check mark.
  const { distributionReview, reviewStatus } = bot
  if (distributionReview?.limited)
    return { label: t('limitedVisibility'), run: () => appeal(bot, Decision.limitedVisibility) }
  if (reviewStatus === ReviewStatus.featureDelisted)
    return { label: t('appealForReReview'), run: () => appeal(bot, Decision.takedown) }
  // Shared by the states below, which differ only in what they show.
  const run = () => askToFeature(bot)
  if (reviewStatus === ReviewStatus.featureRequesting) return { label: t('featured'), value: t('underReview'), run }
  if (reviewStatus === ReviewStatus.featureAccepted) return { label: t('featured'), value: '✓', run }
  if (reviewStatus === ReviewStatus.featureRejected)
    return { label: t('submitToFeatured'), value: t('notApproved'), run }
  // Any other status, such as that of a character never submitted, gets the plain offer without a
  // value.
  return { label: t('submitToFeatured'), run }
}
