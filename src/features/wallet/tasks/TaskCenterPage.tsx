/*
 * Shows the page on which gems are earned: the check-in card, tasks ready to claim, daily tasks,
 * the row for watching notices and newbie tasks. The components read the shared `tasks()` store
 * and the user's quota, which `TaskCenterLogic` reloads, and render again when these change. Taps
 * on tasks and the check-in go back to the logic, while the notice row calls `noticeGems()`
 * directly. Task rows and the notice row share `Row` for their looks.
 */
import { observer } from 'mobx-react-lite'
import { CheckInStatus, type TaskItemModel, type TaskListDataModel, TaskStatus } from '../../../contract'
import { t, translated } from '../../../i18n'
import { page } from '../../../navigation'
import { userManager } from '../../../session'
import { Button, Icon, IconButton, NetworkErrorView, ProgressBar, RowShape, Screen } from '../../../ui'
import { GemBalance, noticeGems, tasks } from '../../../wallet'
import { showTaskRules } from './showTaskRules'
import { TaskCenterLogic } from './TaskCenterLogic'

type Props = { logic: TaskCenterLogic }

export default page(TaskCenterLogic, ({ logic }) => {
  // Read here as well as in `Content`, because the button for the rules needs the list and is left
  // out until there is one.
  const { list } = tasks()
  return (
    <Screen
      title={t('earnFreeGems')}
      actions={
        <>
          {list && (
            <IconButton name="circle-question-mark" size={22} label={t('rules')} onClick={() => showTaskRules(list)} />
          )}
          <GemBalance from="task_center" />
        </>
      }
      onRefresh={logic.refresh}
    >
      <Content logic={logic} />
    </Screen>
  )
})

const Content = observer(({ logic }: Props) => {
  const { list, hasFailed } = tasks()
  // A failure is shown only while there is no list. Once there is one, it stays on screen even if
  // a later load fails and `hasFailed` is set.
  if (!list) return hasFailed ? <NetworkErrorView onRetry={logic.refresh} className="py-80" /> : <RowShape square />
  const { checkIn, dailyTasks, newbieTasks } = list
  // Done means that the gems wait to be claimed. Tasks with the status `finished` don't count, and
  // stay in their own group.
  const isDone = ({ status }: TaskItemModel) => status === TaskStatus.claimable
  // Claimable tasks of both groups move to the top, and `others` leaves them out below, so none
  // appears twice. Of three daily tasks with one claimable, one stands on top and two under their
  // heading.
  const done = [...dailyTasks, ...newbieTasks].filter(isDone)
  // The parameter hides the imported `tasks` inside this function.
  const others = (tasks: readonly TaskItemModel[]) => tasks.filter(task => !isDone(task))
  return (
    <>
      {checkIn && <CheckInCard checkIn={checkIn} onCheckIn={logic.checkIn} />}
      <div className="mt-8 empty:hidden">
        <TaskRows tasks={done} logic={logic} />
      </div>
      <Heading>{t('dailyTasks')}</Heading>
      <TaskRows tasks={others(dailyTasks)} logic={logic} />
      <NoticeRow gems={list.noticeGems} />
      {others(newbieTasks).length > 0 && <Heading>{t('newbieTasks')}</Heading>}
      <TaskRows tasks={others(newbieTasks)} logic={logic} />
    </>
  )
})

const Heading = ({ children }: { children: string }) => (
  <h2 className="px-8 pt-24 pb-12 text-14 font-medium text-white/64">{children}</h2>
)

interface CheckInProps {
  checkIn: NonNullable<TaskListDataModel['checkIn']>
  /**
   * Given as the bare `logic.checkIn`, which works because the logic binds its methods.
   */
  onCheckIn: () => unknown
}

