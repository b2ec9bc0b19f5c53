/*
 * Reports one message, then shares two as a link and as a picture, and checks what actually leaves
 * the app: the clipboard's text, the page behind the link, and the bytes of the downloaded file.
 * The selection made once serves both ways of sharing, so the link comes first and the picture
 * follows from the same page.
 */
import { readFile } from 'node:fs/promises'
import { expect } from 'vitest'
import { journey } from './journey'
import { beginAs, openChat, say, see, tap } from './steps'

journey('a message can be reported, and a part of a chat shared as a link and as a picture', async ({ page }) => {
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write'])
  // Without the browser's share functions, the link goes to the clipboard, where the journey can
  // read it. The script applies to pages loaded later, hence the reload.
  await page.addInitScript(() => Object.assign(navigator, { share: undefined, canShare: undefined }))
  await page.reload()
  await beginAs(page)
  await openChat(page)
  await say(page, 'Is the lamp lit?')

  const said = page.locator('[data-message] article')
  await said.first().press('Enter')
  await tap(page, 'Report')
  await tap(page, 'Violence')
  await tap(page, 'Report')
  await see(page, 'Reported successfully. We will review it immediately.')
  await said.nth(1).press('Enter')
  // On a small phone, too, the chosen message is in view below the title.
  await page.setViewportSize({ width: 320, height: 568 })
  await tap(page, 'Share')
  const { y: title } = (await page.getByRole('heading', { name: 'Share' }).boundingBox())!
  const { y: chosen } = (await page.getByRole('checkbox', { checked: true }).boundingBox())!
  // The chosen message begins below the title and above the lower edge, at 568.
  expect([title > 0, chosen > title, chosen < 568]).toEqual([true, true, true])
  const messages = page.getByRole('checkbox')
  await messages.last().click()
  // The message that the menu was opened on is already chosen, and the last one makes two.
  expect(await page.getByRole('checkbox', { checked: true }).count()).toBe(2)

  await tap(page, 'Link')
  await see(page, 'Copied to clipboard')
  // Takes the address out of the text around it, up to the next space.
  const [link] = /http\S+/.exec(await page.evaluate(() => navigator.clipboard.readText()))!
  const other = await page.context().newPage()
  await other.goto(link)
  await see(other, 'Is the lamp lit?')
  await other.close()

  await tap(page, 'Picture')
  await page.getByRole('img', { name: 'Chat with Isaura Venn' }).waitFor()
  const download = page.waitForEvent('download')
  await tap(page, 'Save Photo')
  const picture = await readFile(await (await download).path())
  // A PNG has its name in bytes 1 to 3. Its width follows 8 bytes of signature, 4 of length and 4
  // of chunk type, so it starts at byte 16.
  expect([picture.subarray(1, 4).toString(), picture.readUInt32BE(16)]).toEqual(['PNG', 1080])
})
