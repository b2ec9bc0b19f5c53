/*
 * Runs FeatureTip through several simulated days with a faked clock and invented characters. Each
 * talk creates a fresh tip for one character, alternates calm and busy moments, and collects what
 * was shown. What the user already knows and the time of the last tip are stored outside the tip,
 * so the expectations build on each other and their order matters.
 */
import '@vitest/web-worker'
import { observable, runInAction } from 'mobx'
import { afterEach, expect, test, vi } from 'vitest'
import { startApp } from '../../../tests/startApp'

afterEach(() => vi.useRealTimers())

test('as a user gets to know characters, each thing to do with them is pointed out once, one a day, when it is calm', async () => {
  await (await startApp()).signIn()
  const { UserModel } = await import('../../models')
  const { memory } = await import('../../memory')
  const { FeatureTip } = await import('./FeatureTip')
  const count = vi.spyOn(memory(), 'count').mockResolvedValue(0)
  // Faked only now, so that starting the app and signing in run in real time.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'] })
  /** What is pointed out in each of some calm moments, which are so long in milliseconds. */
  const talk = async (who: object, ...moments: number[]) => {
    const isCalm = observable.box(false)
    const bot = UserModel.make({ userId: 'isaura', ...who })
    const gone = new AbortController()
    const chat = { bot, id: bot.userId, gone: gone.signal, track() {} }
    const tip = new FeatureTip(chat as never, () => isCalm.get())
    const shown: unknown[] = []
    for (const moment of moments) {
      runInAction(() => isCalm.set(true))
      await vi.advanceTimersByTimeAsync(moment)
      shown.push(tip.shown)
      runInAction(() => isCalm.set(false))
      expect(tip.shown).toBeNull()
    }
    // Ends this tip's listeners and timer, so that it can't react during the next talk.
    gone.abort()
    return shown
  }
  // 25 hours, just over the day that must pass between two tips.
  const sleep = () => vi.setSystemTime(Date.now() + 25 * 60 * 60_000)
  // 1000 ms are shorter than the pause of 3000 ms; the third moment is calm for long enough, but
  // falls on the same day.
  expect(await talk({ favorLevel: 1, voiceId: 'v' }, 1000, 9000, 9000)).toEqual([null, 'record', null])
  expect(await talk({ favorLevel: 3, voiceId: 'v' }, 9000)).toEqual([null])
  sleep()
  // Nothing is shown here, so the day isn't used up and the next talk can still get its tip.
  expect(await talk({ favorLevel: 3, storyId: 's' }, 9000)).toEqual([null])
  expect(await talk({ favorLevel: 3, voiceId: 'v' }, 9000, 9000)).toEqual(['call', null])
  sleep()
  expect(await talk({ favorLevel: 3, voiceId: 'v' }, 9000)).toEqual(['selfie'])
  sleep()
  count.mockResolvedValue(1)
  expect(await talk({ favorLevel: 1 }, 9000, 9000)).toEqual(['memory', null])
  sleep()
  expect(await talk({ favorLevel: 7, storyId: 's' }, 9000)).toEqual([null])
  expect(await talk({ favorLevel: 5 }, 9000)).toEqual(['video'])
  sleep()
  expect(await talk({ favorLevel: 6 }, 9000)).toEqual([null])
  expect(await talk({ favorLevel: 7 }, 9000)).toEqual(['comic'])
})
