/*
 * Runs the app with no experiment set and checks that facts are listed, counted and deleted
 * through the service, and that an unreachable service causes an error.
 */
import '@vitest/web-worker'
import { expect, test, vi } from 'vitest'
import { network, startApp } from '../../tests/startApp'

vi.stubEnv('EXPERIMENTS', '')

test('outside the experiment, the service remembers', async () => {
  await (await startApp()).signIn()
  const { ask } = await import('../api')
  const { importMessages, NewMessage } = await import('../contract')
  const { MessageFrom, MessageType } = await import('../models')
  const { memory } = await import('.')
  const message = NewMessage.make({
    botId: 'isaura',
    clientMsgId: 'a',
    msgFrom: MessageFrom.userMsgType,
    contentType: MessageType.text,
    content: 'My cat is called Mimi.',
  })
  await ask(importMessages, { messages: [{ ...message, pin: false }] })

  // A function, so that each call asks the service again: after the import, after the deletion and
  // without a network.
  const items = () => memory().items('isaura', { role: 'user', limit: 20, offset: 0 })
  const [item] = await items()
  expect([item?.content, await memory().count('isaura')]).toEqual([message.content, 1])
  await memory().forget('isaura', [item!.id])
  expect(await items()).toEqual([])
  // An outage has to reject here, as an empty list would look like a character without memories.
  network.send = network.isDown
  await expect(items()).rejects.toThrow()
})
