/*
 * Keeps the account's task list from the service and turns claims into gems. `claim` and `checkIn`
 * each ask the service, then share `#take`, which updates the user's gems, tells the result and
 * loads the list again. Loads run in a queue, and `#install` puts each outcome into the observed
 * state. The requests carry the account's `gone` signal, which ties them to that account.
 */
import { makeAutoObservable, observableRef } from 'mobx'
import { ask, type NetResultData } from '../../api'
import { type Account, perAccount } from '../../common/account'
import { track } from '../../common/track'
import {
  CheckInStatus,
  checkIn,
  claimTask,
  getTaskList,
  type TaskItemModel,
  type TaskListDataModel,
  TaskStatus,
} from '../../contract'
import { t } from '../../i18n'
import { userManager } from '../../session'
import { toast } from '../../ui'

/** What earns gems. The service notices by itself when something was done. */
class Tasks {
  list: TaskListDataModel | null = null
  hasFailed = false
  readonly #account: Account
  /**
   * The end of the queue of loads. It starts out fulfilled, so the first load needn't wait for
   * anything.
   */
  #loading: Promise<unknown> = Promise.resolve()

  constructor(account: Account) {
    this.#account = account
    // The list is observed by reference only: it has to be replaced as a whole, as a change inside
    // it would go unnoticed.
    makeAutoObservable(this, { list: observableRef }, { autoBind: true })
  }

  /** What can be claimed now, by its id. */
  get claimable(): string[] {
    const { dailyTasks = [], newbieTasks = [], checkIn = null } = this.list ?? {}
    const done = [...dailyTasks, ...newbieTasks].filter(({ status }) => status === TaskStatus.claimable)
    // The check-in counts as one more thing to claim while one of its days has the status `today`.
    // It has no task id, so 'check_in' stands in for one.
    const isDayOpen = checkIn?.days.some(({ status }) => status === CheckInStatus.today)
    return [...done.map(({ taskId }) => taskId), ...(isDayOpen ? ['check_in'] : [])]
  }

  /** Each load begins when the one before has ended, so that the newest state is shown in the end. */
  load(): Promise<unknown> {
    this.#loading = this.#loading.then(() => this.#load())
    return this.#loading
  }

  async claim({ taskId }: TaskItemModel) {
    const answer = await ask(claimTask, { taskId }, { signal: this.#account.gone })
    await this.#take(answer, { from: taskId, type: 'task' }, gems => t('gemsAdded', gems))
  }

  async checkIn() {
    const answer = await ask(checkIn, {}, { signal: this.#account.gone })
    const { expireDays } = answer.data
    const expiry = expireDays > 0 ? ` ${t('checkInGemsExpireInDays', expireDays)}` : ''
    await this.#take(answer, { from: 'check_in', type: 'task_check_in' }, gems => t('checkInComplete', gems) + expiry)
  }

  async #take(
    { result, data, errorMsg }: NetResultData<{ gems: number; balance: number | null }>,
    event: { from: string; type: string },
    success: (gems: number) => string,
  ) {
    if (!result) toast.refused(errorMsg)
    else {
      // Without a balance in the answer, the gems can't be set from here, so the user is fetched
      // again.
      if (data.balance === null) await userManager.refreshUser()
      else userManager.updateUser({ gems: data.balance })
      track('RewardGems', { number: data.gems, ...event })
      toast.success(success(data.gems))
    }
    // This also follows a refusal, since the list on screen may then be out of date.
    await this.load()
  }

  async #load() {
    const { result, data } = await ask(getTaskList, {}, { signal: this.#account.gone })
    this.#install(result ? data : null)
  }

  #install(list: TaskListDataModel | null) {
    this.hasFailed = !list
    // After a failed load, the earlier list stays, so `hasFailed` can be true while there is still
    // something to show.
    if (list) this.list = list
  }
}

export const tasks = perAccount(account => new Tasks(account))
