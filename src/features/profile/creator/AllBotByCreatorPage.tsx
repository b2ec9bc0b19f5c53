/*
 * Draws a creator's page in three parts: a blurred cover behind everything, a header about the
 * person, and the tabs with their lists. All of them read the same logic, and taps go back to its
 * methods, which change the state and so cause the next drawing. A block in either direction takes
 * away the cover and the tabs and puts a notice in their place, while the header stays with less
 * in it. Until the service has answered, figures and the menu are absent, and following and
 * rewarding are disabled.
 */
import { observer } from 'mobx-react-lite'
import type { RefCallback } from 'react'
import { BotInfoCard, CollectionCard, CollectionShape, LevelBadge } from '../../../characters'
import { t } from '../../../i18n'
import { hueStyle, Picture } from '../../../media'
import { coverUrl } from '../../../models'
import { open, page } from '../../../navigation'
import { writeStory } from '../../../stories'
import {
  Avatar,
  Button,
  CustomPagedGridView,
  CustomPagedListView,
  IconButton,
  Notice,
  ScrollArea,
  Tabs,
  TopBar,
  useIsSeen,
  WordChip,
} from '../../../ui'
import { creatorLevels } from '../../../wallet'
import { Count } from '../Count'
import { AllBotByCreatorLogic } from './AllBotByCreatorLogic'

type Props = { logic: AllBotByCreatorLogic }

export default page(AllBotByCreatorLogic, ({ logic }) => {
  // `isBlocked` is true for a block in either direction, but only the user's own can be lifted
  // here. If both have blocked each other, the notice first says that the user did it and offers
  // to unblock; after that, `isBlocked` is still true and the notice changes to the other text,
  // with no button.
  const { creator, isBlocked, isKnown, shown } = logic
  // `name` is a ref callback that goes down to the heading in `Header`, and `isNameSeen` tells
  // whether that heading is in view. The title in the top bar is transparent while it is, so that
  // the name isn't shown twice, and fades in when the heading scrolls away.
  const [name, isNameSeen] = useIsSeen()
  // Gives the page its cover and hue. It follows the chosen kind and not the tab: the stories and
  // collections keep the light of the first character in `shown`, and a change from 'public' to
  // 'featured' may change it. While blocked, or before that list has items, it is undefined; then
  // no cover is drawn and `hueStyle` gets an empty address.
  const first = isBlocked ? undefined : shown.items[0]
  return (
    <div className="veil-hue relative h-full" style={hueStyle(first?.backgroundThumbnailUrl ?? '')}>
      {first && <Cover src={coverUrl(first)} />}
      <div className="relative flex h-full flex-col pt-[max(env(safe-area-inset-top),0.5rem)]">
        <TopBar
          title={<span className={`block truncate transition ${isNameSeen ? 'opacity-0' : ''}`}>{creator.name}</span>}
          actions={isKnown && <IconButton name="ellipsis" label={t('more')} onClick={logic.onTapMore} />}
        />
        <main className="fade-top min-h-0 flex-1">
          <ScrollArea onRefresh={logic.refresh} className="px-16 pb-40">
            <Header logic={logic} nameRef={name} />
            {isBlocked ? (
              <Notice
                icon="ban"
                text={t(creator.isBlockerUser ? 'youBlockedThisUser' : 'blockedByThisUser')}
                action={creator.isBlockerUser ? t('unblock') : undefined}
                onAction={logic.unblock}
                className="py-64"
              />
            ) : (
              <Content logic={logic} />
            )}
          </ScrollArea>
        </main>
      </div>
    </div>
  )
})

/**
 * The part below the header, drawn only when nobody is blocked. It is an observer of its own, so
 * that a change of tab or list draws this part again through what it reads itself. One list is
 * mounted at a time, so leaving a tab unmounts its view, while the items stay in the logic's
 * controllers.
 */
