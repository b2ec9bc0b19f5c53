/*
 * Runs the version check against a faked service answer and looks at which dialog, if any, ends up
 * on top.
 */
import '@vitest/web-worker'
import { expect, test, vi } from 'vitest'
import { network, startApp } from '../../tests/startApp'

vi.stubGlobal('history', { state: null, pushState() {} })

test.each([
  ['a newer version is offered', 20_503, 0, '/dialog_AppUpdateDialog'],
  ['one that the user has skipped is not', 20_503, 20_503, undefined],
  ['the one after it is', 20_504, 20_503, '/dialog_AppUpdateDialog'],
  ['an older one is not', 1, 0, undefined],
])('%s', async (_, version, skipped, shown) => {
  const { signIn, boxes } = await startApp()
  await signIn()
  await boxes.settings.put('app_update_ignored_version:distribution:android', skipped)
  network.send = async (path, request) =>
    path.endsWith('/app/version')
      ? Response.json({ errCode: 0, data: { version, content: 'Dogs' } })
      : network.works(path, request)
  const { changeRootPage, navigation } = await import('../navigation')
  const { followVersions } = await import('./offerUpdateLater')
  // The offer waits until the tab page is the root; without this, no dialog would come.
  changeRootPage('tab')
  const over = followVersions()
  // An expected dialog comes after a pause, hence the polling. Otherwise `over` settles without an
  // offer, as with 20503 offered and 20503 skipped.
  if (shown) await expect.poll(() => navigation.top?.name).toBe(shown)
  else await over
  expect(navigation.top?.name).toBe(shown)
})
