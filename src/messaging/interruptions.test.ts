import '@vitest/web-worker'
import { beforeEach, expect, test, vi } from 'vitest'
import { characters } from '../api'
import { changeAccount } from '../common/account'
import {
  isValidMessage,
  newOutgoing,
  UserModel,
  XMPPMessageModel,
  XMPPMsgFrom,
  XMPPMsgStatus,
  XMPPMsgType,
} from '../models'
import { keepRepliesIn } from '../replies'
import { hive } from '../storage'
import {
  chatHistory,
  clearConversationHistory,
  conversations,
  messages,
  pinMessage,
  rewindConversation,
  sending,
} from '.'

const { succeeded, failed, deleted } = XMPPMsgStatus
const { text } = XMPPMsgType
const chats = ['isaura', 'tomas']
// biome-ignore lint/suspicious/noExplicitAny: what was asked is taken as it is
type Body = Record<string, any>
/** SEEDS=1,2,3 plays others. */
const seeds = process.env.SEEDS?.split(',').map(Number) ?? [0, 1, 2, 3, 4, 5]
type Draw = (sides: number) => number

/** Draws the same numbers for the same seed. */
const dice =
  (seed: number): Draw =>
  sides => {
    seed = (Math.imul(seed ^ (seed >>> 15), 0x2c1b3c6d) + 0x6d2b79f5) | 0
    return (seed >>> 8) % sides
  }

/** The service as the device meets it: slow, at times out of reach, and not always in time to say that it has done its work. */
class Service {
  readonly messages: XMPPMessageModel[] = []
  readonly userId: string
  isDown = false
  /** It works, but nobody hears of it. */
  isMute = false
  isReliable = false
  readonly #draw: Draw

  constructor(userId: string, draw: Draw) {
    this.userId = userId
    this.#draw = draw
  }

  fetch = async (url: string, { body, signal }: RequestInit): Promise<Response> => {
    await this.#wait(signal)
    const path = url.replace(/^.*?(api|message-service)/, '').replace(/\?.*/, '')
    const request = JSON.parse(String(body ?? '{}'))
    if (path === '/chat/v2/llm/stream') return this.#reply(request)
    const data = this.#answer(path, request)
    if (this.isMute) throw new TypeError('Failed to fetch')
    await this.#wait(signal)
    return Response.json({ errCode: 0, data })
  }

  store(message: Partial<XMPPMessageModel>) {
    const known = this.messages.find(other => other.client_msg_id === message.client_msg_id)
    if (known) return Object.assign(known, message, { status: succeeded, seq: known.seq, send_time: known.send_time })
    const newest = Math.max(0, ...this.messages.filter(m => m.bot_id === message.bot_id).map(m => m.send_time))
    const send_time = Math.max(newest + 1, message.send_time ?? 0)
    const stored = XMPPMessageModel.make({ status: succeeded, ...message, user_id: this.userId, send_time })
    stored.seq = this.messages.push(stored)
    return stored
  }

  async #wait(signal?: AbortSignal | null) {
    if (!this.isReliable && (this.isDown || this.#draw(10) === 0)) throw new TypeError('Failed to fetch')
    await new Promise(resolve => setTimeout(resolve, this.#draw(3)))
    signal?.throwIfAborted()
  }

  #answer(path: string, request: Body): unknown {
    const { seq, pageSize, botId, seqList, botIdList } = request
    const history = (found: XMPPMessageModel[]) => ({ history: found.slice(0, pageSize) })
    const downwards = this.messages.toReversed()
    switch (path) {
      case '/msg/get_max_seq':
        return { seq: this.messages.length }
      case '/msg/get_msg/asc':
        return history(this.messages.slice(seq))
      case '/msg/get_msg':
        return history(downwards.filter(message => message.seq <= seq))
      case '/msg/history':
        return history(downwards.filter(message => message.bot_id === botId))
      case '/msg/del_msg':
        for (const number of seqList as number[]) this.messages[number - 1]!.status = deleted
        return null
      case '/msg/v2/batch_create/client':
        return this.#create(request.messages)
      case '/character/chat':
        return { botList: (botIdList as string[]).map(userId => ({ userId })) }
      case '/chat/v2/context/limits':
        return { default_subscriber_history_count: 5, modes: [{ mode: 0, subscriber_history_count: 5 }] }
      default:
        return null
    }
  }

  #create(created: Body[]) {
    const stored = created.map(({ clientMsgId, botId, contentType, content, sendTime, status }) => {
      const message = {
        client_msg_id: clientMsgId,
        bot_id: botId,
        content_type: contentType,
        content,
        send_time: sendTime,
      }
      const control = Object.assign(this.store(message), { status })
      for (const other of this.messages) {
        if (contentType === XMPPMsgType.pin && other.client_msg_id === JSON.parse(content).clientMsgId) {
          other.pin = status === succeeded
        }
        const isCleared = contentType === XMPPMsgType.deleteMsg && other.bot_id === botId
        if (isCleared && other.send_time < control.send_time) other.status = deleted
      }
      return { clientMsgId, seq: control.seq }
    })
    return { status: 'accepted', accepted: created.length, messages: stored }
  }

  /** Answers with two messages, word by word; when the stream breaks, it stores the rest or forgets it. */
  #reply({ botId, message, userMsgId, sendTime, contentType }: Body): Response {
    const question = { client_msg_id: userMsgId, bot_id: botId, content: message, send_time: sendTime }
    const user = this.store({ ...question, content_type: contentType })
    const draw = this.#draw
    const store = (id: string, content: string) =>
      this.store({ client_msg_id: id, bot_id: botId, content, content_type: text, msg_from: XMPPMsgFrom.botMsgType })
    const replies = [1, 2].map(part => ({ id: `${userMsgId}-${draw(1e6)}-${part}`, content: `To ${message}, ${part}` }))
    const event = (type: string, data: object) =>
      new TextEncoder().encode(`event: ${type}\ndata: ${JSON.stringify(data)}\n\n`)
    async function* stream(this: void) {
      for (const { id, content } of replies) {
        yield event('s', { message_id: id, content_type: text, message: '' })
        for (const delta of content.match(/.{1,6}/g)!) yield event('d', { message_id: id, delta })
        const { seq, send_time } = store(id, content)
        if (draw(12) === 0) throw new Error('broken off')
        yield event('c', { message_id: id, seq, send_time })
      }
      const { seq, send_time } = user
      yield event('f', {
        finish_reason: 'stop',
        user_message: { message_id: userMsgId, content_type: contentType, seq, send_time },
      })
    }
    const events = stream()
    const body = new ReadableStream({
      async pull(controller) {
        await new Promise(resolve => setTimeout(resolve, draw(2)))
        const { value, done } = await events.next()
        if (done) controller.close()
        else controller.enqueue(value)
      },
    })
    return new Response(body, { headers: { 'content-type': 'text/event-stream' } })
  }
}

