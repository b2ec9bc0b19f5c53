/*
 * Runs saving, restoring and deleting of chats against the network that `startApp` provides, and
 * compares the texts that the device's message store holds afterwards. The backup tests put
 * messages on the service through `say`, save and open a backup, then delete something or sign in
 * as somebody else before restoring. Several restores are repeated, because a later run must find
 * the chats and messages of an earlier one instead of adding them again. Interruptions are staged
 * by replacing `network.send`. One test makes no backup and follows a history that is deleted on
 * the service alone.
 */
import '@vitest/web-worker'
import { expect, test, vi } from 'vitest'
import { network, startApp } from '../../../tests/startApp'

// A failed import is tried up to four times with 3000 ms between attempts. With `rest` resolving
// at once, tests that lose answers go through all attempts without waiting.
vi.mock('../../common/rest', () => ({ rest: () => Promise.resolve() }))

async function startChats() {
  const { signIn } = await startApp()
  const { newOutgoing, MessageType } = await import('../../models')
  const { messages } = await import('../../messages')
  const { chatBackUp, chatHistory, clearConversationHistory } = await import('..')
  const { ask } = await import('../../api')
  const { importMessages } = await import('../../contract')
  const { created } = await import('../MessageService')
  // The message goes to the service first and reaches this device through the sync, so a test can
  // rely on both when this resolves. The fixed `client_msg_id` lets it look the message up later.
  const say = async (content: string, client_msg_id: string, chatId = 'isaura') => {
    const message = { ...newOutgoing(chatId, MessageType.text, content), client_msg_id }
    await ask(importMessages, { messages: [{ ...created(message), status: 1, pin: false }] })
    await chatHistory().run()
  }
  const texts = async (chatId = 'isaura') => (await messages().page(chatId)).map(message => message.content)
  // `backUp` is handed over uncalled, so that a test asks for the helper again after each sign-in
  // and restores into the account that is then signed in.
  return { signIn, say, texts, backUp: chatBackUp, clear: () => clearConversationHistory('isaura') }
}

test('a backup brings back what is missing, here and elsewhere, and leaves the rest as it is', async () => {
  const { signIn, say, texts, backUp, clear } = await startChats()
  await signIn()
  await say('One', 'a')
  await say('Two', 'b')
  const { file, count } = (await backUp().save('a long secret'))!
  expect(count).toBe(2)
  await clear()
  // Said after the backup was saved, so no restore can bring it: it has to survive on its own, and
  // the older messages have to line up before it.
  await say('Three', 'c')
  expect(await texts()).toEqual(['Three'])

  const backup = await backUp().open(file, 'a long secret')
  // The second round imports the same ids into the same chat, so the texts must stay at three.
  for (const _ of [1, 2]) {
    expect(await backUp().restore(backup)).toBe(true)
    expect(await texts()).toEqual(['One', 'Two', 'Three'])
  }

  await signIn('somebody else')
  expect(await texts()).toEqual([])
  expect(await backUp().restore(backup)).toBe(true)
  expect(await texts()).toEqual(['One', 'Two'])
})

test('a restore outlasts short interruptions and can be repeated after long ones, and nothing comes twice', async () => {
  const { signIn, say, texts, backUp } = await startChats()
  await signIn()
  for (let i = 0; i < 3; i++) await say(`${i}`, `m${i}`)
  const backup = await backUp().open((await backUp().save('a long secret'))!.file, 'a long secret')
  await signIn('somebody else')
  let lost = 0
  // The service does its work before the answer is replaced by a failure, so a repeated import
  // meets messages that are already stored. `lost` counts down for import requests alone.
  network.send = async (path, request) => {
    const answer = await network.works(path, request)
    return path.includes('import') && lost-- > 0 ? network.isDown(path, request) : answer
  }
  // Three messages fit into one import of up to 200. Losing 4 answers uses up all four attempts,
  // so the restore reports false; after 3 lost answers the fourth attempt gets through.
  for (const [answersLost, isRestored] of [
    [4, false],
    [3, true],
  ] as const) {
    lost = answersLost
    expect(await backUp().restore(backup)).toBe(isRestored)
  }
  expect(await texts()).toEqual(['0', '1', '2'])
})

test('a separate chat stays separate for another user, also if the restore was interrupted', async () => {
  const { signIn, say, texts, backUp } = await startChats()
  const { ask } = await import('../../api')
  const { characters } = await import('../../characters')
  const { createHistory } = await import('../../contract')
  await signIn()
  await characters().find('isaura')
  const { data } = await ask(createHistory, { originalBotId: 'isaura', title: 'Winter' })
  // `save` takes the title and the character of a chat from this list. For a chat without a known
  // character it would record the chat's own id as its character and no title.
  characters().applyHistories('isaura', data)
  await say('One', 'a')
  await say('Two', 'b', data.currentHistoryBotId)
  const backup = await backUp().open((await backUp().save('a long secret'))!.file, 'a long secret')

  await signIn('somebody else')
  // Creating a history still works while imports fail, so the interrupted restore leaves an empty
  // 'Winter' behind.
  network.send = (path, request) => (path.includes('import') ? network.isDown : network.works)(path, request)
  expect(await backUp().restore(backup)).toBe(false)
  network.isBack()
  // The first round must recognize that leftover by its title, and the second must find it again.
  // Otherwise the list would hold 'Winter' more than once.
  for (const _ of [1, 2]) expect(await backUp().restore(backup)).toBe(true)
  const { currentHistoryBotId, historyList } = characters().get('isaura')!
  // Creating a history makes it the current one, so the restore has to switch back to the chat
  // that was current before.
  expect([currentHistoryBotId, historyList.map(({ title }) => title)]).toEqual(['', ['Winter']])
  expect([await texts(), await texts(historyList[0]!.historyBotId)]).toEqual([['One'], ['Two']])
})

