/*
 * Checks the rules about messages: how they are read, which ones count as conversation, what the
 * language model receives, and what can be previewed, shared or heard. Nearly all cases start from
 * a finished message by a character and change only what matters to the rule. Payloads are passed
 * as JSON text, so each case also runs through the payload readers.
 */
import { expect, test } from 'vitest'
import { UserModel } from '../UserModel'
import {
  canBeHeard,
  canSelectMessageForShare,
  hasVisibleContent,
  isLlmHistoryCandidate,
  isValidMessage,
  llmContent,
  MessageFrom,
  MessageModel,
  MessageStatus,
  MessageType,
  novelChoices,
  parsePictureMessage,
  qualifiesAsLastMessage,
  uniqueChoices,
} from '.'

/**
 * A string becomes the content as it is, which allows plain texts and broken payloads; anything
 * else is turned into JSON. `rest` comes last, so it can override the sender and the status.
 */
const message = (type: keyof typeof MessageType, content: unknown, rest: Partial<MessageModel> = {}) =>
  MessageModel.make({
    client_msg_id: 'm',
    send_time: 1,
    msg_from: MessageFrom.botMsgType,
    status: MessageStatus.succeeded,
    content_type: MessageType[type],
    content: typeof content === 'string' ? content : JSON.stringify(content),
    ...rest,
  })

// The kind is a plain number and keeps 999. The status is limited to known codes, so 3 falls back
// to `sending`.
test('a message of a later version keeps its codes, and packed parts are read in either form', () => {
  // `attached_info` comes as JSON text and `ex` as an object; both must be read, with defaults for
  // the fields they lack.
  const read = MessageModel.read({
    content_type: 999,
    status: 3,
    attached_info: '{"isFilter":true}',
    ex: { memoryParam: { memories: 'tea' } },
  })
  expect(read).toMatchObject({
    content_type: 999,
    status: MessageStatus.sending,
    msg_from: MessageFrom.userMsgType,
    session_type: 1,
    attached_info: { isFilter: true, canOverride: false, groupId: '', isCare: false },
    ex: { analyticsParam: null, memoryParam: { memories: 'tea', messages: [] } },
  })
  // Anything that doesn't yield an object becomes null, not a record full of defaults.
  for (const none of ['null', '', null, 5]) expect(MessageModel.read({ attached_info: none }).attached_info).toBeNull()
})

// Two calls share status 0 and differ only in `from`: just the one with 'system' is part of the
// chat. The unreadable picture still counts, because the rule for pictures doesn't look at the
// payload.
test.each([
  ['a deleted text', message('text', 'hi', { status: MessageStatus.deleted }), false],
  ['a control message', message('deleteConversation', ''), false],
  ['a tip', message('chatTips', {}), false],
  ['a voice message', message('audio', { content: 'hi' }), true],
  ['a voice recorded in a call', message('audio', { voiceCall: true }), false],
  ['a call that rings', message('voiceCall', { status: 0 }), false],
  ['a missed call that the service wrote down', message('voiceCall', { status: 0, from: 'system' }), true],
  ['a finished call', message('voiceCall', { status: 4 }), true],
  ['a payload that cannot be read', message('image', 'nonsense'), true],
])('%s counts as conversation: %#', (_, value, valid) => expect(isValidMessage(value)).toBe(valid))

// The second argument marks the chat as a novel. There, a character's plain text is passed over,
// while the user's text and narration qualify.
test('a novel is previewed by its story, not by plain replies', () => {
  expect(qualifiesAsLastMessage(message('text', 'hi'), true)).toBe(false)
  expect(qualifiesAsLastMessage(message('text', 'hi', { msg_from: MessageFrom.userMsgType }), true)).toBe(true)
  expect(qualifiesAsLastMessage(message('rolePlayNarration', { content: 'Once' }), true)).toBe(true)
})

/**
 * Makes the user the sender, for messages that would otherwise come from the character.
 */
