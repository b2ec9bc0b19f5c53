import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { t } from '../i18n'
import { userManager } from '../session'
import { Icon } from '../ui'
import type { GenerateTask } from './GenerateTask'
import { kindOf } from './GenerateTaskManager'

/** In milliseconds: enough to read a tip. */
const pause = 6000

/** Something to read while a task is under way, one after the other, or what keeps it waiting. */
export const DrawingTips = observer(({ task, className }: { task: GenerateTask; className: string }) => {
  const tips = ['generationTakesTime' as const, ...(kindOf(task)?.tips ?? [])]
  const [turn, setTurn] = useState(0)
  const { isOffline } = userManager
  useEffect(() => {
    const timer = setInterval(() => setTurn(turn => turn + 1), pause)
    return () => clearInterval(timer)
  }, [])
  return (
    <p
      key={isOffline ? '' : turn}
      className={`min-h-60 text-center text-14 text-balance [animation:appear_300ms_var(--ease-out)] ${className}`}
    >
      {isOffline ? (
        <span className="flex items-center justify-center gap-6">
          <Icon name="wifi-off" size={14} />
          {t('noConnection')}
        </span>
      ) : (
        t(tips[turn % tips.length]!)
      )}
    </p>
  )
})
