/*
 * Puts the state of one character's generation task on a small round badge: a ring that follows
 * its progress, then a check mark once `isTaskFinished` holds. It keeps no state; as an observer
 * it redraws when the tasks it reads from `generations()` change.
 */
import { observer } from 'mobx-react-lite'
import { t } from '../i18n'
import { Icon, ProgressRing } from '../ui'
import { isTaskFinished } from './GenerateTask'
import { generations } from './GenerateTaskManager'

/** A badge on a character's face while something is made of them, and until the user has seen it. */
export const GenerationTag = observer(({ botId, className = '' }: { botId: string; className?: string }) => {
  // The last match in the list wins. Seen tasks are passed over: if the last is seen and one
  // before it isn't, that earlier one is shown.
  const task = generations().all.findLast(task => task.botId === botId && !task.isSeen)
  if (!task) return null
  return (
    <span className={`size-20 rounded-full ring-3 ring-page ${className}`}>
      {isTaskFinished(task) ? (
        <span
          role="img"
          aria-label={t('generationComplete')}
          className="flex size-full items-center justify-center rounded-full bg-accent"
        >
          <Icon name="check" size={12} stroke={2.5} />
        </span>
      ) : (
        <ProgressRing progress={task.progress} className="size-full bg-raised text-bright">
          <Icon name="image" size={10} />
        </ProgressRing>
      )}
    </span>
  )
})
