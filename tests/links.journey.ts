import { journey } from './journey'
import { beginAs, see, tap } from './steps'

journey('links lead where they say, before and after signing in', async ({ page, service, expect }) => {
  // What a browser gives the installed app when a link is opened while it runs.
  await page.addInitScript(() => {
    const value = { setConsumer: (run: unknown) => Object.assign(window, { openLink: run }) }
    Object.defineProperty(window, 'launchQueue', { value, configurable: true })
  })
  const openWhileRunning = (link: string) =>
    page.evaluate(targetURL => (window as unknown as { openLink(launch: object): void }).openLink({ targetURL }), link)

  await page.goto(`${service.url}/?code=isaura`)
  await beginAs(page)
  await page.getByRole('textbox', { name: 'Type here' }).waitFor()
  // Nobody is sent there again.
  expect(page.url()).toBe(`${service.url}/`)
  await tap(page, 'Back')

  await openWhileRunning(`${service.url}/?page=roleplay_chat&bot_id=ember`)
  await page.getByRole('heading', { name: 'Ember Quill' }).last().waitFor()
  await openWhileRunning(`${service.url}/?code=novel-nineteen-bars`)
  await page.getByText('User Role').last().waitFor()
  await openWhileRunning(`${service.url}/?page=theme_creation&theme_id=1`)
  await page.getByText('For the contest').waitFor()
  await openWhileRunning(`${service.url}/?creator=nobody`)
  await see(page, 'This account no longer exists.')
  await page.goto(`${service.url}/?code=nobody`)
  await see(page, 'This character no longer exists.')

  // Whoever had only just finished their profile had seen no tab yet.
  await page.evaluate(() => sessionStorage.setItem('quorvel-place', JSON.stringify({ tab: '', pages: [] })))
  await page.reload()
  await see(page, 'Home')
})

journey('the app signs its owner in on the web site, and nobody whom a link takes by surprise', async walk => {
  const { page, service, openElsewhere } = walk
  await beginAs(page)
  // The browser knows nothing of what an installed app stores.
  await page.addInitScript(() => Object.defineProperty(navigator, 'standalone', { value: true }))
  await page.goto(service.url)
  await tap(page, 'Mine')
  await tap(page, 'Settings')
  await tap(page, 'Devices')
  const openWeb = async () => {
    const opened = page.context().waitForEvent('page')
    await tap(page, 'Go Quorvel Web')
    const web = await opened
    await web.waitForURL(/uuid=/, { waitUntil: 'commit' })
    const address = web.url()
    await web.close()
    return address
  }
  const browser = await openElsewhere()
  await browser.goto(await openWeb())
  await browser.getByRole('dialog', { name: 'Authorize Login' }).getByText('Ada').waitFor()
  await tap(browser, 'Cancel')
  await see(browser, 'Continue as Guest')
  await browser.goto(await openWeb())
  await tap(browser, 'Continue')
  await see(browser, 'Home')
})
