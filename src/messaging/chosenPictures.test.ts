/*
 * Checks with a replaced network handler that waiting picture choices are delivered in the order
 * they were sent. The handler refuses the pick request while `isBusy` is set, and notes a task id
 * only when it accepts one.
 */
import { expect, test } from 'vitest'
import { network, startApp } from '../../tests/startApp'

test('pages of a comic get into the chat in their order, although the service is busy at first', async () => {
  const { signIn } = await startApp()
  await signIn()
  const { chosenPictures } = await import('.')
  const arrived: string[] = []
  let isBusy = true
  network.send = async (path, request) => {
    if (!path.endsWith('/img/v2/pick')) return network.works(path, request)
    if (isBusy) return Response.json({ errCode: 503, errMsg: 'Busy', data: null }, { status: 503 })
    arrived.push(JSON.parse(String(request.body)).taskId)
    return Response.json({ errCode: 0, data: null })
  }
  const page = { botId: 'b', chatId: 'b', urls: ['/page'], source: 'comic' }
  const ids = ['first', 'second', 'third']
  // Only the first choice reaches the service here; the others wait behind it, as they share its
  // chat.
  for (const taskId of ids) expect(await chosenPictures().send({ ...page, taskId })).toBe(false)
  isBusy = false
  await expect.poll(() => arrived, { timeout: 20_000 }).toEqual(ids)
})
