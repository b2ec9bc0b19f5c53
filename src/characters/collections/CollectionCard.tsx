/*
 * Draws a collection as a header that opens its page, above a sideways row of its characters. The
 * header and the characters are separate buttons, so a tap on a character opens that one and not
 * the collection. Each kind of tap is reported under its own event.
 */
import { track } from '../../common/track'
import { t } from '../../i18n'
import type { CreatorCollectionModel } from '../../models'
import { open } from '../../navigation'
import { Icon, MatchTextView } from '../../ui'
import { BotInfoSearchPageCard } from '../cards/BotInfoSearchPageCard'

interface Props {
  collection: CreatorCollectionModel
  creatorId: string
  /** The place where it is shown, by its name in events. */
  from: string
  /** Highlighted in the title. */
  keyword?: string
}

/** A collection with its first characters. */
export function CollectionCard({ collection, creatorId, from, keyword }: Props) {
  // The count may be larger than the list, which holds just the characters to show here. A count
  // of 0 gives way to the length of the list, so 0 with 3 characters reads as 3.
  const { collectionId, title, characterCount, characters } = collection
  // Hands over the whole collection, so the page has it from the start.
  const show = () => {
    track('CollectionItemClick', { collection_id: collectionId, from, creator_id: creatorId })
    void open('/collectionDetail', { collection, creatorId })
  }
  return (
    <article className="mb-12 rounded-16 bg-raised py-16">
      <button
        type="button"
        onClick={show}
        className="flex w-full items-center gap-8 px-16 text-left transition active:scale-96"
      >
        <span className="min-w-0 flex-1">
          <span className="line-clamp-2 text-18 font-bold">
            <MatchTextView text={title} keyword={keyword} />
          </span>
          <span className="mt-2 flex items-center gap-4 text-12 text-white/50">
            {t('charactersCount', characterCount || characters.length)}
            {!collection.public && (
              <>
                <span>·</span>
                <Icon name="lock" size={12} />
                {t('private')}
              </>
            )}
          </span>
        </span>
        <Icon name="chevron-right" size={20} className="text-white/64" />
      </button>
      {characters.length > 0 && (
        <div className="flex gap-8 overflow-x-auto overscroll-x-contain px-16 pt-12">
          {characters.map((bot, index) => (
            <BotInfoSearchPageCard
              key={bot.userId}
              bot={bot}
              place={{ from: 'collection', index, collection_id: collectionId }}
              plain
              className="h-136 w-102"
            />
          ))}
        </div>
      )}
    </article>
  )
}
