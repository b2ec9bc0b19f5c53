import { makeAutoObservable, observableRef } from 'mobx'
import { ask } from '../../api'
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
  #loading: Promise<unknown> = Promise.resolve()

  constructor(account: Account) {
    this.#account = account
    makeAutoObservable(this, { list: observableRef }, { autoBind: true })
  }

  /** What can be claimed now, by its id. */
  get claimable(): string[] {
    const { dailyTasks = [], newbieTasks = [], checkIn = null } = this.list ?? {}
    const done = [...dailyTasks, ...newbieTasks].filter(({ status }) => status === TaskStatus.claimable)
    const isDayOpen = checkIn?.days.some(({ status }) => status === CheckInStatus.today)
    return [...done.map(({ taskId }) => taskId), ...(isDayOpen ? ['check_in'] : [])]
  }

  /** Each load begins when the one before has ended, so that the newest state is shown in the end. */
  load(): Promise<unknown> {
    this.#loading = this.#loading.then(() => this.#load())
    return this.#loading
  }

  async claim({ taskId, title }: TaskItemModel) {
    const { result, data, errorMsg } = await ask(claimTask, { taskId }, { signal: this.#account.gone })
    if (!result) toast.refused(errorMsg)
    else {
      await this.#received(data)
      track('RewardGems', { number: data.gems, from: taskId, type: 'task' })
      toast.success(t('rewardClaimed', data.gems, title))
    }
    await this.load()
  }

  async checkIn() {
    const { result, data, errorMsg } = await ask(checkIn, {}, { signal: this.#account.gone })
    if (!result) toast.refused(errorMsg)
    else {
      await this.#received(data)
      track('RewardGems', { number: data.gems, from: 'check_in', type: 'task_check_in' })
      toast.success(t('checkInComplete', data.gems))
    }
    await this.load()
  }

  async #received({ balance }: { balance: number | null }) {
    if (balance === null) await userManager.refreshUser()
    else userManager.updateUser({ gems: balance })
  }

  async #load() {
    const { result, data } = await ask(getTaskList, {}, { signal: this.#account.gone })
    this.#install(result ? data : null)
  }

  #install(list: TaskListDataModel | null) {
    this.hasFailed = !list
    if (list) this.list = list
  }
}

export const tasks = perAccount(account => new Tasks(account))
