/*
 * Plays random and scripted interruptions against `LossyService` and checks that the device ends
 * up with the same messages as the service. In the random plays, a seed drives `dice`, whose draws
 * choose each `step` and are also handed to the service. Once the disturbances are switched off,
 * `expectAgreement` lets things settle and compares both sides. The scripted tests cover answers
 * that get lost and a memory request that fails at first.
 */
import { expect, test, vi } from 'vitest'
import { type Draw, LossyService, sleep, startChats } from '../../tests/LossyService'
import { messages } from '../messages'
import { isFromUser, isValidMessage, type MessageModel, MessageStatus, MessageType, newOutgoing } from '../models'
import { chatHistory, clearConversationHistory, conversations, outbox, pinMessage, rewindConversation } from '.'

const { text } = MessageType
const { failed } = MessageStatus
const chats = ['isaura', 'nils']
/** SEEDS=1,2,3 plays these instead. */
const seeds = process.env.SEEDS?.split(',').map(Number) ?? [0, 1, 2, 3, 4, 5]

/** Returns the same numbers for the same seed. */
const dice =
  (seed: number): Draw =>
  sides => {
    // Each draw overwrites `seed`, so the order of draws is part of a play: one more or one fewer
    // changes everything after it. `| 0` keeps the state within 32 bits, and the unsigned shift
    // below makes the number non-negative, so the result lies between 0 and `sides - 1`.
    seed = (Math.imul(seed ^ (seed >>> 15), 0x2c1b3c6d) + 0x6d2b79f5) | 0
    return (seed >>> 8) % sides
  }

interface Play {
  service: LossyService
  draw: Draw
  /** The user also deletes messages. */
  deletes: boolean
  /** The user's messages on this device. */
  said: string[]
}

/** One action of the user, or one event that happens to them. */
async function step({ service, draw, deletes, said }: Play, count: number): Promise<unknown> {
  const botId = chats[draw(2)]!
  /** Without a connection, nobody waits for an answer. */
  const send = (message: MessageModel) => {
    // The message is handed over even when the service is down; only the waiting is left out.
    const sent = outbox().send(message)
    return service.isDown ? null : sent
  }
  const page = await messages().page(botId, { limit: 1000 })
  // `|| 1` avoids a draw with no sides on an empty page. `any` is then undefined, which the cases
  // using it check.
  const any = page[draw(page.length || 1)]
  const unanswered = page.findLast(message => message.status === failed)
  const question = page.findLast(isFromUser)
  // Ten sides keep the deleting cases 10 to 12 out of reach. Numbers 6 to 9 have no case and write
  // a new line, so that is the most frequent action.
  switch (draw(deletes ? 13 : 10)) {
    case 0:
      service.isDown = !service.isDown
      return
    case 1:
      return window.dispatchEvent(new Event('online'))
    case 2:
      return chatHistory().refresh(botId)
    case 3:
      return any && pinMessage(any, draw(3) > 0)
    case 4:
      return service.say(botId, `other ${count}`)
    case 5:
      if (!unanswered) return
      return send(await messages().sayAgain(unanswered, newOutgoing(botId, text, unanswered.content)))
    case 10:
      return any && rewindConversation(any)
    case 11: {
      // A question counts as answered when it isn't the last message of the page. It is sent again
      // only if the rewind succeeded.
      const isAnswered = question !== undefined && question !== page.at(-1)
      return isAnswered && (await rewindConversation(question)) && send(question)
    }
    case 12:
      // A second draw makes clearing rare, at one in 52 steps, so chats have time to fill up.
      return draw(4) === 0 && clearConversationHistory(botId)
    default:
      // Noted before sending, so a line that gets lost on the way is still expected at the end.
      said.push(`line ${count}`)
      return send(newOutgoing(botId, text, `line ${count}`))
  }
}

const compared = ({ client_msg_id, content, pin, seq }: MessageModel) => ({ client_msg_id, content, pin, seq })

