import { autorun, reaction } from 'mobx'
import { ask } from '../api'
import { characters } from '../characters'
import type { Account } from '../common/account'
import { flag, maybe } from '../common/record'
import { serviceTime } from '../common/serviceTime'
import { track } from '../common/track'
import { saveFcmToken } from '../contract'
import { isFromCharacter, isValidMessage, type MessageModel, messagesChanged, pushOf } from '../models'
import { onForeground } from '../platform/foreground'
import { notices } from '../platform/notices'
import { appConfig } from '../session'
import { storedPerUser } from '../storage'
import { waitsForCall } from '../ui'
import { conversations } from './ConversationStore'
import { archivedConversation } from './conversationFlags'
import { lastMessagePreview } from './lastMessagePreview'
import { openFromNotice } from './openFromNotice'

/** The user wants to be told on this device when a character has written. Null: they haven't said so yet. */
const isWanted = storedPerUser('PUSH_NOTIFICATIONS', maybe(flag()))

/** Notices about messages that arrive while the app is not in view. */
export const awayNotices = {
  get isOn(): boolean {
    return isWanted.get() === true && notices.permission() === 'granted'
  },

  /** The system would allow them, perhaps as somebody else on this device has asked for them. */
  get canBeOffered(): boolean {
    const permission = notices.permission()
    return permission === 'default' || (permission === 'granted' && isWanted.get() === null)
  },

  /** Returns `false` if the browser doesn't allow it. */
  async turn(on: boolean): Promise<boolean> {
    const isAllowed = !on || (await notices.ask())
    if (on) track('RequestPushNotification', { granted: isAllowed })
    await isWanted.set(on && isAllowed)
    return isAllowed
  },
}

/** In milliseconds. A reply has the time at which the character began to write. */
const longestReply = 300_000

export function tellWhileAway({ userId, gone }: Account) {
  let leftAt = 0
  document.addEventListener('visibilitychange', () => document.hidden && (leftAt = serviceTime()), { signal: gone })
  onForeground(() => void notices.clear(), gone)
  notices.onTap(notice => void (waitsForCall() || openFromNotice(notice)), gone)
  autorun(() => void notices.tell({ userId: awayNotices.isOn ? userId : '', quiet: archivedConversation.ids }), {
    signal: gone,
  })
  gone.addEventListener('abort', () => {
    void notices.tell({ userId: '', quiet: [] })
    // Whoever has the device next needn't read them.
    void notices.clear()
  })
  messagesChanged.on(changed => {
    if (!awayNotices.isOn) return
    const isNews = (message: MessageModel) =>
      isFromCharacter(message) &&
      isValidMessage(message) &&
      !message.display &&
      message.send_time / 1000 > leftAt - longestReply
    const news = changed.filter(isNews)
    if (news.length === 0) return
    if (document.hidden) for (const message of news) void tell(message, userId)
    // Those that arrive in view are known to the user, too.
    else void notices.tell({ seen: news.map(message => message.client_msg_id) })
  }, gone)
}

async function tell(message: MessageModel, userId: string) {
  const bot = characters().ofChat(message.bot_id) ?? (await characters().findOfChat(message.bot_id))
  if (!bot || conversations().leaving.has(bot.userId)) return
  const push = pushOf(message, bot, userId)
  await notices.tell({ notice: { ...push, title: push.botName, text: lastMessagePreview(message) } })
}

/** Tells the service where it reaches this device while the app is closed, for as long as the user wants notices. */
export function beReachable({ gone }: Account) {
  gone.addEventListener('abort', () => void notices.forgetAddress())
  reaction(
    () => (awayNotices.isOn ? appConfig()[notices.keyName] : ''),
    async (key, before) => {
      if (!key && !before) return
      const fcmToken = key && (await notices.address(key))
      if (!key) await notices.forgetAddress()
      if (fcmToken || before) await ask(saveFcmToken, { fcmToken })
    },
    { fireImmediately: true, signal: gone },
  )
}