const Content = observer(({ logic }: Props) => {
  // `kind` is also the `key` of the character grid: React then builds a new grid when the user
  // changes between featured and public, instead of handing another list to the old one. The two
  // chips appear only if there are featured characters, as there is nothing to choose otherwise.
  // `isSelf` decides whether an empty list offers to create something or just says that it is
  // empty.
  const { tab, kind, shown, stories, collections, creator, isSelf } = logic
  return (
    <>
      <div className="flex items-center pb-8">
        <Tabs
          labels={{ character: t('characters'), story: t('stories'), collection: t('collections') }}
          selected={tab}
          onSelect={logic.show}
          className="flex-1"
        />
        {isSelf && tab === 'collection' && (
          <>
            <IconButton
              name="search"
              size={22}
              label={t('searchCollections')}
              onClick={() => open('/collectionSearch')}
            />
            <IconButton name="plus" label={t('createCollection')} onClick={logic.createCollection} className="-mr-12" />
          </>
        )}
      </div>
      {tab === 'story' && (
        <CustomPagedGridView
          key="stories"
          list={stories}
          card={(bot, index) => <BotInfoCard bot={bot} place={{ from: 'all_stories_by_creator', index }} />}
          empty={
            <Notice
              icon="book-open"
              title={t(isSelf ? 'noStoriesCreated' : 'noResultsFound')}
              action={isSelf ? t('createStory') : undefined}
              onAction={() => writeStory('creator_page')}
              className="py-64"
            />
          }
        />
      )}
      {tab === 'character' && logic.featured.items.length > 0 && (
        <div className="flex gap-8 pb-16">
          <WordChip label={t('featured')} chosen={kind === 'featured'} onClick={() => logic.onTapKind('featured')} />
          <WordChip label={t('public')} chosen={kind === 'public'} onClick={() => logic.onTapKind('public')} />
        </div>
      )}
      {tab === 'character' && (
        <CustomPagedGridView
          key={kind}
          list={shown}
          card={(bot, index) => <BotInfoCard bot={bot} place={{ from: 'all_bots_by_creator', index }} />}
          empty={
            <Notice
              icon="users"
              title={t('noCharactersYet')}
              action={isSelf ? t('createCharacter') : undefined}
              onAction={() => open('/createBot', { from: 'creator_page' })}
              className="py-64"
            />
          }
        />
      )}
      {tab === 'collection' && (
        <CustomPagedListView
          key="collections"
          list={collections}
          shape={<CollectionShape />}
          row={collection => (
            <CollectionCard collection={collection} creatorId={creator.userId} from="creator_profile" />
          )}
          empty={
            <Notice
              icon="folder-heart"
              title={t('noCollectionYet')}
              action={isSelf ? t('createCollection') : undefined}
              onAction={logic.createCollection}
              className="py-64"
            />
          }
        />
      )}
    </>
  )
})

/** Gives the page the light of the creator's first character. */
const Cover = ({ src }: { src: string }) => (
  <div className="absolute inset-x-0 top-0 h-320 overflow-hidden mask-b-from-0% opacity-64 [animation:appear_300ms_var(--ease-out)]">
    <div className="size-full scale-125 blur-2xl">
      <Picture src={src} className="object-cover object-top" />
    </div>
  </div>
)

/**
 * Stays visible during a block, but then without the bio and without the buttons to follow and
 * reward. `nameRef` must sit on the heading, since the title in the top bar depends on whether
 * that is in view.
 */
const Header = observer(({ logic, nameRef }: Props & { nameRef: RefCallback<HTMLElement> }) => {
  // `isKnown` keeps the first zeros of `follower` and `total` from being shown as real figures;
  // the row has a minimum height meanwhile. Follower figures can be tapped only on the user's own
  // page. The bio is trimmed before the test, so one of nothing but spaces takes no room.
  const { creator, isSelf, isBlocked, isKnown, total } = logic
  return (
    <header className="pt-24 pb-24">
      <div className="flex items-center gap-16">
        <button
          type="button"
          aria-label={t('photo')}
          onClick={logic.onTapAvatar}
          className="shrink-0 rounded-full transition active:scale-96"
        >
          <Avatar src={creator.avatar} size={72} frame={creatorLevels().frameOf(creator.creatorLevel.level)} />
        </button>
        <div className="min-w-0 flex-1">
          <h2 ref={nameRef} className="line-clamp-2 text-20 font-bold">
            {creator.name} <LevelBadge level={creator.creatorLevel.level} className="align-middle" />
          </h2>
          <p className="flex min-h-20 flex-wrap gap-x-16 text-14 text-white/64">
            {isKnown && (
              <>
                {isSelf ? (
                  <button
                    type="button"
                    onClick={() => open('/followerList', { type: 'followers' })}
                    className="tap relative"
                  >
                    <Count value={creator.follower} label={t('followers')} />
                  </button>
                ) : (
                  <Count value={creator.follower} label={t('followers')} />
                )}
                <Count value={total} label={t('characters')} />
              </>
            )}
          </p>
        </div>
      </div>
      {!isBlocked && creator.bio.trim() && (
        <p dir="auto" className="pt-16 text-14 whitespace-pre-line text-white/80">
          {creator.bio.trim()}
        </p>
      )}
      {isSelf && (
        <Button kind="quiet" onClick={() => open('/editProfile')} className="mt-20 w-full">
          {t('editProfile')}
        </Button>
      )}
      {!isSelf && !isBlocked && (
        <div className="flex gap-12 pt-20">
          <Button
            kind={creator.followed ? 'quiet' : 'accent'}
            disabled={!isKnown}
            onClick={logic.onTapFollow}
            className="flex-1"
          >
            {t(creator.followed ? 'followingThem' : 'follow')}
          </Button>
          <IconButton
            name="gift"
            size={22}
            label={t('giveAReward')}
            disabled={!isKnown}
            onClick={logic.giveReward}
            className="size-48! bg-white/10"
          />
        </div>
      )}
    </header>
  )
})
