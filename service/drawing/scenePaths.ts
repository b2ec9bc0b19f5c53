import {
  generateContextImage,
  getContextImageProgress,
  rateContextImage,
  regenerateContextImage,
} from '../../src/contract'
import { en } from '../../src/i18n/en'
import { MessageFrom, type MessageModel, MessageType, messageText } from '../../src/models'
import type { Parts } from '../parts'
import type { Api } from '../requests/Api'
import { Refusal, Refused } from '../requests/envelope'
import { portraitIn } from './portraitIn'

/** In gems. */
export const scenePrice = 10

/** What the message leaves open, those before it may have told. */
export const toldBy = ({ messages }: Parts, userId: string, message: MessageModel): string =>
  [message, ...messages.ofChat(userId, message.bot_id, message.send_time, 2)].map(messageText).join('. ')

/** Requests for pictures of what is told in a chat. */
export function scenePaths(api: Api, parts: Parts) {
  const { drawings, gems, messages, storage } = parts
  storage.create(`
    create table scene (
      drawingId text primary key references drawing on delete cascade, messageId text not null
    ) without rowid;
  `)
  const accepted = (userId: string, taskId: string) => ({
    taskId,
    user: { userId, gems: gems.balance(userId) },
    notice: '',
  })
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
    const order = await orderFor(userId, message)
    // The same person, seen anew
    const turn = (['left', 'right', 'front'] as const)[Math.floor(Math.random() * 3)]
    const orders = [{ ...order, traits: { ...order.traits, turn } }]
    const commission = { operationId, price: scenePrice, orders, botId: message.bot_id }
    return accepted(userId, drawings.start(userId, commission, taskId))
  })

  api.own(getContextImageProgress, ({ userId, input: { taskId } }) => drawings.resultOf(userId, taskId))

  // Ratings are kept on the device. Nobody else looks at them here.
  api.own(rateContextImage, ({ userId, input: { taskId } }) => void drawings.resultOf(userId, taskId))
}