const CheckInCard = observer(({ checkIn, onCheckIn }: CheckInProps) => {
  // Without a day marked as today, the button is disabled and says that the user has checked in.
  // Otherwise it names the gems of that day.
  const today = checkIn.days.find(({ status }) => status === CheckInStatus.today)
  return (
    <section className="mt-8 rounded-16 bg-white/5 p-16">
      <h2 className="text-16 font-medium">{t('dailyCheckIn')}</h2>
      <p className="text-12 text-white/64">{t('comeByDaily')}</p>
      <ol className="grid grid-cols-7 gap-4 py-16">
        {checkIn.days.map(({ day, gems, status }) => (
          <li
            key={day}
            className={`flex flex-col items-center gap-6 rounded-12 py-8 ${status === CheckInStatus.today ? 'bg-accent/20 edge-bright' : 'bg-white/5'}`}
          >
            <span className="text-12 text-white/64">{day}</span>
            {status === CheckInStatus.done ? (
              <Icon name="check" size={18} stroke={2.5} className="h-20 text-good" />
            ) : (
              <b className="text-14 text-bright">{gems}</b>
            )}
          </li>
        ))}
      </ol>
      <Button kind={today ? 'accent' : 'quiet'} disabled={!today} onClick={onCheckIn} className="w-full">
        {today ? t('checkInClaimGems', today.gems) : t('checkedInToday')}
      </Button>
    </section>
  )
})

/** What is finished stands at the end. */
const TaskRows = observer(({ tasks, logic }: Props & { tasks: readonly TaskItemModel[] }) =>
  tasks
    .toSorted((a, b) => Number(a.status === TaskStatus.finished) - Number(b.status === TaskStatus.finished))
    .map(task => <TaskRow key={task.taskId} task={task} onTap={() => logic.onTapItem(task)} />),
)

/**
 * The progress bar appears only for open tasks that need more than one step: with `progress` 2 and
 * `requiredCount` 5 it stands at 0.4, beside "2/5".
 */
const TaskRow = observer(({ task, onTap }: { task: TaskItemModel; onTap: () => unknown }) => {
  const { gems, status, progress, taskConfig } = task
  const title = translated(task.title)
  const isOpen = status === TaskStatus.open
  // How often the reward can still be claimed. With 10 gems, a maximum of 3 and 1 claimed, the row
  // says "+10 × 2"; with one or none left it says just "+10".
  const left = taskConfig.maxClaimCount - task.claimedCount
  return (
    <Row
      title={title}
      gems={left > 1 ? `+${gems} × ${left}` : `+${gems}`}
      isFinished={status === TaskStatus.finished}
      label={isOpen ? t('go') : t('claim')}
      isLoud={status === TaskStatus.claimable}
      onTap={onTap}
    >
      {isOpen && taskConfig.requiredCount > 1 && (
        <span className="flex items-center gap-8 pt-4 text-12 text-white/50">
          <ProgressBar progress={progress / taskConfig.requiredCount} label={title} className="flex-1" />
          {progress}/{taskConfig.requiredCount}
        </span>
      )}
    </Row>
  )
})

const NoticeRow = observer(({ gems }: { gems: number }) => {
  // The counts come from the quota, but `gems` from the task list, which is why the logic's
  // `refresh` loads both.
  const { gemsAdsRemainCount: left, gemsAdsRemainTotalCount: most } = userManager.quota.ads
  // A total of 0 hides the row. With a total of 5 and none left, it stays, dimmed and checked, and
  // says that there are no more today.
  if (!most) return null
  return (
    <Row
      title={t('watchNotice')}
      gems={left ? `+${gems} · ${t('noticesLeftToday', left)}` : t('noMoreNoticesToday')}
      isFinished={!left}
      label={t('watch')}
      onTap={noticeGems().watch}
    />
  )
})

interface RowProps {
  title: string
  gems: string
  label: string
  isFinished: boolean
  /** There is something to take. */
  isLoud?: boolean
  onTap: () => unknown
  children?: React.ReactNode
}

/**
 * A finished row has a check mark in place of the button, so `onTap` can't be reached and neither
 * `label` nor `isLoud` has an effect.
 */
const Row = observer(({ title, gems, label, isFinished, isLoud, onTap, children }: RowProps) => (
  <section className={`mb-8 flex items-center gap-12 rounded-16 bg-white/5 p-16 ${isFinished ? 'opacity-50' : ''}`}>
    <div className="min-w-0 flex-1">
      <h3 className="text-16 font-medium">{title}</h3>
      <p className="flex items-center gap-4 text-14 text-bright">
        <Icon name="gem" size={14} className="shrink-0" />
        {gems}
      </p>
      {children}
    </div>
    {isFinished ? (
      <span role="img" aria-label={t('done')} className="mr-16 text-good">
        <Icon name="check" />
      </span>
    ) : (
      <Button kind={isLoud ? 'accent' : 'quiet'} onClick={onTap} className="min-h-36! px-16! text-14!">
        {label}
      </Button>
    )}
  </section>
))
