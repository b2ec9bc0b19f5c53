/*
 * Defines how pictures for a story draft are priced, ordered, followed, reported and shown. The
 * draft and its target together tell one task from another, and they lead back to the right place
 * in the editor at the end. The service's answers pass through `resultIn`, which gives them the
 * `GenerateResult` form. An editor that is already open hears of finished pictures by an event,
 * and otherwise one is opened for them.
 */
import { ask, type NetResultData } from '../../api'
import { event } from '../../common/event'
import { list, maybe, type RecordOf, record, text, whole } from '../../common/record'
import { track } from '../../common/track'
import { type AnswerOf, drawStoryPicture, getStoryPictureProgress, storyPicturePrice } from '../../contract'
import { t } from '../../i18n'
import { GenerateResult, SelfieGenerateModel, TaskStatus } from '../../models'
import { navigation, open } from '../../navigation'
import { finishedResults, type GenerateKind } from '../GenerateTask'
import { priceOfModel } from '../pictureModels'
import { missingIn } from './missingIn'

const StoryPictureWish = record({
  botId: text(),
  from: text(),
  draftId: text(),
  /** The visit to the editor, for events. */
  flowId: text(),
  /** The cover, or the id of somebody in the story. */
  target: text('cover'),
  prompt: text(),
  /** The `imageStyle`. */
  style: maybe(whole()),
  model: maybe(SelfieGenerateModel),
  count: whole(4),
  story: maybe(record({ title: text(), summary: text(), corePlot: text() })),
  characters: list(
    record({ name: text(), age: whole(), gender: whole(), definition: text(), referenceImageUrl: text() }),
  ),
})
export type StoryPictureWish = RecordOf<typeof StoryPictureWish>

/** The user wants to see what was drawn for a story whose editor is open. */
export const storyPicturesWanted = event<Pick<StoryPictureWish, 'draftId' | 'target'>>()

/** Pictures for a story that the user writes. Their subject is its draft, with the cover or somebody of the cast. */
export const storyPicture: GenerateKind<StoryPictureWish> = {
  type: 'storyPicture',
  wish: StoryPictureWish,
  subject: ({ draftId, target }) => pictureSubject(draftId, target),
  // The price depends on the number of pictures ordered, not on how many succeed. `start` sends
  // the same sum.
  price: ({ model, count }) => storyPicturePrice(priceOfModel(model), count),
  unlockType: () => 'story_ugc_img',
  trackFirst(task, { flowId: flow_id, draftId: draft_id }) {
    const first_result_duration_ms = Date.now() - task.startTime
    const about = { flow_id, draft_id, task_id: task.taskId, first_result_duration_ms }
    track('StoryUgcImageFirstResultShow', { ...about, visible_result_count: finishedResults(task).length })
  },
  // Compares the finished pictures with the number ordered: 3 of 4 gives 'partial' with a
  // `failed_count` of 1, and 4 of 4 gives 'success'. With a `failure`, finished pictures aren't
  // counted and the charge is reported as 0.
  trackEnd(task, { flowId: flow_id, draftId: draft_id, count }, failure) {
    const success_count = failure ? 0 : finishedResults(task).length
    const ended = success_count === count ? 'success' : success_count ? 'partial' : 'failed'
    // A task that never got a `taskId` is reported as 'not_accepted', whatever the counts say.
    track('StoryUgcImageGenerateResult', {
      ...{ flow_id, draft_id, task_id: task.taskId, result: task.taskId ? ended : 'not_accepted' },
      ...{ success_count, failed_count: count - success_count, charged_gems: failure ? 0 : task.price },
      ...{ duration_ms: Date.now() - task.startTime, failure_code: `${failure?.errorCode ?? ''}` },
    })
  },
  missing: ({ prompt, model }) => missingIn({ prompt, model }),
  async start({ target, prompt, style, model, count, story, characters }, operationID) {
    // Compared with null rather than tested for truth, so that a style numbered 0 is sent as '0'
    // and not as no style.
    const wish = { imageNotes: prompt, styleId: style === null ? '' : `${style}`, tier: model?.modelId ?? '' }
    // Whatever isn't 'cover' is the id of somebody in the story, but only the kind of target is
    // sent, not the id.
    const about = { targetType: target === 'cover' ? 'cover' : 'character', story, characters }
    const payment = { operationID, count, price: storyPicturePrice(priceOfModel(model), count) }
    const answer = await ask(drawStoryPicture, { ...wish, ...about, ...payment })
    const { taskId, user } = answer.data
    return { ...answer, data: { taskId, user } }
  },
  progress: async taskId => resultIn(await ask(getStoryPictureProgress, { taskId })),
  tips: ['changePromptsHint'],
  readyText: () => t('yourImageIsReady'),
  show({ draftId, target }) {
    // A second editor would overwrite what the first one has.
    const isOpen = navigation.returnTo('/storyUgcCreate', args => args.draftId === draftId)
    // The editor has to listen to this event and compare the `draftId`, as nothing else tells it
    // what to show.
    if (isOpen) storyPicturesWanted.emit({ draftId, target })
    else return open('/storyUgcCreate', { from: 'ready_notice', draftId, picturesOf: target })
  },
}

/**
 * The draft 'd1' gives 'd1 cover' for its cover and 'd1 x7' for the person 'x7', so tasks for
 * different targets of a draft have different subjects.
 */
export const pictureSubject = (draftId: string, target: string): string => `${draftId} ${target}`

/**
 * A partial success counts as successful, so that the pictures that were finished can be used. A
 * status that isn't listed here is taken as still running.
 */
const finalStates: Record<string, TaskStatus> = {
  succeeded: TaskStatus.successful,
  partial_succeeded: TaskStatus.successful,
  failed: TaskStatus.failed,
}

/**
 * Progress runs from 0 to 1: 3 of 4 completed gives 0.75. While `requestedCount` is 0, it is 0
 * instead of a division by zero. The rest of the answer is passed on unchanged.
 */
function resultIn(answer: NetResultData<AnswerOf<typeof getStoryPictureProgress>>): NetResultData<GenerateResult> {
  const { status, images, requestedCount, completedCount } = answer.data
  const data = GenerateResult.read({
    taskStatus: finalStates[status] ?? TaskStatus.running,
    progress: requestedCount ? completedCount / requestedCount : 0,
    images: images.map(({ imageUrl: url, thumbnailUrl }) => ({ url, thumbnailUrl, isSafe: true })),
  })
  return { ...answer, data }
}
