import { makeAutoObservable, observable, when } from 'mobx'
import { isPassing, type NetResultData } from '../api'
import { announce, tellGemsMissing } from '../characters'
import { type Account, perAccount } from '../common/account'
import { list } from '../common/record'
import { rest } from '../common/rest'
import { track } from '../common/track'
import { t } from '../i18n'
import { type GenerateResult, TaskStatus } from '../models'
import { userManager } from '../session'
import { boxes, type Stored, storedPerUser } from '../storage'
import { toast } from '../ui'
import { finishedResults, type GenerateKind, GenerateTask, isRefused, isTaskFinished, type Wish } from './GenerateTask'
import { kinds } from './kinds'
import { botOfTask, subjectOf } from './kinds/trackTasks'

/** The service's code for descriptions that it refuses. */
const notSupported = 6002
/** In milliseconds. After that, failures of the service end a task. */
const longestTask = 60 * 60_000

/**
 * What the service makes for the user, until they have dealt with it. Goes on without the page that started it, and
 * after a restart.
 */
class GenerateTaskManager {
  readonly #account: Account
  readonly #kept: Stored<GenerateTask[]>
  /** The subjects that open pages show, and how many of them do. */
  readonly #shown = observable.map<string, number>()

  constructor(account: Account) {
    this.#account = account
    this.#kept = storedPerUser('AI_GENERATE_TASKS_', list(GenerateTask), { box: boxes.data, account })
    makeAutoObservable(this)
  }

  /** The oldest first. */
  get all(): readonly GenerateTask[] {
    return this.#kept.get()
  }

  /** The latest task about a subject, with its progress and results. Failed ones are gone, and the user was told. */
  of<W extends Wish>({ type }: GenerateKind<W>, subject: string): GenerateTask | undefined {
    return this.all.findLast(task => task.type === type && task.subject === subject)
  }

  /** Returns `false` if the user has too few gems, and tells them. */
  canPay<W extends Wish>(kind: GenerateKind<W>, wish: W): boolean {
    const isEnough = userManager.user.gems >= kind.price(wish)
    if (!isEnough) tellGemsMissing('generation')
    return isEnough
  }

  /** Returns `false` if the task didn't start; the user then knows the reason. */
  async start<W extends Wish>(kind: GenerateKind<W>, wish: W): Promise<boolean> {
    if (!this.canPay(kind, wish)) return false
    if (userManager.isOffline && !(await userManager.checkConnection())) {
      toast.error(t('noInternetConnectionRetry'))
      return false
    }
    const task = this.#make(kind, wish)
    const { operationId } = task
    // Stored before the service is asked, so that nothing is paid for and forgotten.
    await this.#keep([...this.all, task])
    await this.#submit(operationId)
    void this.#follow(operationId)
    return this.#get(operationId) !== undefined
  }

  /** Follows a task that another device has started, unless it is known. */
  async adopt<W extends Wish>(kind: GenerateKind<W>, wish: W, taskId: string) {
    if (this.all.some(task => task.taskId === taskId)) return
    // The user knows of it from there.
    const task = { ...this.#make(kind, wish), taskId, status: TaskStatus.running, etaRelative: 1, isSeen: true }
    await this.#keep([...this.all, task])
    void this.#follow(task.operationId)
  }

  /** Changes what a task knows about its subject, or which one that is. */
  revise<W extends Wish>(kind: GenerateKind<W>, task: GenerateTask, change: Partial<W>) {
    const wish = { ...kind.wish.read(task.wish), ...change }
    void this.#change(task, { wish, subject: kind.subject(wish) })
  }

  /** The user is done with it. */
  discard({ operationId }: GenerateTask) {
    void this.#keep(this.all.filter(task => task.operationId !== operationId))
  }

  /** Until `gone`, a page shows the tasks about this subject, so no notice is needed when one is finished. */
  shownBy<W extends Wish>({ type }: GenerateKind<W>, subject: string, gone: AbortSignal) {
    const key = shownKey({ type, subject })
    const count = (change: number) => this.#shown.set(key, (this.#shown.get(key) ?? 0) + change)
    if (gone.aborted) return
    count(1)
    if (toast.message?.subject === key) toast.hide()
    void this.#keep(this.all.map(task => (shownKey(task) === key ? { ...task, isSeen: isTaskFinished(task) } : task)))
    gone.addEventListener('abort', () => count(-1), { once: true })
  }

  /** Follows the tasks that were running when the app ended. */
  resume() {
    for (const task of this.all) if (kindOf(task)) void this.#follow(task.operationId)
  }

  #make<W extends Wish>(kind: GenerateKind<W>, wish: W): GenerateTask {
    const { botId, from } = wish
    const request = {
      operationId: crypto.randomUUID(),
      type: kind.type,
      subject: kind.subject(wish),
      botId,
      from,
      wish,
    }
    return GenerateTask.make({ ...request, price: kind.price(wish), startTime: Date.now() })
  }

  async #follow(operationId: string) {
    const { gone } = this.#account
    for (;;) {
      const task = this.#get(operationId)
      if (!task || isTaskFinished(task)) return
      await rest(pauseBefore(task), gone)
      await when(() => !userManager.isOffline, { signal: gone })
      await (task.taskId ? this.#ask(task) : this.#submit(operationId))
    }
  }

