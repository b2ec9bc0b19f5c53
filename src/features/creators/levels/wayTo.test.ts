/*
 * Runs wayTo through a table of cases, each giving the level shown, the creator's level and score,
 * and then the progress, goal and note expected. The notes are compared as English text, so a
 * change of wording in the translations breaks these tests too.
 */
import { expect, test } from 'vitest'
import { CreatorLevelConfigModel } from '../../../contract'
import { wayTo } from './wayTo'

/**
 * The minimums make the numbers traceable: a score of 350 on the way from level 3 to 4 gives 350 /
 * 500 = 0.7, with 150 missing.
 */
const levels = ([1, 2, 3, 4] as const).map((level, i) =>
  CreatorLevelConfigModel.make({ level, minScore: [10, 60, 200, 500][i]! }),
)

test.each([
  ['nobody yet', 1, 0, 0, 0, 10, 'Create a public character to unlock lv1'],
  ['on the way', 3, 3, 350, 0.7, 500, '150 Creator Score to level up this month!'],
  ['further ahead', 4, 2, 100, 0.2, 500, 'Locked. You need at least 500 Creator Score to unlock this level'],
  ['long reached', 1, 3, 250, 1, 60, "You've attained this level."],
  ['at the end', 4, 4, 600, 1, null, "Congratulations! You've reached the highest creator level. 🌟"],
  // While a level is protected, its score may be too low for it.
  ['protected', 3, 3, 190, 0.38, 500, '310 Creator Score to level up this month!'],
])('%s', (_, shown, level, score, progress, goal, note) => {
  // The whole result is compared, so a needsStory of true would fail any of these cases.
  expect(wayTo(shown, levels, { level, score })).toEqual({ progress, goal, note })
})
