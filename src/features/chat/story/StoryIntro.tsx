/*
 * Covers the chat with one large button while a story begins, and renders nothing otherwise.
 * `ChatStory` decides when: its `begin` sets the name and a timer, and either that timer or a tap
 * here calls `finish`, which empties the name again.
 */
import { observer } from 'mobx-react-lite'
import { inFewWords } from '../../../characters'
import { t } from '../../../i18n'
import { displayName, type UserModel } from '../../../models'
import type { ChatStory } from './ChatStory'

/** The beginning of a story, over the picture of the chat. A tap ends it. */
export const StoryIntro = observer(({ bot, story }: { bot: UserModel; story: ChatStory }) => {
  if (!story.beginning) return null
  // The bar at the bottom fills during `story.duration`, the same time that the timer runs: 3000
  // ms, or 5000 ms with a film.
  return (
    <button
      type="button"
      aria-label={t('tapToContinue')}
      onClick={story.finish}
      className="veil-bottom absolute inset-0 flex flex-col justify-end px-32 pb-[max(env(safe-area-inset-bottom),2.5rem)] text-center text-shadow-photo [animation:appear_600ms_300ms_backwards]"
    >
      <span className="text-14 font-medium text-white/80">{story.beginning}</span>
      <b className="pt-4 text-32">{displayName(bot)}</b>
      <span className="pt-8 text-16 text-balance">{inFewWords(bot)}</span>
      <span className="mt-32 h-4 overflow-hidden rounded-full bg-white/20">
        <i className="block h-full origin-left bg-white/80" style={{ animation: `fill ${story.duration}ms linear` }} />
      </span>
    </button>
  )
})
