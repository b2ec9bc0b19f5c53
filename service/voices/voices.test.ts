/*
 * Pins down which words of a message are spoken and how hearing them is paid for. Splitting into
 * sentences is called directly, whereas sound and payment go through the routes of a signed-in
 * `TestApp`. The payment test is one story on one service: later steps rely on the seconds, gems
 * and clock that earlier ones left behind.
 */
import { expect, test } from 'vitest'
import { Gems } from '../accounts/Gems'
import { TestApp, TestService } from '../TestApp'
import { sentencesOf } from './sentences'

// Narration between asterisks is left out unless it is asked for or is all there is. The dot of
// "Dr." ends nothing, and the long sentence breaks at its second comma, not after "Well,".
test.each([
  ['*She waits.* There you are. Mind Dr. Ruiz!', false, ['There you are.', 'Mind Dr. Ruiz!']],
  ['*She waits.* There you are.', true, ['She waits.', 'There you are.']],
  ['*She waits.*', false, ['She waits.']],
  ['“Très bien” … 🙂', false, ['"Tres bien" ...']],
  [
    'Well, the lamp went out at nine and nobody asked, so I counted the ships that did not pass.',
    false,
    ['Well, the lamp went out at nine and nobody asked,', 'so I counted the ships that did not pass.'],
  ],
])('What is spoken of %s', (text, withNarration, spoken) => {
  expect(sentencesOf(text, withNarration).map(sentence => sentence.text)).toEqual(spoken)
})

test('What a character said once sounds the same when it is heard again', async () => {
  const app = new TestApp(new TestService())
  await app.signIn()
  const listen = async (text: string) => {
    const response = await app.stream('/voice/stream/generate', { bot_id: 'bortle', text })
    return Buffer.from(await response.arrayBuffer())
  }
  const growl = await listen('Bless me!')
  // Two empty answers would be equal as well, so the length is checked first.
  expect(growl.length).toBeGreaterThan(1000)
  expect(await listen('Bless me!')).toEqual(growl)
  expect(await listen('Bless you!')).not.toEqual(growl)
})

test('what was heard is paid for once: first with free seconds, then with gems that the user expects to spend', async () => {
  const service = new TestService()
  const app = new TestApp(service)
  await app.signIn()
  const listen = async (msg_id: string, text = 'Bless me, it is late already!') => {
    const response = await app.stream('/voice/stream/generate', { bot_id: 'bortle', text, msg_id })
    return (await response.arrayBuffer()) && response.headers.get('content-type')
  }
  const pay = async (msgId: string, payByGems = false) => {
    const { errCode, data } = await app.post('/chat/voiceMsg/purchase/v2', { msgId, payByGems })
    return errCode || [data.isSuccess, data.freeSeconds, data.user.gems]
  }
  // Both messages use the default text, so the longest hearing stands for either.
  const seconds = () => service.storage.get('select max(seconds) as most from hearing')?.most as number

  expect(await pay('silent')).toBe(404)
  await listen('a')
  expect(seconds()).toBeGreaterThan(1)
  expect(seconds()).toBeLessThan(5)
  // If 3 seconds were heard, 3597 are left, and paying again takes nothing more.
  const left = 3600 - seconds()
  expect(await pay('a')).toEqual([true, left, 0])
  expect(await pay('a')).toEqual([true, left, 0])

  // Uses up the free seconds by hand: the new message is then refused with JSON, while the paid
  // one still plays.
  service.storage.run("update hearing set freeSeconds = 3600 where messageId = 'a'")
  expect(await listen('b')).toBe('application/json')
  expect(await listen('a')).toBe('audio/mpeg')
  new Gems(service.storage, () => service.now).give(app.userId, 'gift', 50, 'rewarded')
  await listen('b')
  expect(await pay('b')).toEqual([false, 0, 50])
  // A gem a second: 3 seconds leave 47 of 50.
  expect(await pay('b', true)).toEqual([true, 0, 50 - seconds()])
  expect(await pay('b', true)).toEqual([true, 0, 50 - seconds()])

  service.now += 24 * 60 * 60_000
  expect((await app.post('/user/quota')).data.remainingQuota.voiceMessageSeconds).toBe(3600)
})
