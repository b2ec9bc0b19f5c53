import { observer } from 'mobx-react-lite'
import { t } from '../i18n'
import { open } from '../navigation'
import { userManager } from '../session'
import { Icon } from '../ui'
import { useCounting } from './useCounting'

/** What the user can pay with. Leads to the store, which is told `from` where the user comes. */
export const GemBalance = observer(({ from }: { from: string }) => {
  const { gems } = userManager.user
  const shown = useCounting(gems, 800)
  return (
    <button
      type="button"
      aria-label={`${t('gems')}: ${gems}`}
      onClick={() => open('/store', { from })}
      className="tap relative mr-10 flex self-center h-28 shrink-0 items-center gap-4 rounded-full bg-white/10 pr-10 pl-8 text-14 font-medium transition active:scale-96"
    >
      <Icon name="gem" size={16} className="text-bright" />
      {briefly(shown)}
    </button>
  )
})

const briefly = (gems: number) => (gems < 10_000 ? String(gems) : `${(gems / 1000).toFixed(1)}K`)
