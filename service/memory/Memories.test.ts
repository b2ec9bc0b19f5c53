/*
 * Checks what the service remembers of conversations, through the same requests that the app
 * makes. Most tests say something to a character, then list the facts: type 2 asks for those about
 * the user, type 1 for what the character has said. Others look at replies, because a deleted fact
 * must not come back there either. Each test creates its own service; where two users appear, they
 * share it, so that only their accounts keep them apart.
 */
import { expect, test } from 'vitest'
import { TestApp, TestService } from '../TestApp'

const cat = 'My cat is called Mimi.'
const dog = 'My dog Rex is afraid of balloons.'

test('facts are remembered until the user deletes them or takes back the message, and are known in replies', async () => {
  const app = new TestApp(new TestService())
  await app.signIn()
  const say = async (text: string, id: string, more = {}) => (await app.say('isaura', text, id, more)).text()
  const list = async () =>
    (await app.post('/memory/mem0/list', { botId: 'isaura', type: 2 })).data.results as { id: string; memory: string }[]
  const facts = async () => (await list()).map(({ memory }) => memory)
  const question = 'What is my cat called?'

  for (const [i, text] of [cat, 'How are you?', dog, cat].entries()) await say(text, `m${i}`)
  // The cat comes first although it was told first, because m3 tells it again and the latest
  // telling counts. The question in m1 is no fact.
  expect(await facts()).toEqual([cat, dog])
  expect((await app.post('/memory/mem0/count', { botId: 'isaura' })).data.count).toBe(2)
  expect(await say(question, 'q1')).toContain('Mimi')

  // Another account on the same service, which uses an id that does exist but belongs to the first
  // user.
  const stranger = new TestApp(app.service)
  await stranger.signIn('somebody else')
  const memoryIds = [(await list())[0]!.id]
  await stranger.post('/memory/mem0/batch/delete', { memoryIds })
  expect(await facts()).toEqual([cat, dog])

  await app.post('/memory/mem0/batch/delete', { memoryIds })
  // The listed id is that of the latest telling, m3. The one of m0 has to be forgotten with it, or
  // the cat would reappear in the list.
  expect(await facts()).toEqual([dog])
  // The app still sends the old message along, so the reply could take the name from there.
  const history = [{ role: 'user', messageId: 'm0', contentType: 101, content: cat }]
  expect(await say(question, 'q2', { history })).not.toContain('Mimi')

  const { history: said } = (await app.messages('/msg/get_msg/asc', { seq: 0, pageSize: 100 })).data
  // Messages are deleted by their seq, which the service assigns, so it is looked up by the id
  // that the test chose.
  const { seq } = said.find((message: { client_msg_id: string }) => message.client_msg_id === 'm2')
  await app.messages('/msg/del_msg', { botId: 'isaura', seqList: [seq] })
  expect(await facts()).toEqual([])
})

// In the second case, "ok" stands between the fact and its correction. Memories looks back at the
// user's last two messages, so June is just within reach. In the last case, a "no" that corrects
// nothing must leave the fact as it is.
test.each([
  [
    'small talk',
    ['im bored', 'i had pizza', 'My head hurts.', 'I draw my sword!', 'im allergic to nuts'],
    ['im allergic to nuts'],
  ],
  ['a month put right', ['my brother visits me in june', 'ok', 'no, I said July'], ['my brother visits me in July']],
  ['a number put right', ['I have 2 cats.', 'sorry, 3*', 'i meant 3'], ['I have 3 cats.']],
  ['a fact told anew', ['I live in Porto.', 'Actually, I live in Leeds.'], ['I live in Leeds']],
  ['a refusal', ['My dog is called Rex.', 'no, tell me about cats'], ['My dog is called Rex.']],
])('of %s, only what lasts and is right is listed', async (_, said, known) => {
  const app = new TestApp(new TestService())
  await app.signIn()
  const list = async () =>
    (await app.post('/memory/mem0/list', { botId: 'isaura', type: 2 })).data.results.map(
      ({ memory }: { memory: string }) => memory,
    )
  for (const [i, text] of said.entries()) {
    await (await app.say('isaura', text, `m${i}`)).text()
    // Listing makes the service read the new messages, so a correction meets a fact that is
    // already stored.
    await list()
  }
  expect(await list()).toEqual(known)
})

