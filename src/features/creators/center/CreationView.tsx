/*
 * Shows what the user has made, as one of three segments: characters, stories or collections.
 * Creations holds the chosen segment, the filter and the paged lists; the chips and buttons here
 * call its methods, and the observers redraw from it. The buttons beside the chips depend on the
 * segment: a filter for characters, search and creation for collections.
 */
import { observer } from 'mobx-react-lite'
import { BotInfoCard, CollectionCard, CollectionShape, openProfile } from '../../../characters'
import { t } from '../../../i18n'
import type { UserModel } from '../../../models'
import { open } from '../../../navigation'
import { userManager } from '../../../session'
import { DraftsBanner, OwnStoriesView } from '../../../stories'
import { CustomPagedGridView, CustomPagedListView, IconButton, Notice, WordChip } from '../../../ui'
import type { Creations, Segment } from './Creations'
import { showCharacterFilter } from './showCharacterFilter'

type Props = { creations: Creations }

/** All that the user has made. */
export const CreationView = observer(({ creations }: Props) => {
  const { segment, kind } = creations
  return (
    <>
      <nav className="flex items-center gap-8 pb-8">
        {(['characters', 'stories', 'collections'] as const).map(shown => (
          <WordChip
            key={shown}
            label={t(shown)}
            chosen={shown === segment}
            onClick={() => creations.showSegment(shown)}
          />
        ))}
        <span className="flex-1" />
        {segment === 'characters' && (
          <IconButton
            name="list-filter"
            size={22}
            label={t('filters')}
            onClick={() => showCharacterFilter(creations)}
            className={`-mr-12 ${kind === 'all' ? '' : 'text-bright'}`}
          />
        )}
        {segment === 'collections' && (
          <>
            <IconButton
              name="search"
              size={22}
              label={t('searchCollections')}
              onClick={() => open('/collectionSearch')}
            />
            <IconButton
              name="plus"
              label={t('createCollection')}
              onClick={creations.createCollection}
              className="-mr-12"
            />
          </>
        )}
      </nav>
      {lists[segment](creations)}
    </>
  )
})

/**
 * Plain functions rather than components: CreationView calls the one for its segment while
 * rendering, so what they read from creations is observed there. The Record type demands an entry
 * for every segment.
 */
const lists: Record<Segment, (creations: Creations) => React.ReactNode> = {
  // A new kind or order changes the key, for example from 'all latestUpdate' to 'public
  // latestUpdate'. React then builds the grid afresh, and nothing it held for the former list
  // carries over.
  characters: creations => <Characters key={`${creations.kind} ${creations.order}`} creations={creations} />,
  stories: ({ stories }) => <OwnStoriesView stories={stories} />,
  // Taking createCollection out of the object works only because Creations binds its methods.
  collections: ({ collections, createCollection }) => (
    <CustomPagedListView
      list={collections}
      shape={<CollectionShape />}
      row={collection => (
        <CollectionCard collection={collection} creatorId={userManager.user.userId} from="creator_center" />
      )}
      empty={
        <Notice
          icon="folder-heart"
          title={t('noCollectionYet')}
          action={t('createCollection')}
          onAction={createCollection}
          className="py-64"
        />
      }
    />
  ),
}

/**
 * Drafts have no visibility yet, so their banner stands only above the unfiltered list. Its
 * wrapper hides when the banner renders nothing, or its padding would leave a gap.
 */
const Characters = observer(({ creations }: Props) => (
  <>
    {creations.kind === 'all' && (
      <div className="pb-12 empty:hidden">
        <DraftsBanner onClick={() => open('/editDraft', { from: 'creator_center' })} />
      </div>
    )}
    <CustomPagedGridView
      list={creations.characters}
      card={(bot, index) => <BotInfoCard bot={bot} place={{ from: 'creator_center', index }} openAs={openOwn} />}
      empty={
        <Notice
          icon="drama"
          text={t(hints[creations.kind])}
          action={t('createCharacter')}
          onAction={creations.create}
          className="py-64"
        />
      }
    />
  </>
))

/** How a character does, and what can be changed or submitted, stands in their profile. */
const openOwn = (bot: UserModel) => openProfile(bot, 'creator_center')

/**
 * Texts for an empty list. Every kind needs one, since the chosen kind is the key.
 */
const hints = {
  all: 'createFirstCharacter',
  featured: 'createToBeFound',
  public: 'createToBeFound',
  unlisted: 'unlistedCharactersHint',
  private: 'privateCharactersHint',
} as const
