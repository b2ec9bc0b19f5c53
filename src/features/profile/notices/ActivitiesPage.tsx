/*
 * Draws the page with two tabs, one for what others did and one for new followers. The logic holds
 * the chosen tab, the filter and both paged lists; this code turns them into rows and sends taps
 * back. A tap on an activity goes where `targetOf` says, while a follower's row opens that
 * person's page and carries a follow button.
 */
import { observer } from 'mobx-react-lite'
import { serviceTime } from '../../../common/serviceTime'
import { timeAgoShort } from '../../../common/timeAgoShort'
import { t, translated } from '../../../i18n'
import { Picture } from '../../../media'
import type { NotificationModel } from '../../../models'
import { open, page } from '../../../navigation'
import { Avatar, Button, CustomPagedListView, IconButton, Notice, Screen, Tabs } from '../../../ui'
import { PersonRow } from '../people/PersonRow'
import { ActivitiesPageLogic } from './ActivitiesPageLogic'
import { targetOf } from './openNotice'

export default page(ActivitiesPageLogic, ({ logic }) => {
  // The methods can be taken off the logic like this because it binds them to itself.
  const { type, list, filter, activities, followers, onTapFollowButton } = logic
  const labels = { activities: t('activities'), followers: t('newFollowers') }
  // The key makes React build a new `Screen` for each tab, so state inside it does not carry over.
  // The filter button belongs to activities and is marked as chosen for anything but 'activities',
  // which stands for all.
  return (
    <Screen
      key={type}
      actions={
        type === 'activities' && (
          <IconButton
            name="list-filter"
            label={t('filters')}
            onClick={logic.chooseFilter}
            chosen={filter !== 'activities'}
          />
        )
      }
      top={<Tabs labels={labels} selected={type} onSelect={logic.showType} className="shrink-0 px-16" />}
      onRefresh={() => list.refresh()}
    >
      {type === 'activities' ? (
        <CustomPagedListView
          list={activities}
          row={notice => <Activity notice={notice} />}
          empty={<Notice icon="heart" title={t('nothingHere')} className="py-80" />}
        />
      ) : (
        <CustomPagedListView
          list={followers}
          row={notice => <Follower notice={notice} onFollow={() => onTapFollowButton(notice)} />}
          empty={<Notice icon="users" title={t('noFollowersYet')} className="py-80" />}
        />
      )}
    </Screen>
  )
})

const ageOf = ({ sendTime }: NotificationModel) => timeAgoShort(sendTime * 1000, serviceTime())

const Activity = observer(({ notice }: { notice: NotificationModel }) => {
  const { userAvatar, userName, body, image } = notice.data
  // Null when the notice leads nowhere; the button is then disabled.
  const openTarget = targetOf(notice)
  const text = translated(body)
  // With a user name, asterisks mark what is set in bold: '*Ann* likes this' splits into '', 'Ann'
  // and ' likes this', and the odd index 1 becomes bold. Without a name the text stays whole,
  // asterisks included.
  const parts = userName ? text.split('*') : [text]
  return (
    <button
      type="button"
      disabled={!openTarget}
      onClick={() => openTarget?.()}
      className="flex w-full items-center gap-12 py-12 text-left transition enabled:active:scale-96"
    >
      <Avatar src={userAvatar} size={48} />
      <span dir="auto" className="line-clamp-4 min-w-0 flex-1 text-14 wrap-anywhere text-white/64">
        {parts.map((part, i) =>
          i % 2 ? (
            <b key={i} className="font-medium text-white">
              {part}
            </b>
          ) : (
            part
          ),
        )}{' '}
        <span className="text-12 text-white/50">{ageOf(notice)}</span>
      </span>
      {image && (
        <span className="size-48 shrink-0 overflow-hidden rounded-12 bg-white/5">
          <Picture src={image} />
        </span>
      )}
    </button>
  )
})

function Follower({ notice, onFollow }: { notice: NotificationModel; onFollow: () => unknown }) {
  // The name and the follow state stand on the notice itself, the id and pictures in its `data`.
  // When the follow state changes, the logic puts a changed copy of the notice into the list, and
  // the label follows from that.
  const { followerName, followed, data } = notice
  return (
    <PersonRow
      avatar={data.userAvatar || data.image}
      name={followerName}
      about={ageOf(notice)}
      onTap={() =>
        open('/allBotByCreator', { from: 'new_followers_list', creatorId: data.followerId, creatorName: followerName })
      }
    >
      <Button kind="quiet" onClick={onFollow} className="min-h-36! px-16! text-14!">
        {t(followed ? 'followingThem' : 'follow')}
      </Button>
    </PersonRow>
  )
}