/** Checks the result once everything has settled and the user has returned. */
async function expectAgreement(service: LossyService) {
  // The order matters: time to settle, then the event of a returning connection, then enough time
  // for what it sets off.
  await sleep(60_000)
  window.dispatchEvent(new Event('online'))
  await sleep(600_000)
  const all = service.messages.after(service.userId, 0, 10_000).filter(isValidMessage)
  for (const botId of chats) {
    const kept = all.filter(message => message.bot_id === botId).sort((a, b) => a.send_time - b.send_time)
    const page = await messages().page(botId, { limit: 1000 })
    // Messages that never reached the service can be sent again here.
    const shown = page.filter(message => message.status !== failed || message.seq > 0)
    expect(shown.map(compared)).toEqual(kept.map(compared))
    const last = conversations().get(botId)?.lastMessage
    // A cleared chat keeps its place in the list through the message that cleared it.
    expect(last && isValidMessage(last) ? last.content : undefined).toBe(page.at(-1)?.content)
  }
}

/** A busy machine can be slow. Plays that hang are detected by their own clock. */
const timeout = 60_000

test.each(seeds)('whatever happens, device and service agree: %i', { timeout }, async seed => {
  const draw = dice(seed)
  const service = new LossyService(draw)
  // Even seeds delete, odd ones don't. Only the odd ones can check at the end that no line was
  // lost.
  const play = { service, draw, deletes: seed % 2 === 0, said: [] as string[] }
  for (let count = 0; count < 250; count++) service.say(chats[draw(2)]!, `old ${count}`)
  await startChats(service)
  for (let count = 0; count < 60; count++) {
    if (draw(6) === 0) await startChats(service)
    // A step may fail, as the service is unreliable, so errors count as an ending too. Only a step
    // that hangs loses the race below.
    const done = step(play, count)
      .catch(() => {})
      .then(() => true)
    // Most people wait for an answer; some don't.
    if (draw(3) > 0)
      expect(await Promise.race([done, sleep(3_600_000)]), `step ${count} ends within an hour`).toBe(true)
    else await sleep(draw(1000))
  }

  // The comparison needs a service that is reachable and no longer draws mishaps.
  service.isDown = false
  service.draw = null
  await startChats(service)
  await expectAgreement(service)
  if (play.deletes) return
  const pages = await Promise.all(chats.map(botId => messages().page(botId, { limit: 1000 })))
  const lines = pages.flat().filter(message => message.content.startsWith('line'))
  // Both lists are sorted because only completeness counts here. A line that arrived twice after a
  // retry would fail as well as a missing one.
  expect(lines.map(message => message.content).sort()).toEqual(play.said.sort())
})

test('a rewind, a deletion and a pin that the service made, but could not tell of, are found out', async () => {
  const service = new LossyService()
  await startChats(service)
  for (const botId of chats) {
    for (const line of ['one', 'two', 'three']) await outbox().send(newOutgoing(botId, text, line))
  }
  await chatHistory().run()

  service.isMute = true
  const [first, , last] = await messages().page('isaura')
  await expect(pinMessage(first!, true)).resolves.toBe(false)
  await expect(rewindConversation(last!)).resolves.toBe(false)
  await expect(clearConversationHistory('nils')).resolves.toBe(false)
  // Started again while the service is still mute, so the device can't learn the outcome before
  // `isMute` is cleared.
  await startChats(service)
  service.isMute = false
  await expectAgreement(service)
  // The empty objects accept any message, but the array must have exactly three entries.
  expect(await messages().page('isaura')).toMatchObject([{ content: 'one', pin: true }, {}, {}])
  expect(await messages().page('nils')).toEqual([])
})

test('a character forgets what was taken back, even if the service cannot do it at once', async () => {
  const service = new LossyService()
  await startChats(service)
  const first = await outbox().send(newOutgoing('isaura', text, 'Hello'))
  const { client_msg_id: id } = await outbox().send(newOutgoing('isaura', text, 'My secret'))
  const works = fetch
  const asked: string[][] = []
  // Only the memory request is intercepted: its first answer is an error, later ones succeed.
  // Everything else goes to the `fetch` that was in place before.
  vi.stubGlobal('fetch', async (url: string, request: RequestInit) => {
    if (!url.endsWith('/memory/mem0/rewind')) return works(url, request)
    asked.push(JSON.parse(String(request.body)).messageIds)
    return Response.json({ errCode: asked.length < 2 ? 500 : 0 })
  })
  await rewindConversation(first)
  for (let i = 0; i < 3; i++) await chatHistory().run()
  // Exactly two requests: the failed one and a repeat with the same ids. The remaining runs must
  // not ask again after the success.
  expect(asked).toEqual([expect.arrayContaining([id]), asked[0]])
})
