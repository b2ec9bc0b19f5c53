/*
 * Checks that a message marked `isFilter` is hidden and an unmarked one is not, until the filter
 * is turned off.
 */
import { expect, test } from 'vitest'
import { startApp } from '../../tests/startApp'

test('explicit words are hidden until somebody who may see them wishes so', async () => {
  const { signIn, userManager } = await startApp()
  await signIn()
  await userManager.quota.refresh()
  const { MessageFrom, MessageModel } = await import('../models')
  const { chatFilter } = await import('./chatFilter')
  const said = (isFilter: boolean) =>
    MessageModel.read({
      client_msg_id: 'a',
      bot_id: 'b',
      msg_from: MessageFrom.botMsgType,
      attached_info: { isFilter },
    })
  // Asks `chatFilter` again at each call, marked message first, so the same check serves before
  // and after the toggle.
  const hidden = () => [said(true), said(false)].map(message => chatFilter.hides(message))
  expect([chatFilter.canBeOff, ...hidden()]).toEqual([true, true, false])
  chatFilter.toggle(false)
  expect(hidden()).toEqual([false, false])
})
