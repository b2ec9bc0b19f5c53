import { text } from '../common/record'
import { type AppIcon, appIcons, iconUrl } from '../models'
import { offerForHomeScreen } from '../platform/homeScreen'
import { stored } from '../storage'

const chosen = stored('APP_ICON', text())

/** The app's icon on the home screen. Observable. */
export const appIcon = (): AppIcon => appIcons.find(icon => icon === chosen.get()) ?? 'Default'

export async function changeAppIcon(icon: AppIcon) {
  await chosen.set(icon)
  tellAppIcon()
}

/** Tells the browser what belongs on the home screen. */
export function tellAppIcon() {
  const icon = appIcon()
  offerForHomeScreen(
    `/home-screen/app?${new URLSearchParams({ icon })}`,
    icon === 'Default' ? '/icon-192.png' : iconUrl(icon),
  )
}
