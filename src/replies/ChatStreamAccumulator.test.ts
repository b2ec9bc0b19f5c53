/*
 * Replays short lists of stream events into a `ChatStreamAccumulator` and checks the messages that
 * result, or the error that stops it. A message starts with `s`, grows with `d` and ends with `c`,
 * and `f` closes the reply. `after` does the replay, and `structured` builds the three events of a
 * reply whose text is one JSON document. The long table near the end lists the rules of the
 * protocol, one broken in each row.
 */
import { expect, test } from 'vitest'
import type { ChatStreamEvent } from './ChatSseDecoder'
import { ChatStreamAccumulator } from './ChatStreamAccumulator'

/**
 * `data` is loosely typed on purpose, as many cases pass fields that are wrong or absent.
 */
type Given = [type: ChatStreamEvent['type'], data: object]
const id = { message_id: 'm' }
const text: Given = ['s', { ...id, content_type: 101, message: '' }]
const voice: Given = ['s', { ...id, content_type: 103, message: { content: '', textMsg: true } }]
const stop: Given = ['f', { finish_reason: 'stop' }]

/**
 * Stops at the first event that `handle` refuses, and lets its error through.
 */
function after(...events: Given[]) {
  const reply = new ChatStreamAccumulator()
  for (const [type, data] of events) reply.handle({ type, data: data as Record<string, unknown> })
  return reply
}

/** A reply that is a single document, with the messages that it is saved as. */
const structured = (document: unknown, ...saved_messages: object[]): Given[] => [
  ['s', { ...id, content_type: 131, message: '' }],
  ['d', { ...id, delta: typeof document === 'string' ? document : JSON.stringify(document) }],
  ['c', { ...id, saved_messages }],
]

test('puts a text and a voice message together', () => {
  // The two messages overlap, and each delta finds its own by id. A `send_time` of 0 may still be
  // replaced by 9, and a lone `c` is enough for a message that comes in one piece.
  const reply = after(
    text,
    ['d', { ...id, delta: 'Mind ', seq: 3.0 }],
    ['s', { message_id: 'v', content_type: 103, message: { content: '', textMsg: true } }],
    ['d', { ...id, delta: 'the step.', send_time: 0 }],
    ['d', { message_id: 'v', delta: 'Hello' }],
    ['c', { ...id, attached_info: { isFilter: true }, send_time: 9 }],
    ['c', { message_id: 'v', message: { duration: 3 } }],
    ['c', { message_id: 'whole', content_type: 126, message: '' }],
    stop,
  )
  expect(reply.finish).toEqual({ finish_reason: 'stop' })
  // Messages keep the order in which they first appeared. What `c` brings for the voice message is
  // merged into its object, beside the collected `content`.
  expect(reply.messages).toMatchObject([
    { ...id, message: 'Mind the step.', seq: 3, send_time: 9, attached_info: { isFilter: true }, status: 'complete' },
    { message_id: 'v', message: { content: 'Hello', textMsg: true, duration: 3 }, status: 'complete' },
    { message_id: 'whole', content_type: 126, status: 'complete' },
  ])
})

test('of a message without end, the beginning is kept', () => {
  // Of 60,000 letters the first 50,000 stay, and the later `b` is dropped too. The message still
  // completes normally.
  const reply = after(text, ['d', { ...id, delta: 'a'.repeat(60_000) }], ['d', { ...id, delta: 'b' }], ['c', id], stop)
  expect(reply.messages).toMatchObject([{ message: 'a'.repeat(50_000), status: 'complete' }])
})

