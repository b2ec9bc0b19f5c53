/*
 * Checks in a real browser that what one user leaves on a device is kept from the next, and goes
 * when the account is deleted. The first journey gives a guest likes, chats and a chosen tag, lets
 * Ben sign in while the lists fail, then returns to the guest, whose things must be back. The
 * second connects an address to a guest and signs in with it. The third deletes an account and
 * reads the browser's storage through `keptOf`, because the pages can't show what is left there.
 */
import type { Page } from 'playwright-core'
import { expect, vi } from 'vitest'
import { journey } from './journey'
import { beginAs, openAccount, see, signInWith, signOut, tap } from './steps'

const isaura = (page: Page) => page.getByRole('button', { name: 'Isaura Venn' }).first()
const heart = (page: Page) => page.getByRole('button', { name: 'Likes' })

async function openIsaura(page: Page) {
  await isaura(page).click({ button: 'right' })
  await page.getByRole('button', { name: 'View Character' }).click()
}

journey('who signs in next sees nothing of who was there before', async ({ page, service }) => {
  // The text filter skips other elements that are marked as the current page.
  const selectedTag = () => page.locator('[aria-current=page]', { hasText: /Recommend|Comedy/ }).textContent()
  await beginAs(page)
  await openIsaura(page)
  await heart(page).click()
  await tap(page, 'Back')
  await isaura(page).click()
  await page.getByRole('article').first().waitFor()
  await tap(page, 'Back')
  await tap(page, 'Comedy')
  // The likes arrive after somebody else has signed in.
  await service.fail({ path: '/character/likes$', delay: 5000 })
  await signOut(page)

  // Both lists keep failing until `recover`, so a character that shows up for Ben could only come
  // from what the guest left behind.
  await service.fail({ path: '/character/(recommend|v14/listCharacters)$', errCode: 503, count: 100 })
  await signInWith(page, service, 'ben@example.com')
  await page.getByRole('button', { name: 'Retry' }).first().waitFor()
  // `count` doesn't wait, so the Retry button has to be there first: it shows that loading has
  // ended.
  expect([await isaura(page).count(), await selectedTag()]).toEqual([0, 'Recommend'])
  await service.recover()
  await tap(page, 'Retry')
  await openIsaura(page)
  expect(await heart(page).getAttribute('aria-pressed')).toBe('false')
  await tap(page, 'Back')
  await tap(page, 'Mine')
  await page.getByText('characters you love to save them here.').waitFor()
  await tap(page, 'Messages')
  await see(page, 'No conversations yet')

  await signOut(page)
  await tap(page, 'Continue as Guest')
  expect(await selectedTag()).toBe('Comedy')
  await tap(page, 'Mine')
  await isaura(page).waitFor()
  await tap(page, 'Messages')
  await see(page, 'Recently Viewed')
})

journey('an address is connected to a guest, who can then come in that way', async ({ page, service }) => {
  await beginAs(page, 'Mia')
  await openAccount(page)
  await see(page, 'Connect your account to get 50 Gems!')
  const email = page.getByRole('switch', { name: 'Email' })
  await email.click()
  await page.getByRole('textbox', { name: 'Email' }).fill('mia@example.com')
  await tap(page, 'Continue')
  await see(page, 'Enter 6-digit code')
  await page.getByRole('textbox').pressSequentially('000000')
  // Waiting for the refusal keeps the right code from being entered while the wrong one is still
  // being checked. `fill` then replaces all six digits at once.
  await page.getByRole('textbox').and(page.locator('[aria-invalid=true]')).waitFor()
  await page.getByRole('textbox').fill(await service.codeFor('mia@example.com'))
  await see(page, '50 gems are added to your account. Time to chat now!')
  await tap(page, 'Got it')
  await page.getByRole('switch', { name: 'Email', checked: true }).waitFor()

  await tap(page, 'LOG OUT')
  await tap(page, 'Confirm')
  await signInWith(page, service, 'mia@example.com')
  await tap(page, 'Mine')
  await see(page, 'Mia')
})

journey('whoever deletes their account leaves nothing on the device', async ({ page, service }) => {
  await beginAs(page)
  await openIsaura(page)
  await heart(page).click()
  await tap(page, 'Back')
  await tap(page, 'Mine')
  await tap(page, 'Settings')
  const userId = (await page.getByText('UID:').textContent())!.replace('UID:', '')
  // The id must be found before the deletion. Otherwise the empty list at the end would prove
  // nothing.
  expect(await keptOf(page, userId)).toContain(`quorvel_${userId}`)
  await tap(page, 'My Account')
  await tap(page, 'Delete Account')
  await tap(page, 'Rarely used')
  await service.fail({ path: '/deleteAccount$', errCode: 500 })
  // The first round meets the failure set above, the second succeeds from the same page, without
  // choosing a reason again.
  for (const answer of ['Something went wrong. Please try again.', 'Deleted successfully.']) {
    await page.getByRole('button', { name: 'Delete Account' }).last().click()
    await tap(page, 'Delete')
    await see(page, answer)
  }
  // The message may appear before the storage is empty, so this asks again for up to a minute.
  await vi.waitFor(async () => expect(await keptOf(page, userId)).toEqual([]), 60_000)
  await page.getByRole('button', { name: 'Continue as Guest' }).click()
  await page.getByRole('textbox', { name: 'Enter Your Name' }).waitFor()
})

/** The keys of everything stored for a user. */
const keptOf = (page: Page, userId: string) =>
  page.evaluate(async id => {
    const request = indexedDB.open('quorvel')
    await new Promise(done => (request.onsuccess = done))
    const store = request.result
    // Keys can be numbers or arrays, too. As strings, they can be searched for the id.
    const keys = [...store.objectStoreNames].map(
      name =>
        new Promise<string[]>(done => {
          const all = store.transaction(name).objectStore(name).getAllKeys()
          all.onsuccess = () => done(all.result.map(String))
        }),
    )
    const names = (await Promise.all(keys)).flat()
    // An open connection would hold up the app if it wanted to delete or upgrade this database,
    // and `keptOf` runs repeatedly while the app is clearing up.
    store.close()
    // These files lie in the browser's private file system, outside IndexedDB. Without `create`,
    // this rejects if the folder is missing.
    const databases = await (await navigator.storage.getDirectory()).getDirectoryHandle('databases')
    for await (const name of databases.keys()) names.push(name)
    return names.filter(name => name.includes(id))
  }, userId)
