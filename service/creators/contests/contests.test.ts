/*
 * Plays contests through the service's requests, with a clock that the tests move by hand, and
 * checks the ranking, the gems, the notices and the lists that users see. A shared helper signs
 * users in and reads the id of the open contest, with which characters are then made to enter it.
 * One test makes writes to the storage fail at one step after another, and another sets the clock
 * far ahead and back.
 */
import { expect, test, vi } from 'vitest'
import { plain } from '../../../src/i18n/filled'
import { SqliteStorage } from '../..'
import { TestApp, TestService } from '../../TestApp'

const day = 86_400_000

interface Entry {
  name: string
  theme: string
  isWinner?: boolean
}

/** Everybody in a service where a contest has just begun. */
async function people(...names: string[]) {
  // Nobody has gems at the start, so that a balance shows the prizes alone.
  const service = new TestService(new SqliteStorage(), { GEMS: '0' })
  const apps = await Promise.all(
    names.map(async name => {
      const app = new TestApp(service)
      await app.signIn(name)
      return app
    }),
  )
  const contests = async () => (await apps[0]!.get('/activity/createCharacter')).data.themeUgcConfigList
  const entries = async (sortType = 2): Promise<Entry[]> =>
    (await apps[0]!.get('/activity/createCharacter/bots', { sortType: `${sortType}` })).data.list
  const [{ id: theme }] = await contests()
  return { service, apps, contests, entries, theme }
}

const gems = async (app: TestApp) => (await app.post('/user/me')).data.user.gems
const notices = async (app: TestApp) =>
  (await app.post('/notification/v3/list', { lastUserRecordId: -1, filterType: 0 })).data.record.map(
    (notice: { data: { title: string } }) => plain(notice.data.title),
  )
const like = (app: TestApp, botId: string) => app.post('/character/like', { botId })

test('whoever others like most wins, is paid once and told, and stays to be seen', async () => {
  const { service, apps, contests, entries, theme } = await people('ada', 'kit', 'max')
  const [ada, kit, max] = apps as [TestApp, TestApp, TestApp]
  const odo = await ada.makeCharacter('Odo', { theme })
  const second = await ada.makeCharacter('Second', { theme })
  const pim = await kit.makeCharacter('Pim', { theme })
  const shy = await max.makeCharacter('Shy', { theme })
  await max.makeCharacter('Elsewhere')
  // Odo and Second get two likes each. The tie goes to the one entered first, so Odo is ranked
  // above Second.
  for (const fan of [kit, max]) for (const botId of [odo, second]) await like(fan, botId)
  // Kit has made Pim, so only the like from Ada counts.
  for (const fan of [ada, kit]) await like(fan, pim)
  // Nobody votes for themselves.
  await like(max, shy)
  // While the contest goes on, the order is not that of the likes, so the names are sorted before
  // they are compared.
  expect((await entries()).map(({ name }) => name).sort()).toEqual(['Odo', 'Pim', 'Second', 'Shy'])
  expect(await Promise.all(apps.map(gems))).toEqual([0, 0, 0])

  service.now += 7 * day
  // This like comes too late.
  await like(ada, shy)
  // Second has more likes than Pim, but Ada is rewarded for her best character only, so the second
  // prize goes to Kit. Shy has no like from others and wins nothing, though a third prize is left.
  // Asking twice shows that later requests don't pay again.
  expect(await Promise.all([...apps, ...apps].map(gems))).toEqual([300, 150, 0, 300, 150, 0])
  expect(await Promise.all(apps.map(notices))).toEqual([['Odo has won 300 gems'], ['Pim has won 150 gems'], []])
  const [open, last] = await contests()
  expect([open.id === theme, last.id]).toEqual([false, theme])
  await ada.makeCharacter('Late', { theme })
  await ada.makeCharacter('New', { theme: open.id })
  // The winners of the last contest stand before the entries of the open one. Late is missing, as
  // its contest was over when it was made.
  expect((await entries()).map(({ name, theme, isWinner }) => [name, theme, isWinner])).toEqual([
    ['Odo', last.id, true],
    ['Pim', last.id, true],
    ['New', open.id, false],
  ])
  const past = (await ada.get('/activity/latestEnded')).data
  // The four are Odo, Second, Pim and Shy. Elsewhere was made without a theme, and Late came after
  // the end.
  expect([past.total, past.themeUgcConfigList[0].botCount]).toEqual([1, 4])
  const page = async (cursor: string) =>
    (await ada.get('/activity/bots', { configId: theme, cursor, pageSize: '3' })).data
  const [one, two] = [await page('1'), await page('2')]
  expect([...one.list, ...two.list].map(({ name }: Entry) => name)).toEqual(['Odo', 'Pim', 'Second', 'Shy'])
  expect([one.hasMore, two.hasMore]).toEqual([true, false])
})

test('a contest that could not end is ended with the next request, and pays once', async () => {
  const { service, apps, theme } = await people('ada', 'kit')
  const [ada, kit] = apps as [TestApp, TestApp]
  await like(kit, await ada.makeCharacter('Odo', { theme }))
  const { storage } = service
  const run = storage.run.bind(storage)
  const log = vi.spyOn(console, 'error').mockImplementation(() => {})
  // A second service on the same storage finds the contest still open, 30 days on and long past
  // its end.
  const restarted = new TestService(storage, { GEMS: '0' })
  restarted.now = service.now + 30 * day
  // The disk is full before the first step, then before the second, and so on.
  for (let steps = 0, isDone = false; !isDone; steps++) {
    // Each write takes one from the count, and the write that finds 0 throws and leaves it below
    // zero. A count of 0 or more after the request therefore means that no write has failed, and
    // the loop can stop.
    let left = steps
    storage.run = (...query) => {
      if (left-- === 0) throw new Error('The disk is full')
      return run(...query)
    }
    await restarted.fetch('/')
    storage.run = run
    isDone = left >= 0
  }
  Object.assign(ada, { service: restarted })
  // More than five logged errors show that the failure has struck at several steps of the ending,
  // not just at the first.
  expect(log.mock.calls.length).toBeGreaterThan(5)
  log.mockRestore()
  expect([await gems(ada), await notices(ada)]).toEqual([300, ['Odo has won 300 gems']])
})

test('a clock that was far ahead neither ends contests again nor keeps one open for ever', async () => {
  const { service, apps, contests, theme } = await people('ada', 'kit')
  const [ada, kit] = apps as [TestApp, TestApp]
  await like(kit, await ada.makeCharacter('Odo', { theme }))
  const { now } = service
  const ends = async () =>
    (await contests()).map(({ createEndTime }: { createEndTime: string }) => (Date.parse(createEndTime) - now) / day)
  service.now += 400 * day
  // The next contest opens on day 400 and ends on day 407, while the first keeps its own end, day
  // 7.
  expect(await ends()).toEqual([407, 7])
  service.now = now
  // With the clock back at day 0, the open contest is cut to a full length from now, 7 days. The
  // one that is over is shown as ended now rather than in 7 days.
  expect(await ends()).toEqual([7, 0])
  expect(await gems(ada)).toBe(300)
})
