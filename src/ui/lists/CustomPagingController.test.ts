/*
 * Tests how a paging list copes with late, failed and repeated requests, and with its copy on the
 * device. `requests` supplies a loader whose promises stay open until the test answers them by
 * number, counted from 0 in the order of the calls. After each answer, `settled` gives the
 * controller time to react before anything is checked. The storage is opened once for the whole
 * run, and the copies in it outlive the single lists, which the last test relies on.
 */
import { afterEach, beforeAll, expect, it, vi } from 'vitest'
import { changeAccount } from '../../common/account'
import { record, text } from '../../common/record'
import { userManager } from '../../session'
import { boxes } from '../../storage'
import { CustomPagingController, type PageOf } from './CustomPagingController'

const Card = record({ id: text() })
const cards = (...ids: string[]) => ids.map(id => ({ id }))
/**
 * Has no `items`, which is how the controller tells a refusal from a page.
 */
const refusal = {
  result: false,
  data: null,
  errorCode: 503,
  errorMsg: '',
  title: '',
  timestamp: null,
  isNetworkError: false,
}

type Answer = PageOf<{ id: string }, number> | typeof refusal

/** Lets the test answer requests in any order. */
function requests() {
  const open: ((answer: Answer) => void)[] = []
  const load = vi.fn((_key?: number) => new Promise<Answer>(done => open.push(done)))
  const answer = async (request: number, page: Answer) => {
    // Fails the test if the controller hasn't made this request yet.
    open[request]!(page)
    await settled()
  }
  return { load, answer }
}
/**
 * A timer fires only after the promise callbacks that are already queued, including those that
 * they queue in turn.
 */
const settled = () => new Promise(done => setTimeout(done))
/**
 * Nothing keeps the controller of this signal, so it stays unaborted and the lists are never
 * closed.
 */
const gone = new AbortController().signal
const ids = (list: { items: readonly { id: string }[] }) => list.items.map(item => item.id).join('')

beforeAll(() => boxes.open())
afterEach(() => void vi.useRealTimers())

it('shows the answer to the newest request, whatever comes late', async () => {
  const { load, answer } = requests()
  const list = new CustomPagingController(load, gone)
  void list.loadNext()
  void list.loadNext()
  expect(load).toHaveBeenCalledTimes(1)
  // Cancels request 0 and sends request 1. The late answer to 0 must change neither the items nor
  // `next`.
  void list.restart()
  await answer(1, { items: cards('b'), next: 2 })
  await answer(0, { items: cards('a'), next: null })
  expect([ids(list), list.next]).toEqual(['b', 2])
})

it('asks again for the page that failed, and keeps what it has', async () => {
  const { load, answer } = requests()
  const list = new CustomPagingController(load, gone, { id: card => card.id })
  void list.loadNext()
  await answer(0, { items: cards('a', 'b'), next: 2 })
  void list.loadNext()
  await answer(1, refusal)
  expect([ids(list), list.failure?.errorCode]).toEqual(['ab', 503])
  // A failed refresh of a list with items sets no failure and leaves `next` at 2, so the following
  // `loadNext` asks for page 2 again.
  const refreshed = list.refresh()
  await answer(2, refusal)
  expect([ids(list), await refreshed]).toEqual(['ab', false])
  void list.loadNext()
  expect(load).toHaveBeenLastCalledWith(2, expect.anything())
  // `b` comes a second time, as if it had moved to the next page. The `id` option drops it.
  await answer(3, { items: cards('b', 'c'), next: null })
  expect([ids(list), list.failure, list.next]).toEqual(['abc', null, null])
  void list.refresh()
  await answer(4, refusal)
  expect([ids(list), list.failure, list.next]).toEqual(['abc', null, null])
})

it('asks once more when only a single request was lost, and says so when the service is away', async () => {
  const { load, answer } = requests()
  const check = vi.spyOn(userManager, 'checkConnection').mockResolvedValue(true)
  const list = new CustomPagingController(load, gone)
  void list.loadNext()
  // The connection check says yes, so the controller sends request 1 by itself.
  await answer(0, { ...refusal, isNetworkError: true })
  await answer(1, { items: cards('a'), next: null })
  expect([ids(list), list.failure]).toEqual(['a', null])
  // Now the check says no: the restart makes the third call, and no fourth one follows.
  check.mockResolvedValue(false)
  void list.restart()
  await answer(2, { ...refusal, isNetworkError: true })
  expect([load.mock.calls.length, list.failure?.errorCode]).toEqual([3, 503])
  check.mockRestore()
})

it('asks again for an empty list that could not be had anew', async () => {
  const { load, answer } = requests()
  const list = new CustomPagingController(load, gone)
  void list.loadNext()
  await answer(0, { items: [], next: null })
  // `next` is null after the empty page, which alone would stop `loadNext`. The failure is
  // recorded because the list has no items, and it lets the retry through.
  void list.refresh()
  await answer(1, refusal)
  expect(list.failure?.errorCode).toBe(503)
  void list.loadNext()
  await answer(2, { items: cards('a'), next: null })
  expect([ids(list), list.failure]).toEqual(['a', null])
})

it('opens with its copy while that is fresh, for the same user only', async () => {
  // Only the date is faked, since `settled` needs a real `setTimeout`.
  vi.useFakeTimers({ toFake: ['Date'] })
  changeAccount('anna')
  const cached = { cacheKey: 'cards', item: Card }
  const open = async (options = {}) => {
    const { load, answer } = requests()
    const list = new CustomPagingController(load, gone, { ...cached, ...options })
    // Without a usable copy, `loadNext` waits for an answer that hasn't been given, so `settled`
    // ends the race.
    await Promise.race([list.loadNext(), settled()])
    return { list, load, answer }
  }
  const first = await open()
  await first.answer(0, { items: cards('a', 'b'), next: 7 })

  const second = await open()
  expect([ids(second.list), second.list.next, second.load.mock.calls.length]).toEqual(['ab', 7, 0])
  // The copy was stored without `madeFor`, so it doesn't match. This request stays unanswered and
  // can't overwrite the copy.
  expect(ids((await open({ madeFor: () => 'others' })).list)).toBe('')

  // A list that is closed before it has loaded leaves nothing behind.
  new CustomPagingController(requests().load, gone, cached).change(cards => cards.filter(card => card.id !== 'a'))
  expect(ids((await open()).list)).toBe('b')

  // One minute more than the 30 for which a copy is fresh by default. The old copy is shown only
  // to a list that has `onCacheExpired`.
  vi.advanceTimersByTime(31 * 60_000)
  expect(ids((await open()).list)).toBe('')
  const onCacheExpired = vi.fn()
  expect([ids((await open({ onCacheExpired })).list), onCacheExpired.mock.calls.length]).toEqual(['b', 1])

  changeAccount('ben')
  // An expired copy would be accepted here, so the empty list shows that the copy belongs to the
  // other account.
  expect(ids((await open({ onCacheExpired })).list)).toBe('')
})
