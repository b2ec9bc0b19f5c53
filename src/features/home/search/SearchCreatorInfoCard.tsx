/*
 * Draws one creator among the search results: a button that leads to all their characters, and
 * below it a sideways row of cards, left out when there are none. The section catches clicks in
 * the capture phase, so `onOpen` runs before the button or a card handles the tap, and neither has
 * to call it.
 */
import { BotInfoSearchPageCard } from '../../../characters'
import { t } from '../../../i18n'
import { shortCount } from '../../../models'
import { open } from '../../../navigation'
import { Avatar, Icon, MatchTextView } from '../../../ui'
import type { FoundCreator } from './SearchResults'

interface Props {
  /**
   * `user` fills the button and the route's arguments. `bots` become the cards, keyed by `userId`,
   * which therefore has to be unique within a creator.
   */
  creator: FoundCreator
  /**
   * Matched against the creator's name only; the cards don't receive it.
   */
  keyword: string
  /** Called before the creator or a character opens. */
  onOpen: () => void
}

/** A creator with their characters. */
export const SearchCreatorInfoCard = ({ creator: { user, bots }, keyword, onOpen }: Props) => (
  <section className="py-12" onClickCapture={onOpen}>
    <button
      type="button"
      onClick={() =>
        open('/allBotByCreator', { from: 'creator_search', creatorId: user.userId, creatorName: user.name })
      }
      className="flex w-full items-center gap-12 text-left transition active:scale-96"
    >
      <Avatar src={user.avatar} size={52} />
      <span className="min-w-0">
        <span className="block truncate text-16 font-medium">
          <MatchTextView text={user.name} keyword={keyword} />
        </span>
        <span className="block truncate text-12 text-white/50">
          {shortCount(user.follower)} {t('followers')} · {user.characterCnt} {t('characters')}
        </span>
      </span>
      <Icon name="chevron-right" size={20} className="ml-auto text-white/50" />
    </button>
    {bots.length > 0 && (
      <div className="-mx-16 flex gap-8 overflow-x-auto overscroll-x-contain px-16 pt-12">
        {bots.map(bot => (
          <BotInfoSearchPageCard
            key={bot.userId}
            bot={bot}
            place={{ from: 'creator_search' }}
            className="h-123 w-93"
            plain
          />
        ))}
      </div>
    )}
  </section>
)
