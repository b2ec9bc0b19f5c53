/*
 * Checks personas both as stored data and by their effect on what a character answers. The helper
 * keeps a history for each chat and sends it along, as the app does, so the tests can set what was
 * said against what the persona says. Further tests cover the single global persona, the border
 * between users and paid slots.
 */
import { expect, test } from 'vitest'
import { TestApp, TestService } from '../TestApp'
import { Gems } from './Gems'

/**
 * Passing an existing service and another guest gives a second user on the same storage.
 */
async function signedIn(service = new TestService(), guest = 'guest') {
  const app = new TestApp(service)
  await app.signIn(guest)
  const histories = new Map<string, { role: string; content: string; sendTime: number }[]>()
  let count = 0
  return {
    app,
    service,
    // The counter makes each id new. The first call in a test gets '1', which a later test repeats
    // by hand.
    add: (name: string, more = {}) => app.post('/user/persona/add', { operationID: `${++count}`, name, ...more }),
    list: async () => (await app.get('/user/persona/list')).data.personaList,
    use: (personaId?: string, historyBotId = '') =>
      app.post('/user/persona/apply', { botId: 'isaura', historyBotId, personaId }),
    /** Says something to Isaura and returns her answer. */
    async say(content: string, botId = 'isaura') {
      service.now += 60_000
      // service.now counts milliseconds, sendTime a thousand times finer.
      const sendTime = service.now * 1000
      const history = histories.get(botId) ?? []
      const answer = await (await app.say(botId, content, `said ${++count}`, { history, sendTime })).text()
      // Added after the answer, so the history that was sent held earlier messages only.
      histories.set(botId, [...history, { role: 'user', content, sendTime }])
      // The answer comes as a stream; its delta pieces are joined into one text.
      return [...answer.matchAll(/"delta":"([^"]*)"/g)].map(([, word]) => word).join('')
    },
  }
}

test('a character talks to the persona of the chat, or else to the one for all chats', async () => {
  const { app, service, add, use, say } = await signedIn()
  await say('My name is Sam. I work in a bank.')
  const elena = (await add('Elena', { description: 'Age: 33\nWork: baker', isGlobal: true })).data.personaId
  const kit = (await add('Kit', { description: 'A pirate with a parrot called Rum.' })).data.personaId
  // The persona was added after the user had called themselves Sam, and its name wins.
  expect(await say('What is my name?')).toContain('Elena')
  expect(await say('How old am I?')).toContain('33')
  expect(await say('What is my job?')).toContain('baker')

  service.now += 60_000
  // Kit is chosen for this chat alone and goes before Elena, who is for all chats.
  await use(kit)
  expect(await say('What is my name?')).toContain('Kit')
  expect(await say('What is my parrot called?')).toContain('Rum')
  await say('Call me Captain.')
  // A name told after the persona was chosen wins over it, while Sam, told before, doesn't.
  expect(await say('What is my name?')).toContain('Captain')

  const history = (await app.post('/character/history/create', { originalBotId: 'isaura' })).data
  // A new history has no persona of its own, so its personaId is empty and Elena answers for it.
  expect([history.personaId, await say('What is my name?', history.currentHistoryBotId)]).toEqual([
    '',
    expect.stringContaining('Elena'),
  ])
  await use(elena, history.currentHistoryBotId)
  const { characterInfo } = (await app.post('/character/v5/findOne', { targetId: 'isaura' })).data
  expect(characterInfo).toMatchObject({ personaId: elena, historyList: [{ personaId: elena }] })
  await app.post('/user/persona/delete', { personaId: kit })
  // Back in the first chat, which had used Kit: its choice is gone with the deleted persona.
  expect((await app.post('/character/history/switch', { originalBotId: 'isaura' })).data.personaId).toBe('')
})

test('only one persona is for all chats, and none is added twice', async () => {
  const { app, add, list } = await signedIn()
  const first = (await add('Elena', { isGlobal: true })).data.personaId
  await add('Kit', { isGlobal: true })
  // A repeated id adds nothing. It returns the first persona and brings its name up to date, which
  // is why the list has Ellen.
  expect((await app.post('/user/persona/add', { operationID: '1', name: 'Ellen' })).data.personaId).toBe(first)
  expect(await list()).toMatchObject([
    { name: 'Kit', isGlobal: true },
    { name: 'Ellen', isGlobal: false },
  ])
  expect(await add(' ')).toMatchObject({ errCode: 400 })
  // The refused name must also keep isGlobal from taking effect, so Kit remains the one for all
  // chats.
  expect(await app.post('/user/persona/update', { personaId: first, name: 'Rape', isGlobal: true })).toMatchObject({
    errCode: 3004,
  })
  expect(await list()).toMatchObject([{ isGlobal: true }, { name: 'Ellen' }])
})

test("nobody reaches another user's personas", async () => {
  const { service, add, list } = await signedIn()
  const { personaId } = (await add('Elena')).data
  const other = await signedIn(service, 'other')
  expect(await other.use(personaId)).toMatchObject({ errCode: 404 })
  expect(await other.app.post('/user/persona/update', { personaId, name: 'Kit' })).toMatchObject({ errCode: 404 })
  // Whatever the answer, the owner's list below still has Elena.
  await other.app.post('/user/persona/delete', { personaId })
  expect(await list()).toMatchObject([{ name: 'Elena' }])
})

test('a slot is paid once, however often the request comes, and only with enough gems', async () => {
  const { app, service, add } = await signedIn()
  // Twenty personas fit without paying; the next one is refused.
  for (let i = 0; i < 20; i++) await add(`Kit ${i}`)
  expect(await add('One too many')).toMatchObject({ errCode: 400 })

  const buy = (operationID: string) => app.post('/user/persona/slot/purchase', { operationID })
  expect(await buy('first')).toMatchObject({ errCode: 400 })
  new Gems(service.storage, () => service.now).give(app.userId, 'gift', 50, 'rewarded')
  // 'first' had failed for lack of gems and may be tried again under the same id. It takes 30 of
  // the 50 once, and the 20 left are too few for 'second'.
  expect([await buy('first'), await buy('first'), await buy('second')]).toMatchObject([
    { errCode: 0 },
    { errCode: 0 },
    { errCode: 400 },
  ])
  expect((await app.post('/user/me')).data.user).toMatchObject({ gems: 20, paidPersonaSlots: 1 })
  expect((await add('One more')).errCode).toBe(0)
})
