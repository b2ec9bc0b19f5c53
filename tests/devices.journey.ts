/*
 * Signs one user in on two phones and changes something on one of them to see it arrive on the
 * other, first in the chat and then in the memories. No page is reloaded for that, so each check
 * polls or waits. In the end the phone is killed before a memory is deleted, and must learn of it
 * when it is reopened.
 */
import { roughJourney } from './journey'
import { kill, openChat, say, see, signInWith, tap } from './steps'

roughJourney('two phones of one user show the same, soon and by themselves', async walk => {
  const { expect, page: phone, service, reopen, openElsewhere } = walk
  const texts = (page: typeof phone) => page.locator('[data-message] article').allInnerTexts()
  const fact = (page: typeof phone, text: string) => page.getByRole('button', { name: text })
  await signInWith(phone, service, 'ada@example.com')
  await openChat(phone)
  await say(phone, 'My cat is called Mimi.')
  const tablet = await openElsewhere()
  await signInWith(tablet, service, 'ada@example.com')
  await tap(tablet, 'Messages')
  const row = tablet.locator('[data-id="isaura"]')
  await row.click()
  await see(tablet, 'My cat is called Mimi.')

  // An open chat follows what is said, taken back and read elsewhere.
  await say(phone, 'Tell me about the sea.')
  // The phone is read once, after its reply is there, and the tablet is polled until it shows the
  // same.
  await expect.poll(() => texts(tablet)).toEqual(await texts(phone))
  await tap(phone, 'Regenerate')
  // Regenerate comes back when the new reply is complete; read earlier, the phone would give half
  // a text.
  await phone.getByRole('button', { name: 'Regenerate' }).waitFor()
  await expect.poll(() => texts(tablet)).toEqual(await texts(phone))
  await tap(tablet, 'Back')
  await say(phone, 'Good night!')
  const last = (await texts(phone)).at(-1)!
  // The beginning is enough, as a row may not have room for the whole message.
  await expect.poll(() => row.innerText()).toContain(last.slice(0, 20))
  // The phone has this chat open, so the message must not count as unread on the tablet.
  await expect.poll(() => row.locator('.bg-danger-deep').count()).toBe(0)

  // So do the memories. What is deleted stays forgotten on a phone that was away.
  await row.click()
  for (const page of [phone, tablet]) {
    await tap(page, 'Core Memory')
    await tap(page, 'About you')
  }
  await fact(tablet, 'My cat is called Mimi.').click()
  await tap(tablet, 'Edit')
  await tablet.getByRole('textbox', { name: 'Memory' }).fill('My cat is called Momo.')
  await tap(tablet, 'Save')
  await fact(phone, 'My cat is called Momo.').waitFor()
  expect(await fact(phone, 'My cat is called Mimi.').count()).toBe(0)
  // The phone must be gone before the deletion, or it would simply hear of it like before.
  await kill(phone)
  await fact(tablet, 'My cat is called Momo.').click()
  await tap(tablet, 'Delete')
  await tablet.getByRole('dialog', { name: 'Are you sure' }).getByRole('button', { name: 'Delete' }).click()
  await see(tablet, 'No memories?')
  const again = await reopen()
  await tap(again, 'Messages')
  await again.locator('[data-id="isaura"]').click()
  await tap(again, 'Core Memory')
  await tap(again, 'About you')
  await see(again, 'No memories?')
})
