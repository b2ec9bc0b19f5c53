import { CheckInStatus, checkIn, claimAdGems, claimTask, getTaskList, TaskStatus } from '../../src/contract'
import { en } from '../../src/i18n/en'
import { midnight } from '../accounts/days'
import { noticeGems } from '../accounts/WatchedNotices'
import type { Parts } from '../parts'
import type { Api } from '../requests/Api'
import { Refusal, Refused } from '../requests/envelope'
import { CheckIns } from './CheckIns'
import { dailyTasks, newbieTasks, rules } from './tasks'

export function taskPaths(api: Api, parts: Parts) {
  const { gems, watchedNotices, careDays, clock } = parts
  const checkIns = new CheckIns(gems, clock)

  /** Its booking. Daily tasks have another one each day. */
  const claimOf = (taskId: string) =>
    dailyTasks.some(task => task.taskId === taskId) ? `task ${taskId} ${midnight(clock())}` : `task ${taskId}`

  const stateOf = (userId: string, { progress, ...task }: (typeof dailyTasks)[number]) => {
    const isClaimed = gems.has(userId, claimOf(task.taskId))
    const { requiredCount = 1, jumpTo } = task
    const done = progress(parts, userId, midnight(clock()))
    const isDone = done >= requiredCount
    return {
      ...task,
      status: isClaimed ? TaskStatus.finished : isDone ? TaskStatus.claimable : TaskStatus.open,
      progress: Math.min(done, requiredCount),
      claimableCount: isDone && !isClaimed ? 1 : 0,
      claimedCount: isClaimed ? 1 : 0,
      taskConfig: { jumpTo, requiredCount, maxClaimCount: 1 },
    }
  }

  api.own(getTaskList, ({ userId }) => ({
    dailyTasks: dailyTasks.map(task => stateOf(userId, task)),
    newbieTasks: newbieTasks.map(task => stateOf(userId, task)),
    checkIn: checkIns.of(userId),
    noticeGems,
    rules,
    isQuiet: careDays.has(userId),
  }))

  api.own(claimTask, ({ userId, input: { taskId } }) => {
    const task = [...dailyTasks, ...newbieTasks].find(task => task.taskId === taskId)
    if (!task) throw new Refusal(Refused.notFound, en.noLongerThere)
    if (stateOf(userId, task).status === TaskStatus.open) throw new Refusal(Refused.unreadable, en.dailyTasksRule)
    gems.give(userId, claimOf(taskId), task.gems, 'task')
    return { balance: gems.balance(userId), gems: task.gems }
  })

  api.own(checkIn, ({ userId }) => {
    checkIns.checkIn(userId)
    const { streak, days } = checkIns.of(userId)
    const today = days.findLast(({ status }) => status === CheckInStatus.done)
    return { gems: today?.gems ?? 0, balance: gems.balance(userId), streak, expireDays: 0 }
  })

  api.own(claimAdGems, ({ userId, input: { eventId } }) => {
    watchedNotices.watched(userId, eventId)
    return {
      ...watchedNotices.of(userId),
      expireDays: 0,
      grantGems: noticeGems,
      gems: gems.balance(userId),
    }
  })
}
