import { reaction } from 'mobx'
import { list, whole } from '../../common/record'
import { track } from '../../common/track'
import { t } from '../../i18n'
import { isOnThePhone } from '../../media'
import { awayNotices, conversations } from '../../messaging'
import { messageSent } from '../../models'
import { navigation } from '../../navigation'
import { stored } from '../../storage'
import { Button, Icon, Sheet, showAppBottomSheet, toast } from '../../ui'

/** When the user was asked, in milliseconds. */
const askedAt = stored('SHOW_REMIND_NOTIFICATION_BOTTOM_SHEET_TIME_LIST', list(whole()))
const day = 24 * 60 * 60_000

/** Once more after a day, and never again. */
const mayAsk = () => {
  const [first, second] = askedAt.get()
  return first === undefined || (second === undefined && Date.now() - first >= day)
}

/** So many messages make it likely that an answer is awaited. */
const messagesUntilAsked = 3

/** Asks whether to tell when a character writes: when the user has talked for a while and leaves the chat. */
export function remindOfNotices(gone: AbortSignal) {
  let sent = 0
  messageSent.on(() => void sent++, gone)
  reaction(
    () => navigation.top === undefined,
    isOnTab => {
      if (!isOnTab || sent < messagesUntilAsked || !mayAsk() || !awayNotices.canBeOffered) return
      if (!conversations().isCareDay && !isOnThePhone()) void ask()
    },
    { signal: gone, delay: 600 },
  )
}

async function ask() {
  track('PushRequestShow', { times: askedAt.get().length })
  void askedAt.set([...askedAt.get(), Date.now()])
  const isWanted = await showAppBottomSheet<boolean>('remindNotificationBottomSheet', close => (
    <Sheet close={close}>
      <div className="flex flex-col items-center text-center">
        <span className="flex size-96 items-center justify-center rounded-full bg-radial from-accent/32 to-accent/5 text-bright">
          <Icon name="bell" size={40} stroke={1.5} />
        </span>
        <h2 className="pt-20 text-18 font-bold">{t('enablePushNotifications')}</h2>
        <p className="px-16 pt-8 pb-24 text-14 text-balance text-white/80">{t('enableNotificationsHint')}</p>
        <Button onClick={() => close(true)} className="w-full">
          {t('enable')}
        </Button>
        <Button kind="quiet" onClick={() => close(false)} className="mt-12 w-full">
          {t('maybeLater')}
        </Button>
      </div>
    </Sheet>
  ))
  if (!isWanted) return
  track('PushRequestTap')
  if (!(await awayNotices.turn(true))) toast.warn(t('notificationsBlocked'), 5)
}
