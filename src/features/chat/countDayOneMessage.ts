import { list, record, text, whole } from '../../common/record'
import { trackWith } from '../../common/track'
import { botEventParams, type UserModel } from '../../models'
import { userManager } from '../../session'
import { storedPerUser } from '../../storage'

const DayOneMsgSendModel = record({ botId: text(), msgCount: whole(), from: text() })
/** The chats that a new user started on their first day. */
const dayOneChats = storedPerUser('DAY_ONE_MSG_SEND_COUNT', list(DayOneMsgSendModel))

const day = 86_400_000
/** The number of messages that make a conversation. */
const deep = 10

/** Tells the analytics whether a new user gets into a conversation, and returns to it the next day. */
export function countDayOneMessage(bot: UserModel, from: string, now = Date.now()) {
  const age = now - userManager.user.createTime
  const chats = dayOneChats.get()
  if (age >= 2 * day) {
    if (chats.length > 0) void dayOneChats.remove()
    return
  }
  const chat = chats.find(({ botId }) => botId === bot.userId) ?? { botId: bot.userId, msgCount: 0, from }
  const others = chats.filter(other => other !== chat)
  const tell = trackWith(() => ({ from: chat.from, ...botEventParams(bot) }))
  if (age <= day) {
    const msgCount = chat.msgCount + 1
    if (msgCount === deep) tell('DeepChatTriggered')
    void dayOneChats.set([{ ...chat, msgCount }, ...others])
  } else {
    if (chat.msgCount > deep) tell('NextDayChatContinue')
    void dayOneChats.set(others)
  }
}
