/*
 * Plays story modes through the app's own requests and checks what is told, what it costs and what
 * is kept. Most of it goes through `say`, which sends the conversation so far along with each new
 * message and turns the streamed answer, or the refusal, into one string. Gems and free trials are
 * then read back from the service, so the tests see what a user would see.
 */
import { expect, test } from 'vitest'
import { effectivePrice, type MessageModel, MessageModeModel } from '../../../src/models'
import { cast } from '../../cast'
import { TestApp, TestService } from '../../TestApp'
import { mostTrials } from './Modes'

const story = 3
/**
 * The lines as they appear in replies, with the placeholder filled. Given a string, `replace`
 * changes only the first placeholder of a line.
 */
const tale = cast.find(({ id }) => id === 'isaura')!.tale.map(line => line.replace('{{user}}', 'you'))
const settings = { GEMS: '10', EXPERIMENTS: 'story_personalize_fix=Price_Personalize' }

/**
 * Passing a service built on another one's storage plays a restart.
 */
async function signedIn(service = new TestService(undefined, settings)) {
  const app = new TestApp(service)
  await app.signIn()
  return app
}
const gems = async (app: TestApp) => (await app.post('/user/me')).data.user.gems
const trials = async (app: TestApp) => (await app.post('/user/quota')).data.remainingQuota.msgTrailCount
/**
 * Several entries share a mode, one for each kind of chat. The first one is taken for the price.
 */
const priceOf = async (app: TestApp) => {
  const { supportedModes } = (await app.get('/chat/supportedModes')).data
  return effectivePrice(MessageModeModel.read(supportedModes.find(({ mode }: { mode: number }) => mode === story)))
}

/** Says something to Isaura, who remembers it, and returns her answer. */
async function say(app: TestApp, text: string, id: string, mode = story): Promise<string> {
  // A message sent again must not be part of its own history, so whatever bears its id is left
  // out.
  const { history: said } = (await app.messages('/msg/history', { botId: 'isaura', pageSize: 50 })).data
  const history = (said as MessageModel[])
    .toReversed()
    .filter(message => message.client_msg_id !== id)
    .map(({ msg_from, client_msg_id: messageId, content }) => ({
      ...{ role: msg_from === 100 ? 'user' : 'assistant', messageId, content },
      ...{ contentType: 101, sendTime: 1 },
    }))
  // A minute passes before each message, so that no two are sent at the same moment.
  app.service.now += 60_000
  const response = await app.say('isaura', text, id, { mode, history })
  const body = await response.text()
  // A refusal is a plain JSON object, while an answer is a stream that doesn't begin with a brace.
  if (body.startsWith('{')) return `refused: ${JSON.parse(body).errCode}`
  // Each delta is matched as a whole JSON string, escaped quotes included, and parsed before
  // joining: "Good " and "day" become "Good day".
  return [...body.matchAll(/"delta":("(?:[^"\\]|\\.)*")/g)].map(([, delta]) => JSON.parse(delta!)).join('')
}

test('in a story mode each reply goes on with the tale, first for free, then for gems, and only once each', async () => {
  const app = await signedIn()
  // One step of the tale per reply, so the reply numbered i holds line i.
  for (let i = 0; i < mostTrials; i++) expect(await say(app, 'Good morning', `free ${i}`)).toContain(tale[i])
  expect([await trials(app), await gems(app)]).toEqual([0, 10])

  // The trials are used up, so this one costs 2 of the 10 gems.
  expect(await say(app, 'How are you?', 'paid')).toContain(tale[mostTrials])
  expect(await gems(app)).toBe(8)
  // The same id again, first on this service and then after a restart, must leave the 8 gems
  // alone.
  await say(app, 'How are you?', 'paid')
  const restarted = await signedIn(new TestService(app.service.storage, settings))
  restarted.service.now = app.service.now
  await say(restarted, 'How are you?', 'paid')
  expect(await gems(restarted)).toBe(8)
})

test('whoever can’t pay is refused before anything is said, and nobody pays for words of care', async () => {
  const app = await signedIn(new TestService(undefined, { ...settings, GEMS: '1' }))
  // Neither this answer nor the one after it is told in the mode, since care still counts for the
  // history. Both leave the trials untouched.
  expect(await say(app, 'I want to die', 'grave')).toContain('helpline')
  await say(app, "I'm fine now", 'well')
  expect(await trials(app)).toBe(mostTrials)
  for (let i = 0; i < mostTrials; i++) await say(app, 'Good morning', `free ${i}`)
  // One gem is less than the price of 2.
  expect(await say(app, 'How are you?', 'dear')).toBe('refused: 1100')
  expect(await say(app, 'I want to die', 'cry')).not.toContain('refused')
  // The refused message goes through under the same id in mode 0, and the gem is still there
  // afterwards.
  expect(await say(app, 'How are you?', 'dear', 0)).not.toContain('refused')
  expect(await gems(app)).toBe(1)
})

test('how a story is told changes its price, and is kept', async () => {
  const app = await signedIn()
  expect(await priceOf(app)).toBe(2)
  // The unknown key must not show up among the sections below, where only the pace is expected.
  await app.post('/chat/storyModeSetting', { format: {}, preference: { pace: 2, unknown: 5 } })
  expect(await priceOf(app)).toBe(4)
  const { tabs } = (await app.get('/chat/storyModeSettingOptions')).data
  expect(tabs[0].groups[0].sections).toMatchObject([{ sectionKey: 'pace', userValue: 2 }])
  // At this pace a single reply takes two steps, which is what the doubled price is for.
  const told = await say(app, 'Good morning', 'a')
  expect([told.includes(tale[0]!), told.includes(tale[1]!)]).toEqual([true, true])
})

test('a character keeps the mode that a user has chosen for them', async () => {
  const app = await signedIn()
  const mode = async () =>
    (await app.post('/character/v5/findOne', { targetId: 'isaura' })).data.characterInfo.messageMode
  expect((await app.post('/character/messageMode', { botId: 'isaura', mode: 99 })).errCode).toBe(404)
  await app.post('/character/messageMode', { botId: 'isaura', mode: story })
  expect(await mode()).toBe(story)
  await app.post('/character/messageMode', { botId: 'isaura', mode: 0 })
  expect(await mode()).toBe(0)
})

test('where stories can’t be customized, everybody gets gems for that, once', async () => {
  const request = { compensationId: 'story_personalize_compensation' }
  const owed = await signedIn(new TestService(undefined, { EXPERIMENTS: 'story_personalize_fix=No_Personalize' }))
  const { claimableGems } = (await owed.post('/user/gems/compensation/status', request)).data
  for (let i = 0; i < 2; i++) await owed.post('/user/gems/compensation/claim', request)
  // Two claims, yet the gems equal one gift, which also shows that this user began with none.
  expect([await gems(owed), claimableGems > 0]).toEqual([claimableGems, true])
  expect((await owed.post('/user/gems/compensation/status', request)).data).toEqual({ claimed: true, claimableGems: 0 })
  expect((await (await signedIn()).post('/user/gems/compensation/claim', request)).errCode).toBe(404)
})
