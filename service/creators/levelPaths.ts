/*
 * Tells creators their level, score, statistics and score history, and pays out the gems that
 * their levels bring. Scores and levels come from `scores`, while the gem bookings remember which
 * rewards have been paid. The statistics and the claim both ask `claimable`, so what is offered is
 * also what is paid. Adding score by request works under test controls only.
 */
import {
  addCreatorScore,
  type CreatorScoreType,
  claimLevelRewards,
  DecorationType,
  getCreatorLevels,
  getCreatorStats,
  getScoreRecords,
} from '../../src/contract'
import { creatorFrames, decorations } from '../characters/decorations/catalogue'
import type { Parts } from '../parts'
import type { Api } from '../requests/Api'
import { Refusal, Refused } from '../requests/envelope'
import { pageOf } from '../requests/pages'
import { levelCode, levels, rules } from './levels'

const day = 86_400_000
/**
 * Statistics look back over a fixed span from now, so a month is 30 days here, unlike the calendar
 * months by which scores fade.
 */
const cycles: Record<string, number> = { week: 7 * day, month: 30 * day }

/** Each level's gems are booked once, whatever becomes of the level. */
const bookingOf = (level: number) => `creator level ${level}`

/**
 * The first decoration that this level unlocks, or undefined if there is none. Without `wanted`,
 * the type doesn't matter.
 */
const ofLevel = (level: number, all: typeof decorations, wanted?: DecorationType) =>
  all.find(({ unlockCreatorLevel, type }) => unlockCreatorLevel === level && (!wanted || type === wanted))

/** Requests about creators' scores and levels, and what these bring. */
export function levelPaths(api: Api, { characters, gems, ranks, reception, scores, settings, storage, clock }: Parts) {
  // Rewards up to the present level that haven't been booked yet. At level 3 with level 1 already
  // booked, the slice holds levels 1 to 3, and the filter leaves levels 2 and 3 with 20 and 30
  // gems.
  const claimable = (userId: string) =>
    levels
      .slice(0, scores.levelOf(userId))
      .map(({ rewardGems }, i) => ({ level: i + 1, gems: rewardGems }))
      .filter(({ level }) => !gems.has(userId, bookingOf(level)))

  // A level ends one point below the start of the next, so level 1 runs from 10 to 59. The last
  // has no next one and gets a huge number as its end.
  api.own(getCreatorLevels, () => ({
    score: rules,
    levelData: levels.map(({ minScore, rewardGems }, i) => ({
      level: levelCode(i + 1) ?? undefined,
      minScore,
      maxScore: (levels[i + 1]?.minScore ?? Number.MAX_SAFE_INTEGER) - 1,
      rewardGems,
      avatarFrame: ofLevel(i + 1, decorations, DecorationType.frame),
      chatBubble: ofLevel(i + 1, decorations, DecorationType.bubble),
      creatorFrame: ofLevel(i + 1, creatorFrames),
    })),
  }))

  api.own(getCreatorStats, ({ userId, input: { cycle } }) => {
    const botIds = characters.madeBy(userId).map(character => character.userId)
    // A cycle that isn't in the table counts as a week.
    const since = clock() - (cycles[cycle] ?? cycles.week!)
    // Adds up the counts of one kind of deed since the start of the cycle.
    const total = (deed: Parameters<typeof reception.count>[0]) =>
      [...reception.count(deed, userId, botIds, since).values()].reduce((sum, count) => sum + count, 0)
    const { level, score, protectedUntil } = scores.of(userId)
    return {
      characterCount: botIds.length,
      messageCount: total('messages'),
      newChatCount: total('newChats'),
      likeCount: total('likes'),
      commentCount: total('comments'),
      popularityRank: ranks.of(userId, 'popularity'),
      gemsRank: ranks.of(userId, 'gems'),
      likesRank: ranks.of(userId, 'likes'),
      lastUpdate: clock(),
      level: levelCode(level),
      score,
      protectionEndTime: protectedUntil,
      claimableLevelRewards: claimable(userId),
    }
  })

  api.own(claimLevelRewards, ({ userId }) =>
    storage.transaction(() => {
      // Looked up inside the transaction, so that the check and the bookings belong together.
      // Whoever claims again finds these levels booked and gets an empty list and 0 gems.
      const rewards = claimable(userId)
      for (const { level, gems: amount } of rewards) gems.give(userId, bookingOf(level), amount, 'level')
      return {
        levels: rewards.map(({ level }) => level),
        gems: rewards.reduce((sum, reward) => sum + reward.gems, 0),
      }
    }),
  )

  api.own(getScoreRecords, ({ userId, input }) => {
    const nameOf = characters.calledBy(userId)
    return {
      scoreRecordList: pageOf(scores.records(userId), input).list.map(({ scoreType, score, time, botId }) => ({
        ...{ scoreType, score },
        createdAt: time,
        botName: nameOf(botId),
      })),
    }
  })

  api.own(addCreatorScore, ({ userId, input: { score, scoreType } }) => {
    // Has to come before the score is touched. Without test controls, the request is answered as
    // if it didn't exist.
    if (!settings.testControls) throw new Refusal(Refused.notFound, 'There is nothing here.')
    scores.add(userId, score, scoreType as CreatorScoreType)
  })
}