test('who deletes what they have put right is not reminded of what they said first', async () => {
  const app = new TestApp(new TestService())
  await app.signIn()
  const said = ['my brother visits me in june', 'no, I said July']
  // The text doubles as the message id, which lets the history below refer to the same messages.
  for (const text of said) await (await app.say('isaura', text, text)).text()
  const history = said.map(content => ({ role: 'user', messageId: content, contentType: 101, content }))
  const ask = async (id: string) => (await app.say('isaura', 'When does my brother visit me?', id, { history })).text()
  expect(await ask('before')).toMatch(/july/i)
  const { results } = (await app.post('/memory/mem0/list', { botId: 'isaura', type: 2 })).data
  // By now the stored fact says July, but it still belongs to the message that said June. Since
  // that message is also in the history, forgetting the words alone would let June return.
  await app.post('/memory/mem0/batch/delete', { memoryIds: [results[0].id] })
  expect(await ask('after')).not.toMatch(/june/i)
})

test('an agreement changes with the reply that made it', async () => {
  const app = new TestApp(new TestService())
  await app.signIn()
  const reply = (await (await app.say('isaura', 'Shall we meet?')).text()).match(/"message_id":"([^"]+)"/)![1]
  const agreed = async () =>
    (await app.post('/memory/mem0/list', { botId: 'isaura', type: 1 })).data.results.map(
      ({ memory }: { memory: string }) => memory,
    )
  for (const content of ["Let's meet on Friday.", "Let's meet on Sunday."]) {
    // In the second round, the reply has already been read by agreed, so Friday is stored and must
    // give way to Sunday, not stand beside it.
    await app.messages('/msg/reset_msg', { clientMsgId: reply, content })
    expect(await agreed()).toEqual([content])
  }
})

test.each([
  ['', [dog]],
  ['ab_platinum_benefit_test=New', [dog, cat]],
])('what is said while the memory is off is never remembered, if it can be off: %s', async (EXPERIMENTS, known) => {
  // With the experiment, the memory counts as always on and the switch has no effect, so the cat
  // is listed, too, after the dog because the newest come first.
  const app = new TestApp(new TestService(undefined, { EXPERIMENTS }))
  await app.signIn()
  for (const [permanentMemory, text] of [
    [false, cat],
    [true, dog],
  ] as const) {
    await app.post('/user/setChatConfig', { permanentMemory })
    await (await app.say('isaura', text, text)).text()
  }
  // The list is first asked for when the memory is on again. What was said before that must stay
  // skipped and not be caught up on now.
  const { results } = (await app.post('/memory/mem0/list', { botId: 'isaura', type: 2 })).data
  expect(results.map(({ memory }: { memory: string }) => memory)).toEqual(known)
})

test('nobody finds what others remember, even if they know its name', async () => {
  const service = new TestService()
  const find = async (user: string) => {
    const app = new TestApp(service)
    await app.signIn(user)
    const ask = async (path: string, body: object) => (await app.stream(`/memory/qdrant/${path}`, body)).json()
    const filter = { must: [{ key: 'run_id', match: { value: 'talk' } }] }
    // Searches before it stores anything, so a user can only find what somebody else has left.
    // Both use the same vector and the same run_id, which makes the account the only difference.
    const { result } = await ask('search', { query: [1, 0], limit: 9, filter })
    await ask('upsert', { points: [{ id: user, vector: [1, 0], payload: { run_id: 'talk' } }] })
    return result
  }
  // The calls run one after the other, so ada's point is already stored when kit searches.
  expect([await find('ada'), await find('kit')]).toEqual([[], []])
})
