/*
 * Tests what the message store shows, sends, counts and keeps, through its public methods and a
 * database from `openDatabase`. Each test gets a new database name, so it starts without the
 * messages of the others, while `restart` opens the same name with a new store, as if the app had
 * ended in between. Most tests save local messages or merge those of the service, and then look at
 * the page, the next question or the entry in the list of conversations.
 */
import { beforeEach, expect, test } from 'vitest'
import { MessageFrom, MessageModel, MessageStatus, MessageType } from '../models'
import { openDatabase } from '../storage/database'
import { MessageStore } from './MessageStore'
import { isUnread } from './schema'

const { sending, succeeded, failed, deleted } = MessageStatus

let files = 0
let store: MessageStore
/** Restarts the app. */
const restart = async () => {
  store = new MessageStore(await openDatabase(`test${files}`), 'me')
}
beforeEach(() => {
  files += 1
  return restart()
})

/**
 * `rest` comes last and so overrides the defaults, the status included. Without `byHer` the tests
 * treat the message as the user's.
 */
const said = (id: string, time: number, rest: Partial<MessageModel> = {}) =>
  MessageModel.make({
    client_msg_id: id,
    user_id: 'me',
    bot_id: 'isaura',
    content_type: MessageType.text,
    content: id,
    send_time: time,
    status: succeeded,
    ...rest,
  })
const byHer = { msg_from: MessageFrom.botMsgType }
/** A message from the service. Its number doubles as its time here. */
const kept = (id: string, seq: number, rest: Partial<MessageModel> = {}) => said(id, seq, { seq, ...rest })
const ids = (messages: readonly MessageModel[]) => messages.map(message => message.client_msg_id)
const shown = () => ids(store.page('isaura'))

test('a chat is read from its newest end, next to any message, also where times are equal', () => {
  // The times 1, 2, 3, 3, 3, 4 belong to `m0` to `m5`, so `m2`, `m3` and `m4` share a time. The
  // page before `m4` must still hold `m3`, which a comparison by time alone would skip.
  store.save([1, 2, 3, 3, 3, 4].map((time, i) => said(`m${i}`, time)))
  // Both are newer than `m5`, so they would lead the newest page if tips or other chats were not
  // left out.
  store.save([said('tip', 5, { content_type: MessageType.chatTips }), said('other', 5, { bot_id: 'x' })])
  const newest = store.page('isaura', { limit: 2 })
  expect(ids(newest)).toEqual(['m4', 'm5'])
  expect(ids(store.page('isaura', { before: newest[0], limit: 2 }))).toEqual(['m2', 'm3'])
  expect(ids(store.page('isaura', { after: store.message('m2')!, limit: 2 }))).toEqual(['m3', 'm4'])
})

test('what fails on a full device shows as failed, and is sent when there is room again', async () => {
  const database = await openDatabase(`test${files}`)
  store = new MessageStore(database, 'me')
  store.save([said('a', 1, { status: sending }), said('b', 2)])
  // Takes away the news of the save, so that the next call shows just what `markFailed` has
  // changed.
  store.takeNews()
  // SQLite now refuses writes on this connection, which stands in for a full device. The failure
  // can therefore be known to this store, but not reach the database.
  database.run('PRAGMA query_only = 1')
  store.markFailed(['a'])
  expect(store.takeNews()).toMatchObject([{ client_msg_id: 'a', status: failed }])
  expect(store.nextQuestion('isaura')).toBeUndefined()
  await restart()
  expect(store.page('isaura')).toHaveLength(2)
  // The stored row still says `sending`, because the failure could not be written, so the new
  // store offers the message again.
  expect(store.nextQuestion('isaura')).toMatchObject({ client_msg_id: 'a' })
})

