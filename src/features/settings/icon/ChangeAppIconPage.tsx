/*
 * Shows the icons in a grid, marks the current one and hands taps to the logic, which asks before
 * it changes anything. Where hasHomeScreen() holds, a button at the bottom offers to install the
 * app. Icon names come from a table of text keys, with the raw icon name as fallback.
 */
import { type PlainTextKey, t } from '../../../i18n'
import { Picture } from '../../../media'
import { type AppIcon, appIcons, iconUrl } from '../../../models'
import { page } from '../../../navigation'
import { hasHomeScreen } from '../../../platform/homeScreen'
import { appIcon } from '../../../session'
import { askToInstall, Button, Screen } from '../../../ui'
import { ChangeAppIconLogic } from './ChangeAppIconLogic'

export default page(ChangeAppIconLogic, ({ logic }) => {
  // Read once for the whole grid, so that the pressed state and the bright edge of each tile
  // agree.
  const current = appIcon()
  return (
    <Screen
      title={t('appIcon')}
      bottom={hasHomeScreen() && <Button onClick={() => askToInstall()}>{t('addToHomeScreen')}</Button>}
    >
      <div className="grid grid-cols-3 gap-8 pt-8">
        {appIcons.map(icon => (
          <button
            key={icon}
            type="button"
            aria-pressed={icon === current}
            onClick={() => logic.onTapAppIcon(icon)}
            className={`flex flex-col items-center gap-8 rounded-16 bg-white/5 px-4 pt-16 pb-12 transition active:scale-96 ${icon === current ? 'edge-bright' : ''}`}
          >
            <span className="size-72 overflow-hidden rounded-16">
              <Picture src={iconUrl(icon)} />
            </span>
            <span className="line-clamp-2 max-w-full text-12">{nameOf(icon)}</span>
          </button>
        ))}
      </div>
    </Screen>
  )
})

/**
 * An icon without an entry in labels, such as a newly added one, appears under its own identifier.
 * The table is declared further down, which works because this runs at render time, after the
 * module has been evaluated.
 */
const nameOf = (icon: AppIcon): string => {
  const label = labels[icon]
  return label ? t(label) : icon
}
/** The others are called the same in every language. */
const labels: Partial<Record<AppIcon, PlainTextKey>> = {
  Default: 'default',
  Purple: 'purple',
  Aurora: 'aurora',
  Mint: 'mint',
  Ceramic: 'ceramic',
  Ebony: 'ebony',
  'Quorvel-Y2k': 'quorvelY2k',
  Foam: 'foam',
  Halloween: 'halloween',
  Halloween2: 'halloween2',
  Halloween3: 'halloween3',
  Vaporwave: 'vaporwave',
  Swelling: 'swelling',
  Wood: 'wood',
  Circuit: 'circuit',
  Deep: 'deep',
  Graffiti: 'graffiti',
  Ice: 'ice',
  'Liquid Metal': 'liquidMetal',
  Lume: 'lume',
  Starlit: 'starlit',
  Arrow1: 'arrow1',
  Arrow2: 'arrow2',
  Stellar: 'stellar',
}
