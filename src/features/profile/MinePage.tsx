/*
 * Draws the user's own page from MineLogic: a header with avatar, name and level, the allowance, a
 * way to the creator center, and tabs with one list beneath. Taps either go to the logic or open
 * another page directly. The profile data comes straight from userManager, not through the logic,
 * while the rows look up their character in the shared characters() first.
 */
import { observer } from 'mobx-react-lite'
import type { Ref } from 'react'
import { CharacterRow, characters, LevelBadge } from '../../characters'
import { rich, t } from '../../i18n'
import { displayName, type UserModel } from '../../models'
import { open, page, tabWanted } from '../../navigation'
import { userManager } from '../../session'
import { OwnStoriesView, WorldRows } from '../../stories'
import {
  Avatar,
  CustomPagedListView,
  Entry,
  Icon,
  IconButton,
  NewDot,
  Notice,
  RowGroup,
  RowShape,
  Screen,
  Tabs,
  useIsSeen,
} from '../../ui'
import { creatorLevels } from '../../wallet'
import { AllowanceRow } from './AllowanceRow'
import { Count } from './Count'
import { MineLogic, type MineTab } from './MineLogic'
import { OwnCharactersView } from './OwnCharactersView'

/**
 * The selected tab is logic.tab, not the raw choice in opened. Until a tap or an event sets that,
 * the tab is liked while the user has neither characters nor drafts, and characters as soon as
 * there is one, so the list below can switch without a tap.
 */
export default page(MineLogic, ({ logic }) => {
  // Lets the small title take over from the large one: it stays transparent while ProfileHeader,
  // which gets this ref, is in view.
  const [header, isHeaderSeen] = useIsSeen()
  return (
    <Screen
      title={<SmallHeader visible={!isHeaderSeen} />}
      actions={
        <>
          <IconButton name="pencil" size={22} label={t('editProfile')} onClick={() => open('/editProfile')} />
          <IconButton name="settings" label={t('settings')} onClick={() => open('/setting')} />
        </>
      }
      onRefresh={logic.refresh}
    >
      <ProfileHeader ref={header} />
      <AllowanceRow />
      <RowGroup className="py-0!">
        <Entry
          icon="crown"
          label={t('creatorCenter')}
          value={<NewDot kind="creator_score_details" />}
          onClick={logic.openCreatorCenter}
        />
      </RowGroup>
      <Tabs
        labels={{ characters: t('characters'), stories: t('stories'), worlds: t('world'), liked: t('liked') }}
        selected={logic.tab}
        onSelect={logic.onTapTab}
        className="pt-16 pb-4 box-content"
      />
      {lists[logic.tab](logic)}
    </Screen>
  )
})

/**
 * Keyed by MineTab, so a new tab doesn't compile until it has a list here. Only the entry of the
 * selected tab is called, so the other lists aren't rendered.
 */
const lists: Record<MineTab, (logic: MineLogic) => React.ReactNode> = {
  characters: ({ own }) => <OwnCharactersView own={own} />,
  stories: ({ stories }) => <OwnStoriesView stories={stories} />,
  worlds: ({ worlds }) => <WorldRows worlds={worlds} />,
  // removeLiked can be taken off the logic like this because MineLogic binds its methods. It asks
  // for confirmation first. The row then goes because followLike hears of the change, not through
  // anything in this view.
  liked: ({ liked, removeLiked }) => (
    <CustomPagedListView
      list={liked}
      shape={<RowShape square />}
      row={bot => <LikedRow bot={bot} onRemove={removeLiked} />}
      empty={
        <Notice
          icon="heart"
          action={t('explore')}
          onAction={() => tabWanted.emit('search')}
          text={rich('tapCharactersToSave', <Icon name="heart" size={16} fill className="inline align-text-bottom" />)}
          className="py-64"
        />
      }
    />
  ),
}

/** The page's title, visible once the large header has scrolled away. */
const SmallHeader = observer(({ visible }: { visible: boolean }) => (
  <span className={`flex items-center gap-8 transition ${visible ? '' : 'opacity-0'}`}>
    <Avatar src={userManager.user.avatarUrl} size={32} />
    <span className="truncate">{userManager.user.name}</span>
  </span>
))

/**
 * The avatar, the name and the arrow all open the same page, so the avatar's button is hidden from
 * screen readers and skipped by the Tab key. The ref has to end up on the header element, since
 * the page watches it to decide when the small title shows.
 */
const ProfileHeader = observer(({ ref }: { ref: Ref<HTMLElement> }) => {
  // Read inside the observer, so that the header follows changes to the user, such as those after
  // logic.refresh.
  const { userId, name, avatarUrl, followee, follower, creatorLevel } = userManager.user
  const openOwnPage = () => open('/allBotByCreator', { from: 'mine', creatorId: userId, creatorName: name })
  return (
    <header ref={ref} className="flex items-center gap-12 pt-8">
      <button
        type="button"
        aria-hidden
        tabIndex={-1}
        onClick={openOwnPage}
        className="rounded-full transition active:scale-96"
      >
        <Avatar src={avatarUrl} size={56} frame={creatorLevels().frameOf(creatorLevel.level)} />
      </button>
      <div className="min-w-0 flex-1">
        <div className="flex items-center gap-8">
          <button type="button" onClick={openOwnPage} className="truncate text-20 font-bold">
            {name}
          </button>
          {creatorLevel.level && (
            <button
              type="button"
              onClick={() => open('/creatorLevelCenter', { from: 'mine' })}
              className="tap relative flex shrink-0 transition active:scale-96"
            >
              <LevelBadge level={creatorLevel.level} />
            </button>
          )}
        </div>
        <p className="flex flex-wrap gap-x-16 text-14 text-white/64">
          <Follows type="following" value={followee} />
          <Follows type="followers" value={follower} />
        </p>
      </div>
      <IconButton name="chevron-right" label={t('profile')} onClick={openOwnPage} className="-mr-12" />
    </header>
  )
})

/**
 * The type is both the argument of the route and the key of the translated label, so a new value
 * needs both. A negative value shows as 0, since Count clamps it.
 */
const Follows = ({ type, value }: { type: 'following' | 'followers'; value: number }) => (
  <button type="button" onClick={() => open('/followerList', { type })} className="tap relative">
    <Count value={value} label={t(type)} />
  </button>
)

interface RowProps {
  bot: UserModel
  /**
   * Gets the character that the row shows, which may be another object than bot.
   */
  onRemove: (bot: UserModel) => unknown
}

const LikedRow = observer(({ bot, onRemove }: RowProps) => {
  // The entry in the shared characters() wins over the one that the list was filled with. If there
  // is none, the list's own is used.
  const character = characters().get(bot.userId) ?? bot
  return (
    <CharacterRow
      character={character}
      name={displayName(character)}
      from="mine_liked"
      action={
        <IconButton
          name="heart"
          size={22}
          stroke={0}
          fill
          label={t('remove')}
          onClick={() => onRemove(character)}
          className="-mr-12"
        />
      }
    />
  )
})