test('what a character says with a later version is there, and new; signs between devices are not', () => {
  const refresh = () => store.refreshConversation({ conversationId: 'isaura', botId: 'isaura', isNovel: false })
  // The sign has the later time, so it would become the last message of the entry if it were not
  // filtered out.
  store.save([said('sticker', 1, { ...byHer, content_type: 999 }), said('sign', 2, { content_type: 998 })])
  expect(shown()).toEqual(['sticker'])
  expect(refresh()).toMatchObject({ unreadCount: 1, lastMessage: { client_msg_id: 'sticker', content_type: 999 } })
  store.markRead('isaura')
  expect(refresh()).toMatchObject({ unreadCount: 0 })
})

test('a word is found wherever it was said and is shown, unless asterisks lie between', () => {
  const voice = (textMsg: boolean) => ({
    content_type: MessageType.audio,
    content: `{"content":"Kiss","textMsg":${textMsg}}`,
  })
  const texts = ['A *kiss* good night', 'KISSES', 'ki*ss*', 'Miss', 'kiss']
  store.save(texts.map((content, i) => said(`m${i}`, i + 1, { content })))
  store.save([
    said('read', 6, voice(true)),
    said('heard', 7, voice(false)),
    said('other', 8, { bot_id: 'x', content: 'kiss' }),
  ])
  // Takes back what was said from time 5 on. `m4` and `read` contain the word, but must no longer
  // be found; `again` is the same voice message as `read`, said after the rewind.
  store.rewind('isaura', 5)
  store.save([said('again', 9, voice(true))])
  store.save([said('cat', 10, { content: 'ÉTÉ 猫がいる' })])
  const found = (word: string) => store.search('isaura', word).map(({ client_msg_id }) => client_msg_id)
  // The newest match comes first. `m2` is missing because an asterisk splits its word, while those
  // around the word in `m0` do no harm. Finding "ÉTÉ" by "été" needs more than SQLite's own LIKE,
  // which ignores case for ASCII letters alone.
  expect([found('Kiss'), found('été'), found('猫が')]).toEqual([['again', 'm1', 'm0'], ['cat'], ['cat']])
})

test('a stored message keeps what the service and the user have made of it', () => {
  store.merge([kept('a', 57, byHer)])
  store.markRead('isaura')
  // This version comes with time 90 and neither a number nor a read mark. The stored 57 must stay
  // for both time and number, as must the mark from `markRead`; the content is replaced.
  const [saved] = store.save([said('a', 90, { ...byHer, content: 'new' })], { keepTime: true })
  expect(saved).toMatchObject({ seq: 57, send_time: 57, display: true, content: 'new' })
  // A save is all or nothing: `b` is fine and comes first, yet must not be stored when `a` fails.
  expect(() => store.save([said('b', 1), said('a', 1, { bot_id: 'x' })])).toThrow('another conversation')
  expect(store.message('b')).toBeNull()
  store.rewind('isaura', 0)
  // Saving a message that was taken back does not revive it.
  expect(store.save([said('a', 1)])[0]!.status).toBe(deleted)
})

test('a message that the clock puts before older ones still comes last', () => {
  store.save([said('a', 900)])
  // The clock says 500, but the newest message is at 900, so the new one gets 901.
  expect(store.save([said('b', 500, { status: sending })])[0]!.send_time).toBe(901)
})

test('what the user says is sent in order, after all that was said while it had to wait', async () => {
  const waiting = { status: sending }
  store.save([said('a', 1, waiting), said('b', 2, waiting), said('x', 3, { ...waiting, bot_id: 'x' })])
  await restart()
  // Compared as sets, since the order between chats does not matter here.
  expect(new Set(store.questions().map(message => message.bot_id))).toEqual(new Set(['isaura', 'x']))
  const next = () => store.nextQuestion('isaura')?.client_msg_id
  // Asking for the next question does not take it from the queue; `a` stays first until it is
  // marked as answered.
  expect([next(), next()]).toEqual(['a', 'a'])
  store.markAnswered('a')
  store.save([said('answer', 50, byHer)])
  expect(next()).toBe('b')
  // `b` was said at time 2, before the answer at 50, but is shown after it, because it had to wait
  // for its turn.
  expect(shown()).toEqual(['a', 'answer', 'b'])
  // The service has the message and its answer, but the app ended before it learned about them.
  store.merge([kept('b', 60), kept('second answer', 61, byHer)])
  expect(next()).toBeUndefined()
  expect(store.message('b')!.status).toBe(succeeded)
})

