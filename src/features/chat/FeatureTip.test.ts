import { expect, test } from 'vitest'
import { startApp } from '../../../tests/startApp'

test('as a user gets to know characters, each thing to do with them is pointed out once', async () => {
  await (await startApp()).signIn()
  const { messageSent, MessageType, newOutgoing, UserModel } = await import('../../models')
  const { FeatureTip } = await import('./FeatureTip')
  /** What is pointed out after each of some messages. */
  const talk = (who: object, isOnTop = true) => {
    const bot = UserModel.make({ userId: 'isaura', ...who })
    const tip = new FeatureTip({
      bot,
      id: bot.userId,
      isOnTop,
      gone: new AbortController().signal,
      track() {},
    } as never)
    return [1, 2].map(() => {
      tip.show(null)
      messageSent.emit(newOutgoing(bot.userId, MessageType.text, 'Hello'))
      return tip.shown
    })
  }
  expect(talk({ favorLevel: 1, voiceId: 'v' })).toEqual([null, null])
  expect(talk({ favorLevel: 9, voiceId: 'v' }, false)).toEqual([null, null])
  expect(talk({ favorLevel: 2, voiceId: 'v' })).toEqual(['call', null])
  expect(talk({ favorLevel: 3, storyId: 's' })).toEqual([null, null])
  expect(talk({ favorLevel: 3, voiceId: 'v' })).toEqual(['selfie', null])
})
