/*
 * Tells a character facts and then checks both the list of memories and what the character
 * answers. The first journey edits and deletes a fact, partly with the service stopped, and then
 * asks about it. The second ends the app after each fact at another moment, and finally slows the
 * memory down. Both ask the same question, and `answer` cuts the reply out of the log.
 */
import type { Page } from 'playwright-core'
import { journey, roughJourney } from './journey'
import { beginAs, keepApp, kill, openChat, say, see, tap } from './steps'

const question = 'What is my cat called?'
/**
 * Takes what follows the question, because the user's own 'My cat is called Mimi.' stands before
 * it and would match as well. It is undefined while the question isn't in the log.
 */
const answer = async (page: Page) => (await page.getByRole('log').innerText()).split(question)[1]

journey(
  'a character remembers what they are told, until the user deletes it',
  async ({ expect, page, service, reopen }) => {
    await beginAs(page)
    await keepApp(page)
    await openChat(page)
    await say(page, 'My cat is called Mimi.')
    await tap(page, 'Core Memory')
    await page.getByRole('textbox', { name: 'Pinned Memory' }).fill('I am afraid of spiders.')
    await tap(page, 'Save')

    const again = await reopen()
    await tap(again, 'Messages')
    await again.locator('[data-id="isaura"]').click()
    // With the service away, the pinned text can't be had, but the list of facts still has to
    // appear.
    await service.stop()
    await tap(again, 'Core Memory')
    await see(again, 'No connection')
    await tap(again, 'About you')
    const fact = (text: string) => again.getByRole('button', { name: text })
    await fact('My cat is called Mimi.').waitFor()
    await service.start()
    await tap(again, 'Pinned Memory')
    await see(again, 'I am afraid of spiders.')
    await tap(again, 'About you')
    await fact('My cat is called Mimi.').click()
    await tap(again, 'Edit')
    await again.getByRole('textbox', { name: 'Memory' }).fill('My cat is called Momo.')
    await tap(again, 'Save')
    await fact('My cat is called Momo.').click()
    await tap(again, 'Delete')
    await again.getByRole('dialog', { name: 'Are you sure' }).getByRole('button', { name: 'Delete' }).click()
    await see(again, 'No memories?')

    // The message is still there, but the character doesn't know it from there either.
    await tap(again, 'Back')
    await say(again, question)
    expect(await answer(again)).not.toMatch(/mimi|momo/i)
  },
)

roughJourney('what somebody has just told is remembered, at whatever moment the app ends', async walk => {
  const { expect, service, reopen } = walk
  // Reassigned in each round, because a killed page can't be used again.
  let { page } = walk
  await beginAs(page)
  await openChat(page)
  const facts = ['My cat is called Mimi.', 'I live in Lisbon.', 'My sister is a baker.', 'I play the violin.']
  for (const [i, fact] of facts.entries()) {
    await say(page, fact)
    // Opening the memories extracts new ones.
    await tap(page, 'Core Memory')
    // Waits 0, 50, 100 and 150 ms in the four rounds, so that the app ends at different points of
    // the extraction.
    await page.waitForTimeout(50 * i)
    await kill(page)
    page = await reopen()
    await openChat(page)
  }
  await tap(page, 'Core Memory')
  await tap(page, 'About you')
  for (const fact of facts) await page.getByRole('button', { name: fact }).waitFor()
  // Each fact was found above, so an equal count means that none was stored twice.
  expect(await page.locator('button time').count()).toBe(facts.length)

  // A slow memory holds nothing up for long.
  await tap(page, 'Back')
  // The delay is twice as long as the poll below waits, so the reply has to come while the memory
  // is still held up.
  await service.fail({ path: '/memory/', delay: 60_000, count: 100 })
  await page.getByRole('textbox', { name: 'Type here' }).fill(question)
  await tap(page, 'Send')
  await expect.poll(() => answer(page), { timeout: 30_000 }).toMatch(/Mimi/)
})
