/*
 * Checks that a service with settings read from an empty object answers 404 on the test paths for
 * codes and faults.
 */
import { expect, test } from 'vitest'
import { createService, SqliteStorage, serviceSettings } from '..'

test('nobody can read the codes of others unless the settings say so', async () => {
  const service = createService({ storage: new SqliteStorage(), settings: serviceSettings({}) })
  expect((await service.request('/test/code?email=a@example.org')).status).toBe(404)
  expect((await service.request('/test/faults', { method: 'POST', body: '{}' })).status).toBe(404)
})
