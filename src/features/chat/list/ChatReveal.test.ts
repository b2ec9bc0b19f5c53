/*
 * Drives ChatReveal by hand: follow supplies a growing reply, advance gets invented times, and the
 * frames show how much of each message can be read.
 */
import { expect, it, vi } from 'vitest'
import { MessageFrom, MessageModel, MessageStatus, MessageType, UserModel } from '../../../models'
import { Chat } from '../Chat'
import { ChatReveal } from './ChatReveal'

// Never calls back, so only wait moves the reveal on.
vi.stubGlobal('requestAnimationFrame', () => 1)

const said = (client_msg_id: string, content: string, status: MessageStatus = MessageStatus.sending) =>
  MessageModel.make({
    ...{ client_msg_id, content, status, bot_id: 'isaura' },
    ...{ msg_from: MessageFrom.botMsgType, content_type: MessageType.text },
  })

it('shows one message after the other, and each as soon as the one before it can be read', () => {
  const chat = new Chat(UserModel.make({ userId: 'isaura' }), '', new AbortController().signal)
  const reveal = new ChatReveal(chat)
  let now = 0
  // Steps of 16 ms stay far below the absence of 1000 ms, which would finish everything at once.
  const wait = (milliseconds: number) => {
    for (const end = now + milliseconds; now < end; now += 16) reveal.advance(now)
  }
  // Undefined means that the message has no frame, because it is completely revealed or not yet
  // known.
  const lengths = () =>
    ['a', 'b'].map(key => reveal.frames.get(key)?.fading.at(-1)?.end ?? reveal.frames.get(key)?.solid)

  reveal.follow([said('a', 'The door opens.')])
  wait(2000)
  // All 15 characters are visible, but the frame stays while the message is still being sent.
  expect([lengths(), reveal.isWriting]).toEqual([[15, undefined], true])
  // The first one is only stored once the whole reply is there.
  reveal.follow([said('a', 'The door opens.'), said('b', 'You came')])
  // Being followed by b completes a, so its frame goes within two steps.
  wait(32)
  expect(lengths()[0]).toBeUndefined()
  wait(50)
  expect(lengths()[1]).toBeGreaterThan(0)
  expect(lengths()[1]).toBeLessThan(8)
  reveal.follow([said('a', 'The door opens.'), said('b', 'You came back.', MessageStatus.succeeded)])
  wait(2000)
  expect([lengths(), reveal.isWriting]).toEqual([[undefined, undefined], false])
  // This one can be read before it is complete, after which there is nothing left to reveal.
  reveal.follow([said('c', 'Sit down.')])
  wait(2000)
  expect(reveal.isWriting).toBe(true)
  reveal.follow([said('c', 'Sit down.', MessageStatus.succeeded)])
  // No wait is needed here: follow itself removes the frame.
  expect(reveal.isWriting).toBe(false)
})
