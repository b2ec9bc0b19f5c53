/*
 * Checks which errors `reportError` passes on as tracks, with a list standing in for the
 * analytics.
 */
import { expect, test } from 'vitest'
import { SessionEnded } from '../common/account'
import { sendTracksTo } from '../common/track'
import { reportError } from './errors'

test('an error is reported once, and without what somebody wrote', () => {
  const reports: unknown[] = []
  sendTracksTo((name, { error }) => reports.push(`${name} ${error}`))
  for (const error of [new SessionEnded(), new DOMException('', 'AbortError'), new TypeError('Failed to fetch')])
    reportError(error)
  expect(reports).toEqual([])

  const broken = new Error('broken')
  reportError(broken)
  reportError(broken)
  try {
    // The parser's own message can quote its input, which may be something a user wrote.
    JSON.parse('my "dear diary" is mine')
  } catch (error) {
    reportError(error)
  }
  // One for `broken`, although it was reported twice, and one for the parser's error.
  expect(reports).toHaveLength(2)
  expect(reports[1]).toContain('JSON')
  expect(reports[1]).not.toContain('dear')
})