test('what cannot be taken in yet, or not at all, does not hold up the rest', () => {
  store.save([said('mine', 1, { status: sending }), said('his', 1, { bot_id: 'x' })])
  // `his` has the id of a stored message in another chat, and the empty id, the foreign user and
  // the nonsense mark are no use either. These are skipped for good. The unfinished audio at 5 and
  // the reply at 6, whose chat is still being written, are kept as doubtful, and the cursor moves
  // on to 8 regardless.
  store.merge(
    [
      kept('mine', 1),
      kept('his', 2),
      kept('', 3),
      kept('foreign', 4, { user_id: 'you' }),
      kept('growing', 5, { ...byHer, content_type: MessageType.audio, content: '{"streamNotFinish":true}' }),
      kept('reply', 6, { ...byHer, bot_id: 'writing' }),
      kept('whole', 7, byHer),
      kept('mark', 8, { content_type: MessageType.markDisplay, content: 'nonsense' }),
    ],
    ['writing'],
    { cursor: 8 },
  )
  expect(shown()).toEqual(['mine', 'whole'])
  expect(store.progress()).toMatchObject({ cursor: 8, doubtful: [5, 6] })
  // The settled range from 2 to 6 covers both doubtful numbers. 6 is taken in now, and 5 is given
  // up although it did not come again.
  store.merge([kept('reply', 6, { ...byHer, bot_id: 'writing' })], [], { settled: { lowest: 2, highest: 6 } })
  expect(ids(store.page('writing'))).toEqual(['reply'])
  expect(store.progress().doubtful).toEqual([])
})

test('the service’s copy takes the place of the local one, and leaves it what only this device has', () => {
  const voice = { content_type: MessageType.audio, content: '{"soundPath":"file","content":"hm"}' }
  store.save([said('local', 1, { seq: 9, display: true }), said('voice', 2, voice)])
  // `theirs` has another id than `local` but the same number 9, so it replaces it and inherits
  // `display`. For the voice message the new content wins, but the empty `soundPath` must not
  // erase the path to the local file.
  store.merge([kept('theirs', 9), kept('voice', 10, { ...voice, content: '{"soundPath":"","content":"hi"}' })])
  expect(shown()).toEqual(['theirs', 'voice'])
  expect(store.message('theirs')!.display).toBe(true)
  expect(JSON.parse(store.message('voice')!.content)).toEqual({ soundPath: 'file', content: 'hi' })
})

test('old messages of a new device count as seen, new ones do not', () => {
  // With a start at 2, `old` counts as seen and `new`, at 3, is the one unread message. `later`
  // arrives after the mark that names it and must still count as read.
  store.begin(2, 0, [])
  store.merge([kept('old', 2, byHer), kept('new', 3, byHer)])
  store.merge([
    kept('mark', 4, { content_type: MessageType.markDisplay, content: '["later","__novel_display_checkpoint__:x"]' }),
  ])
  store.merge([kept('later', 5, byHer)])
  const chat = { conversationId: 'isaura', botId: 'isaura', isNovel: false }
  expect(store.refreshConversation(chat)).toMatchObject({ unreadCount: 1, lastMessage: { client_msg_id: 'later' } })
})

