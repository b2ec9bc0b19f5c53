/*
 * Changes the app's icon once the user has agreed, and tracks the tap and the completed change as
 * separate events.
 */
import { makeAutoObservable } from 'mobx'
import { track } from '../../../common/track'
import { t } from '../../../i18n'
import type { AppIcon } from '../../../models'
import { hasHomeScreen } from '../../../platform/homeScreen'
import { appIcon, changeAppIcon } from '../../../session'
import { clearNew, confirm } from '../../../ui'

declare module '../../../navigation' {
  interface Routes {
    '/changeAppIcon': undefined
  }
}

/** The app's icon on the home screen. */
export class ChangeAppIconLogic {
  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
    track('ChangeAppIconPageShow')
    void clearNew('app_icon')
  }

  async onTapAppIcon(iconName: AppIcon) {
    // Tapping the icon in use asks nothing and tracks nothing.
    if (iconName === appIcon()) return
    track('ChangeAppIconClick', { iconName })
    const question = { title: t('changeAppIconQuestion'), text: hasHomeScreen() ? undefined : t('appIconChangesLater') }
    if (!(await confirm({ name: 'ChangeAppIconDialog', ...question }))) return
    await changeAppIcon(iconName)
    // Comes after the await, so a change that rejects isn't tracked as a success.
    track('ChangeAppIconSuccess', { iconName })
  }
}
