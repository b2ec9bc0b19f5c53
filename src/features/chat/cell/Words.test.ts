import { expect, test } from 'vitest'
import { XMPPMessageModel, XMPPMsgFrom, XMPPMsgStatus, XMPPMsgType } from '../../../models'
import { hasLook } from './MsgCell'
import { wordsOf } from './Words'

const { text, image, audio, officialMsg, multiTextChoices } = XMPPMsgType

test.each<[string, Partial<XMPPMessageModel>]>([
  ['[Photo] Me', { content_type: image, content: '{"url":"u","textMsg":"Me"}' }],
  ['[Voice]', { content_type: audio, content: '{"sourceUrl":"u"}' }],
  ['', { content_type: audio, content: '{"sourceUrl":"u"}', status: XMPPMsgStatus.sending }],
  ['Be kind.', { content_type: officialMsg, content: '{"title":"News","body":"Be kind."}' }],
  ['[Update Quorvel to see this message]', { content_type: 999, content: '{"sticker":"cat"}' }],
  ['Sensitive Content', { content_type: text, attached_info: { isFilter: true, canOverride: false, groupId: '' } }],
])('%j stands in the chat', (words, message) => {
  const fromHer = { msg_from: XMPPMsgFrom.botMsgType, status: XMPPMsgStatus.succeeded }
  expect(wordsOf(XMPPMessageModel.make({ ...fromHer, ...message }))).toBe(words)
})

test('of several replies to choose from, none is shown before the user has chosen', () => {
  const offered = (selected: boolean) => {
    const content = JSON.stringify({ choices: [{ content: 'Left' }, { content: 'Right', selected }] })
    return XMPPMessageModel.make({ msg_from: XMPPMsgFrom.botMsgType, content_type: multiTextChoices, content })
  }
  expect([hasLook(offered(false)), hasLook(offered(true))]).toEqual([false, true])
  expect(wordsOf(offered(true))).toBe('Right')
})
