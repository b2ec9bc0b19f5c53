/*
 * Checks which words stand for a message in the chat, and when a message is shown at all. Messages
 * are built from partial data, with raw JSON as their content, so parsing that content is tested
 * along with the choice of words.
 */
import { expect, test } from 'vitest'
import { MessageFrom, MessageModel, MessageStatus, MessageType } from '../../../models'
import { hasLook } from './MsgCell'
import { wordsOf } from './Words'

const { text, image, audio, officialMsg, multiTextChoices } = MessageType

test.each<[string, Partial<MessageModel>]>([
  ['[Photo] Me', { content_type: image, content: '{"url":"u","textMsg":"Me"}' }],
  ['[Voice]', { content_type: audio, content: '{"sourceUrl":"u"}' }],
  ['', { content_type: audio, content: '{"sourceUrl":"u"}', status: MessageStatus.sending }],
  ['Be kind.', { content_type: officialMsg, content: '{"title":"News","body":"Be kind."}' }],
  ['[Update Quorvel to see this message]', { content_type: 999, content: '{"sticker":"cat"}' }],
  [
    'Sensitive Content',
    { content_type: text, attached_info: { isFilter: true, canOverride: false, groupId: '', isCare: false } },
  ],
])('%j stands in the chat', (words, message) => {
  // The case is spread last, so it can replace the status. The sending voice message relies on
  // this: the same content gives "[Voice]" once it has succeeded, but nothing while it is being
  // written.
  const fromHer = { msg_from: MessageFrom.botMsgType, status: MessageStatus.succeeded }
  expect(wordsOf(MessageModel.make({ ...fromHer, ...message }))).toBe(words)
})

test('of several replies to choose from, none is shown before the user has chosen', () => {
  const offered = (selected: boolean) => {
    // Only the second choice can be selected, so "Right" can't come from simply taking the first.
    const content = JSON.stringify({ choices: [{ content: 'Left' }, { content: 'Right', selected }] })
    return MessageModel.make({ msg_from: MessageFrom.botMsgType, content_type: multiTextChoices, content })
  }
  expect([hasLook(offered(false)), hasLook(offered(true))]).toEqual([false, true])
  expect(wordsOf(offered(true))).toBe('Right')
})
