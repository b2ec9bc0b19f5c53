import { observer } from 'mobx-react-lite'
import { ProgressRing } from '../ui'
import { type GenerateTask, isTaskFinished } from './GenerateTask'

/** Around a face, while another is drawn for it. */
export const DrawingRing = observer(({ task }: { task: GenerateTask | undefined }) => {
  if (!task || isTaskFinished(task)) return null
  return (
    <span className="absolute -inset-6">
      <ProgressRing progress={task.progress} line={0.6} className="size-full text-bright" />
    </span>
  )
})
