import { characters, offerToShare, openBot } from '../characters'
import { track } from '../common/track'
import { MessageModel, PushDataModel, trackTypeName } from '../models'
import { navigation, open, tabWanted } from '../navigation'
import { userManager } from '../session'

/** Where notices lead, by their type. */
const places: Record<string, (push: PushDataModel) => unknown> = {
  imSendMsg: ({ botId, subType }) => openBot(botId, sources[subType] ?? 'message_normal'),
  public_bot_success: openPublished,
  unlisted_bot_success: openPublished,
  /** There are new characters. */
  sysNewBotLaunched() {
    navigation.closeAll()
    tabWanted.emit('match')
  },
  go_claim_task: () => open('/taskCenter', { from: 'push' }),
  /** The lists that stand among the chats. */
  notification: () => open('/notifications'),
  activities: () => open('/activitiesList'),
}

/** Where a chat was opened from, for the analytics. */
const sources: Record<string, string> = { imSendMsgForRecall: 'message_push', imGreeting: 'message_greeting' }

/** The user has tapped a notice. */
export async function openFromNotice(data: unknown) {
  const push = PushDataModel.read(data)
  const { type, botId, userId, clientMsgId, messageType, groupId } = push
  const message = MessageModel.make({ content_type: Number(messageType) || 0 })
  const about = { bot_id: botId, MessageId: clientMsgId, MessageType: trackTypeName(message) }
  track('PushOpen', { ...about, groupId, push_type: type })
  // It came when somebody else had signed in.
  if (!botId || userId === userManager.user.userId) await places[type]?.(push)
}

async function openPublished({ botId }: PushDataModel) {
  if (await openBot(botId, 'share_public_bot')) offerToShare(characters().get(botId)!)
}
