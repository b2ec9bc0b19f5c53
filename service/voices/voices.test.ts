import { expect, test } from 'vitest'
import { TestApp, TestService } from '../TestApp'
import { sentencesOf } from './sentences'

test.each([
  ['*She waits.* There you are. Mind Dr. Ruiz!', false, ['There you are.', 'Mind Dr. Ruiz!']],
  ['*She waits.* There you are.', true, ['She waits.', 'There you are.']],
  ['*She waits.*', false, ['She waits.']],
  ['“Très bien” … 🙂', false, ['"Tres bien" ...']],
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
  expect(growl.length).toBeGreaterThan(1000)
  expect(await listen('Bless me!')).toEqual(growl)
  expect(await listen('Bless you!')).not.toEqual(growl)
})
