/*
 * Moves the clock of a test service to see when a character writes by itself. One hour of silence
 * brings nothing, ten bring the first step of its tale, and ninety more bring no second message.
 */
import { expect, test } from 'vitest'
import type { MessageModel } from '../../src/models'
import { cast } from '../cast'
import { TestApp, TestService } from '../TestApp'

const hour = 3_600_000
const { tale } = cast.find(({ id }) => id === 'isaura')!

test('whoever the user talked with last writes once while they are away, unless they don’t want that', async () => {
  const app = new TestApp(new TestService())
  await app.signIn()
  const back = async (after: number) => {
    app.service.now += after
    // Asked before the history, as a returning app would do, so that a message that is due can
    // show up in it.
    await app.messages('/msg/get_max_seq')
    const { history } = (await app.messages('/msg/history', { botId: 'isaura', pageSize: 50 })).data
    return (history as MessageModel[]).map(message => message.content)
  }
  await (await app.say('isaura', 'Good morning')).text()
  const before = await back(hour)
  expect(await back(9 * hour)).toEqual([tale[0], ...before])
  expect(await back(90 * hour)).toHaveLength(before.length + 1)

  await (await app.say('isaura', 'I am back', 'b')).text()
  await app.post('/character/awayMessages', { botId: 'isaura', status: false })
  const { length } = await back(hour)
  expect(await back(9 * hour)).toHaveLength(length)
  await app.post('/character/awayMessages', { botId: 'isaura', status: true })
  expect(await back(0)).toHaveLength(length + 1)
})