test('a novel is told from where it was read, also on a new device', () => {
  const line = {
    bot_id: 'novel',
    msg_from: 101,
    content_type: MessageType.rolePlayNarration,
    content: '{"content":"Rain."}',
  }
  store.begin(6, 0, [])
  store.merge([kept('a', 1, { ...line, display: true }), kept('b', 2, line), kept('c', 3, line)])
  store.merge([
    kept('d', 4, {
      ...line,
      content_type: MessageType.novelChoices,
      content: '{"choices":[{"msgId":"1","content":"Go"}]}',
    }),
  ])
  const chat = { conversationId: 'novel', botId: 'novel', isNovel: true }
  const entry = () => store.refreshConversation(chat)
  expect(entry()).toMatchObject({ unreadCount: 1, lastMessage: { client_msg_id: 'c' } })
  store.merge([kept('e', 5, line), kept('f', 6, line), kept('g', 7, line)])
  // The mark names `f` alone, but covers what came before it, too. `g` remains as the one unread
  // line, and the list must not show it yet.
  store.merge([
    kept('m', 8, {
      bot_id: 'novel',
      content_type: MessageType.markDisplay,
      content: '["__novel_display_checkpoint__:f"]',
    }),
  ])
  expect(entry()).toMatchObject({ unreadCount: 1, lastMessage: { client_msg_id: 'f' } })
  store.markRead('novel', ['g'])
  expect(entry()).toMatchObject({ unreadCount: 0, lastMessage: { client_msg_id: 'g' } })
})

const pin = (id: string, seq: number, status: MessageStatus, target: string) =>
  kept(id, seq, { status, content_type: MessageType.pin, content: JSON.stringify({ clientMsgId: target, seq: 0 }) })
const clear = (id: string, seq: number, botId = 'isaura') =>
  kept(id, seq, { bot_id: botId, content_type: MessageType.deleteMsg })

// Both cases merge the same messages, with the two groups swapped. The clearing at 3 removes `old`
// at 2 but not `a` at 4, and the pin must find `a` even if that arrives later.
test.each([
  ['before', [pin('p', 5, succeeded, 'a'), clear('c', 3)], [kept('a', 4), kept('old', 2)]],
  ['after', [kept('a', 4), kept('old', 2)], [pin('p', 5, succeeded, 'a'), clear('c', 3)]],
])('pins and deletions work when they arrive %s their messages', (_, first, second) => {
  store.merge(first)
  store.merge(second)
  expect(shown()).toEqual(['a'])
  expect(ids(store.pinned(['isaura']))).toEqual(['a'])
  // A pin message with the status `deleted` takes the pin off; its number 6 puts it after the pin
  // at 5.
  store.merge([pin('q', 6, deleted, 'a')])
  expect(store.pinned(['isaura'])).toEqual([])
  // With a slow clock, a pin may look older than it is.
  store.merge([{ ...pin('r', 7, succeeded, 'a'), send_time: 1 }])
  expect(ids(store.pinned(['isaura']))).toEqual(['a'])
})

test('a rewind leaves older messages their pins, and deletes nothing in other chats', () => {
  store.merge([kept('a', 1), kept('b', 3), pin('p', 4, succeeded, 'a'), kept('c', 3, { bot_id: 'x' })])
  // `b` at 3 goes, while `a` at 1 stays. The pin itself was sent at 4, after the point of the
  // rewind, but must hold because its target is older. `c` also lies at 3, but in another chat.
  store.rewind('isaura', 2)
  store.merge([kept('d', 5)])
  expect(ids(store.pinned(['isaura']))).toEqual(['a'])
  expect(shown()).toEqual(['a', 'd'])
  expect(ids(store.page('x'))).toEqual(['c'])
  expect(store.progress().memories).toEqual([{ botId: 'isaura', messageIds: ['b'] }])
})

