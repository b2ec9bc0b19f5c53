/*
 * Fills the screen with a single button that leads from a match to the chat. A tap calls the same
 * `chat` that the logic's timer calls, and as an arrow function it can be passed on without its
 * object. A character with a `storyId` is introduced by name and an opening sentence, any other by
 * the match greeting, and the labels and the icon follow the same distinction. The content is
 * built from inline elements laid out by classes, since a button may not contain blocks such as
 * `div`.
 */
import { sentencesIn } from '../../../common/sentencesIn'
import { t } from '../../../i18n'
import { hueStyle, Picture } from '../../../media'
import { briefOf, chatCoverUrl, storyOf, type UserModel } from '../../../models'
import { page } from '../../../navigation'
import { Icon } from '../../../ui'
import { MatchChatNowLogic } from './MatchChatNowLogic'

/** A tap anywhere opens the chat. */
export default page(MatchChatNowLogic, ({ logic: { bot, chat } }) => (
  <button
    type="button"
    aria-label={t(bot.storyId ? 'startReading' : 'chatNow')}
    onClick={chat}
    className="veil-hue relative block size-full overflow-hidden bg-(--veil)"
    style={hueStyle(chatCoverUrl(bot))}
  >
    <span className="absolute inset-0 [animation:grow_500ms_var(--ease-out)]">
      <Picture src={bot.backgroundUrl} preview={chatCoverUrl(bot)} className="object-cover object-top" />
    </span>
    <i className="veil-bottom absolute inset-x-0 bottom-0 h-480 max-h-3/5" />
    <span className="absolute inset-x-40 bottom-[max(env(safe-area-inset-bottom),4rem)] flex flex-col items-center [animation:rise_500ms_300ms_var(--ease-out)_backwards]">
      {bot.storyId ? (
        <span className="pb-32 text-center text-balance">
          <b className="block text-32 text-shadow-photo">{bot.name}</b>
          <i className="block pt-12 text-16 text-white/80">{firstSentence(bot)}</i>
        </span>
      ) : (
        <>
          <span className="text-24 font-medium text-shadow-photo">{t('itsA')}</span>
          <Match />
          <span className="pt-16 pb-32 text-20 font-medium text-white/80">{t('sayHiQuestion')}</span>
        </>
      )}
      <span className="flex h-56 w-full items-center justify-center gap-8 rounded-full bg-accent text-16 font-bold [animation:pop_500ms_800ms_var(--ease-out)]">
        <Icon name={bot.storyId ? 'book-open' : 'message-circle'} size={20} stroke={2} />
        {t(bot.storyId ? 'startReading' : 'chatNow')}
      </span>
    </span>
  </button>
))

/** How a story begins. */
function firstSentence(story: UserModel): string {
  // Without blocks, `opening` is undefined, and the optional chaining below leads on to the brief.
  const [opening] = storyOf(story).greeting.blocks
  // Parts of other types become empty strings but still get their separators: "Hi.", another type,
  // "Come in." gives "Hi.", two spaces, "Come in."
  const said = opening?.parts.map(({ type, text }) => (type === 'dialogue' ? text : '')).join(' ')
  // `||` also passes over an empty text, which `??` would keep. The block's own text comes first,
  // then its dialogue; if neither yields a sentence, the brief is shown.
  return sentencesIn(opening?.text || said || '')[0] ?? briefOf(story)
}

/** The word is a picture, and the same in every language. */
const Match = () => (
  <svg viewBox="0 0 240 64" aria-hidden className="w-240">
    <linearGradient id="match" x2="1" y2="1">
      <stop stopColor="white" />
      <stop offset="1" stopColor="var(--color-bright)" />
    </linearGradient>
    <text x="120" y="54" textAnchor="middle" fontSize="64" fontWeight="900" fontStyle="italic" fill="url(#match)">
      MATCH
    </text>
  </svg>
)
