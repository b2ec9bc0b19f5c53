/*
 * Keeps the state behind the activities page: the open tab, the filter and a paged list for each
 * tab. Activities load through `noticePage` with the current filter and are marked as seen as they
 * arrive; followers come from their own request. Follow changes from anywhere reach the follower
 * list through `followChanged`, until `gone` ends the subscription.
 */
import { makeAutoObservable } from 'mobx'
import { ask } from '../../../api'
import { listNewFollowers } from '../../../contract'
import { t } from '../../../i18n'
import { activities, type NoticePlace, noticePage } from '../../../messaging'
import { type NotificationModel, SimpleUserInfo } from '../../../models'
import { CustomPagingController } from '../../../ui'
import { followChanged, toggleFollow } from '../people/follows'
import { askForFilter } from './askForFilter'

declare module '../../../navigation' {
  interface Routes {
    '/activitiesList': undefined
  }
}

type Filter = 'activities' | 'likes' | 'comments' | 'characterUpdates'

/**
 * A function, so that `t` runs when the user is asked and not when the module loads.
 */
const filterLabels = (): Record<Filter, string> => ({
  activities: t('all'),
  likes: t('likes'),
  comments: t('comments'),
  characterUpdates: t('characterUpdates'),
})

export type ActivitiesPageType = 'activities' | 'followers'

/** What others did that concerns the user, and who follows them now. */
export class ActivitiesPageLogic {
  type: ActivitiesPageType = 'activities'
  filter: Filter = 'activities'
  readonly activities: CustomPagingController<NotificationModel, NoticePlace>
  readonly followers: CustomPagingController<NotificationModel>

  constructor(_: undefined, gone: AbortSignal) {
    const feed = activities()
    feed.markSeen()
    void feed.refresh()
    const id = (notice: NotificationModel) => String(notice.id)
    this.activities = new CustomPagingController(
      async (next, signal) => {
        const page = await noticePage(this.filter, next, signal)
        // A failed load has no `items`, and one that was called off should not count as seen.
        if ('items' in page && !signal.aborted) feed.markSeen(page.items)
        return page
      },
      gone,
      { id },
    )
    this.followers = new CustomPagingController(loadFollowers, gone, { id })
    // The two controllers are left out, as they are objects with a state of their own. `autoBind`
    // lets the page pass methods on as bare callbacks.
    makeAutoObservable(this, { activities: false, followers: false }, { autoBind: true })
    followChanged.on(({ userId, followed }) => {
      // Makes a copy with the new state for the matching follower and keeps the other notices as
      // they are.
      const change = (notice: NotificationModel) =>
        notice.data.followerId === userId ? { ...notice, followed } : notice
      this.followers.change(notices => notices.map(change))
    }, gone)
  }

  get list() {
    return this.type === 'activities' ? this.activities : this.followers
  }

  showType(type: ActivitiesPageType) {
    this.type = type
  }

  async chooseFilter() {
    const filter = await askForFilter(filterLabels(), this.filter)
    if (filter) this.showFilter(filter)
  }

  showFilter(filter: Filter) {
    if (filter === this.filter) return
    // Must be set before the restart, because the loader reads `this.filter` when it asks for a
    // page.
    this.filter = filter
    void this.activities.restart()
  }

  /**
   * Does not touch the list itself; the row changes when `followChanged` reports the result.
   */
  onTapFollowButton({ data, followed, followerName }: NotificationModel) {
    const who = SimpleUserInfo.make({ userId: data.followerId, name: followerName, followed })
    return toggleFollow(who, 'new_followers_list')
  }
}

async function loadFollowers(lastUserRecordId = -1, signal: AbortSignal) {
  const answer = await ask(listNewFollowers, { lastUserRecordId, pageSize: 20 }, { signal })
  if (!answer.result) return answer
  // A missing or zero id becomes null, which ends the list. The first page is asked for with -1.
  return { items: answer.data.record, next: answer.data.lastUserRecordId || null }
}
