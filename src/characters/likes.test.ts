/*
 * Checks likes through a started app whose `network.send` is wrapped to record like and unlike
 * requests. The tests toggle, call `flush`, and compare `sent` with what the user would see. Some
 * replace `network.send` once more to fail, delay or interrupt requests.
 */
import { beforeEach, expect, test } from 'vitest'
import { network, startApp } from '../../tests/startApp'
import type { UserModel } from '../models'

let sent: string[]
beforeEach(() => {
  sent = []
  // Noted as `like juno` before the request is passed on to the working service.
  network.send = (path, request) => {
    const like = /\/character\/(like|unlike)$/.exec(path)
    if (like) sent.push(`${like[1]} ${JSON.parse(String(request.body)).botId}`)
    return network.works(path, request)
  }
})

/**
 * Signs in only if nobody is signed in yet. `find` casts a missing character away, so tests must
 * use ids that the service knows.
 */
async function openApp(user = 'guest') {
  const app = await startApp()
  const { characters, likes } = await import('./')
  if (!app.userManager.isSignedIn) await app.signIn(user)
  const find = async (id: string) => (await characters().find(id)) as UserModel
  return { ...app, find, characters, likes }
}

test('a change shows at once, and the service hears only of the last word', async () => {
  const { likes, find } = await openApp()
  const juno = await find('juno')
  // An odd number of toggles ends at liked; an even one would end where it began.
  for (let i = 0; i < 3; i++) likes().toggle(juno, 'test')
  expect([likes().has('juno'), likes().countOf(juno), sent]).toEqual([true, 1, []])

  await likes().flush()
  expect(sent).toEqual(['like juno'])
  expect(await find('juno')).toMatchObject({ likeStatus: 1, likeCount: 1 })

  // The second toggle returns to the status that the service already has, so `flush` drops the
  // pending entry without a request.
  likes().toggle(juno, 'test')
  likes().toggle(juno, 'test')
  await likes().flush()
  expect(sent).toEqual(['like juno'])
})

test('a change of mind while the request is under way is sent after it', async () => {
  const { likes, find } = await openApp()
  const juno = await find('juno')
  const { send } = network
  network.send = async (path, request) => {
    const answer = await send(path, request)
    // Runs while the first request is still awaited, so the pending choice differs from the one
    // just sent and is sent in turn. The slash keeps `/unlike` from matching, which would toggle
    // again.
    if (path.endsWith('/like')) likes().toggle(juno, 'test')
    return answer
  }
  likes().toggle(juno, 'test')
  await likes().flush()
  expect(sent).toEqual(['like juno', 'unlike juno'])
  expect([likes().has('juno'), likes().countOf(juno)]).toEqual([false, 0])
})

test('what the service did not get is sent after the next start, and never for somebody else', async () => {
  const first = await openApp('first')
  first.likes().toggle(await first.find('juno'), 'test')
  const { send } = network
  // This replaces the recorder too, so the failed attempt doesn't appear in `sent`.
  network.send = network.isDown
  await first.likes().flush()
  expect(first.likes().has('juno')).toBe(true)
  network.send = send
  await first.userManager.signOut()

  await first.signIn('second')
  await first.likes().flush()
  expect([first.likes().has('juno'), first.characters().get('juno'), sent]).toEqual([false, undefined, []])

  await first.userManager.signOut()
  // The pending like has to be in storage before the app starts again, because the new start reads
  // it from there.
  await first.boxes.data.flush()
  const again = await openApp('first')
  expect(again.likes().has('juno')).toBe(true)
  await again.likes().flush()
  expect(sent).toEqual(['like juno'])
})

test('many at once: never more than five requests', async () => {
  const { likes, find } = await openApp()
  const ids = ['juno', 'isaura', 'pim', 'ember', 'amanirenas', 'bortle', 'safiya', 'marisol']
  for (const id of ids) likes().toggle(await find(id), 'test')
  let [open, most] = [0, 0]
  const { send } = network
  network.send = async (path, request) => {
    most = Math.max(most, ++open)
    // The pause keeps requests open long enough to overlap, so that `most` shows how many run at
    // once.
    await new Promise(resolve => setTimeout(resolve, 5))
    open--
    return send(path, request)
  }
  // The second flush waits for the first and finds nothing pending, so the limit holds across both
  // calls and each id is sent once.
  await Promise.all([likes().flush(), likes().flush()])
  expect([sent.toSorted(), most]).toEqual([ids.map(id => `like ${id}`).toSorted(), 5])
})
