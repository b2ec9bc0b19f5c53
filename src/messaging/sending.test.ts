import { beforeEach, expect, test } from 'vitest'
import { LossyService, sleep, startChats } from '../../tests/LossyService'
import { isFromUser, newOutgoing, XMPPMsgStatus, XMPPMsgType } from '../models'
import { replies } from '../replies'
import { clearConversationHistory, messages, sending } from '.'

const { succeeded, failed } = XMPPMsgStatus
const outgoing = (content: string) => newOutgoing('isaura', XMPPMsgType.text, content)
const said = async () => (await messages().page('isaura')).filter(isFromUser).map(message => message.content)

let service: LossyService
beforeEach(async () => {
  service = new LossyService()
  await startChats(service)
})

test('what is sent twice is said once', async () => {
  const message = outgoing('Hello')
  const sent = await Promise.all([sending().send(message), sending().send(message)])
  expect(sent.map(({ status }) => status)).toEqual([succeeded, succeeded])
  expect(await said()).toEqual(['Hello'])
  expect(service.messages.after(service.userId, 0, 10).filter(isFromUser)).toHaveLength(1)
})

const never = () => new Promise<never>(() => {})
test.each<[string, (message: ReturnType<typeof outgoing>) => Promise<{ status: number }>]>([
  [
    'the network was away',
    async message => {
      service.isDown = true
      const sent = await sending().send(message)
      service.isDown = false
      return sent
    },
  ],
  ['an upload hung', message => sending().send(message, { beforeSend: never, timeOut: 10 })],
])('after %s, the same can be said again', async (_, send) => {
  const message = outgoing('Hello')
  expect((await send(message)).status).toBe(failed)
  const again = await messages().sendAgain(message.client_msg_id, outgoing('Hello'))
  expect((await sending().send(again)).status).toBe(succeeded)
  expect(await said()).toEqual(['Hello'])
})

test('a reply ends when its chat is cleared, and the next message is answered', async () => {
  const sent = sending().send(outgoing('Tell me a story'))
  await sleep(1500)
  expect(replies().isGenerating('isaura')).toBe(true)
  expect(await clearConversationHistory('isaura')).toBe(true)
  await sent
  expect(await messages().page('isaura')).toEqual([])
  expect((await sending().send(outgoing('Hello'))).status).toBe(succeeded)
  expect(await said()).toEqual(['Hello'])
})
