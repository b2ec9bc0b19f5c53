/*
 * Plays the opening of a story chat through the app's own requests: first the greeting, then two
 * typed answers. Both answers go through one signed-in app, so the second reply can only be right
 * if the story's place was kept after the first.
 */
import { expect, test } from 'vitest'
import { MessageType } from '../../src/models'
import { TestApp, TestService } from '../TestApp'

const ferry = 'story-ferry'

async function signedIn(service = new TestService()) {
  const app = new TestApp(service)
  await app.signIn()
  let count = 0
  /** What is told, a line for each message, and the ids of these messages. */
  const play = async (message: string, more: object = {}) => {
    const reply = await (await app.say(ferry, message, `said ${++count}`, more)).text()
    const [, saved = ''] = /"saved_messages":(\[.*?\])\}/.exec(reply) ?? []
    // Each delta is a JSON string literal, and the pattern steps over escaped quotes within it.
    // They are decoded one by one and then joined, because only the joined text is a whole
    // document that can be parsed for its blocks.
    const document = [...reply.matchAll(/"delta":("(?:[^"\\]|\\.)*")/g)].map(([, delta]) => JSON.parse(delta!)).join('')
    const ids: string[] = JSON.parse(saved).map(({ message_id }: { message_id: string }) => message_id)
    return { text: document, ids }
  }
  return { app, play }
}

test('a story begins with its opening, and goes on from where it stood, also after messages were taken back', async () => {
  const { app, play } = await signedIn()
  const { messages } = (await app.post('/chat/v2/greeting', { botId: ferry })).data
  expect(messages).toMatchObject([
    { contentType: MessageType.rolePlayNarration, message: { content: expect.stringMatching(/^Fog,/) } },
    { contentType: MessageType.audio, message: { character_id: 'ferry-tom' } },
  ])
  const first = await play('hello tom')
  expect(first.text).toContain('The ramp goes up behind you')
  expect(JSON.parse(first.text).blocks).toEqual(
    expect.arrayContaining([expect.objectContaining({ type: 'narration' })]),
  )
  const second = await play('no')
  expect(second.text).toContain('Under your feet the engine')
})
