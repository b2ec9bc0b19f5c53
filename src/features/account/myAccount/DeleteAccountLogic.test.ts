/*
 * Checks, with a signed-in user, that a blank explanation for "other" blocks the deletion and that
 * the reasons are told in the order shown.
 */
import { expect, test } from 'vitest'
import { startApp } from '../../../../tests/startApp'

test('reasons are told in the order in which they stand, whatever the order of the taps', async () => {
  // The logic reads the user's id while it is constructed, so signing in comes first.
  await (await startApp()).signIn()
  const { DeleteAccountLogic } = await import('./DeleteAccountLogic')
  const logic = new DeleteAccountLogic()
  logic.toggleReason('other')
  logic.onChangeOtherReason(' \n')
  expect(logic.canDelete).toBe(false)
  logic.onChangeOtherReason('I am going to sea')
  logic.toggleReason('poorChatExperience')
  // This reason is the middle one of seven, so it is number 4 in either order.
  expect([logic.canDelete, logic.reasonText]).toEqual([true, '4: Poor chat experience, 8: Other_I am going to sea'])
})
