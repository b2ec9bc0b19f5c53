/*
 * Checks two things that arrive out of turn: messages that come in during a search, and parts of a
 * chat that load late. The models and classes are imported inside each test, after the app has
 * started and the user has signed in.
 */
import '@vitest/web-worker'
import { expect, test, vi } from 'vitest'
import { startApp } from '../../../tests/startApp'

test('a search also finds messages that arrive later, and stays where it is', async () => {
  await (await startApp()).signIn()
  const { newOutgoing, UserModel, MessageStatus, MessageType } = await import('../../models')
  const { messages } = await import('../../messages')
  const { Chat } = await import('./Chat')
  const { ChatSearch } = await import('./ChatSearch')
  const chat = new Chat(UserModel.make({ userId: 'isaura' }), 'test', new AbortController().signal)
  const jumps: string[] = []
  // The search only needs this one method of the list, and the recorded ids show where it went.
  const list = { jumpToMessage: ({ client_msg_id: id }: { client_msg_id: string }) => jumps.push(id) }
  const search = new ChatSearch(chat, list as never)
  const arrive = (id: string, send_time: number, isDeleted = false) => {
    const message = newOutgoing('isaura', MessageType.text, `A kettle, ${id}`)
    const status = isDeleted ? MessageStatus.deleted : MessageStatus.succeeded
    return messages().save([{ ...message, client_msg_id: id, send_time, status }])
  }
  await arrive('first', 5)
  search.enter()
  search.change('KETTLE')
  await expect.poll(() => search.found?.length).toBe(1)

  await arrive('older', 1)
  await arrive('newer', 9)
  // Newest first, the matches are now newer, first and older. The current one moved from index 0
  // to 1, without a jump.
  await expect.poll(() => [search.found?.length, search.index]).toEqual([3, 1])
  expect(jumps).toEqual(['first'])
  // Two matches remain, newer and older. Index 1 is still valid and now means the older one, so
  // the search jumps there.
  await arrive('first', 5, true)
  await expect.poll(() => jumps).toEqual(['first', 'older'])
})

test('a part of the chat that loads late does not replace what the user has gone to since', async () => {
  await (await startApp()).signIn()
  const { UserModel } = await import('../../models')
  const { Chat } = await import('./Chat')
  const { ChatPart } = await import('./list/ChatPart')
  const { ChatMessageList } = await import('./list/ChatMessageList')
  const list = new ChatMessageList(new Chat(UserModel.make({ userId: 'isaura' }), 'test', new AbortController().signal))
  const loaded: (() => void)[] = []
  // Each load stays open until the test finishes it.
  vi.spyOn(ChatPart.prototype, 'load').mockImplementation(() => new Promise(resolve => loaded.push(resolve)))
  for (const id of ['first', 'second']) list.jumpToMessage({ send_time: 1, client_msg_id: id })
  // In reverse, the second jump finishes loading before the first. The late end of the first must
  // not change the goal.
  for (const finish of loaded.reverse()) {
    finish()
    await Promise.resolve()
  }
  await expect.poll(() => list.goal?.to).toBe('second')
})
