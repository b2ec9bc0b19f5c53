import type { CreatorLevelConfigModel } from '../../../contract'
import { t } from '../../../i18n'

interface Way {
  /** From 0 to 1. */
  progress: number
  /** The score that it leads to, unless the user has reached the end. */
  goal: number | null
  note: string
  /** All that is missing is a story. */
  needsStory?: boolean
}

interface Creator {
  /** 0 for whoever has none yet. */
  level: number
  score: number
}

/** How far a creator is on the way to a level, or on from it if it is theirs. */
export function wayTo(shown: number, levels: readonly CreatorLevelConfigModel[], { level, score }: Creator): Way {
  const startOf = (wanted: number) => levels.find(known => known.level === wanted)?.minScore ?? 0
  const isLast = !levels.some(known => known.level > shown)
  if (shown < level) return { progress: 1, goal: startOf(shown + 1), note: t('levelAttained') }
  if (shown === level && isLast) return { progress: 1, goal: null, note: t('highestCreatorLevelReached') }

  const goal = startOf(shown > level ? shown : shown + 1)
  if (score >= goal) return { progress: 1, goal, note: t('upperLevelsForStoryCreators'), needsStory: true }
  const note =
    shown === level
      ? t('creatorScoreToLevelUp', goal - score)
      : shown === 1
        ? t('createPublicToUnlockLevel1')
        : t('levelNeedsCreatorScore', goal)
  return { progress: score / goal, goal, note }
}
