import { BotInfoSearchPageCard } from '../../../characters'
import { t } from '../../../i18n'
import { shortCount } from '../../../models'
import { Avatar, MatchTextView } from '../../../ui'
import type { FoundCreator } from './SearchResults'

interface Props {
  creator: FoundCreator
  keyword: string
}

/** A creator with their characters. */
export const SearchCreatorInfoCard = ({ creator: { user, bots }, keyword }: Props) => (
  <section className="py-12">
    <header className="flex items-center gap-12">
      <Avatar src={user.avatar} size={52} />
      <div className="min-w-0">
        <h2 className="truncate text-16 font-medium">
          <MatchTextView text={user.name} keyword={keyword} />
        </h2>
        <p className="truncate text-12 text-white/50">
          {shortCount(user.follower)} {t('followers')} · {user.characterCnt} {t('characters')}
        </p>
      </div>
    </header>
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
