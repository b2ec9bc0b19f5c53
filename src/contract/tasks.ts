import { flag, list, maybe, type RecordOf, record, text, whole } from '../common/record'
import { operationID, post } from './request'

/** `jumpTo` says where the task is done. */
const TaskConfigModel = record({ jumpTo: text(), requiredCount: whole(1), maxClaimCount: whole(1) })

export const TaskStatus = { open: 0, claimable: 1, finished: 2 } as const

/** Something that earns gems. */
export const TaskItemModel = record({
  taskId: text(),
  title: text(),
  gems: whole(),
  status: whole(),
  progress: whole(),
  claimableCount: whole(),
  claimedCount: whole(),
  taskConfig: TaskConfigModel,
})
export type TaskItemModel = RecordOf<typeof TaskItemModel>

export const CheckInStatus = { ahead: 0, done: 1, today: 2 } as const

export const CheckInModel = record({
  /** The last day that was checked in, from 1 to 7. */
  streak: whole(),
  todayClaimed: flag(),
  days: list(record({ day: whole(), gems: whole(), status: whole() })),
})
export type CheckInModel = RecordOf<typeof CheckInModel>

export const TaskListDataModel = record({
  dailyTasks: list(TaskItemModel),
  newbieTasks: list(TaskItemModel),
  checkIn: maybe(CheckInModel),
  /** For each notice that is watched. */
  noticeGems: whole(),
  rules: list(record({ title: text(), desc: text() })),
  /** The user has other things on their mind: nothing should remind them of gems today. */
  isQuiet: flag(),
})
export type TaskListDataModel = RecordOf<typeof TaskListDataModel>

export const getTaskList = post('/task/list', { operationID }, TaskListDataModel)
/** A repeated claim answers as the first one, and gives nothing more. */
export const claimTask = post(
  '/task/claim',
  { operationID, taskId: text() },
  record({ balance: maybe(whole()), gems: whole() }),
)
export const checkIn = post(
  '/task/check-in',
  { operationID },
  record({ gems: whole(), balance: maybe(whole()), streak: whole(), expireDays: whole() }),
)

/** Gives gems for a notice that was watched. `eventId` stands for this one time, however often the claim is sent. */
export const claimAdGems = post(
  '/user/gems/ad/claim',
  { operationID, eventId: text(), networkName: text(), revenue: text(), scene: text() },
  record({
    grantGems: whole(),
    expireDays: whole(),
    gemsAdsRemainCount: whole(),
    adsNextResetCountdown: maybe(whole()),
    gems: maybe(whole()),
  }),
)
