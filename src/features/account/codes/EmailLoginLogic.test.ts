/*
 * Submits three addresses in turn through the email page's logic and counts the requests that ask
 * for a mail. The same address twice leaves the count at 1, and another raises it to 2.
 */
import { expect, test } from 'vitest'
import { network, startApp } from '../../../../tests/startApp'

test('a code is asked for once in a minute, and at once for another address', async () => {
  await startApp()
  const { EmailLoginLogic } = await import('./EmailLoginLogic')
  const gone = new AbortController()
  const logic = new EmailLoginLogic(undefined, gone.signal)
  let mails = 0
  network.send = (path, request) => {
    if (path.endsWith('/common/emailCode')) mails++
    return network.works(path, request)
  }
  for (const [email, expected] of [
    ['ada@example.com', 1],
    ['ada@example.com', 1],
    ['ben@example.com', 2],
  ] as const) {
    logic.onChangeEmail(email)
    await logic.onTapContinue()
    expect([logic.codes.isShown, mails]).toEqual([true, expected])
    // Goes back to the address, so that `isShown` has to be set anew in the next round.
    logic.codes.show(false)
  }
  gone.abort()
})
