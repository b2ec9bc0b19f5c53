/*
 * Draws the people the user follows, or the user's followers, under two tabs. Rows open the
 * person's page or toggle following; the new state comes back through the logic, which updates its
 * lists. An empty list offers a way on, which differs by tab: creating a character for followers,
 * finding creators for following.
 */
import { observer } from 'mobx-react-lite'
import { t } from '../../../i18n'
import type { SimpleUserInfo } from '../../../models'
import { open, page } from '../../../navigation'
import { Button, CustomPagedListView, Notice, Screen, Tabs } from '../../../ui'
import { FollowerListLogic } from './FollowerListLogic'
import { toggleFollow } from './follows'
import { PersonRow } from './PersonRow'

/**
 * Sent along by the rows; the buttons of the empty lists name their own origin instead.
 */
const from = 'follow_list'

export default page(FollowerListLogic, ({ logic }) => {
  const { type, lists } = logic
  const labels = { following: t('following'), followers: t('followers') }
  // The key gives each tab a new `Screen`, so state inside it starts afresh.
  return (
    <Screen
      key={type}
      top={<Tabs labels={labels} selected={type} onSelect={logic.show} className="shrink-0 px-16" />}
      onRefresh={lists[type].refresh}
    >
      <CustomPagedListView
        list={lists[type]}
        row={who => <Person who={who} />}
        empty={
          type === 'followers' ? (
            <Notice
              icon="users"
              title={t('noFollowersYet')}
              action={t('createCharacter')}
              onAction={() => open('/createBot', { from: 'followers_list' })}
              className="py-80"
            />
          ) : (
            <Notice
              icon="users"
              title={t('nothingHere')}
              action={t('discoverCreators')}
              onAction={() => open('/creatorRank', { from: 'following_list' })}
              className="py-80"
            />
          )
        }
      />
    </Screen>
  )
})

/**
 * The button's label shows the present state, and a tap reverses it.
 */
const Person = observer(({ who }: { who: SimpleUserInfo }) => (
  <PersonRow
    avatar={who.avatar}
    name={who.name}
    about={who.bio}
    level={who.creatorLevel.level}
    onTap={() => open('/allBotByCreator', { from, creatorId: who.userId, creatorName: who.name })}
  >
    <Button kind="quiet" onClick={() => toggleFollow(who, from)} className="h-36! px-16! text-14!">
      {t(who.followed ? 'followingThem' : 'follow')}
    </Button>
  </PersonRow>
))
