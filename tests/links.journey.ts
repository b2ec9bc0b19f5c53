import { journey } from './journey'
import { beginAs, keepApp, look, see, tap } from './steps'

/** What the phone was asked for, and how it tells the app what happens. */
interface Shell {
  /**
   * The text of the last share; a later one replaces it.
   */
  shared: string
  opened: string
  notices: object[]
  isSmall: boolean
  /**
   * The app's listeners by the name of their event, so a test can play the phone's part and call
   * them.
   */
  tell: Record<string, (event: object) => void>
}

journey('links lead where they say, before and after signing in', async ({ page, service, expect }) => {
  // What a browser gives the installed app when a link is opened while it runs.
  await page.addInitScript(() => {
    // The app passes its handler to `setConsumer`, and it is kept as `openLink` so that the test
    // can call it with a launch of its own.
    const value = { setConsumer: (run: unknown) => Object.assign(window, { openLink: run }) }
    Object.defineProperty(window, 'launchQueue', { value, configurable: true })
  })
  // Works only after the app has set its consumer. The link goes in as an argument because the
  // function runs in the page, where the test's variables don't exist.
  const openWhileRunning = (link: string) =>
    page.evaluate(targetURL => (window as unknown as { openLink(launch: object): void }).openLink({ targetURL }), link)

  await page.goto(`${service.url}/?code=isaura`)
  await beginAs(page)
  await page.getByRole('textbox', { name: 'Type here' }).waitFor()
  // Nobody is sent there again.
  expect(page.url()).toBe(`${service.url}/`)
  await tap(page, 'Back')

  // From here each link opens on top of what the former one has left. Earlier pages can still be
  // in the document, hence `last()` in the checks.
  await openWhileRunning(`${service.url}/?page=roleplay_chat&bot_id=ember`)
  await page.getByRole('heading', { name: 'Ember Quill' }).last().waitFor()
  await openWhileRunning(`${service.url}/?code=novel-nineteen-bars`)
  await page.getByText('User Role').last().waitFor()
  await openWhileRunning(`${service.url}/?page=theme_creation&theme_id=1`)
  await page.getByText('For the contest').waitFor()
  await openWhileRunning(`${service.url}/?creator=nobody`)
  await see(page, 'The user has deleted the account.')
  // As in a message.
  await page.evaluate(() => {
    // A browser would open this link in a new tab. The check below looks at the same page, so the
    // app has to catch the click and open the profile itself.
    const link = Object.assign(document.createElement('a'), { href: '/?creator=mirelle', target: '_blank' })
    document.body.append(link)
    link.click()
    link.remove()
  })
  await page.getByText('mirelle', { exact: true }).last().waitFor()
  await page.goto(`${service.url}/?code=nobody`)
  await see(page, 'This is no longer there.')

  // Without a connection, a link waits until there is one.
  await keepApp(page)
  // `keepApp` comes before this, because the next `goto` has to load the app with no server to
  // ask. After `start` nothing is reloaded: the link that waited has to open by itself.
  await service.stop()
  await page.goto(`${service.url}/?code=marisol`)
  await page.getByRole('status').getByText('No connection').waitFor()
  await service.start()
  await page.getByRole('textbox', { name: 'Type here' }).waitFor()

  // Whoever had only just finished their profile had seen no tab yet.
  await page.evaluate(() => sessionStorage.setItem('quorvel-place', JSON.stringify({ tab: '', pages: [] })))
  // With an empty tab name and no pages stored, the app has to fall back to Home instead of
  // showing nothing.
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
    // The wait for the new page starts before the tap, or a page that opens at once would be
    // missed.
    const opened = page.context().waitForEvent('page')
    await tap(page, 'Go Quorvel Web')
    const web = await opened
    // The address is known as soon as the navigation commits. The page needn't load here, since
    // another browser is to open the link.
    await web.waitForURL(/uuid=/, { waitUntil: 'commit' })
    const address = web.url()
    await web.close()
    return address
  }
  const browser = await openElsewhere()
  // The first link is declined and must leave the browser signed out. The second try fetches a
  // link of its own and accepts it.
  await browser.goto(await openWeb())
  await browser.getByRole('dialog', { name: 'Authorize Login' }).getByText('Ada').waitFor()
  await tap(browser, 'Cancel')
  await see(browser, 'Continue as Guest')
  await browser.goto(await openWeb())
  await tap(browser, 'Continue')
  await see(browser, 'Home')
})

