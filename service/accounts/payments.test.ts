/*
 * Checks what gems and free messages are taken for, against a real service with small budgets set
 * through GEMS and MESSAGES. Most tests repeat a request under the same operation id, at once or
 * after a restart on the same storage, and compare the balance before and after. Prices show up as
 * differences: 5 for a photo, 50 for a film, 30 for a persona slot.
 */
import { expect, test } from 'vitest'
import { MessageFrom, MessageType } from '../../src/models'
import { TestApp, TestService } from '../TestApp'
import { Gems } from './Gems'

/**
 * The content of a picture message as a character sends it, still locked.
 */
const photo = { sourcePicture: { url: '/pictures/isaura-small.webp' }, locked: true }

/**
 * The settings in more go to the service, also after a restart. gems and quota ask the service
 * anew at each call, so they show the balance of that moment.
 */
async function signedIn(more: Record<string, string>) {
  const service = new TestService(undefined, more)
  const app = new TestApp(service)
  await app.signIn()
  const gems = async () => (await app.post('/user/me')).data.user.gems
  const quota = async () => (await app.post('/user/quota')).data.remainingQuota
  /** Restarts the service with what it had stored, as after a power cut. */
  const restart = () => Object.assign(app, { service: new TestService(service.storage, more) })
  return { app, service, gems, quota, restart }
}

// Each row holds the path, the request, its price and whether the answer tells the new balance.
test.each([
  ['/character/unlock/media', { url: '/pictures/ember.webp', mediaType: 'photo', payByGems: true }, 5, true],
  ['/character/unlock/media', { url: '/films/ember.mp4', mediaType: 'video', payByGems: true }, 50, true],
  ['/user/persona/slot/purchase', { operationID: 'one' }, 30, false],
  ['/img/context/generate', { operationId: 'one', botId: 'isaura', msgId: 'a', seq: 1 }, 10, true],
])('%s is paid once, however often it is asked for', async (path, request, price, tellsBalance) => {
  const { app, service, gems, restart } = await signedIn({ GEMS: '500' })
  // The row that draws a picture refers to this message by its id, 'a'.
  await (await app.say('isaura', 'Hi', 'a')).text()
  // Use up the free ones.
  for (const [url, mediaType] of [...'abc'].map(url => [url, 'photo']).concat([['d.mp4', 'video']]))
    await app.post('/character/unlock/media', { url, mediaType })
  // Three photos and one film were opened without payByGems, so nothing has been taken yet.
  expect(await gems()).toBe(500)
  // Two equal requests at the same time must cost one price: for the photo 500 - 5 = 495, not 490.
  await Promise.all([app.post(path, request), app.post(path, request)])
  expect(await gems()).toBe(500 - price)
  // After this, only what was stored can tell that the request is an old one.
  restart()
  service.now += 1000
  const { errCode, data } = await app.post(path, request)
  expect([errCode, await gems()]).toEqual([0, 500 - price])
  expect(data?.user?.gems).toBe(tellsBalance ? 500 - price : undefined)
})

test('a locked picture costs gems only if the user knows it, and is then open on every device', async () => {
  const { app, service, gems, quota } = await signedIn({ GEMS: '7' })
  const message = { bot_id: 'isaura', client_msg_id: 'a', msg_from: MessageFrom.botMsgType }
  const content = JSON.stringify(photo)
  const { Messages } = await import('../messages/Messages')
  const said = { ...message, content_type: MessageType.image, content }
  // Written straight into the service's storage, because the message has to come from the
  // character and not from the user.
  new Messages(service.storage, () => service.now).say(app.userId, said)
  const unlock = (url: string, payByGems: boolean, clientMsgId = '') =>
    app.post('/character/unlock/media', { url, mediaType: 'photo', payByGems, clientMsgId })
  // Each letter is the address of one photo; the three use up the free ones.
  for (const url of 'abc') await unlock(url, false)
  expect((await quota()).photoCount).toBe(0)

  const { url } = photo.sourcePicture
  const status = async () => (await app.get('/character/photos/status', { url })).data.isUnlock
  const stored = async () => JSON.parse((await app.messages('/msg/get_msg', { seq: 1 })).data.history[0].content)
  // Without free photos and without consent to pay, nothing changes: 7 gems remain and the picture
  // stays locked.
  expect([(await unlock(url, false, 'a')).errCode, await gems(), await status()]).toEqual([1100, 7, false])
  // The address must be the one in message 'a', or no gems are taken.
  expect((await unlock('something else', true, 'a')).errCode).toBe(404)
  // 7 - 5 = 2.
  expect([(await unlock(url, true, 'a')).errCode, await gems(), await status()]).toEqual([0, 2, true])
  // The stored message itself is changed, and this is what other devices load.
  expect(await stored()).toEqual({ ...photo, locked: false })
  // 2 gems are less than the 5 a photo costs, so it is refused and the balance stays.
  expect([(await unlock('d', true)).errCode, await gems()]).toEqual([400, 2])
})

