/*
 * Checks two refusals: the app doesn't load in another page's frame, and a request under a foreign
 * host name gets status 421.
 */
import { once } from 'node:events'
import { get, type IncomingMessage } from 'node:http'
import { expect } from 'vitest'
import { journey } from './journey'
import { keepApp } from './steps'

journey('no other page shows the app within itself, and no other name leads to it', async ({ page, service }) => {
  // The browser reports what it blocks.
  service.troubled = true
  await keepApp(page)
  const other = 'http://localhost:9999/'
  await page.route(other, route =>
    route.fulfill({ contentType: 'text/html', body: `<iframe src="${service.url}"></iframe>` }),
  )
  await page.goto(other)
  // Frame 0 is the page itself. Chromium puts this address in a frame that it has blocked.
  expect(page.frames()[1]?.url()).toBe('chrome-error://chromewebdata/')

  const [response] = (await once(get(service.url, { headers: { host: 'other.example' } }), 'response')) as [
    IncomingMessage,
  ]
  expect(response.statusCode).toBe(421)
})
