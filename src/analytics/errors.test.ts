import { expect, test, vi } from 'vitest'
import { SessionEnded } from '../common/account'
import { settings } from '../common/settings'
import { reportError } from './errors'

test('an error is reported once, and without what somebody wrote', () => {
  const fetch = vi.fn(async (_url: string, _request: RequestInit) => new Response())
  vi.stubGlobal('fetch', fetch)
  const broken = new Error('broken')
  reportError(broken)
  expect(fetch).not.toHaveBeenCalled()

  settings.errorReportUrl = 'https://errors.example'
  for (const error of [new SessionEnded(), new DOMException('', 'AbortError'), new TypeError('Failed to fetch')])
    reportError(error)
  expect(fetch).not.toHaveBeenCalled()

  reportError(broken)
  reportError(broken)
  try {
    JSON.parse('my "dear diary" is mine')
  } catch (error) {
    reportError(error)
  }
  const reports = fetch.mock.calls.map(([, request]) => String(request.body))
  expect(reports).toHaveLength(2)
  expect(reports[1]).toContain('JSON')
  expect(reports[1]).not.toContain('dear')
})