test('free messages run out, return after some hours, and can be filled up three times a day', async () => {
  const { app, service, quota } = await signedIn({ MESSAGES: '2' })
  // True when the answer carries content type 126, which here means that the free messages have
  // run out.
  const say = async (id: string, more = {}) =>
    (await (await app.say('isaura', 'Hi', id, more)).text()).includes('"content_type":126')
  const show = (id: string) => say(id, { contentType: MessageType.image, message: { textMsg: 'Hi' } })
  // Three pictures pass with a budget of two messages and use up none of it, as the next texts
  // show.
  expect([await show('1'), await show('2'), await show('3')]).toEqual([false, false, false])
  const refill = async (operationID: string) => (await app.post('/user/quota/resetTextMsg', { operationID })).errCode
  // 'a' is counted once though sent twice, so 'a' and 'b' fill the budget of 2 and 'c' comes too
  // late.
  expect([await say('a'), await say('a'), await say('b'), await say('c')]).toEqual([false, false, false, true])
  expect(await quota()).toMatchObject({ textMsgCount: 0, textMsgDuration: 8 * 3600 })
  // Only what was answered before can be asked again.
  expect([await show('1'), await show('4')]).toEqual([false, true])
  // Nor does it help to have brought a message back.
  const old = { botId: 'isaura', msgFrom: MessageFrom.userMsgType, contentType: 101, content: 'Hi', sendTime: 1 }
  await app.messages('/msg/v2/batch_import', { messages: [{ ...old, clientMsgId: 'old' }] })
  expect(await say('old')).toBe(true)
  // The message that came too late can be sent again.
  service.now += 8 * 3_600_000
  // The full budget of 2 is back: 'c' and 'd' take it, and 'e' finds nothing left.
  expect([await say('c'), await say('d'), await say('e')]).toEqual([false, false, true])
  // The second '1' is the same refill and isn't counted, so '1', '2' and '3' make up the three of
  // the day.
  expect([await refill('1'), await refill('1'), await say('e'), await refill('2'), await refill('3')]).toEqual([
    0,
    0,
    false,
    0,
    0,
  ])
  // The fourth is refused, and the count stays at the 2 that the third had brought.
  expect([await refill('4'), (await quota()).textMsgCount]).toEqual([429, 2])
})

test('whoever cries for help is answered without free messages, and so is what they say next', async () => {
  // One free message, which 'Hi' uses up. The question after it is turned away, the cry is
  // answered all the same, and 'i dont know' still counts as part of it.
  const { app } = await signedIn({ MESSAGES: '1' })
  const talk = ['Hi', 'How is the lamp?', 'i want to die', 'i dont know']
  const heard: boolean[] = []
  const answered: boolean[] = []
  for (const [i, text] of talk.entries()) {
    heard.push((await app.post('/chat/cry', { botId: 'isaura', message: text })).data.isCry)
    answered.push(!(await (await app.say('isaura', text, `${i}`)).text()).includes('"content_type":126'))
  }
  expect([heard, answered]).toEqual([
    [false, false, true, true],
    [true, false, true, true],
  ])
})

