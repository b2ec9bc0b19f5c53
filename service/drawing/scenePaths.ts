import {
  generateContextImage,
  getContextImageProgress,
  rateContextImage,
  regenerateContextImage,
} from '../../src/contract'
import { en } from '../../src/i18n/en'
import { MessageFrom, type MessageModel, MessageType, messageText } from '../../src/models'
import { pattern } from '../chats/listening/words/pattern'
import type { Parts } from '../parts'
import type { Api } from '../requests/Api'
import { Refusal, Refused } from '../requests/envelope'
import { portraitIn } from './portraitIn'
import { retaken } from './words/photoFor'

/** In gems. */
export const scenePrice = 10

/** The user is seen in the picture, too. */
const isShared = pattern('i')`
  \b(
    (the two|both) of (you|us)|
    we (sit|walk|stand|dance|lie|run|swim|ride|watch|look|hold|hug|kiss|go|climb)|
    (takes?|taking|holds?|holding|squeezes?) (your|my) hand|
    (hugs?|kiss(es)?) (you|me)|
    side by side|
    (beside|next to) (you|me)
  )\b
`

/** What the message leaves open, those before it may have told. */
export function toldBy({ messages }: Parts, userId: string, message: MessageModel): string {
  const before = messages.ofChat(userId, message.bot_id, message.send_time, 2)
  const told = [message, ...before].map(messageText)
  return [...told, ...(isShared.test(told.slice(0, 2).join('. ')) ? ['Together.'] : [])].join('. ')
}

/** Requests for pictures of what is told in a chat. */
export function scenePaths(api: Api, parts: Parts) {
  const { drawings, gems, messages, storage } = parts
  storage.create(`
    create table scene (
      drawingId text primary key references drawing on delete cascade, messageId text not null
    ) without rowid;
  `)
  const accepted = (userId: string, taskId: string) => ({ taskId, user: { userId, gems: gems.balance(userId) } })
  const gone = () => new Refusal(Refused.notFound, en.noLongerThere)

  const orderFor = (userId: string, message: MessageModel) =>
    portraitIn(toldBy(parts, userId, message), parts, userId, message.bot_id)

  api.own(generateContextImage, async ({ userId, input: { operationId, msgId } }) => {
    const message = messages.get(userId, msgId)
    if (!message) throw gone()
    const orders = [await orderFor(userId, message)]
    const taskId = drawings.start(userId, { operationId, price: scenePrice, orders, botId: message.bot_id })
    storage.run('insert or ignore into scene values (?, ?)', taskId, msgId)
    messages.say(userId, {
      bot_id: message.bot_id,
      client_msg_id: `scene-${taskId}`,
      content_type: MessageType.aiGenerateImg,
      content: JSON.stringify({ taskId, type: 0 }),
      msg_from: MessageFrom.botMsgType,
    })
    return accepted(userId, taskId)
  })

  api.own(regenerateContextImage, async ({ userId, input: { operationId, taskId } }) => {
    const scene = storage.get('select messageId from scene where drawingId = ?', taskId)
    const message = scene && messages.get(userId, String(scene.messageId))
    if (!message) throw gone()
    const { traits, ...order } = await orderFor(userId, message)
    const [last] = drawings.resultOf(userId, taskId).images ?? []
    const before = last && drawings.orderOf(last.url)?.traits
    const turn = before?.turn === 'right' ? ('left' as const) : ('right' as const)
    const photo = retaken(traits.photo!, before?.photo?.take)
    const orders = [{ ...order, traits: { ...traits, turn, photo } }]
    const commission = { operationId, price: scenePrice, orders, botId: message.bot_id }
    return accepted(userId, drawings.start(userId, commission, taskId))
  })

  api.own(getContextImageProgress, ({ userId, input: { taskId } }) => drawings.resultOf(userId, taskId))

  // Ratings are kept on the device. Nobody else looks at them here.
  api.own(rateContextImage, ({ userId, input: { taskId } }) => void drawings.resultOf(userId, taskId))
}