test('a separate chat comes back although it was deleted', async () => {
  const { signIn, say, texts, backUp } = await startChats()
  const { ask } = await import('../../api')
  const { characters } = await import('../../characters')
  const { createHistory, deleteHistory } = await import('../../contract')
  const { messages } = await import('../../messages')
  await signIn()
  await characters().find('isaura')
  const begin = async () => {
    const { data } = await ask(createHistory, { originalBotId: 'isaura', title: '' })
    characters().applyHistories('isaura', data)
    return data.currentHistoryBotId
  }
  const former = await begin()
  await say('Two', 'b', former)
  const backup = await backUp().open((await backUp().save('a long secret'))!.file, 'a long secret')
  const { data } = await ask(deleteHistory, { originalBotId: 'isaura', historyBotId: former })
  characters().applyHistories('isaura', data)
  // With the history gone from the list, the restore creates another one, and 'b' returns under an
  // id that ends in the new chat's id.
  await messages().deleteChat(former)

  // The second round finds the new history by its equal title and derives the same message id from
  // it, so 'Two' is not doubled.
  for (const _ of [1, 2]) expect(await backUp().restore(backup)).toBe(true)
  const all = async () => {
    const { historyList } = characters().get('isaura')!
    return Promise.all(['isaura', ...historyList.map(({ historyBotId }) => historyBotId)].map(texts))
  }
  expect(await all()).toEqual([[], ['Two']])
})

test('a deleted conversation with several chats comes back, and is in the list again', async () => {
  const { signIn, say, texts, backUp } = await startChats()
  const { ask } = await import('../../api')
  const { characters } = await import('../../characters')
  const { createHistory } = await import('../../contract')
  const { conversations, deleteConversation } = await import('..')
  await signIn()
  await conversations().load()
  await characters().find('isaura')
  await say('One', 'a')
  const { data } = await ask(createHistory, { originalBotId: 'isaura', title: '' })
  characters().applyHistories('isaura', data)
  await say('Two', 'b', data.currentHistoryBotId)
  const backup = await backUp().open((await backUp().save('a long secret'))!.file, 'a long secret')
  await deleteConversation('isaura')
  // The list can change after the deletion resolves. A restore that still found the old history
  // there would keep its id instead of creating a new one.
  await expect.poll(() => characters().get('isaura')!.historyList).toEqual([])

  expect(await backUp().restore(backup)).toBe(true)
  // 'One' is expected although 'Two' was said later, because 'Two' belongs to the separate
  // history.
  await expect.poll(() => conversations().visible.map(entry => entry.lastMessage?.content)).toEqual(['One'])
  const [history] = characters().get('isaura')!.historyList
  expect([await texts(), await texts(history!.historyBotId)]).toEqual([['One'], ['Two']])
})

test('a conversation follows what another device does with its chats', async () => {
  const { signIn, say, texts } = await startChats()
  const { ask } = await import('../../api')
  const { characters } = await import('../../characters')
  const { createHistory, deleteHistory } = await import('../../contract')
  const { chatHistory, conversations } = await import('..')
  await signIn()
  await conversations().load()
  await characters().find('isaura')
  await say('One', 'a')
  const last = () => conversations().get('isaura')?.lastMessage?.content
  await expect.poll(last).toBe('One')
  // `applyHistories` is not called here or after the deletion, so this device has to learn of both
  // changes through `chatHistory().run()`.
  const { data } = await ask(createHistory, { originalBotId: 'isaura', title: '' })
  const historyBotId = data.currentHistoryBotId
  await say('Two', 'b', historyBotId)
  await expect.poll(last).toBe('Two')

  await ask(deleteHistory, { originalBotId: 'isaura', historyBotId })
  await chatHistory().run()
  await expect.poll(last).toBe('One')
  expect([characters().get('isaura')!.currentHistoryBotId, await texts(historyBotId)]).toEqual(['', []])
})

test('what was pinned in a deleted chat is pinned again when it is back', async () => {
  const { signIn, say, texts, backUp } = await startChats()
  const { deleteChat, pinMessage } = await import('..')
  const { messages } = await import('../../messages')
  const { characters } = await import('../../characters')
  const { ask } = await import('../../api')
  const { getPinnedMemory, setPinnedMemory } = await import('../../contract')
  await signIn()
  const isaura = (await characters().find('isaura'))!
  await say('One', 'a')
  await say('Two', 'b')
  expect(await pinMessage((await messages().message('a'))!, true)).toBe(true)
  await ask(setPinnedMemory, { botId: 'isaura', memory: 'I am afraid of the sea' })
  const backup = await backUp().open((await backUp().save('a long secret'))!.file, 'a long secret')
  const pinned = async () => (await messages().pinned(['isaura'])).map(message => message.content)
  const memory = async () => (await ask(getPinnedMemory, { botId: 'isaura' })).data.memory

  expect(await deleteChat(isaura)).toBe(true)
  expect([await texts(), await pinned(), await memory()]).toEqual([[], [], ''])
  // The pin travels with the imported message, while the pinned memory is set after the messages,
  // and only in a chat that has none.
  expect(await backUp().restore(backup)).toBe(true)
  expect([await texts(), await pinned(), await memory()]).toEqual([['One', 'Two'], ['One'], 'I am afraid of the sea'])

  await signIn('somebody else')
  expect(await backUp().restore(backup)).toBe(true)
  expect([await pinned(), await memory()]).toEqual([['One'], 'I am afraid of the sea'])
})
