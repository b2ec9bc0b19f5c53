import { noticeGems, noticesADay } from '../accounts/Notices'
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
    ...{ taskId: 'daily_chat', title: 'Write 10 messages', gems: 10, jumpTo: 'chat', requiredCount: 10 },
    progress: ({ deeds }, userId, since) => deeds.count(userId, 'write', since),
  },
  {
    ...{ taskId: 'daily_meet', title: 'Write to somebody new', gems: 5, jumpTo: 'discover' },
    progress: ({ deeds }, userId, since) => deeds.count(userId, 'meet', since),
  },
]

/** Can be done once. */
export const newbieTasks: readonly Task[] = [
  {
    ...{ taskId: 'newbie_persona', title: 'Tell characters who you are', gems: 10, jumpTo: 'persona' },
    progress: ({ personas }, userId) => personas.of(userId).length,
  },
  {
    ...{ taskId: 'newbie_story', title: 'Have a reply written as a story', gems: 10, jumpTo: 'story' },
    progress: ({ gems }, userId) => gems.count(userId, 'story') + gems.count(userId, 'storyTrial'),
  },
  {
    ...{ taskId: 'newbie_character', title: 'Create a character', gems: 30, jumpTo: 'create_bot' },
    progress: ({ madeCharacters }, userId) => madeCharacters.all.filter(({ creator }) => creator === userId).length,
  },
]

/** What each day of the check-in gives. After seven days in a row, it begins again. */
export const checkInGems = [5, 5, 10, 10, 15, 15, 30]

export const rules = [
  {
    title: 'Check in daily',
    desc: 'Each day in a row gives a little more, up to the seventh. Whoever misses a day begins again with the first.',
  },
  {
    title: 'Tasks',
    desc: 'Daily tasks begin anew at midnight. Whatever is claimable then and was not claimed is gone. Tasks for newcomers can be done once, whenever you like.',
  },
  {
    title: 'Notices',
    desc: `A short notice about a character gives ${noticeGems} gems if you watch it to the end, up to ${noticesADay} times a day.`,
  },
]

/** What somebody new can earn on a good day. */
export const mostOnADay =
  [...dailyTasks, ...newbieTasks].reduce((sum, { gems }) => sum + gems, 0) +
  Math.max(...checkInGems) +
  noticeGems * noticesADay
