/*
 * Runs the limits service against a stubbed `fetch` that serves a small table, so request, checks
 * and cache are tested together. One test covers the lookup and the sharing of a request, the
 * other covers answers that must be refused and not remembered.
 */
import { expect, test, vi } from 'vitest'
import { changeAccount } from '../common/account'
import { contextLimits } from './ChatContextLimitsService'

const table = {
  default_subscriber_history_count: 100,
  default_non_subscriber_history_count: 20,
  modes: [
    { mode: 0, subscriber_history_count: 100, non_subscriber_history_count: 0 },
    { mode: 2, subscriber_history_count: 100, non_subscriber_history_count: 40 },
  ],
}
const serve = (answer: object) => {
  const fetch = vi.fn(async () => Response.json(answer))
  vi.stubGlobal('fetch', fetch)
  return fetch
}

test('tells how much a reply needs to know, and asks for it once', async () => {
  changeAccount('me')
  const fetch = serve({ errCode: 0, data: table })
  // Mode 1 is not in the table and gets the default 20. Mode 0 keeps its own 0, as only a missing
  // entry falls back.
  const counts = [0, 1, 2].map(mode => contextLimits().historyCount('isaura', mode))
  expect(await Promise.all(counts)).toEqual([0, 20, 40])
  expect(fetch).toHaveBeenCalledOnce()
})

test.each([
  ['context_limits_unavailable', { errCode: 5 }],
  ['invalid_context_limits', { errCode: 0, data: { ...table, modes: [] } }],
  ['invalid_context_limits', { errCode: 0, data: { ...table, modes: [table.modes[0], table.modes[0]] } }],
  ['invalid_context_limits', { errCode: 0, data: { ...table, default_subscriber_history_count: 10.5 } }],
])('%s: fails, and asks again next time', async (code, answer) => {
  changeAccount('me')
  serve(answer)
  // The failed request leaves the cache, so the good answer served next is really fetched.
  await expect(contextLimits().historyCount('isaura', 2)).rejects.toMatchObject({ code })
  serve({ errCode: 0, data: table })
  expect(await contextLimits().historyCount('isaura', 2)).toBe(40)
})
