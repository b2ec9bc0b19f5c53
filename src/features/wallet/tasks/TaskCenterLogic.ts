/*
 * Drives the page of gem tasks: it loads tasks and quota, records taps as events, claims rewards
 * and leads the user to where a task is done. The tasks live in the shared `tasks()` store, so
 * this class keeps only the opening place, the page's abort signal and one timer. `refresh` serves
 * first display, return, reconnection and the change of day alike, and sets the timer for the next
 * day itself.
 */
import { makeAutoObservable, when } from 'mobx'
import { characters, openBot } from '../../../characters'
import { track } from '../../../common/track'
import { type TaskItemModel, TaskStatus } from '../../../contract'
import { t } from '../../../i18n'
import { awayNotices, conversations } from '../../../messaging'
import { navigation, open, tabWanted, whenOnTop } from '../../../navigation'
import { onForeground } from '../../../platform/foreground'
import { onReconnect, userManager } from '../../../session'
import { busy, toast } from '../../../ui'
import { findSomebody, noticeGems, tasks } from '../../../wallet'

interface TaskCenterPageArgs {
  /** The place from which it is opened, by its name in events. */
  from: string
}
declare module '../../../navigation' {
  interface Routes {
    '/taskCenter': TaskCenterPageArgs
  }
}

const from = 'task_center'

/** Everything that earns gems. */
export class TaskCenterLogic {
  readonly #opened: { page_from: string }
  readonly #gone: AbortSignal
  #nextDay: ReturnType<typeof setTimeout> | undefined

  constructor(args: TaskCenterPageArgs, gone: AbortSignal) {
    this.#opened = { page_from: args.from }
    this.#gone = gone
    // Must come before `this.refresh` is handed out below: callers get it as a bare function, and
    // unbound it couldn't reach the private fields.
    makeAutoObservable(this, {}, { autoBind: true })
    track('TaskPageShow', { from: args.from })
    void noticeGems().claim()
    // Whoever comes back may have done something.
    whenOnTop(gone, this.refresh)
    onForeground(this.refresh, gone)
    onReconnect(this.refresh, gone)
    gone.addEventListener('abort', () => clearTimeout(this.#nextDay))
  }

  async refresh(): Promise<boolean> {
    const { quota } = userManager
    // The result of `load` is not used here; whether it failed is read from `hasFailed` at the
    // end.
    const [isCounted] = await Promise.all([quota.refresh(), tasks().load()])
    const seconds = quota.ads.adsNextResetCountdown
    // After the page is gone no timer may be set, since the abort listener has already run and
    // wouldn't clear it. A countdown of 0 sets none either. A countdown of 60 fires after 60,000
    // ms, and clearing the former timer keeps repeated refreshes from piling up.
    if (isCounted && seconds && !this.#gone.aborted) {
      clearTimeout(this.#nextDay)
      this.#nextDay = setTimeout(this.refresh, seconds * 1000)
    }
    return isCounted && !tasks().hasFailed
  }

  checkIn() {
    track('TaskGoClick', { ...this.#opened, from: 'check_in', task_type: 'check_in' })
    return tasks().checkIn()
  }

  async onTapItem(task: TaskItemModel) {
    // Whatever isn't among the daily tasks counts as a newbie task in events, even when no list is
    // loaded.
    const isDaily = tasks().list?.dailyTasks.some(({ taskId }) => taskId === task.taskId)
    const event = { ...this.#opened, from: task.taskId, task_type: isDaily ? 'daily_task' : 'newbie_task' } as const
    if (task.status === TaskStatus.claimable) {
      track('TaskClaimedClick', event)
      return tasks().claim(task)
    }
    track('TaskGoClick', event)
    await this.#goToTaskTarget(task.taskConfig.jumpTo)
  }

  async #goToTaskTarget(jumpTo: string) {
    const recent = conversations().visible.map(({ conversationId }) => characters().get(conversationId))
    // The first visible conversation whose character belongs to neither a story nor a novel. The
    // lookup may give nothing for a conversation, hence the check of `bot` itself.
    const bot = recent.find(bot => bot && !bot.storyId && !bot.novelId)
    if (jumpTo === 'persona') void open('/persona')
    else if (jumpTo === 'create_bot') void open('/createBot', { from })
    else if (jumpTo === 'connect_account') void open('/myAccount')
    else if (jumpTo === 'request_push_notification') {
      if (!(await awayNotices.turn(true))) toast.warn(t('notificationsBlocked'), 5)
      await this.refresh()
    } else if (jumpTo === 'create_video' && bot) void open('/generateVideo', { bot, from })
    else if (jumpTo === 'story') {
      // The mode is chosen in a chat, where it is then tried. Newcomers have none yet.
      const partner = bot ?? (await busy(findSomebody()))
      if (!partner) toast.failed()
      else if (await openBot(partner, from)) {
        // Waits up to 5 seconds for the chat to be on top. A timeout is swallowed and the
        // condition asked again, so the mode page doesn't open over some other page.
        const isThere = () => navigation.top?.name === '/normalChatPage'
        await when(isThere, { timeout: 5000 }).catch(() => {})
        if (isThere()) void open('/messageMode', { bot: partner, from })
      }
    } else {
      navigation.closeAll()
      // 'chat' leads to the messages if there are conversations. Without them, and for
      // 'create_video' without a suitable character or an unknown target, it is the search.
      tabWanted.emit(recent.length && jumpTo === 'chat' ? 'message' : 'search')
    }
  }
}
