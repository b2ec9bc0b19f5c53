import { t } from '../../i18n'
import { levelLook } from './levelLook'

interface Props {
  /** Nothing is shown for whoever has none. */
  level: number | null
  className?: string
}

/** Stands beside the name of a creator. */
export function LevelBadge({ level, className = '' }: Props) {
  if (!level) return null
  const { shine, ink } = levelLook(level)
  return (
    <span
      style={{ backgroundImage: `linear-gradient(120deg, ${shine.join()})`, color: ink }}
      className={`inline-flex h-18 shrink-0 items-center rounded-full px-8 text-12 font-bold ${className}`}
    >
      {t('levelShort', level)}
    </span>
  )
}
