/*
 * Runs the day-one counter against a started app with a signed-in user and compares the analytics
 * events it sends, with times counted from the user's creation.
 */
import { expect, test } from 'vitest'
import { startApp } from '../../../tests/startApp'

const hour = 3_600_000

// The eleventh message matters: exactly ten trigger the first event but are too few for the one on
// the next day.
test.each([
  [10, 23, ['DeepChatTriggered']],
  [11, 25, ['DeepChatTriggered', 'NextDayChatContinue']],
  [11, 49, ['DeepChatTriggered']],
])('%i messages on the first day, and more after %i hours', async (count, later, events) => {
  const { signIn, userManager } = await startApp()
  const { sendTracksTo } = await import('../../common/track')
  const { UserModel } = await import('../../models')
  const { countDayOneMessage } = await import('./countDayOneMessage')
  await signIn()
  const told: unknown[] = []
  sendTracksTo((name, { from }) => from === 'grid' && told.push(name))
  const { createTime } = userManager.user
  const bot = UserModel.make({ userId: 'isaura' })
  for (let i = 0; i < count; i++) countDayOneMessage(bot, i ? 'message_list' : 'grid', createTime + i)
  // Sent twice to show that the return is reported only once.
  for (let i = 0; i < 2; i++) countDayOneMessage(bot, 'message_list', createTime + later * hour)
  expect(told).toEqual(events)
})
