/*
 * Exercises the message store through its worker: a save must raise `messagesChanged` with the
 * stored message, a page must return it with the user's id filled in, and an id can't move to
 * another conversation.
 */
import '@vitest/web-worker'
import { expect, test } from 'vitest'
import { changeAccount, SessionEnded } from '../common/account'
import { MessageModel, MessageType, messagesChanged } from '../models'
import { messages } from '.'

test('messages are stored beside the page, which hears of every change; calls end with the account', async () => {
  changeAccount('me')
  const heard: MessageModel[] = []
  messagesChanged.on(changed => heard.push(...changed))
  const message = MessageModel.make({
    client_msg_id: 'a',
    bot_id: 'b',
    content_type: MessageType.text,
    content: 'hi',
  })
  const [saved] = await messages().save([message])
  expect(heard).toEqual([saved])
  expect(await messages().page('b')).toEqual([{ ...message, user_id: 'me' }])
  await expect(messages().save([{ ...message, bot_id: 'other' }])).rejects.toThrow('another conversation')

  // Not awaited yet, so that the account changes while the call is still pending.
  const late = messages().page('b')
  changeAccount('you')
  await expect(late).rejects.toThrow(SessionEnded)
  expect(await messages().page('b')).toEqual([])
})
