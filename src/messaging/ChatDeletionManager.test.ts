/*
 * Takes three chats through a deletion in which the request for one of them fails. That chat must
 * return to the list, still count as failed after another sign-in, and go only when `resume` is
 * called.
 */
import '@vitest/web-worker'
import { expect, test } from 'vitest'
import { network, startApp } from '../../tests/startApp'

test('chats leave the list at once; those that could not be deleted return until the user tries again', async () => {
  const { signIn } = await startApp()
  await signIn()
  const { ask } = await import('../api')
  const { importMessages } = await import('../contract')
  const { newOutgoing, MessageStatus, MessageType } = await import('../models')
  const { chatDeletion, chatHistory, conversations } = await import('.')
  const { created } = await import('./MessageService')
  const bots = ['isaura', 'pim', 'juno']
  const messages = bots.map(bot => ({
    ...created({ ...newOutgoing(bot, MessageType.text, 'Hello'), status: MessageStatus.succeeded }),
    pin: false,
  }))
  await ask(importMessages, { messages })
  await conversations().load()
  await chatHistory().run()
  const left = () => conversations().all.map(({ conversationId }) => conversationId)
  // Entries are refreshed in the background after the sync, so the list is polled.
  await expect.poll(() => left().toSorted()).toEqual(bots.toSorted())

  const listed = () => conversations().visible.map(({ conversationId }) => conversationId)
  let listedMeanwhile = listed()
  expect(listedMeanwhile.toSorted()).toEqual(bots.toSorted())
  // Notes the visible list at each request, so that the last one shows whether the chats were
  // hidden during the deletion.
  network.send = (path, request) => {
    listedMeanwhile = listed()
    const isRefused = path.includes('unmatch') && String(request.body).includes('pim')
    return isRefused ? network.isDown(path, request) : network.works(path, request)
  }
  await chatDeletion().start()
  expect([chatDeletion().status, left()]).toEqual(['failed', ['pim']])
  expect([listedMeanwhile, listed()]).toEqual([[], ['pim']])
  network.isBack()

  await signIn()
  await conversations().load()
  await chatHistory().run()
  // The network works again, yet `restore` must leave the chat alone, because it acts only on the
  // status `idle`.
  await chatDeletion().restore()
  await expect.poll(() => [chatDeletion().status, left()]).toEqual(['failed', ['pim']])
  await chatDeletion().resume()
  expect([chatDeletion().status, left()]).toEqual(['success', []])
})
