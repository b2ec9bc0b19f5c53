/*
 * Installs the app with a chosen icon where the browser offers it, then checks the instructions
 * for browsers that don't. Scripts that run before the app replace the browser's question and
 * later hide the offer. They only affect pages loaded afterwards, so the app is opened again after
 * each is added.
 */
import { roughJourney } from './journey'
import { beginAs, keepApp, see, tap } from './steps'

roughJourney('the app installs with the icon that its user has chosen, from every browser', async walk => {
  const { page, expect, service } = walk
  // The browser offers what is linked, and its own question can't be answered here.
  await page.addInitScript(() =>
    addEventListener('beforeinstallprompt', event => {
      // Read when the offer comes, not when the question is asked, so it shows which manifest the
      // offer belongs to. The title carries it out of the page.
      const offered = document.querySelector<HTMLLinkElement>('link[rel=manifest]')!.href
      const prompt = async () => {
        document.title = offered
        return { outcome: 'accepted' }
      }
      Object.defineProperty(event, 'prompt', { value: prompt })
    }),
  )
  await page.goto(service.url)
  await beginAs(page)
  await keepApp(page)
  const devTools = await page.context().newCDPSession(page)
  const faults = async () => {
    const { installabilityErrors } = await devTools.send('Page.getInstallabilityErrors')
    return installabilityErrors
  }
  // An empty list means that the browser finds nothing against installing. It is asked again after
  // the icon has changed, because the manifest changes with it.
  await expect.poll(faults, { timeout: 30_000 }).toEqual([])
  await tap(page, 'Mine')
  await tap(page, 'Settings')
  await page.getByRole('button', { name: 'App Icon' }).click()
  await tap(page, 'Vaporwave')
  await tap(page, 'Confirm')
  await page.getByRole('button', { name: 'Vaporwave', pressed: true }).waitFor()
  await expect.poll(faults, { timeout: 30_000 }).toEqual([])
  await tap(page, 'Add to Home Screen')
  await expect.poll(() => page.title(), { timeout: 30_000 }).toBe(`${service.url}/home-screen/app?icon=Vaporwave`)

  // Others leave it to the user, and tell nobody what happens while the app is closed.
  await page.addInitScript(() => {
    // Listens in the capture phase, so the event is stopped before the app's usual listeners get
    // it.
    addEventListener('beforeinstallprompt', event => event.stopImmediatePropagation(), true)
    // Safari on iPhones has this property, and it is false in an ordinary tab.
    Object.defineProperty(navigator, 'standalone', { value: false })
    Reflect.deleteProperty(window, 'Notification')
  })
  await page.goto(service.url)
  await tap(page, 'Mine')
  await tap(page, 'Settings')
  await tap(page, 'Push Notifications')
  await page.getByText("Tap your browser's share button").waitFor()
  await tap(page, 'Got it')
  await see(page, 'Install Quorvel')
})
