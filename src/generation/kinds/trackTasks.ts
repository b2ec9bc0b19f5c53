/*
 * Gives events about picture tasks their character and timing. A character that isn't at hand is
 * replaced by a bare model with just its id, so that tracking never waits for a load.
 */
import { characters } from '../../characters'
import { track } from '../../common/track'
import { botEventParams, type SelfieGenerateModel, UserModel } from '../../models'
import type { GenerateTask, Wish } from '../GenerateTask'

/** The character that a task is about. */
export const subjectOf = ({ botId }: GenerateTask): UserModel =>
  characters().get(botId) ?? UserModel.make({ userId: botId })

/** The same, for events. */
export const botOfTask = (task: GenerateTask) => botEventParams(subjectOf(task))

/** In seconds. */
export const ageOf = ({ startTime }: GenerateTask): number => Math.round((Date.now() - startTime) / 1000)

/** For `GenerateKind.trackFirst`. */
export function trackFirstPicture(task: GenerateTask, { model }: Wish & { model?: SelfieGenerateModel | null }) {
  // `ageOf` rounds to whole seconds, so 1499 ms is reported as 1.
  const about = { ...botOfTask(task), from: task.from, type: 'normal_use', first_selfie_time: ageOf(task) }
  track('FirstSelfiePageShow', { ...about, model_id: model?.modelId ?? '' })
}
