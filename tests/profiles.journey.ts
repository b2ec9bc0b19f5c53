/*
 * Follows people's profiles from link to block: a character's, a creator's, one's own, and those
 * of two users on separate devices. Failures are set just before a save, and the same save is then
 * repeated without typing again, which shows that the input was kept. Where something must be
 * gone, the journeys first wait for something else on the same page, because counting doesn't
 * wait.
 */
import { expect } from 'vitest'
import { journey } from './journey'
import { beginAs, see, setUpProfile, tap } from './steps'

journey('a shared link leads to a character, who gets a nickname, is heard, and is met', async ({ page, service }) => {
  // The link is opened before there is any user, so it has to outlast the sign-in and the set-up.
  await page.goto(`${service.url}/?code=isaura`)
  await tap(page, 'Continue as Guest')
  await setUpProfile(page)
  // The celebration ends by itself.
  await see(page, "IT'S A")
  await page.getByRole('log').getByRole('article').first().waitFor()
  await page.getByRole('heading', { name: 'Isaura Venn' }).last().click()
  await tap(page, 'Set nickname')
  await page.getByRole('textbox').fill('  My lighthouse ')
  await service.fail({ path: '/character/nickname$', errCode: 500 })
  await tap(page, 'Save')
  await see(page, 'Something went wrong. Please try again.')
  // Even the outer spaces are kept, since the field must hold exactly what was typed.
  expect(await page.getByRole('textbox').inputValue()).toBe('  My lighthouse ')
  await tap(page, 'Save')
  await page.getByRole('heading', { name: 'My lighthouse' }).first().waitFor()
  await see(page, 'Isaura Venn')

  const voice = page.getByRole('button', { name: 'Voice' })
  await voice.click()
  await page.getByRole('button', { name: 'Voice', pressed: true }).waitFor()
  // Nobody taps a second time: the button is released when the voice has ended.
  await page.getByRole('button', { name: 'Voice', pressed: false }).waitFor()

  // The user prefers another picture.
  const photos = page.getByRole('button', { name: 'Photo', exact: true })
  await photos.nth(1).click()
  await tap(page, 'More')
  await tap(page, 'Set as Cover Photo')
  await see(page, 'Cover Photo Set')
  await tap(page, 'Back')
  await photos.first().click()
  await see(page, '2/4')
  await tap(page, 'Back')

  // Whoever comes from the chat returns to it, and the other way round.
  await tap(page, 'Chat')
  await page.getByRole('log').getByRole('article').first().waitFor()
  await page.getByRole('heading', { name: 'My lighthouse' }).last().click()
  // The profile must replace the chat's page rather than lie on top of it. Otherwise the log would
  // still be attached underneath.
  await page.getByRole('log').waitFor({ state: 'detached' })
  await tap(page, 'Back')
  await page.getByRole('button', { name: 'Set nickname' }).waitFor({ state: 'detached' })
  // After a reload, the app must still be in the chat, with no profile behind it.
  await page.reload()
  await page.getByRole('log').waitFor()
  await page.getByRole('heading', { name: 'My lighthouse' }).last().waitFor()
  expect(await page.getByRole('button', { name: 'Set nickname' }).count()).toBe(0)
})

journey('a creator can be followed, and blocked: then their characters are gone', async ({ page, service }) => {
  await beginAs(page)
  const isaura = page.getByRole('button', { name: 'Isaura Venn' })
  // She has to be listed before the block, or her absence at the end would mean nothing.
  await isaura.waitFor()
  await page.goto(`${service.url}/?creator=mirelle`)
  await tap(page, 'Follow')
  await tap(page, 'Following')
  // Tapping Following asks before it ends anything. After Cancel, the one follower is still
  // counted.
  await tap(page, 'Cancel')
  await page.getByText('1 Followers').waitFor()

  await tap(page, 'More')
  await tap(page, 'Block')
  // The search is limited to the dialog, as the menu's own Block could match, too.
  await page.getByRole('dialog', { name: 'Block the User?' }).getByRole('button', { name: 'Block' }).click()
  await see(page, 'You have blocked this user. Unblock them to view their content.')
  await tap(page, 'Back')
  // Another character's card shows that the list has loaded, so the count below isn't taken from
  // an empty page.
  await page.getByRole('button', { name: 'Ember Quill' }).waitFor()
  expect(await isaura.count()).toBe(0)
})

journey("one's own profile is saved field by field, and nothing is lost when that fails", async ({ page, service }) => {
  await beginAs(page)
  await tap(page, 'Mine')
  await tap(page, 'Edit Profile')
  await page.getByRole('button', { name: 'Name' }).last().click()
  const field = page.getByRole('dialog').getByRole('textbox')
  await field.fill('Grace')
  await service.fail({ path: '/user/updateProfile$', errCode: 500 })
  await tap(page, 'Save')
  await see(page, 'Something went wrong. Please try again.')
  expect(await field.inputValue()).toBe('Grace')
  await tap(page, 'Save')
  await page.getByRole('button', { name: 'Name Grace' }).waitFor()

  await page.getByRole('button', { name: 'Bio' }).last().click()
  const bio = page.getByRole('textbox', { name: 'Bio' })
  await bio.fill('No incest')
  // The warning comes while typing, before any attempt to save.
  await see(page, 'Your bio contains prohibited words. Please edit it before saving.')
  expect(await page.getByRole('button', { name: 'Save' }).last().isDisabled()).toBe(true)
  await bio.fill('I bake.\nAt night.')
  await tap(page, 'Save')
  // The line break counts as a space in the button's accessible name.
  await page.getByRole('button', { name: 'Bio I bake. At night.' }).waitFor()
})

journey('two people follow each other until one has enough', async ({ page: ada, service, openElsewhere }) => {
  const kit = await openElsewhere()
  // Both set up at the same time. Index 0 is falsy and becomes Ada, index 1 becomes Kit.
  await Promise.all(
    [ada, kit].map(async (page, i) => {
      await beginAs(page, i ? 'Kit' : 'Ada')
      await tap(page, 'Mine')
      await tap(page, 'Settings')
    }),
  )
  // The text splits at the colon: "UID:42" gives "UID" and "42", and the second part is kept.
  const [, kitId] = (await kit.getByRole('button', { name: 'UID:' }).innerText()).split(':')
  await ada.goto(`${service.url}/?creator=${kitId}`)
  await tap(ada, 'Follow')
  await ada.getByRole('button', { name: 'Following' }).waitFor()

  await tap(kit, 'Back')
  await kit.getByRole('button', { name: 'Followers' }).click()
  // Ada is among the followers because she followed first, and this leads Kit to her profile.
  await kit.getByRole('button', { name: 'Ada' }).click()
  await tap(kit, 'More')
  await tap(kit, 'Block')
  await kit.getByRole('dialog', { name: 'Block the User?' }).getByRole('button', { name: 'Block' }).click()
  await see(kit, 'You have blocked this user. Unblock them to view their content.')
  await tap(kit, 'Back')
  await see(kit, 'No Followers Yet')

  // Loading the page anew makes Ada's app learn of the block, which happened on the other device.
  await ada.goto(`${service.url}/?creator=${kitId}`)
  await see(ada, 'This user has blocked you.')
})
