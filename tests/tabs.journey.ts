/*
 * Opens the app in two tabs of one browser and follows which of them may run it.
 */
import { journey } from './journey'
import { see, tap } from './steps'

journey('only one tab has the app, and another one can take it over', async ({ page, service }) => {
  const other = await page.context().newPage()
  await other.goto(service.url)
  await tap(other, 'Use it here')
  await see(other, 'Continue as Guest')
  await see(page, 'Quorvel is open in another tab')
  // Closing the tab is enough: the first one gets the app back without a tap.
  await other.close()
  await see(page, 'Continue as Guest')
})
