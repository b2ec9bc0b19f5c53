/*
 * Runs the profile set-up against a simulated network, without a page. One test walks through the
 * steps and lets the two final requests fail in turn before both succeed; the other cuts the
 * network while the interests load. Both begin with `openSetUp`, which signs in first, because the
 * draft that the logic reads is stored per user.
 */
import { expect, test, vi } from 'vitest'
import { network, startApp } from '../../../../tests/startApp'

// Picks the variant with the interests step, which the tests rely on.
vi.stubEnv('EXPERIMENTS', 'ab_register_test_v5=New')

/**
 * Imports the app's modules after `startApp` has resolved, not at the top of the file.
 */
async function openSetUp() {
  const { signIn, userManager } = await startApp()
  const { userInterests } = await import('../../../characters')
  await signIn()
  const { rootPage } = await import('../../../navigation')
  const { SetProfileLogic } = await import('./SetProfileLogic')
  const logic = new SetProfileLogic(undefined, new AbortController().signal)
  return { logic, userManager, userInterests, rootPage }
}

// The three `saveChange` calls before the interests lead from the name past the birthday and the
// "show me" step.
test('only what the service has taken as a whole ends the set-up', async () => {
  const { logic, userManager, userInterests, rootPage } = await openSetUp()
  logic.onChangeName(' Ada ')
  await logic.saveChange()
  for (const [field, text] of [
    ['year', '2000'],
    ['month', '2'],
    ['day', '29'],
  ] as const)
    logic.birthday.type(field, text)
  logic.selectGender(1)
  await logic.saveChange()
  await logic.saveChange()
  logic.chooseInterests(['music'])

  // The second answer reports success but names no user, which has to count as a failure too.
  const answers = {
    '/user/interest/save': { errCode: 500 },
    '/user/setProfile': { errCode: 0, data: {} },
  }
  for (const [path, answer] of Object.entries(answers)) {
    network.send = async (asked, request) =>
      asked.endsWith(path) ? Response.json(answer) : network.works(asked, request)
    await logic.saveChange()
    expect([logic.step, logic.interestIds, userManager.user.hasSetProfile]).toEqual(['interests', ['music'], false])
  }

  network.send = network.works
  await logic.saveChange()
  expect(userManager.user).toMatchObject({ name: 'Ada', gender: 1, hasSetProfile: true })
  expect(userInterests.get()).toEqual(['music'])
  expect(rootPage()).toBe('registerWaiting')
})

// Signing in still works here, so that the set-up opens at all. Loading runs in the background,
// hence the polling.
test('the interests come once the service is back', async () => {
  network.send = async (path, request) =>
    path.endsWith('/auth/verify') ? network.works(path, request) : network.isDown(path, request)
  await openSetUp()
  const { interestsManager } = await import('../../../characters')
  await expect.poll(() => interestsManager.failed).toBe(true)
  network.isBack()
  await expect.poll(() => interestsManager.interests.length).toBeGreaterThan(0)
})
