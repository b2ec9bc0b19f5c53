/*
 * Lets two users act on each other: Ada comments, and Kit likes, replies and follows from a
 * browser of his own. Ada then has to find all that under her messages, together with a news item
 * that the test puts into the service's answer. Kit has to be done before Ada loads the app again,
 * and the route has to be set before that load.
 */
import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { journey } from './journey'
import { beginAs, openComments, see, tap } from './steps'

journey('whoever is answered and followed finds it in one place', async ({ page: ada, service, openElsewhere }) => {
  const kit = await openElsewhere()
  await beginAs(ada)
  await beginAs(kit, 'Kit')
  await openComments(ada)
  await ada.getByRole('textbox', { name: 'Comment' }).fill('She waved back.')
  await tap(ada, 'Send')
  // Takes the page as a parameter, as both users look for the same comment.
  const comment = (page: Page) => page.getByRole('article').filter({ hasText: 'She waved back.' })
  await comment(ada).waitFor()

  await openComments(kit)
  await comment(kit).getByRole('button', { name: 'Likes' }).click()
  await comment(kit).getByRole('button', { name: 'Reply' }).click()
  await kit.getByRole('textbox', { name: 'Comment' }).fill('With which flag?')
  await tap(kit, 'Send')
  await comment(kit).getByText('With which flag?').waitFor()
  await comment(kit).getByRole('button', { name: 'Ada' }).first().click()
  await tap(kit, 'Follow')

  // What a service would tell, with markup that must not run.
  await ada.route('**/notification/v3/list', async route => {
    const answer = await route.fetch()
    const json = await answer.json()
    const body = `<p>Read <a href="https://example.org/news">the news</a> or <a href="javascript:alert(1)">that</a>.</p>
      <img src="x"><script>alert(1)</script>`
    // Only the list with filter type 0 gets the made-up item. Other lists pass on as the service
    // sent them, so Kit's doings stay real.
    if (route.request().postDataJSON().filterType === 0)
      json.data.record = [{ id: 7, type: 'news', sendTime: Date.now(), data: { title: 'Something new', body } }]
    await route.fulfill({ response: answer, json })
  })
  await ada.goto(service.url)
  await ada.getByRole('button', { name: /Messages$/ }).click()
  await see(ada, 'Activities')
  await ada.getByText('Activities').first().click()
  await see(ada, 'Kit')
  await tap(ada, 'New Followers')
  await tap(ada, 'Activities')
  await ada.getByText('With which flag?').click()
  await comment(ada).getByText('With which flag?').waitFor()
  await tap(ada, 'Back')
  await tap(ada, 'Back')

  await ada.getByText('Something new').click()
  // The sentence has to survive whole, including the word whose link is dropped.
  await ada.getByText('Read the news or that.').click()
  await ada.getByRole('link').waitFor()
  // The body holds two links, an image and a script. Just the link to the news may be left, which
  // makes 1.
  expect(await ada.getByRole('article').last().locator('a, img, script').count()).toBe(1)
  await tap(ada, 'Back')
  await tap(ada, 'Back')
  // The pattern lets something stand before the word. After all has been opened, nothing may be
  // left there.
  expect(await ada.getByRole('button', { name: /Messages$/ }).textContent()).toBe('Messages')
})