test('what has failed is said again in its place, or at the end if the character is past it', () => {
  // A new id and time, used just when the message has to move to the end. The first attempt has
  // nothing after it and keeps its id and its time 1.
  const fresh = { client_msg_id: 'b', send_time: 9 }
  store.save([said('a', 1, { status: failed })])
  expect(store.sayAgain(store.message('a')!, fresh)).toMatchObject({
    client_msg_id: 'a',
    send_time: 1,
    status: sending,
  })
  store.markFailed(['a'])
  store.save([said('next', 2), said('answer', 3, byHer)])
  // The character has answered at 3 by now, so the message is said anew as `b` at time 9, and `a`
  // disappears from the chat.
  store.sayAgain(store.message('a')!, fresh)
  expect(shown()).toEqual(['next', 'answer', 'b'])
  // The service is told to delete the former attempt and must not restore it.
  expect(ids(store.merge([kept('a', 1)]))).toEqual(['a'])
  expect(shown()).toEqual(['next', 'answer', 'b'])
  // In case the app ends before the service knows.
  expect(store.progress().doubtful).toEqual([1])
  // Now the service itself reports the deletion, so a further copy of `a` is no longer returned by
  // `merge`.
  store.merge([kept('a', 1, { status: deleted })])
  expect(store.merge([kept('a', 1)])).toEqual([])
})

test('the service confirms a message and its replies together, or none of their times', () => {
  const question = said('q', 10)
  store.save([question, said('r', 11, byHer)])
  const confirmed = () => store.messages(['q', 'r']).map(({ seq, send_time }) => [seq, send_time])
  const replies = { r: { sendTime: 101, seq: 8 } }
  // `missing` is not stored, so the times stay at 10 and 11. The question still gets its number 6.
  store.confirm(question, { seq: 6, sendTime: 100, replies: { ...replies, missing: { sendTime: 102, seq: 9 } } })
  expect(confirmed()).toEqual([
    [6, 10],
    [0, 11],
  ])
  store.confirm(question, { seq: 7, sendTime: 100, replies })
  // The number 5 is lower than the confirmed 7, so this confirmation comes too late and changes
  // neither number nor times.
  store.confirm(question, { seq: 5, sendTime: 50, replies })
  expect(confirmed()).toEqual([
    [7, 100],
    [0, 101],
  ])
  expect(() => store.confirm({ ...question, bot_id: 'x' }, { seq: 7, sendTime: 0, replies })).toThrow(
    'identity conflicts',
  )
})

test('a finished reply counts as new once, and not at all in a chat that was cleared', () => {
  const reply = said('r', 1, byHer)
  expect(store.complete(reply).newlyCompleted).toBe(true)
  // The reply was first stored without a number, so 5 can still be added. After that, 6
  // contradicts it and throws.
  expect(store.complete({ ...reply, seq: 5 })).toMatchObject({ newlyCompleted: false, message: { seq: 5 } })
  expect(() => store.complete({ ...reply, seq: 6 })).toThrow('sequence conflicts')
  // The clearing at 9 is later than the reply at 1, so the reply must not come back.
  store.applyControls([clear('c', 9)])
  expect(store.complete(reply)).toEqual({ message: null, newlyCompleted: false })
})

test('the list of conversations follows the messages, also over a crash', async () => {
  store.save([
    said('a', 1),
    said('b', 2, byHer),
    said('c', 1, { bot_id: 'x' }),
    said('d', 2, { ...byHer, bot_id: 'x' }),
  ])
  const refresh = (botId: string) => store.refreshConversation({ conversationId: botId, botId, isNovel: false })
  // `x` gets no entry before the restart, as if the app had ended too early, and `unlistedChats`
  // has to find it.
  refresh('isaura')
  await restart()
  expect(store.unlistedChats()).toEqual(['x'])
  refresh('x')
  expect(store.unlistedChats()).toEqual([])
  store.applyControls([kept('gone', 9, { bot_id: 'x', content_type: MessageType.deleteConversation })])
  expect(refresh('x')).toBeNull()
  expect(store.conversations().map(entry => [entry.conversationId, entry.unreadCount])).toEqual([['isaura', 1]])
})

test('the language model reads what came before the message, and was said', () => {
  store.merge([kept('a', 1), kept('b', 2, byHer), kept('q', 3), kept('again', 4, byHer)])
  store.save([said('lost', 2, { status: failed }), said('local', 2, byHer), said('now', 9)])
  // `lost` failed and so was not said, and `again` comes after the question. `local` has no number
  // from the service, but its time 2 places it before `q` at 3.
  expect(ids(store.context(store.message('q')!, 9))).toEqual(['a', 'b', 'local'])
  expect(ids(store.context(store.message('now')!, 2))).toEqual(['q', 'again'])
})

