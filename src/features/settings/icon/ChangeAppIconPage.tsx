import { t } from '../../../i18n'
import { Picture } from '../../../media'
import { type AppIcon, appIcons, iconUrl } from '../../../models'
import { page } from '../../../navigation'
import { hasHomeScreen } from '../../../platform/homeScreen'
import { appIcon } from '../../../session'
import { askToInstall, Button, Screen } from '../../../ui'
import { ChangeAppIconLogic } from './ChangeAppIconLogic'

export default page(ChangeAppIconLogic, ({ logic }) => {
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
            className={`flex flex-col items-center gap-8 rounded-16 bg-white/5 px-8 pt-16 pb-12 transition active:scale-96 ${icon === current ? 'edge-bright' : ''}`}
          >
            <span className="size-72 overflow-hidden rounded-16">
              <Picture src={iconUrl(icon)} />
            </span>
            <span className="max-w-full truncate text-12">{labels[icon]?.() ?? icon}</span>
          </button>
        ))}
      </div>
    </Screen>
  )
})

/** The others are called the same in every language. */
const labels: Partial<Record<AppIcon, () => string>> = {
  Default: () => t('default'),
  Purple: () => t('purple'),
  Aurora: () => t('aurora'),
  Mint: () => t('mint'),
  Ceramic: () => t('ceramic'),
  Ebony: () => t('ebony'),
  'Quorvel-Y2k': () => t('quorvelY2k'),
  Foam: () => t('foam'),
  Halloween: () => t('halloween'),
  Halloween2: () => t('halloween2'),
  Halloween3: () => t('halloween3'),
  Vaporwave: () => t('vaporwave'),
  Swelling: () => t('swelling'),
  Wood: () => t('wood'),
  Circuit: () => t('circuit'),
  Deep: () => t('deep'),
  Graffiti: () => t('graffiti'),
  Ice: () => t('ice'),
  'Liquid Metal': () => t('liquidMetal'),
  Lume: () => t('lume'),
  Starlit: () => t('starlit'),
  Arrow1: () => t('arrow1'),
  Arrow2: () => t('arrow2'),
  Stellar: () => t('stellar'),
}