journey('an app from a store opens links, goes back, shares and tells by the phone', async walk => {
  const { page, service, expect } = walk
  // A stand-in for the phone's side.
  await page.addInitScript(() => {
    // Made anew with each page load, as init scripts run for every document. What the app asked
    // for before a reload is gone.
    const shell: Shell = { shared: '', opened: '', notices: [], isSmall: false, tell: {} }
    // Capacitor calls methods marked like this through `nativePromise` and the others, here
    // `addListener`, through `nativeCallback`.
    const promise = (name: string) => ({ name, rtype: 'promise' })
    // Looked up by the method's name alone, without the plugin's. That works as long as no two
    // plugins here share a name for a method that returns a promise.
    const answers: Record<string, (options: { text?: string; url?: string; notifications?: object[] }) => unknown> = {
      open: ({ url = '' }) => Object.assign(shell, { opened: url }),
      checkPermissions: () => ({ display: 'prompt' }),
      requestPermissions: () => ({ display: 'granted' }),
      schedule: ({ notifications = [] }) => shell.notices.push(...notifications),
      removeAllDeliveredNotifications: () => {
        shell.notices = []
      },
      minimizeApp: () => Object.assign(shell, { isSmall: true }),
      share: ({ text = '' }) => Object.assign(shell, { shared: text }),
    }
    const Capacitor = {
      PluginHeaders: [
        { name: 'App', methods: [{ name: 'addListener' }, promise('minimizeApp')] },
        { name: 'Browser', methods: [promise('open')] },
        {
          name: 'LocalNotifications',
          methods: [
            { name: 'addListener' },
            ...['checkPermissions', 'requestPermissions', 'schedule', 'removeAllDeliveredNotifications'].map(promise),
          ],
        },
        { name: 'Share', methods: [promise('share')] },
      ],
      nativePromise: async (_: string, method: string, options: object) => answers[method]!(options),
      nativeCallback: (
        _: string,
        _method: string,
        { eventName }: { eventName: string },
        run: (event: object) => void,
      ) => {
        // There is one listener for each event name, and a later one takes the place of the
        // former.
        shell.tell[eventName] = run
        // The link that has started the app waits until somebody listens.
        if (eventName === 'appUrlOpen') run({ url: 'quorvel230326://widget?page=chat_widget&bot_id=isaura' })
        return '1'
      },
    }
    // Capacitor takes the platform for Android when `androidBridge` exists, so an empty object is
    // enough.
    Object.assign(window, { androidBridge: {}, Capacitor, shell })
  })
  await page.goto(service.url)
  await beginAs(page)
  await page.getByRole('textbox', { name: 'Type here' }).waitFor()
  // `evaluate` takes a single argument, so name and event travel as a pair. It fails if the app
  // doesn't listen for that event yet.
  const tell = (name: string, event: object) =>
    page.evaluate(([name, event]) => (window as unknown as { shell: Shell }).shell.tell[name]!(event), [
      name,
      event,
    ] as const)
  // Leaves out `tell`, since its functions can't be carried out of the page. The rest is plain
  // data.
  const shell = () =>
    page.evaluate((): Omit<Shell, 'tell'> => {
      const { tell: _, ...asked } = (window as unknown as { shell: Shell }).shell
      return asked
    })
  await tell('backButton', { canGoBack: true })
  await page.getByRole('button', { name: 'Mine' }).waitFor()
  // Our web site would take the place of the app.
  await tap(page, 'Mine')
  await tap(page, 'Settings')
  expect(await page.getByText('Install Quorvel').count()).toBe(0)
  await page.getByRole('switch', { name: 'Push Notifications' }).click()
  // The permission starts as 'prompt', so the switch depends on the app asking and getting
  // 'granted'.
  await page.getByRole('switch', { name: 'Push Notifications', checked: true }).waitFor()
  await tap(page, 'Devices')
  await tap(page, 'Go Quorvel Web')
  await expect.poll(async () => (await shell()).opened, { timeout: 30_000 }).toContain('uuid=')
  await tell('appUrlOpen', { url: `${service.url}/?creator=mirelle` })
  await tap(page, 'More')
  await tap(page, 'Share')
  await expect.poll(async () => (await shell()).shared, { timeout: 30_000 }).toContain('?creator=mirelle')
  await tell('appUrlOpen', { url: `${service.url}/?chat=isaura` })
  await page.getByRole('textbox', { name: 'Type here' }).fill('Is the lamp lit?')
  await tap(page, 'Send')
  await look(page, false)
  const told = async () => (await shell()).notices
  await expect.poll(told, { timeout: 60_000 }).toMatchObject([{ title: 'Isaura Venn', extra: { botId: 'isaura' } }])
  // Taken now, because the list has to be empty soon, and the tap on the notice further down needs
  // its content.
  const [notification] = await told()
  await tell('backButton', { canGoBack: true })
  await look(page, true)
  await expect.poll(told, { timeout: 30_000 }).toEqual([])
  // The chat was left by the back button above, so the text box can only return if the app follows
  // the notice to its character.
  await tell('localNotificationActionPerformed', { notification })
  await page.getByRole('textbox', { name: 'Type here' }).waitFor()
  // With nothing to go back to, the same button has to put the app away instead of changing the
  // page.
  await tell('backButton', { canGoBack: false })
  await expect.poll(async () => (await shell()).isSmall, { timeout: 30_000 }).toBe(true)
})
