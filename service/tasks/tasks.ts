import { en } from '../../src/i18n/en'
import { noticeGems, noticesADay } from '../accounts/WatchedNotices'
import type { Parts } from '../parts'

interface Task {
  taskId: string
  title: string
  gems: number
  /** Where the app leads to. */
  jumpTo: string
  requiredCount?: number
  /** How often the user has done it, for daily tasks since the morning. */
  progress(parts: Parts, userId: string, since: number): number
}

export const dailyTasks: readonly Task[] = [
  {
    ...{ taskId: 'daily_chat', title: en.writeTenMessages, gems: 10, jumpTo: 'chat', requiredCount: 10 },
    progress: ({ deeds }, userId, since) => deeds.count(userId, 'write', since),
  },
  {
    ...{ taskId: 'daily_meet', title: en.writeToSomebodyNew, gems: 5, jumpTo: 'discover' },
    progress: ({ deeds }, userId, since) => deeds.count(userId, 'meet', since),
  },
]

/** Can be done once. */
export const newbieTasks: readonly Task[] = [
  {
    ...{ taskId: 'newbie_persona', title: en.createYourPersona, gems: 10, jumpTo: 'persona' },
    progress: ({ personas }, userId) => personas.of(userId).length,
  },
  {
    ...{ taskId: 'newbie_story', title: en.enterStoryModes, gems: 10, jumpTo: 'story' },
    progress: ({ gems }, userId) => gems.count(userId, 'story') + gems.count(userId, 'storyTrial'),
  },
  {
    ...{ taskId: 'newbie_character', title: en.createCharacter, gems: 30, jumpTo: 'create_bot' },
    progress: ({ madeCharacters }, userId) => madeCharacters.all.filter(({ creator }) => creator === userId).length,
  },
]

/** What each day of the check-in gives. After seven days in a row, it begins again. */
export const checkInGems = [5, 5, 10, 10, 15, 15, 30]

export const rules = [
  { title: en.dailyCheckIn, desc: en.comeByDaily },
  { title: en.task, desc: en.dailyTasksRule },
  { title: en.watchNotice, desc: en.noticesRule },
]

/** What somebody new can earn on a good day. */
export const mostOnADay =
  [...dailyTasks, ...newbieTasks].reduce((sum, { gems }) => sum + gems, 0) +
  Math.max(...checkInGems) +
  noticeGems * noticesADay
