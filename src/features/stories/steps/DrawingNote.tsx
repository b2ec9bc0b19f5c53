import { observer } from 'mobx-react-lite'
import { type GenerateTask, isTaskFinished } from '../../../generation'
import { t } from '../../../i18n'
import { Icon, ProgressRing } from '../../../ui'

/** How far a picture is, in the place where it will stand. A tap there leads to it. */
export const DrawingNote = observer(({ task }: { task: GenerateTask }) => (
  <span className="absolute inset-0 flex flex-col items-center justify-center gap-8 bg-page/64 p-4 text-center text-12 text-white">
    {isTaskFinished(task) ? (
      <Icon name="circle-check" size={28} className="text-good" />
    ) : (
      <ProgressRing progress={task.progress} className="size-28 text-bright" />
    )}
    {t(isTaskFinished(task) ? 'generationComplete' : 'generating')}
  </span>
))
