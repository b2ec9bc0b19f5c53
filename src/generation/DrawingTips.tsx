import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { t } from '../i18n'
import type { GenerateTask } from './GenerateTask'
import { kindOf } from './GenerateTaskManager'

/** In milliseconds: enough to read a tip. */
const pause = 6000

/** Something to read while a task is under way, one after the other. */
export const DrawingTips = observer(({ task, className }: { task: GenerateTask; className: string }) => {
  const tips = ['generationTakesTime' as const, ...(kindOf(task)?.tips ?? [])]
  const [turn, setTurn] = useState(0)
  useEffect(() => {
    const timer = setInterval(() => setTurn(turn => turn + 1), pause)
    return () => clearInterval(timer)
  }, [])
  return (
    <p
      key={turn}
      className={`min-h-60 text-center text-14 text-balance [animation:appear_300ms_var(--ease-out)] ${className}`}
    >
      {t(tips[turn % tips.length]!)}
    </p>
  )
})
