/*
 * Passes the data of a notice to `openFromNotice` and checks which page is opened and with which
 * `from`. `navigation.open` is replaced by a spy, so no page really opens and the recorded calls
 * are the result.
 */
import '@vitest/web-worker'
import { expect, test, vi } from 'vitest'
import { startApp } from '../../tests/startApp'

// The type counts before the subtype: `public_bot_success` leads to `share_public_bot` even with
// `imGreeting`.
test.each([
  ['a message', { type: 'imSendMsg', botId: 'mia' }, '/normalChatPage', 'message_normal'],
  [
    'one that came by itself',
    { type: 'imSendMsg', subType: 'imSendMsgForRecall', botId: 'mia' },
    '/normalChatPage',
    'message_push',
  ],
  [
    'a character who is public now',
    { type: 'public_bot_success', subType: 'imGreeting', botId: 'mia' },
    '/normalChatPage',
    'share_public_bot',
  ],
  ['gems to be claimed', { type: 'go_claim_task', messageType: 'none' }, '/taskCenter', 'push'],
  ['a message to somebody else', { type: 'imSendMsg', botId: 'mia', userId: 'kit' }, undefined, undefined],
  ['something unknown', { type: 'toString' }, undefined, undefined],
])('where a notice leads: %s', async (_, data, route, from) => {
  const { signIn, userManager } = await startApp()
  await signIn()
  const { navigation } = await import('../navigation')
  const { characters } = await import('../characters')
  const { openFromNotice } = await import('.')
  characters().receive([{ userId: 'mia', name: 'Mia' }])
  const open = vi.spyOn(navigation, 'open').mockResolvedValue(undefined)
  // The row is spread last, so its own `userId` wins: `kit` is not the signed-in user, and nothing
  // may open.
  await openFromNotice({ userId: userManager.user.userId, ...data })
  expect(open.mock.calls.map(([name, args]) => [name, (args as { from?: string })?.from])).toEqual(
    route ? [[route, from]] : [],
  )
})
