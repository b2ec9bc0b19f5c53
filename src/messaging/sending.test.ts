/*
 * Runs whole chats against a `LossyService` and compares what the device shows with what the
 * service has kept. A message goes through the outbox, its reply is written into the same chat,
 * and the history sync brings in what happened elsewhere. Every test begins with a new service;
 * calling `startChats` again with the same one plays the app ending and starting anew. The sleeps
 * give replies and retries time, so their lengths decide what state a test catches.
 */
import { beforeEach, expect, test } from 'vitest'
import { LossyService, sleep, startChats } from '../../tests/LossyService'
import { messages } from '../messages'
import { isFromCharacter, isFromUser, MessageStatus, MessageType, newOutgoing } from '../models'
import { replies } from '../replies'
import {
  chatHistory,
  clearConversationHistory,
  deleteConversation,
  deletedElsewhere,
  outbox,
  rewindConversation,
} from '.'

const { succeeded, failed } = MessageStatus
const outgoing = (content: string) => newOutgoing('isaura', MessageType.text, content)
const send = (content: string) => outbox().send(outgoing(content))
const page = () => messages().page('isaura')
const said = async () => (await page()).filter(isFromUser).map(message => message.content)
/** The speakers in order: `u` for the user, `c` for the character, who may need several messages. */
const turns = async () =>
  (await page())
    .map(message => (isFromUser(message) ? 'u' : 'c'))
    .join('')
    .replaceAll(/c+/g, 'c')

let service: LossyService
beforeEach(async () => {
  service = new LossyService()
  await startChats(service)
})

test('what is sent twice is said once', async () => {
  const message = outgoing('Hello')
  // Both calls carry the same message with the same id, so both must settle as succeeded although
  // the service stores it once.
  const sent = await Promise.all([outbox().send(message), outbox().send(message)])
  expect(sent.map(({ status }) => status)).toEqual([succeeded, succeeded])
  expect(await said()).toEqual(['Hello'])
  expect(service.messages.after(service.userId, 0, 10).filter(isFromUser)).toHaveLength(1)
})

test('what is written without a connection goes by itself when there is one, in order', async () => {
  service.isDown = true
  void send('Hello')
  void send('Are you there?')
  await sleep(120_000)
  expect((await page()).map(message => outbox().isWaiting(message))).toEqual([true, true])
  // The app starts again while the service is still down, so the first two messages can only come
  // from what the device stored. `Good night` is written after that and must still go last.
  await startChats(service)
  void send('Good night')
  await sleep(60_000)
  expect(await said()).toEqual(['Hello', 'Are you there?', 'Good night'])
  service.isDown = false
  await sleep(120_000)
  expect(await said()).toEqual(['Hello', 'Are you there?', 'Good night'])
  expect(await turns()).toBe('ucucuc')
  // The service's list is turned round to be oldest first like the page, so order and content are
  // compared together.
  const kept = service.messages.ofChat(service.userId, 'isaura', Number.MAX_SAFE_INTEGER, 99).reverse()
  expect((await page()).map(message => message.content)).toEqual(kept.map(message => message.content))
})

test('a reply that was coming when the app ended is there when it starts again', async () => {
  void send('Tell me a story')
  await sleep(1000)
  expect(replies().isGenerating('isaura')).toBe(true)
  await startChats(service)
  await sleep(20_000)
  expect(await turns()).toBe('uc')
  // A start may mark a question without an answer as failed. Once its reply is there, it must
  // stand as succeeded.
  expect((await page())[0]!.status).toBe(succeeded)
  const kept = service.messages.after(service.userId, 0, 10).filter(isFromCharacter)
  expect((await page()).slice(1).map(message => message.content)).toEqual(kept.map(message => message.content))
})

test('a reply that is taken back while it comes does not come back', async () => {
  const question = outgoing('Tell me a story')
  const sent = outbox().send(question)
  await sleep(1000)
  expect(await rewindConversation(question)).toBe(true)
  // Taking back the reply must not leave the sender waiting or make the question fail: the
  // question itself was delivered.
  expect((await sent).status).toBe(succeeded)
  await sleep(60_000)
  // Another start gives the history sync a chance to bring the reply back. Only the question may
  // be left, hence `u`.
  await startChats(service)
  await sleep(60_000)
  expect(await turns()).toBe('u')
})

test('after an upload that hung, the same can be said again', async () => {
  // `beforeSend` never settles, so only the time limit can end this attempt.
  const hung = await outbox().send(outgoing('Hello'), { beforeSend: () => new Promise<never>(() => {}), timeOut: 10 })
  expect(hung.status).toBe(failed)
  const again = await messages().sayAgain(hung, outgoing('Hello'))
  expect((await outbox().send(again)).status).toBe(succeeded)
  expect(await said()).toEqual(['Hello'])
})

test('a reply ends when its chat is cleared, and the next message is answered', async () => {
  const sent = send('Tell me a story')
  await sleep(1500)
  expect(replies().isGenerating('isaura')).toBe(true)
  expect(await clearConversationHistory('isaura')).toBe(true)
  // This wait ends only if clearing the chat also settles the send whose reply was still coming.
  await sent
  expect(await page()).toEqual([])
  expect((await send('Hello')).status).toBe(succeeded)
  expect(await said()).toEqual(['Hello'])
})

test('what another phone writes while a reply comes is there after it', async () => {
  void send('Tell me a story')
  await sleep(1000)
  expect(replies().isGenerating('isaura')).toBe(true)
  const { bot_id, content_type, content, msg_from } = outgoing('Hello from the tablet')
  // Written straight into the service, past this device's outbox, so the device can learn of it
  // only from the service.
  service.messages.say(service.userId, { bot_id, content_type, content, msg_from, client_msg_id: 'tablet' })
  await sleep(30_000)
  expect(await said()).toContain('Hello from the tablet')
})

test('an open chat learns that it was deleted on another device, but not of what this one deletes', async () => {
  const deleted: string[] = []
  deletedElsewhere.on(id => deleted.push(id))
  await send('Hello')
  await deleteConversation('isaura')
  // The sync meets this device's own deletion here and must not announce it as somebody else's.
  await chatHistory().run()
  expect(deleted).toEqual([])
  await send('Hello again')
  // This deletion bypasses the device, so the next sync has to report it, and just once.
  service.messages.deleteChat(service.userId, 'isaura')
  await chatHistory().run()
  expect(deleted).toEqual(['isaura'])
})
