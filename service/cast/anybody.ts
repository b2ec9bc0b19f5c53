import { readCharacter } from './character'
import { LongList } from './LongList'

/** What anybody could say. Characters say it where nobody has written them a line of their own. */
const anybody = readCharacter('anybody', 'cast/anybody.txt')
export const { lines: common, asks, knows: commonKnowledge } = anybody

/** Whether anybody has an answer to these questions. */
export const isCommon = (said: string): boolean => commonKnowledge.some(entry => entry.said === said)

/** What anybody says to the things that people tell about their lives. */
export const lifeList = () => new LongList('cast/life.txt')

/** The same in memory, to learn from it. */
export const life = () => [...lifeList()]

/** What people say who are in danger or worry about somebody else, and what anybody answers then. */
export const careLists = {
  own: () => new LongList('cast/care.txt'),
  others: () => new LongList('cast/careForOthers.txt'),
}
