/*
 * Lays out the lower part of a resting card: the story or greeting, the skip button, the name, and
 * the like and chat buttons. The story and an open greeting exclude each other, and the greeting's
 * open state decides which one shows. Which greetings have been revealed is remembered in the
 * controller, because this component is mounted anew whenever its card comes to rest. While the
 * user writes or watches the picture, everything here turns transparent but stays mounted.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { CountButton, LikeButton, openBot, openProfile, withNames } from '../../../characters'
import { t } from '../../../i18n'
import { displayName, greetingOf, type UserModel } from '../../../models'
import { Icon, IconButton, SummaryExtendView } from '../../../ui'
import { Greeting } from './Greeting'
import type { SwipeDeckController } from './SwipeDeckController'
import { showBackgroundStory } from './showBackgroundStory'

interface Props {
  character: UserModel
  logic: SwipeDeckController
}

/** The texts and buttons on a card. */
export const SwipeCardInfo = observer(({ character, logic }: Props) => {
  const { description, background } = character.promptInfo
  const story = withNames(description + background, character)
  const greeting = withNames(greetingOf(character), character)
  // Decided once per mount: the set isn't observable, and adding the id at the end must not change
  // the running reveal. If the user swipes away before the end, the id is never added and the
  // greeting is revealed again next time.
  const [speaks] = useState(() => greeting !== '' && !logic.greetedCardIds.has(character.userId))
  // A new greeting starts open with the story hidden. At its end, Greeting calls onSpoken and then
  // onToggle(false), so it folds up and the story appears. On a later visit it starts folded.
  const [isGreetingOpen, setGreetingOpen] = useState(speaks)

  return (
    <div
      className={`absolute inset-x-0 bottom-0 flex flex-col gap-12 px-16 pb-88 info transition [animation:appear_300ms_var(--ease-out)] ${logic.input.field.hasFocus || logic.isWatched ? 'opacity-0' : ''}`}
    >
      {story && !isGreetingOpen && (
        <div className="flat:hidden [animation:appear_400ms_var(--ease-out)]">
          <SummaryExtendView text={story} story onTap={() => showBackgroundStory(story)} className="bg-black/50" />
        </div>
      )}
      <div className="flex items-end justify-between">
        {greeting && (
          <Greeting
            text={greeting}
            speaks={speaks}
            onSpoken={() => logic.greetedCardIds.add(character.userId)}
            isOpen={isGreetingOpen}
            onToggle={setGreetingOpen}
          />
        )}
        <IconButton
          name="chevron-down"
          label={t('skip')}
          onClick={logic.next}
          className="ml-auto bg-white/20 pointer-coarse:not-focus-visible:sr-only"
        />
      </div>
      <div className="flex items-start gap-16 pt-4">
        <button
          type="button"
          onClick={() => openProfile(character, 'swipe_card')}
          className="min-w-0 flex-1 text-left text-shadow-photo transition active:scale-96"
        >
          <span className="line-clamp-2 pr-24 text-24 font-bold wrap-anywhere">
            {displayName(character)}
            {/* Takes up no width, so that it never wraps to a line of its own. */}
            <Icon name="chevron-right" size={20} stroke={2.25} className="-mr-24 ml-4 inline align-[-0.125rem]" />
          </span>
          {character.creatorName && (
            <span className="block truncate text-14 text-white/80">@{character.creatorName}</span>
          )}
        </button>
        <LikeButton bot={character} from="swipe" />
        <CountButton
          icon="message-circle"
          label={t('chat')}
          count={character.chatMsgCount}
          onClick={() => openBot(character, 'swiper_message_button')}
        />
      </div>
    </div>
  )
})