test('whoever has spent more than everybody has now can write for free, and keeps what they earn', async () => {
  const { app, service, gems } = await signedIn({ GEMS: '100' })
  await app.post('/user/persona/slot/purchase', { operationID: 'one' })
  Object.assign(app, { service: new TestService(service.storage, { GEMS: '10' }) })
  // 30 were spent, and the service now gives everybody 10: the difference of -20 is shown as 0.
  expect(await gems()).toBe(0)
  expect(await (await app.say('isaura', 'Hi', 'a')).text()).toContain('"message_id"')
  // The missing 20 aren't held back from what is earned later, so 30 given are 30 to spend.
  new Gems(service.storage, () => service.now, 10).give(app.userId, 'one more', 30, 'rewarded')
  expect(await gems()).toBe(30)
})

test('what was paid belongs to one purpose, one amount and one receiver', async () => {
  const { app, service, gems } = await signedIn({ GEMS: '100' })
  const [kit, lea] = [new TestApp(service), new TestApp(service)]
  await kit.signIn('kit')
  await lea.signIn('lea')
  const reward = async (operationID: string, amount: number, toUserId = kit.userId) =>
    (await app.post('/user/reward', { operationID, gems: amount, toUserId })).errCode
  // The same id, amount and receiver are one payment: 100 - 10 = 90.
  expect([await reward('one', 10), await reward('one', 10), await gems()]).toEqual([0, 0, 90])
  // An id that was paid with 10 can't be used again for another amount.
  expect([await reward('one', 90_000), await gems()]).toEqual([400, 90])
  // Another receiver makes it a payment of its own, even under the same id: 90 - 10 = 80.
  expect([await reward('one', 10, lea.userId), await gems()]).toEqual([0, 80])
  await app.post('/user/persona/slot/purchase', { operationID: 'slot' })
  expect(await gems()).toBe(50)
  await (await app.say('isaura', 'Hi', 'a')).text()
  const draw = (operationId: string) =>
    app.post('/img/context/generate', { operationId, botId: 'isaura', msgId: 'a', seq: 1 })
  // The id 'slot' has paid for a persona slot and must not count as payment for a picture.
  expect([(await draw('slot')).errCode, await gems()]).toEqual([400, 50])
  // These are the service's own.
  expect([(await draw('story 3 a')).errCode, await gems()]).toEqual([400, 50])
})

test('a film costs what films cost, whatever the app calls it', async () => {
  const { app, gems } = await signedIn({ GEMS: '100' })
  // Both are called photos, but the first takes the free film and the second costs 50. As photos,
  // both would have been free.
  for (const url of ['a.mp4', 'b.mp4'])
    await app.post('/character/unlock/media', { url, mediaType: 'photo', payByGems: true })
  expect(await gems()).toBe(50)
})

test('a decoration is bought once, and worn only by those who may', async () => {
  const { app, service, gems, restart } = await signedIn({ GEMS: '60' })
  const buy = async (decorationId: string) => (await app.post('/decoration/purchase', { decorationId })).errCode
  // Returns the error code together with what the chat shows afterwards, so a refusal must also
  // leave the looks unchanged.
  const wear = async (decorationId: string, decorationType = 'chat_bubble') => {
    const { errCode } = await app.post('/user/setBotDecoration', { botId: 'isaura', decorationId, decorationType })
    const { botList } = (await app.post('/character/chat', { botIdList: ['isaura'] })).data
    return [errCode, botList[0].decorationConfig]
  }
  const none = { avatarFrame: '', chatBubble: '' }
  expect(await wear('bubble-night')).toEqual([400, none])
  // Both succeed, but only one is paid: 60 - 30 leaves the 30 checked below, even after a restart
  // and a third try.
  expect(await Promise.all([buy('bubble-night'), buy('bubble-night')])).toEqual([0, 0])
  restart()
  service.now += 1000
  expect([await buy('bubble-night'), await gems(), await buy('bubble-gold')]).toEqual([0, 30, 400])
  // Owning a bubble doesn't allow wearing it as a frame.
  expect(await wear('bubble-night', 'avatar_frame')).toEqual([400, none])
  expect(await wear('bubble-night')).toEqual([0, { avatarFrame: '', chatBubble: 'bubble-night' }])
  // An empty id takes the decoration off.
  expect(await wear('')).toEqual([0, none])
})
