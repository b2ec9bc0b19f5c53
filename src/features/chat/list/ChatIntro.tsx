/*
 * Shows who made the character, a summary that can expand and, to the owner, a notice while a
 * public character is under review. Each part is left out when there is nothing to say.
 */
import { observer } from 'mobx-react-lite'
import { openCreator, withNames } from '../../../characters'
import { rich, t } from '../../../i18n'
import { CustomBotStatus, isMine, ReviewStatus, type UserModel } from '../../../models'
import { SummaryExtendView } from '../../../ui'

interface Props {
  bot: UserModel
  /** Called before the text expands or collapses. */
  onToggle: (text: HTMLElement, opens: boolean) => void
}

/** Introduces the character above the first message. */
export const ChatIntro = observer(({ bot, onToggle }: Props) => {
  const { description, background } = bot.promptInfo
  // Somebody else's character, or one that isn't public, never shows the notice, whatever its
  // `reviewStatus`.
  const isReviewed = isMine(bot) && bot.visibility === CustomBotStatus.Public
  // Trimmed so that a text of mere spaces counts as empty and draws no box. The two parts are
  // joined as they are: "Kind. " and "Born at sea." give "Kind. Born at sea."
  const summary = (bot.storyId ? bot.overview : description + background).trim()
  const creator = <b className="font-medium text-white">@{bot.creatorName}</b>
  return (
    <>
      {bot.creatorName && (
        <button
          type="button"
          onClick={() => openCreator(bot, 'chat_page')}
          className="tap relative mx-auto rounded-full bg-theirs px-12 py-4 text-12 text-white/80 transition active:scale-96"
        >
          {bot.storyId ? creator : rich('characterAuthoredBy', creator)}
        </button>
      )}
      {summary && <SummaryExtendView text={withNames(summary, bot)} onToggle={onToggle} className="bg-theirs" />}
      {isReviewed && bot.reviewStatus === ReviewStatus.reviewing && (
        <p className="mx-auto rounded-full bg-black/32 px-12 py-6 text-center text-12 text-white/80">
          {t('characterUnderReview')}
        </p>
      )}
    </>
  )
})
