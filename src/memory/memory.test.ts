/*
 * Tests the chat memory from end to end in a started app, from a heard message to the facts read
 * back through `items` and `recall`. `startChat` signs in, loads the app's modules only then, and
 * returns helpers that all work on the character `isaura`. Facts are extracted in the background,
 * so the tests chat on to trigger that and poll until the expected list appears. The backup test
 * feeds messages through the service instead and calls `learn`, which needs no further talk.
 */
import '@vitest/web-worker'
import { expect, onTestFinished, test, vi } from 'vitest'
import { network, startApp } from '../../tests/startApp'

// Runs before the dynamic imports in `startChat`, so a module that reads the variable while it
// loads there already sees this value.
vi.stubEnv('EXPERIMENTS', 'ab_mirabend_vs_self_mem0_ab_test=Mirabend')

async function startChat() {
  const { signIn } = await startApp()
  await signIn()
  const { MessageModel, MessageFrom, MessageType, MessageStatus } = await import('../models')
  const { memory } = await import('.')
  let count = 0
  // The counter gives each message of a chat its own id: `m0`, `m1` and so on. `Date.now()` is in
  // milliseconds, so the factor 1000 makes microseconds.
  const message = (content: string) =>
    MessageModel.make({
      client_msg_id: `m${count++}`,
      bot_id: 'isaura',
      msg_from: MessageFrom.userMsgType,
      content_type: MessageType.text,
      content,
      send_time: Date.now() * 1000,
    })
  const say = (content: string) => {
    const said = message(content)
    memory().hear(said)
    return said
  }
  /** Enough to trigger the extraction. */
  const talkOn = () => {
    // A hundred messages of 51 characters make 5100 characters, while `memoryFlushTokenThreshold`
    // is 1000 tokens by default. They tell nothing about the user, so they must not show up in
    // `facts`.
    for (let i = 0; i < 100; i++) say('What do you think of it? Tell me some more, please.')
  }
  const facts = async () => (await memory().items('isaura', { limit: 9, offset: 0 })).map(({ content }) => content)
  // The question is made but not passed to `hear`, so asking adds nothing to what was told.
  const recall = async (question: string) => (await memory().recall(message(question)))?.memories
  // Hands over a changed copy; `said` itself keeps its status.
  const takeBack = (said: ReturnType<typeof message>) => memory().follow([{ ...said, status: MessageStatus.deleted }])
  return { signIn, memory, say, talkOn, facts, recall, takeBack }
}
const cat = 'My cat is called Mimi.'
const dog = 'My dog Rex is afraid of balloons.'

test('what somebody tells comes back to them until they delete it, and to nobody else', async () => {
  const { signIn, memory, say, talkOn, facts, recall } = await startChat()
  say(dog)
  say('How are you?')
  say(cat)
  talkOn()
  // The newest fact comes first: the cat was told after the dog.
  await expect.poll(facts).toEqual([cat, dog])
  expect(await recall('Which pets do I have?')).toContain(cat)
  const [item] = await memory().items('isaura', { limit: 1, offset: 0 })
  await memory().forget('isaura', [item!.id])
  const memories = await recall('Which pets do I have?')
  // Looks for the name alone, so a reworded leftover would be noticed too. If nothing were
  // recalled, both values would be undefined and the check would fail.
  expect([memories?.includes(dog), memories?.includes('Mimi')]).toEqual([true, false])

  await signIn('somebody else')
  expect([await facts(), (await recall('Which pets do I have?'))?.includes(dog)]).toEqual([[], false])
})

test('nothing is lost while the service is away, and what is known is found by its words', async () => {
  const { memory, say, talkOn, facts, recall } = await startChat()
  say(cat)
  talkOn()
  const events = async () => String((await memory().status('isaura')).recentHookEvents)
  // Waits until indexing is done, so that it isn't still under way when the network goes down.
  await expect.poll(events).toContain('reindex DONE')
  expect(await facts()).toEqual([cat])
  network.send = network.isDown
  say(dog)
  talkOn()
  await expect.poll(events).toContain('extractMemory FAIL')
  expect(await recall('What is my cat called?')).toContain(cat)
  network.isBack()
  // The memory pauses for a minute after a failure.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 61_000 })
  // Restores the clock even if the test fails. Only `Date` is faked, so the timers behind
  // `expect.poll` keep running.
  onTestFinished(() => void vi.useRealTimers())
  say('There you are.')
  // The dog was told while the service was away, so it can only come from messages that were kept
  // until this later attempt.
  await expect.poll(facts).toEqual([dog, cat])
})

test('whoever takes back a message takes back what it told', async () => {
  const { say, talkOn, facts, takeBack } = await startChat()
  const said = say(cat)
  talkOn()
  await expect.poll(facts).toEqual([cat])
  takeBack(said)
  await expect.poll(facts).toEqual([])
})

test('a backup brings back what was known, and nothing that was forgotten', async () => {
  const { signIn, memory } = await startChat()
  const { ask } = await import('../api')
  const { characters } = await import('../characters')
  const { createHistory, deleteHistory, importMessages, NewMessage } = await import('../contract')
  const { messages } = await import('../messages')
  const { chatBackUp, chatHistory } = await import('../messaging')
  const { MessageFrom, MessageType } = await import('../models')
  const { startMemory } = await import('./start')
  startMemory()
  await characters().find('isaura')
  const { data } = await ask(createHistory, { originalBotId: 'isaura', title: '' })
  characters().applyHistories('isaura', data)
  const { currentHistoryBotId: botId } = data
  // The texts double as message ids. The times lie nine seconds back and one millisecond apart.
  const told = [cat, dog].map((content, i) =>
    NewMessage.make({
      botId,
      clientMsgId: content,
      msgFrom: MessageFrom.userMsgType,
      contentType: MessageType.text,
      content,
      sendTime: (Date.now() - 9000 + i) * 1000,
    }),
  )
  await ask(importMessages, { messages: told.map(message => ({ ...message, pin: false })) })
  await chatHistory().run()
  const facts = async (chatId: string) => {
    // Extracts at once, however few messages there are, so two are enough and no polling is
    // needed.
    await memory().learn(chatId)
    return (await memory().items(chatId, { limit: 9, offset: 0 })).map(({ content }) => content)
  }
  expect((await facts(botId)).toSorted()).toEqual([cat, dog])
  const copy = async () => chatBackUp().open((await chatBackUp().save('a long secret'))!.file, 'a long secret')
  const restored = async (backup: Awaited<ReturnType<typeof copy>>) => {
    expect(await chatBackUp().restore(backup)).toBe(true)
    // The chat with the id `botId` is deleted before the first restore, so the id is read from the
    // current list.
    return facts(characters().get('isaura')!.historyList[0]!.historyBotId)
  }

  // This copy holds both facts; the one made after `forget` must no longer bring back the dog.
  const former = await copy()
  const [item] = (await memory().items(botId, { limit: 9, offset: 0 })).filter(({ content }) => content === dog)
  await memory().forget(botId, [item!.id])
  const latest = await copy()
  const deletion = await ask(deleteHistory, { originalBotId: 'isaura', historyBotId: botId })
  characters().applyHistories('isaura', deletion.data)
  await messages().deleteChat(botId)
  memory().forgetAll(botId)
  // The backup still holds the dog, but this account has forgotten it, and that outlasts the
  // deletion of the chat.
  expect(await restored(former)).toEqual([cat])

  await signIn('somebody else')
  // This account never forgot anything itself, so the backup has to carry the deletion along.
  expect(await restored(latest)).toEqual([cat])
})
