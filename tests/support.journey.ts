/*
 * Sends a bug report and then a report about a character's message, each with files attached from
 * memory. On the way the page reloads, an address is refused and the service fails once, and the
 * form must keep what the user entered through all of it.
 */
import { journey } from './journey'
import { beginAs, see, tap } from './steps'

const film = { name: 'fault.mp4', mimeType: 'video/mp4', buffer: Buffer.from('\0\0\0\x18ftypmp42') }
const picture = {
  name: 'fault.png',
  mimeType: 'image/png',
  buffer: Buffer.from(
    'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mP8z8BQDwAEhQGAhKmMIQAAAABJRU5ErkJggg==',
    'base64',
  ),
}

journey(
  'feedback and reports arrive with their pictures, and nothing is lost if they do not',
  async ({ page, service, expect }) => {
    await beginAs(page)
    // Needs a picture among the files: it returns once a photo is shown, and a film alone would
    // not bring one.
    const attach = async (button: string, ...files: (typeof picture)[]) => {
      const chooser = page.waitForEvent('filechooser')
      await tap(page, button)
      await (await chooser).setFiles(files)
      await page.getByRole('img', { name: 'Photo' }).last().waitFor()
    }
    await tap(page, 'Mine')
    await tap(page, 'Settings')
    await tap(page, 'Feedback & Official Support')
    await tap(page, 'Bug Report')
    // Not a complete address on purpose, so that the first Submit is refused.
    await page.getByRole('textbox', { name: 'Email' }).fill('ada')
    await page.getByRole('textbox', { name: 'Feedback Content' }).fill('The lamp flickers.')
    await page.getByRole('textbox', { name: 'Steps to Reproduce' }).fill('Look at it.')
    // The phone closes the page while the user looks for a screenshot.
    await page.reload()
    await attach('Upload Image/Video', film, picture)
    expect(await page.getByLabel('Video', { exact: true }).count()).toBe(1)
    await tap(page, 'Submit')
    await see(page, 'Please enter a valid email address.')
    // Only the address is typed again. The other two texts and the files must have outlasted the
    // reload or the refusal, or the report could not be sent.
    await page.getByRole('textbox', { name: 'Email' }).fill('ada@example.org')
    // Set after the refused address, so that it meets a report that is otherwise complete. The
    // next tap on Submit then has to succeed with nothing entered anew.
    await service.fail({ path: '/feedback/report$', errCode: 500 })
    await tap(page, 'Submit')
    await see(page, 'Something went wrong. Please try again.')
    await tap(page, 'Submit')
    await see(page, 'Thank you for your feedback!')

    await page.goto(`${service.url}/?code=isaura`)
    await page.getByRole('log').getByRole('article').first().waitFor()
    await page.getByRole('heading', { name: 'Isaura Venn' }).last().click()
    await tap(page, 'More')
    await tap(page, 'Report')
    await tap(page, 'Message')
    await tap(page, 'Hate speech')
    await attach('Upload Image', picture)
    await tap(page, 'Report')
    await see(page, 'Reported Successfully.')
    await tap(page, 'Done')
  },
)
