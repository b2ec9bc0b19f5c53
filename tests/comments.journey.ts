/*
 * Lets two people, each with their own app, comment on the same character and like the same
 * picture. Ada writes, Kit likes and replies, and Ada reads the reply and deletes her comment with
 * it. Then Kit likes a picture, and both look at it again. The steps alternate between the two
 * pages, and each waits until the other's action has gone through.
 */
import type { Page } from 'playwright-core'
import { journey } from './journey'
import { beginAs, openComments, playFilms, see, tap } from './steps'

journey(
  'two people talk about a character, and what was typed is kept',
  async ({ page: ada, service, openElsewhere }) => {
    const kit = await openElsewhere()
    await beginAs(ada)
    await beginAs(kit, 'Kit')
    await playFilms(ada)
    await openComments(ada)
    const field = ada.getByRole('textbox', { name: 'Comment' })
    await field.fill('She waved back.')
    await service.fail({ path: '/media/comment/create$', errCode: 500 })
    await tap(ada, 'Send')
    await see(ada, 'Something went wrong. Please try again.')
    // A reply has its own draft. Cancelling it brings back 'She waved back.', which had failed to
    // send, and the next 'Send' posts that instead of 'A draft'.
    await ada.getByRole('button', { name: 'Reply' }).first().click()
    await field.fill('A draft')
    await tap(ada, 'Cancel')
    await tap(ada, 'Send')
    await ada.getByRole('article').filter({ hasText: 'She waved back.' }).waitFor()

    await openComments(kit)
    const comment = kit.getByRole('article').filter({ hasText: 'She waved back.' })
    await comment.getByRole('button', { name: 'Likes' }).click()
    await comment.getByRole('button', { name: 'Reply' }).click()
    await kit.getByRole('textbox', { name: 'Comment' }).fill('With which flag?')
    await tap(kit, 'Send')
    await comment.getByText('With which flag?').waitFor()

    await tap(ada, 'Back')
    // The picture has come alive.
    await ada.waitForFunction(() => [...document.querySelectorAll('video')].some(video => video.currentTime > 0))
    await tap(ada, 'Comments')
    await see(ada, 'With which flag?')
    const own = ada.getByRole('article').filter({ hasText: 'She waved back.' })
    await own.getByRole('button', { name: 'More', exact: true }).first().click()
    await tap(ada, 'Delete')
    await see(ada, 'Deleting this comment will also delete all its replies.')
    // The first tap only asks for confirmation; this one deletes.
    await tap(ada, 'Delete')
    await own.waitFor({ state: 'detached' })

    const openPicture = async (page: Page) => {
      await tap(page, 'Back')
      await tap(page, 'Photos')
      await see(page, "Isaura Venn's Album")
      return viewPicture(page)
    }
    // Opens the second photo of the album and returns its 'Likes' button once the viewer is there.
    const viewPicture = async (page: Page) => {
      await page.getByRole('main').last().getByRole('button', { name: 'Photo', exact: true }).nth(1).click()
      await page.getByRole('button', { name: 'Save Photo' }).last().waitFor()
      return page.getByRole('button', { name: 'Likes' }).last()
    }
    const heart = await openPicture(kit)
    // Ada looks for the like next, so the service must have answered first. Waiting starts
    // together with the click, so that a quick answer is not missed.
    await Promise.all([kit.waitForResponse(/like\/image/), heart.click()])
    await (await openPicture(ada)).getByText('1').waitFor()
    await tap(kit, 'Back')
    // Kit's own like must still be marked after the picture was closed and opened again.
    await (await viewPicture(kit)).and(kit.locator('[aria-pressed=true]')).waitFor()
  },
)
