import { observer } from 'mobx-react-lite'
import { ProgressRing, RedDot } from '../ui'
import { type GenerateTask, isTaskFinished } from './GenerateTask'

/** Around a face, while others are drawn for it. A dot tells that the user can choose one. */
export const DrawingRing = observer(({ task }: { task: GenerateTask | undefined }) => {
  if (!task) return null
  if (isTaskFinished(task)) return <RedDot className="top-12 right-12" />
  return (
    <span className="absolute -inset-6">
      <ProgressRing progress={task.progress} line={0.6} className="size-full text-bright" />
    </span>
  )
})
