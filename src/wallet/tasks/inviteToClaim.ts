import { reaction, when } from 'mobx'
import type { Account } from '../../common/account'
import { whole } from '../../common/record'
import { serviceTime } from '../../common/serviceTime'
import { type TaskListDataModel, TaskStatus } from '../../contract'
import { t } from '../../i18n'
import { navigation, open, rootPage } from '../../navigation'
import { pause } from '../../platform/network'
import { appConfig, userManager } from '../../session'
import { storedPerUser } from '../../storage'
import { toast } from '../../ui'
import { tasks } from './Tasks'

// In milliseconds.
const hour = 60 * 60_000
const day = 24 * hour
/** What the user does on the main pages comes first. */
const quietTime = 5000

const lastInvitation = storedPerUser('LAST_TASK_INVITATION', whole())

/** When somebody who hasn't finished any task is reminded that there are some, counted from when they came. */
const reminders = [hour, day, 2 * day, 5 * day, 7 * day]
/** From the fourth on, the words are more urgent. */
const urgent = 3
/** The last one that is settled. Whoever has finished a task needs no more of them. */
const reminded = storedPerUser('TASK_REMIND_MILESTONE', whole(-1))

/**
 * Tells that gems can be claimed, or how to get some: once an hour at most, and only on the main pages while nothing
 * else is said. On their first day, nobody is asked to check in.
 */
export function inviteToClaim({ gone }: Account) {
  let isAsking = false
  const invite = async () => {
    // The clock may have been put back.
    if (isAsking || Math.abs(Date.now() - lastInvitation.get()) < hour) return
    isAsking = true
    try {
      await pause(quietTime, gone)
      if (!isFree()) return
      await tasks().load()
      const { list, claimable } = tasks()
      if (!list || list.isQuiet || !isFree()) return
      const age = serviceTime() - userManager.user.createTime
      const [first] = claimable.filter(id => age >= day || id !== 'check_in')
      const text = (await reminderFor(list, age)) || (first && invitationTo(first))
      if (!text) return
      await lastInvitation.set(Date.now())
      toast.show({ kind: 'success', seconds: 6, text, onClick: () => open('/taskCenter', { from: 'notice' }) })
      // Whatever the user opens next comes first.
      await when(() => toast.message?.text !== text || !isOnMainPage(), { signal: gone })
      if (toast.message?.text === text) toast.hide()
    } finally {
      isAsking = false
    }
  }
  reaction(isFree, free => free && void invite(), { signal: gone, fireImmediately: true })
}

const invitationTo = (id: string) => (id === 'check_in' ? t('checkInWaiting') : t('taskCompleteClaimGems'))

/** Empty if none is due. Each comes once. */
async function reminderFor({ dailyTasks, newbieTasks }: TaskListDataModel, age: number): Promise<string> {
  const hasBegun = [...dailyTasks, ...newbieTasks].some(({ status }) => status !== TaskStatus.open)
  const due = hasBegun ? reminders.length - 1 : reminders.findLastIndex(time => time <= age)
  if (due <= reminded.get()) return ''
  await reminded.set(due)
  if (hasBegun) return ''
  return due < urgent
    ? `${t('gemsWaiting')} ${t('finishYourFirstTask')}`
    : `${t('completeTasksInTime')} ${t('earnUpToGems', appConfig().taskBannerMaxNewGems)}`
}

const isOnMainPage = () => rootPage() === 'tab' && !navigation.layers.length
const isFree = () => isOnMainPage() && !navigation.works && !toast.message
