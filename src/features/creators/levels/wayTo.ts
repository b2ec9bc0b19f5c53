import type { CreatorLevelConfigModel } from '../../../contract'
import { t } from '../../../i18n'

interface Way {
  /** From 0 to 1. */
  progress: number
  /** The score that it leads to, unless the user has reached the end. */
  goal: number | null
  note: string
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

  const [start, goal] = shown > level ? [0, startOf(shown)] : [startOf(shown), startOf(shown + 1)]
  const progress = Math.min(Math.max((score - start) / Math.max(goal - start, 1), 0), 1)
  const note =
    score >= goal
      ? t('upperLevelsForStoryCreators')
      : shown === level
        ? t('creatorScoreToLevelUp', goal - score)
        : shown === 1
          ? t('createPublicToUnlockLevel1')
          : t('levelNeedsCreatorScore', goal)
  return { progress, goal, note }
}