test('a chat in which the user alone has written, and waits, still begins with the greeting', () => {
  store.save([said('a', 1, { status: sending })])
  expect(store.hasBegun('isaura')).toBe(false)
  store.save([said('hello', 2, byHer)])
  expect(store.hasBegun('isaura')).toBe(true)
})

test('a chat with a greeting alone has no history; one that was cleared keeps its place in the list', () => {
  // These 150 texts by the character count as greetings. The user's "hi" is older than all of
  // them, so a search that stops after the newest messages would find no talk in `x`.
  const longTalk = Array.from({ length: 150 }, (_, i) => said(`${i}`, i + 2, { ...byHer, bot_id: 'x' }))
  store.save([
    said('hello', 1, byHer),
    said('hi', 1, { bot_id: 'x' }),
    ...longTalk,
    said('look', 1, { ...byHer, bot_id: 'y', content_type: MessageType.image }),
  ])
  store.applyControls([clear('c', 9, 'z')])
  const hasHistory = (botId: string) =>
    store.refreshConversation({ conversationId: botId, botId, isNovel: false })?.hasHistory
  // `y` has history because an image is not a greeting, and `z` because it was cleared, though it
  // holds no messages.
  expect(['isaura', 'x', 'y', 'z'].map(hasHistory)).toEqual([false, true, true, true])

  // The clearing of `z` also lies at 9. A clearing counts as history just when it is later than
  // the deletion, so at equal times it does not, but the one at 11 does.
  store.applyControls([said('gone', 9, { bot_id: 'z', content_type: MessageType.deleteConversation })])
  // Being later than the deletion, this brings the entry back; otherwise `refreshConversation`
  // would return null and the check below would get undefined.
  store.save([said('hello again', 10, { ...byHer, bot_id: 'z' })])
  expect(hasHistory('z')).toBe(false)
  store.applyControls([clear('d', 11, 'z')])
  expect(hasHistory('z')).toBe(true)
})

test('a file of the first version is brought up to date, with its messages', async () => {
  const database = await openDatabase('old')
  const kinds = ['msg_from', 'content_type', 'send_time', 'status', 'seq', 'display'].map(name => `${name} INTEGER`)
  // An array in a template is joined with commas, which makes `kinds` a valid list of columns.
  database.run(`CREATE TABLE xmpp_table (client_msg_id TEXT PRIMARY KEY, user_id TEXT, bot_id TEXT, content TEXT,
    attached_info TEXT, ex TEXT, ${kinds})`)
  database.run('CREATE TABLE conversation_table (conversationId TEXT PRIMARY KEY, lastMessage TEXT)')
  database.run('INSERT INTO xmpp_table VALUES (?, ?, ?, ?, NULL, NULL, 101, 999, 5, 1, 7, 1)', 'a', 'me', 'x', 'hi')
  database.run('PRAGMA user_version = 1')
  // From a time with only one kind of message.
  database.run('CREATE INDEX xmpp_unread ON xmpp_table (bot_id) WHERE content_type IN (101)')
  const message = kept('a', 7, { ...byHer, bot_id: 'x', content: 'hi', content_type: 999, send_time: 5, display: true })
  expect(new MessageStore(database, 'me').message('a')).toEqual(message)
  // The tables created above have neither column, so this query fails unless opening the store has
  // added them.
  expect(database.row('SELECT createTime, pin FROM xmpp_table LEFT JOIN conversation_table')).toEqual([null, null])
  // SQLite uses a partial index just when the query's condition implies that of the index. The old
  // one covers type 101 alone, so its name in the plan shows that it was rebuilt to match
  // `isUnread`.
  const plan = database.rows(`EXPLAIN QUERY PLAN SELECT bot_id FROM xmpp_table WHERE ${isUnread}`)
  expect(String(plan)).toContain('xmpp_unread')
})
