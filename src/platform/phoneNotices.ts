import { Capacitor } from '@capacitor/core'
import { LocalNotifications, type PermissionStatus } from '@capacitor/local-notifications'
import { PushNotifications } from '@capacitor/push-notifications'
import type { Notices } from './notices'

/** Only in a package that was made with the file of its push service. Without that, asking for an address ends the app. */
const hasPush = () => Capacitor.isPluginAvailable('PushNotifications')

/** The notices of an app from a store. Those that come while it is closed are shown by the phone itself. */
export async function phoneNotices(): Promise<Notices> {
  let permission = permissionIn(await LocalNotifications.checkPermissions())
  let quiet: readonly string[] = []
  /** The messages that the user knows. Each changes several times while it arrives. */
  const seen = new Set<string>()
  /** The phone knows notices by numbers. */
  const bots: string[] = []
  const numberOf = (botId: string) => bots.indexOf(botId) + 1 || bots.push(botId)

  return {
    permission: () => permission,

    async ask() {
      permission = permissionIn(await LocalNotifications.requestPermissions())
      return permission === 'granted'
    },

    async tell(told) {
      if ('quiet' in told) ({ quiet } = told)
      if ('seen' in told) for (const id of told.seen) seen.add(id)
      if (!('notice' in told)) return
      const { title, text: body, ...extra } = told.notice
      if (quiet.includes(extra.botId) || seen.has(extra.clientMsgId)) return
      seen.add(extra.clientMsgId)
      await LocalNotifications.schedule({ notifications: [{ id: numberOf(extra.botId), title, body, extra }] })
    },

    async clear() {
      await LocalNotifications.removeAllDeliveredNotifications()
      if (hasPush()) await PushNotifications.removeAllDeliveredNotifications()
    },

    onTap(run, gone) {
      const handles = [
        LocalNotifications.addListener('localNotificationActionPerformed', tap => run(tap.notification.extra)),
        hasPush() &&
          PushNotifications.addListener('pushNotificationActionPerformed', tap => run(tap.notification.data)),
      ]
      gone.addEventListener('abort', async () => {
        for (const handle of handles) if (handle) await (await handle).remove()
      })
    },

    keyName: 'phonePushKey',

    async address() {
      if (!hasPush()) return ''
      const address = new Promise<string>(resolve => {
        void PushNotifications.addListener('registration', ({ value }) => resolve(value))
        void PushNotifications.addListener('registrationError', () => resolve(''))
      })
      await PushNotifications.register()
      return address
    },

    async forgetAddress() {
      if (hasPush()) await PushNotifications.unregister()
    },
  }
}

const permissionIn = ({ display }: PermissionStatus): NotificationPermission =>
  display === 'granted' || display === 'denied' ? display : 'default'