await hive.initBoxes()
keepRepliesIn(messages)

/** The app ends, wherever it is, and starts again. */
async function restart(userId: string) {
  changeAccount('')
  changeAccount(userId)
  for (const chat of chats) characters().save(UserModel.make({ userId: chat }))
  await conversations().load()
}

/** One thing that a user does, or that happens to them. */
async function step(service: Service, draw: Draw, count: number): Promise<unknown> {
  const botId = chats[draw(2)]!
  const page = await messages().page(botId, { limit: 1000 })
  const any = page[draw(page.length || 1)]
  const unanswered = page.findLast(message => message.status === failed)
  switch (draw(11)) {
    case 0:
      service.isDown = !service.isDown
      return
    case 1:
      return chatHistory().run()
    case 2:
      return draw(8) === 0 && chatHistory().refresh(botId)
    case 3:
      return any && rewindConversation(botId, [any.client_msg_id])
    case 4:
      return any && pinMessage(any, draw(3) > 0)
    case 5:
      return draw(4) === 0 && clearConversationHistory(botId)
    case 6:
      return service.store({ client_msg_id: `other${count}`, bot_id: botId, content: `${count}`, content_type: text })
    case 7:
      if (!unanswered) return
      await messages().takeBack([unanswered.client_msg_id])
      return sending().send(newOutgoing(botId, text, unanswered.content))
    default:
      return sending().send(newOutgoing(botId, text, `line ${count}`))
  }
}

const compared = ({ client_msg_id, content, pin, seq }: XMPPMessageModel) => ({ client_msg_id, content, pin, seq })

async function expectAgreement(service: Service) {
  for (const botId of chats) {
    const kept = service.messages.filter(message => message.bot_id === botId && isValidMessage(message))
    const page = await messages().page(botId, { limit: 1000 })
    // What never reached the service waits here to be sent again.
    const shown = page.filter(message => message.status !== failed || message.seq > 0)
    expect(shown.map(compared)).toEqual(kept.map(compared))
    await vi.waitFor(() => {
      const last = conversations().get(botId)?.lastMessage
      // A cleared chat keeps its place in the list by the message that cleared it.
      expect(last && isValidMessage(last) ? last.content : undefined).toBe(page.at(-1)?.content)
    })
  }
}

beforeEach(() => {
  for (const level of ['info', 'warn', 'error'] as const) vi.spyOn(console, level).mockReturnValue()
})

test.each(seeds)('whatever happens, device and service agree: %i', async seed => {
  const draw = dice(seed)
  const service = new Service(`user${seed}`, draw)
  vi.stubGlobal('fetch', service.fetch)
  await restart(service.userId)
  for (let count = 0; count < 60; count++) {
    if (draw(10) === 0) await restart(service.userId)
    const done = step(service, draw, count).catch(() => {})
    // Most people wait for an answer; some do not.
    if (draw(3) > 0) await done
  }

  service.isReliable = true
  await restart(service.userId)
  await vi.waitFor(async () => {
    await chatHistory().run()
    expect(await messages().progress()).toMatchObject({ doubtful: [], backfill: 0 })
  })
  await expectAgreement(service)
})

test('a rewind, a deletion and a pin that the service made, but could not tell of, are found out', async () => {
  const service = new Service('lost', () => 1)
  service.isReliable = true
  vi.stubGlobal('fetch', service.fetch)
  await restart(service.userId)
  for (const botId of chats) {
    for (const line of ['one', 'two', 'three']) await sending().send(newOutgoing(botId, text, line))
  }
  await chatHistory().run()

  service.isMute = true
  const [first, , , second] = await messages().page('isaura')
  await expect(pinMessage(first!, true)).resolves.toBe(false)
  await expect(rewindConversation('isaura', [second!.client_msg_id])).resolves.toBeNull()
  await expect(clearConversationHistory('tomas')).resolves.toBe(false)
  await restart(service.userId)
  service.isMute = false
  await chatHistory().run()
  await expectAgreement(service)
  expect(await messages().page('isaura')).toMatchObject([{ content: 'one', pin: true }, {}, {}])
  expect(await messages().page('tomas')).toEqual([])
})