const user = { msg_from: MessageFrom.userMsgType }
// A character's voice is cut down to its words and speaker, so `duration` is lost. The user's
// voice is a question to be answered, so its payload stays whole except for the paths on this
// device. The chosen reply has no `msgId` here, and the key is left out instead of being sent
// empty.
test.each([
  ['blanks say nothing', message('text', '  '), null],
  ['a text keeps its blanks', message('text', ' hi '), ' hi '],
  [
    'a voice, with its speaker',
    message('audio', { content: 'hi', character_id: 'c', duration: 3 }),
    { content: 'hi', character_id: 'c' },
  ],
  [
    'the user’s voice whole, but for its file',
    message('audio', { content: 'hi', duration: 3, soundPath: 'x' }, user),
    { content: 'hi', duration: 3 },
  ],
  ['a picture by its words', message('image', { textMsg: 'me', sourcePath: 'x', url: 'u' }), { textMsg: 'me' }],
  [
    'the chosen reply alone',
    message('multiTextChoices', {
      choices: [
        { content: 'a', msgId: '1' },
        { content: 'b', selected: true },
      ],
    }),
    { choices: [{ content: 'b', selected: true }] },
  ],
  ['no reply chosen', message('multiTextChoices', { choices: [{ content: 'a' }] }), null],
])('what the language model reads: %s', (_, value, content) => {
  expect(llmContent(value)).toEqual(content)
  // These messages have succeeded, come from the user or the character and don't stream, so having
  // content is all that decides.
  expect(isLlmHistoryCandidate(value)).toBe(content !== null)
})

// The words and the sound's URL are already there, so only `streamNotFinish` can keep the message
// out.
test('a voice that still streams in is neither history nor visible', () => {
  const streaming = message('audio', { content: 'hi', sourceUrl: 'u', streamNotFinish: true })
  expect(isLlmHistoryCandidate(streaming)).toBe(false)
  expect(hasVisibleContent(streaming)).toBe(false)
})

// Without a nested `sourcePicture`, the payload itself serves as the picture because it has a
// `url`. That is why `blur_url` turns up twice, in the message and in its picture.
test('flat pictures with old keys read like new ones', () => {
  const picture = parsePictureMessage(message('image', { url: 'a', blur_url: 'b', thumbnail_url: 't', locked_by: 1 }))
  expect(picture).toMatchObject({
    sourcePicture: { url: 'a', blurUrl: 'b' },
    thumbnailUrl: 't',
    blurUrl: 'b',
    lockedBy: 1,
  })
  // With neither a nested picture nor a `url`, the result is null instead of a picture with empty
  // fields.
  expect(parsePictureMessage(message('image', [1])).sourcePicture).toBeNull()
})

// Ids are trimmed before they are compared, so ' a ' and 'a' are the same choice and the first one
// stays. The third choice has a text but no id, and 'b' has an id but only a blank text, so both
// are dropped.
test('choices of a novel are offered once, and only with a text', () => {
  const choices = [' a ', 'a', ''].map(msgId => ({ msgId, content: ` ${msgId || 'x'} ` }))
  const offered = message('novelChoices', { choices: [...choices, { msgId: 'b', content: ' ' }] })
  expect(uniqueChoices(novelChoices(offered))).toEqual([{ msgId: 'a', content: 'a' }])
})

// The second argument tells whether the words are on screen; the message itself is the same both
// times.
test('voice messages are shared when their words are on screen', () => {
  const voice = message('audio', { content: 'hi' })
  expect(canSelectMessageForShare(voice, false)).toBe(false)
  expect(canSelectMessageForShare(voice, true)).toBe(true)
})

/**
 * Only the presence of a `voiceId` matters here; the character made without one can't be heard.
 */
const speaker = UserModel.make({ voiceId: 'keeper' })
// Each refusal differs from a reply that can be heard in one respect: voice, sender, status, kind
// or words. In the last case nothing is left to say once the action between asterisks is taken
// out, as signs and emoji don't count as words.
test.each([
  ['a reply', message('text', '*She nods.* Yes.'), speaker, true],
  ['a reply in a story', message('audio', { content: 'Yes.', textMsg: true }), speaker, true],
  ['a character without a voice', message('text', 'Yes.'), UserModel.make(), false],
  ['the user', message('text', 'Yes.', { msg_from: MessageFrom.userMsgType }), speaker, false],
  ['what is still being written', message('text', 'Ye', { status: MessageStatus.sending }), speaker, false],
  ['a photo', message('image', { textMsg: 'me' }), speaker, false],
  ['only actions and signs', message('text', '*She nods.* … 🙂'), speaker, false],
])('whether one can hear %s', (_, value, bot, expected) => {
  expect(canBeHeard(value, bot, false)).toBe(expected)
})

// With the third argument true, the action itself is something to say, so a reply made up of
// nothing else can be heard.
test('actions can be heard when they are spoken, too', () => {
  expect(canBeHeard(message('text', '*She nods.*'), speaker, true)).toBe(true)
})
