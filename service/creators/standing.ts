import { nextMonth } from '../discovery/newYork'
import { levelAt, levels, levelThatFades, rules } from './levels'

export interface Entry {
  score: number
  time: number
}

export interface Standing {
  score: number
  /** 0 for whoever has no level yet. */
  level: number
  /** Until then the level stays, although the score is too low for it. 0 if it isn't. */
  protectedUntil: number
  /** What each new month has begun with. */
  carried: Entry[]
}

/**
 * Where a creator stands after all that they have earned, the oldest first. The score rises at once. Each new month
 * begins with a little less of a high one; whoever then has too little for their level has a month to win it back.
 */
export function standing(earned: readonly Entry[], now: number, highest: number = levels.length): Standing {
  let score = 0
  let level = 0
  let protectedUntil = 0
  const carried: Entry[] = []
  let monthEnd = nextMonth(earned[0]?.time ?? now)

  const reached = () => Math.min(levelAt(score), highest)
  const settle = () => {
    score = Math.floor(score * (level < levelThatFades ? rules.monthConvRate : rules.monthConvRateHigh))
    if (score) carried.push({ score, time: monthEnd })
    const end = nextMonth(monthEnd)
    const isTooLow = reached() < level
    if (protectedUntil) level = reached()
    protectedUntil = isTooLow && !protectedUntil ? end : 0
    monthEnd = end
  }

  for (const entry of earned) {
    while (entry.time >= monthEnd) settle()
    score = Math.max(0, score + entry.score)
    level = Math.max(level, reached())
    if (reached() >= level) protectedUntil = 0
  }
  while (now >= monthEnd) settle()
  return { score, level, protectedUntil, carried }
}
