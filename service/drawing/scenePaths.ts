import {
  generateContextImage,
  getContextImageProgress,
  rateContextImage,
  regenerateContextImage,
} from '../../src/contract'
import { Gender, MessageFrom, type MessageModel, MessageType, messageText } from '../../src/models'
import type { Character } from '../characters/Characters'
import type { Parts } from '../parts'
import type { Api } from '../requests/Api'
import { Refusal, Refused } from '../requests/envelope'
import type { Order } from './Studio'
import { describe } from './words/describe'
import { traitsFor } from './words/traitsFor'

/** In gems. */
export const scenePrice = 10

/** What a scene decides. The person stays as they are. */
const ofScenes = ['scene', 'mood', 'expression'] as const

/** Requests for pictures of what is told in a chat. */
export function scenePaths(api: Api, { drawings, messages, characters, storage }: Parts) {
  storage.create(`
    create table scene (
      drawingId text primary key references drawing on delete cascade, messageId text not null
    ) without rowid;
  `)
  const gone = () => new Refusal(Refused.notFound, 'This message is gone.')

  /** The character, in the place that the message tells of. */
  const orderFor = (userId: string, message: MessageModel): Order => {
    const character = characters.open(userId, characters.histories.characterOf(userId, message.bot_id))
    const { look } = characters.castOf(userId, message.bot_id)
    const known = look ? { seed: character.userId, traits: look } : drawings.orderOf(character.backgroundUrl ?? '')
    const text = messageText(message)
    const sex = character.gender === Gender.male ? 'man' : 'woman'
    const told = traitsFor(describe(text), 0, sex)
    const scene = Object.fromEntries(ofScenes.flatMap(trait => (told[trait] ? [[trait, told[trait]]] : [])))
    return {
      seed: known?.seed ?? character.userId,
      traits: { ...(known?.traits ?? traitsFor(describe(aboutThem(character)), 0, sex)), ...scene },
      prompt: `Illustration of this scene: ${text.slice(0, 500)}. The person: ${aboutThem(character)}`,
      byModel: true,
    }
  }

  api.own(generateContextImage, ({ userId, input: { operationId, msgId } }) => {
    const message = messages.get(userId, msgId)
    if (!message) throw gone()
    const taskId = drawings.start(userId, { operationId, price: scenePrice, orders: [orderFor(userId, message)] })
    storage.run('insert or ignore into scene values (?, ?)', taskId, msgId)
    messages.say(userId, {
      bot_id: message.bot_id,
      client_msg_id: `scene-${taskId}`,
      content_type: MessageType.aiGenerateImg,
      content: JSON.stringify({ taskId, type: 0 }),
      msg_from: MessageFrom.botMsgType,
    })
    return { taskId }
  })

  api.own(regenerateContextImage, ({ userId, input: { operationId, taskId } }) => {
    const scene = storage.get('select messageId from scene where drawingId = ?', taskId)
    const message = scene && messages.get(userId, String(scene.messageId))
    if (!message) throw gone()
    const order = orderFor(userId, message)
    // The same person, seen anew
    const turn = (['left', 'right', 'front'] as const)[Math.floor(Math.random() * 3)]
    const orders = [{ ...order, traits: { ...order.traits, turn } }]
    return { taskId: drawings.start(userId, { operationId, price: scenePrice, orders }, taskId) }
  })

  api.own(getContextImageProgress, ({ userId, input: { taskId } }) => drawings.resultOf(userId, taskId))

  // Ratings are kept on the device. Nobody else looks at them here.
  api.own(rateContextImage, ({ userId, input: { taskId } }) => void drawings.resultOf(userId, taskId))
}

const aboutThem = ({ identify = '', shortBio = '', bio = '' }: Character): string =>
  [identify, shortBio || bio].filter(Boolean).join('. ')
