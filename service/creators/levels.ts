import type { CreatorScoreRules } from '../../src/contract'
import type { CreatorLevel } from '../../src/models'

/** What a level takes, and the gems that it brings once. */
export const levels = [
  { minScore: 10, rewardGems: 10 },
  { minScore: 60, rewardGems: 20 },
  { minScore: 200, rewardGems: 30 },
  { minScore: 500, rewardGems: 50 },
  { minScore: 1000, rewardGems: 80 },
  { minScore: 1500, rewardGems: 100 },
  { minScore: 2500, rewardGems: 200 },
  { minScore: 4000, rewardGems: 300 },
  { minScore: 6000, rewardGems: 500 },
  { minScore: 10_000, rewardGems: 1000 },
] as const

/** 0 for whoever has no level yet. */
export const levelAt = (score: number): number => levels.filter(({ minScore }) => score >= minScore).length

/** How the app calls a level. */
export const levelCode = (level: number) => (level ? (level as CreatorLevel) : null)

/** Higher ones are for those who also write stories. */
export const highestWithoutStory = 6

export const rules = {
  publicCharacter: { per: 1, score: 10 },
  featureCharacter: { per: 1, score: 20 },
  featureCharMsg: { per: 50, score: 5 },
  featureCharLike: { per: 5, score: 5 },
  singleCharMaxScore: 200,
  monthConvRate: 1,
  monthConvRateHigh: 0.95,
} satisfies CreatorScoreRules

/** From this level on, a new month begins with a little less. */
export const levelThatFades = 4

/** So many characters earn score in a month by being published, or featured. */
export const mostPublished = 10
export const mostFeatured = 5
