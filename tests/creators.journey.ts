/*
 * Follows a creator who adds photos to the album of a character, orders them, and puts the
 * character into a collection. Photos are told apart by their image addresses: the list read after
 * the upload is the reference, and each later order is written in its indices. The steps build on
 * each other, so a change to one of them shifts what the following ones expect. Several requests
 * fail once on the way, to show that nothing chosen or typed is lost.
 */
import type { Page } from 'playwright-core'
import { journey } from './journey'
import { beginAs, chooseFiles, makeCharacter, see, tap } from './steps'

const pictures = ['arvid', 'ember', 'isaura'].map(name => `service/cast/pictures/${name}-1.webp`)

async function openOwnPage(page: Page) {
  await tap(page, 'Mine')
  await page.getByRole('button', { name: 'Profile', exact: true }).click()
  await page.getByRole('button', { name: 'Collections' }).waitFor()
}

/** Those on the page in front. */
const photos = (page: Page) => page.getByRole('main').last().getByRole('button', { name: 'Photo', exact: true })
const addresses = (page: Page) =>
  photos(page)
    .locator('img')
    .evaluateAll(all => all.map(picture => (picture as HTMLImageElement).src))

/** Presses on a photo until it can be moved, and brings it to another one. */
async function move(page: Page, from: number, to: number) {
  // Both places are measured before the mouse goes down, because photos may shift as soon as one
  // is moved.
  const [start, end] = await Promise.all([from, to].map(async at => (await photos(page).nth(at).boundingBox())!))
  await page.mouse.move(start!.x + 40, start!.y + 60)
  await page.mouse.down()
  // A shorter press would count as a tap; the photo can only be moved after it was held.
  await page.waitForTimeout(700)
  // The way is made in ten small moves, so that the page sees a drag and not a jump.
  await page.mouse.move(end!.x + 40, end!.y + 60, { steps: 10 })
  await page.mouse.up()
  // Save shows that the order has really changed.
  await page.getByRole('button', { name: 'Save' }).waitFor()
}

journey(
  'creators fill the album of their character, order it, and put the character into a collection',
  async ({ expect, page, service }) => {
    await beginAs(page)
    await makeCharacter(page)
    await page.getByRole('heading', { name: 'Odo' }).last().click()
    await tap(page, 'Photos')
    // One photo doesn't arrive: the others do.
    await service.fail({ path: '/bot/update$', errCode: 500 })
    await tap(page, 'Add')
    await chooseFiles(page, page.getByRole('dialog').getByRole('button', { name: 'Upload Photo' }), pictures)
    await page.getByRole('button', { name: 'Retry' }).click()
    // Four are the photo the character began with and the three added ones, including the one that
    // Retry brought.
    await expect.poll(() => photos(page).count(), { timeout: 30_000 }).toBe(4)

    const before = await addresses(page)
    await move(page, 3, 1)
    // The last photo goes to index 1 and pushes the others back: a, b, c, d becomes a, d, b, c.
    const moved = [before[0], before[3], before[1], before[2]]
    expect(await addresses(page)).toEqual(moved)
    // The order is kept until it can be saved.
    await service.fail({ path: '/bot/sort/images$', errCode: 500 })
    await tap(page, 'Save')
    await see(page, 'Something went wrong. Please try again.')
    expect(await addresses(page)).toEqual(moved)
    await tap(page, 'Save')
    await see(page, 'Saved successfully')

    // The first More belongs to the second photo, as the results below show. It is looked up anew
    // at each click: first it makes d the cover, giving d, a, b, c, and then it deletes a, which
    // is second by then.
    const options = page.getByRole('main').last().getByRole('button', { name: 'More' }).first()
    await options.click()
    await tap(page, 'Set as Cover Photo')
    await expect.poll(() => addresses(page)).toEqual([before[3], before[0], before[1], before[2]])
    await options.click()
    await tap(page, 'Delete')
    await page.getByRole('dialog').getByRole('button', { name: 'Delete' }).last().click()
    const left = [before[3], before[1], before[2]]
    await expect.poll(() => addresses(page)).toEqual(left)
    // After a reload the order comes from what was saved and not from what the page still had in
    // memory.
    await page.reload()
    await tap(page, 'Photos')
    await expect.poll(() => addresses(page)).toEqual(left)

    // The editor offers them, too.
    await tap(page, 'Back')
    await tap(page, 'Edit Character')
    await tap(page, 'Change Avatar')
    await tap(page, 'Photo 2')
    await page.getByRole('button', { name: 'Done', disabled: false }).click()
    await tap(page, 'Save')
    await see(page, 'Saved successfully')
    await tap(page, 'Photos')
    // Photo 2 of d, b, c was b. As the new avatar it moves to the front, and the others keep their
    // order.
    await expect.poll(() => addresses(page)).toEqual([before[1], before[3], before[2]])

    // The words only tell the reader which page each tap leaves.
    for (const _ of ['album', 'profile', 'chat']) await tap(page, 'Back')
    await openOwnPage(page)
    await page.getByRole('button', { name: 'Collections' }).click()
    await tap(page, 'Create Collection')
    await page.getByRole('textbox', { name: 'Title' }).fill('Night owls')
    await tap(page, 'Continue')
    await page.getByRole('button', { name: 'Select All' }).waitFor()
    await page.getByRole('button', { name: 'Odo' }).last().click()
    // What was typed and chosen is kept when that fails.
    await service.fail({ path: '/character/collections$', errCode: 500 })
    await page.getByRole('button', { name: 'Done · 1' }).click()
    await see(page, 'Something went wrong. Please try again.')
    // The same button with the same count of 1 is enough: the title is not typed again, nor Odo
    // chosen again.
    await page.getByRole('button', { name: 'Done · 1' }).click()
    await page.getByRole('button', { name: /^Night owls/ }).click()
    await page.getByRole('heading', { name: 'Night owls' }).last().waitFor()
  },
)
