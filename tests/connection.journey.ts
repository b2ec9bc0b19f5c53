/*
 * Stops the service under a running app: opening a tab then has to show both a Retry button and a
 * status line, and both must vanish without a tap once it runs again.
 */
import { journey } from './journey'
import { beginAs, keepApp, see, tap } from './steps'

journey('while the service is away the main tabs say so, and they go on by themselves', async ({ page, service }) => {
  await beginAs(page)
  await keepApp(page)
  await see(page, 'Home')
  const retry = page.getByRole('button', { name: 'Retry' })
  const sign = page.getByRole('status').getByText('No connection')
  await service.stop()
  await tap(page, 'Mine')
  await Promise.all([retry.waitFor(), sign.waitFor()])
  await service.start()
  await Promise.all([retry.waitFor({ state: 'detached' }), sign.waitFor({ state: 'detached' })])
})