  async #submit(operationId: string) {
    const task = this.#get(operationId)
    const kind = task && kindOf(task)
    if (!kind) return
    const { price: cost, type, subject, from } = task
    const wish = kind.wish.read(task.wish)
    const answer = await kind.start(wish, operationId)
    if (mayRecover(task, answer)) return
    const { taskId, user } = answer.data
    if (!answer.result || !taskId) return this.#fail(task, answer)
    if (user) userManager.updateUser(user)
    if (cost) track('GemsPaidSuccess', { unlock_type: kind.unlockType(wish), cost, from, ...botOfTask(task) })
    const isFormer = (other: GenerateTask) =>
      other.type === type && other.subject === subject && other.operationId !== operationId
    await this.#keep(this.all.filter(other => !isFormer(other)))
    await this.#change(task, { taskId, status: TaskStatus.running, etaRelative: 1 })
  }

  async #ask(task: GenerateTask) {
    const kind = kindOf(task)!
    const wish = kind.wish.read(task.wish)
    const answer = await kind.progress(task.taskId, wish)
    if (mayRecover(task, answer)) return
    const { taskStatus, progress, etaRelative, images: results } = answer.data
    const isOver = taskStatus >= TaskStatus.successful
    // What was made counts, even if the rest has failed. Pages show what a reviewer refused, other places don't.
    const made = kind.keep ? finishedResults({ ...task, results }) : results
    const isMade = made.some(({ url }) => url)
    if (!answer.result || (isOver && !isMade)) return this.#fail(task, answer, refusalIn(answer.data))
    if (isMade && !task.results.some(({ url }) => url)) kind.trackFirst?.({ ...task, results }, wish)
    await this.#change(task, {
      results,
      etaRelative,
      status: isOver ? TaskStatus.successful : TaskStatus.running,
      progress: isOver ? 1 : Math.max(task.progress, Math.min(progress, 0.99)),
    })
    if (isOver) this.#finish(task.operationId, answer.data)
  }

  #finish(operationId: string, result: GenerateResult) {
    const task = this.#get(operationId)
    if (!task) return
    const kind = kindOf(task)!
    kind.trackEnd?.(task, kind.wish.read(task.wish))
    kind.keep?.(task)
    if (kind.keep) this.discard(task)
    const refusal = refusalIn(result)
    if (refusal) {
      void userManager.refreshUser()
      toast.warn(refusal, 5)
    } else if (this.#shown.get(shownKey(task)) || task.isSeen) {
      void this.#change(task, { isSeen: true })
    } else {
      announce(subjectOf(task), kind.type, {
        picture: finishedResults(task)[0]!.thumbnailUrl,
        text: kind.readyText(),
        subject: shownKey(task),
        // The user may have opened its page in the meantime.
        onClick: () => this.#shown.get(shownKey(task)) || kind.show?.(kind.wish.read(task.wish)),
      })
    }
  }

  #fail(task: GenerateTask, answer: NetResultData, refusal = '') {
    if (!this.#get(task.operationId)) return
    const { result, errorCode, errorMsg } = answer
    const kind = kindOf(task)!
    kind.miss?.(task)
    this.discard(task)
    // If it doesn't say that the drawing has failed, nothing was paid back, and its reason helps more.
    const reason =
      result && task.taskId && task.price ? t('generationFailedGemsBack') : errorMsg || t('generationFailedTryAgain')
    toast.error(errorCode === notSupported ? t('contentNotSupportedGemsKept') : refusal || reason, 5)
    if (kind.trackEnd) kind.trackEnd(task, kind.wish.read(task.wish), answer)
    else
      track('SelfieTaskErrorOccurred', {
        type: task.type,
        from: task.from,
        task_id: task.taskId,
        api_error: result ? 'No images, status success' : errorMsg,
      })
    void userManager.refreshUser()
  }

  #get(operationId: string): GenerateTask | undefined {
    return this.all.find(task => task.operationId === operationId)
  }

  async #change({ operationId }: GenerateTask, values: Partial<GenerateTask>) {
    await this.#keep(this.all.map(task => (task.operationId === operationId ? { ...task, ...values } : task)))
  }

  #keep(tasks: GenerateTask[]): Promise<void> {
    return this.#kept.set(tasks)
  }
}

export const generations = perAccount(account => new GenerateTaskManager(account))

const shownKey = ({ type, subject }: Pick<GenerateTask, 'type' | 'subject'>) => `${type} ${subject}`

export const kindOf = ({ type }: GenerateTask): GenerateKind<Wish> | undefined => kinds.find(kind => kind.type === type)

/** What the user is told if a reviewer didn't want all of the results. */
function refusalIn({ taskStatus, images, failedNum, refundGems }: GenerateResult): string {
  // If nothing could be drawn, no reviewer has seen it.
  const count = (taskStatus === TaskStatus.successful && failedNum) || images.filter(isRefused).length
  if (!count) return ''
  return refundGems ? t('imagesFailedReviewRefunded', count, refundGems) : t('imagesFailedReview', count)
}

/** In milliseconds. Soon if something new is expected. */
const pauseBefore = ({ etaRelative }: GenerateTask): number =>
  1000 * (etaRelative > 0 ? Math.min(Math.max(etaRelative / 3, 1), 5) : 3)

/** The task may still be there, so another request decides. */
const mayRecover = ({ startTime }: GenerateTask, answer: NetResultData): boolean =>
  answer.isNetworkError || (isPassing(answer) && Date.now() - startTime < longestTask)