test('a document becomes the messages that the service names', () => {
  // Holds stray spaces and a blank thought, to show that texts are trimmed and empty parts left
  // out.
  const blocks = [
    { type: 'narration', text: ' Rain. ' },
    {
      type: 'character',
      character_id: '7',
      parts: [
        { type: 'dialogue', text: 'Come in. ' },
        { type: 'action', text: 'opens the door' },
        { type: 'thought', text: ' ' },
      ],
    },
  ]
  // Each saved message takes its content from the place in the document that `source_path` names.
  // In such a path `~1` stands for a slash and `~0` for a tilde, so `/a~1b/~0` leads to key `a/b`,
  // then key `~`. The first saved message may reuse the id of the document.
  const reply = after(
    ...structured(
      { blocks, 'a/b': { '~': 'odd' }, choices: [' Stay ', { content: 'Go' }] },
      { message_id: 'm', content_type: 132, source_path: '/blocks/0' },
      { messageId: 'n', contentType: 103, source_path: '/blocks/1', message: { price: 2 } },
      { message_id: 'o', content_type: 101, source_path: '/a~1b/~0' },
      {
        message_id: 'p',
        content_type: 133,
        source_path: '/choices',
        option_ids: [
          { message_id: 'x', source_path: '/choices/0' },
          { message_id: 'y', source_path: '/choices/1' },
        ],
      },
    ),
    stop,
  )
  // The parts of the character become lines, with the action between asterisks, and the extra
  // `price` is merged in. A choice may be a string or an object with `content`, and gets its id
  // from the option with the same path.
  expect(reply.messages.map(({ message_id, message }) => [message_id, message])).toEqual([
    ['m', { content: 'Rain.', textMsg: true }],
    ['n', { content: 'Come in.\n*opens the door*', textMsg: true, character_id: '7', price: 2 }],
    ['o', 'odd'],
    [
      'p',
      {
        choices: [
          { msgId: 'x', content: 'Stay' },
          { msgId: 'y', content: 'Go' },
        ],
      },
    ],
  ])
})

/**
 * Correct for a document with a filled `text`; the cases below spoil either this entry or the
 * document.
 */
const saved = { message_id: 'n', content_type: 101, source_path: '/text' }
// Each row names the expected error, then the events that lead to it. `structured({ text: 'a' })`
// sends an empty list of saved messages, whereas the row with `slice` replaces the end by one
// without any list. The path `/constructor` makes sure that properties which objects inherit don't
// count as part of the document.
test.each<[broken: string, events: Given[]]>([
  ['s.message 必须为空字符串', [['s', { ...id, content_type: 101, message: 'Hi' }]]],
  ['该消息类型不支持增量', [['s', { ...id, content_type: 127, message: { content: '' } }]]],
  ['103/132 的 s 必须包含空 content', [['s', { ...id, content_type: 103, message: {} }]]],
  ['消息重复开始或重复完成', [text, text]],
  ['消息尚未开始或已经结束', [['d', { ...id, delta: 'a' }]]],
  ['消息尚未开始或已经结束', [text, ['c', id], ['c', id]]],
  ['同一消息的 msg_from 发生变化', [text, ['d', { ...id, delta: 'a', msg_from: 100 }]]],
  [
    '同一消息的 send_time 发生变化',
    [text, ['d', { ...id, delta: 'a', send_time: 1 }], ['d', { ...id, delta: 'a', send_time: 2 }]],
  ],
  ['seq 必须为非负整数', [text, ['d', { ...id, delta: 'a', seq: 3.5 }]]],
  ['c 仅接受结构化消息元信息补丁', [text, ['c', { ...id, message: 'other' }]]],
  ['流式文本 c 不能携带 choices', [voice, ['c', { ...id, message: { choices: [] } }]]],
  ['生成未正常结束', [text, ['c', id], ['f', { finish_reason: 'length' }]]],
  ['f 到达时仍有未完成消息', [text, stop]],
  ['f 缺少已完成 Bot 回复', [['c', { ...id, content_type: 101, message: 'Hi', msg_from: 100 }], stop]],
  ['生成流结束后仍收到业务事件', [text, ['c', id], stop, stop]],
  ['131 完成缺少 saved_messages', [...structured({}).slice(0, 2), ['c', id]]],
  ['结构化回复不是完整有效的 JSON', structured('{"text":"', saved)],
  ['saved_messages 必须为非空数组', structured({ text: 'a' })],
  ['正式子消息 ID 重复', structured({ text: 'a' }, saved, saved)],
  ['source_path 数组越界', structured({ blocks: ['a'] }, { ...saved, source_path: '/blocks/1' })],
  ['source_path 不存在', structured({ text: 'a' }, { ...saved, source_path: '/constructor' })],
  ['正式消息正文为空', structured({ text: ' ' }, saved)],
  ['正式消息补丁不能替换正文', structured({ text: 'a' }, { ...saved, message: { content: 'b' } })],
])('%s', (broken, events) => {
  // A string given to `toThrow` only has to occur within the message.
  expect(() => after(...events)).toThrow(broken)
})

test('a reply ends with a word of the service, good or bad', () => {
  // An empty message is replaced by the code, so the error always has some text here.
  expect(() => after(text, ['e', { code: 'busy', message: '' }])).toThrow(
    expect.objectContaining({ code: 'busy', message: 'busy' }),
  )
  // The message is complete, but without `f` the reply is not.
  expect(() => after(text, ['c', id]).requireEnded()).toThrow(expect.objectContaining({ code: 'unexpected_eof' }))
})
