/*
 * Brings newcomers into the app in each way it offers here, as a guest, by e-mail, by phone number
 * and by a code shown to a camera, and disturbs them on the way. Pages are reloaded or reopened
 * between steps, the service stops, and the device's storage fails. After each disturbance, the
 * journey goes on from the step where the user was, which shows that their progress was kept. The
 * last journey needs two devices, as one signs the other in.
 */
import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { journey } from './journey'
import { enterBirthday, keepApp, see, setUpProfile, tap } from './steps'

journey('a guest arrives, and is still there after the browser was closed', async ({ page, service, reopen }) => {
  await tap(page, 'Continue as Guest')
  await setUpProfile(page)
  await see(page, 'Home')
  const again = await reopen()
  await see(again, 'Home')
  await keepApp(again)
  await service.stop()
  const away = await reopen()
  await see(away, 'Home')
  // The same sign is used twice: it has to appear without the service and go by itself once the
  // service is back.
  const sign = away.getByRole('status').getByText('No connection')
  await sign.waitFor()
  await service.start()
  await sign.waitFor({ state: 'detached' })
})

journey('a newcomer arrives by keyboard alone', async ({ page }) => {
  const choose = async (name: string, key = 'Enter') => {
    const wanted = page.getByRole('button', { name, exact: true })
    await wanted.waitFor()
    // Moves on until the wanted button has the focus, for at most 20 steps. If it can't be
    // reached, the key goes elsewhere and a later wait fails.
    for (let i = 0; i < 20 && !(await wanted.and(page.locator(':focus')).count()); i++) await page.keyboard.press('Tab')
    await page.keyboard.press(key)
  }
  await choose('Continue as Guest')
  await page.getByRole('textbox', { name: 'Enter Your Name' }).waitFor()
  await page.keyboard.type('Ada')
  await page.keyboard.press('Enter')
  await see(page, 'Date of Birth')
  await page.keyboard.press('Tab')
  // The digits are typed in one go, without separators: month 02, day 28, year 2000.
  await page.keyboard.type('02282000')
  await choose('Female', 'Space')
  await choose('Next')
  await choose('Mystery', 'Space')
  await choose('Done')
  await see(page, 'Whom would you like to meet first?')
  await choose('Skip')
  await choose('Mine')
  await see(page, 'Ada')
})

journey('a newcomer signs in by e-mail, in the middle of the set-up', async ({ page, service, reopen }) => {
  const mails: string[] = []
  // Notes each request for a mail. The listener belongs to the page, so it goes on counting after
  // the reload.
  page.on('request', request => request.url().endsWith('/common/emailCode') && mails.push(request.url()))
  await tap(page, 'Continue With Email')
  await page.getByRole('textbox', { name: 'Email' }).fill('ada@example.com')
  await page.keyboard.press('Enter')
  // The impatient second Enter must not send a second mail, which is checked further down.
  await page.keyboard.press('Enter')
  await see(page, 'Enter 6-digit code')
  // The phone closes the page while the user reads their mail.
  await page.reload()
  await page.getByRole('textbox', { name: 'Enter 6-digit code' }).click()
  await page.keyboard.type('000000')
  // The right code is typed next without a click or any deleting, so after a refusal the field
  // must keep the focus and take new digits.
  await see(page, 'Invalid verification code')
  // The keyboard is still open.
  await page.keyboard.type(await service.codeFor('ada@example.com'))
  await page.getByRole('textbox', { name: 'Enter Your Name' }).fill('Ada')
  await tap(page, 'Next')
  expect(mails).toHaveLength(1)

  const today = new Date()
  // Whatever the day and month, somebody born 17 years before this one is at most 17.
  await enterBirthday(page, today.getFullYear() - 17)
  // The text is expected twice, and this waits for the second place.
  await page.getByText('You must be 18 years old or older to use this app.').nth(1).waitFor()

  const again = await reopen()
  await see(again, 'Date of Birth')
  // Going back works even though the browser was reopened, and the earlier step still has its
  // answer.
  await again.goBack()
  await see(again, "What's your name?")
  expect(await again.getByRole('textbox').inputValue()).toBe('Ada')
})

journey('a newcomer signs in by phone, from a country that they look up, and meets somebody', async walk => {
  const { page, service } = walk
  await tap(page, 'Log in with Phone Number')
  await tap(page, 'United States +1')
  await page.getByRole('searchbox').fill('germ')
  await tap(page, 'Germany +49')
  await page.getByRole('textbox', { name: 'Phone' }).fill('0151 23456789')
  await tap(page, 'Continue')
  await see(page, 'Enter 6-digit code')
  // The code is kept under the international number: +49 replaces the leading 0, and the space is
  // dropped.
  await page.getByRole('textbox').pressSequentially(await service.codeFor('+4915123456789'))
  await setUpProfile(page, 'Ada', ['Comedy', 'Fantasy'])
  await see(page, 'Whom would you like to meet first?')
  await page.reload()
  await see(page, 'Whom would you like to meet first?')
  await tap(page, 'Fantasy')
  // The cards stand there three times, so that they have no end. Those in the middle are in view.
  const cards = page.getByRole('button', { name: 'Chat Now' })
  // With 4 cards there are 12 buttons, and 12 / 3 = 4 is, counted from zero, the first card of the
  // middle set.
  await cards.nth((await cards.count()) / 3).click()
  await page.getByRole('article').first().waitFor()
  await tap(page, 'Back')
  await see(page, 'Home')
})

journey('a service that is away is told, and nothing is lost', async ({ page, service }) => {
  await service.stop()
  await tap(page, 'Continue as Guest')
  // Any text will do, as long as the status isn't empty.
  await page.getByRole('status').getByText(/./).waitFor()
  await service.start()
  await tap(page, 'Continue as Guest')
  await page.getByRole('textbox', { name: 'Enter Your Name' }).waitFor()
})

journey('a phone that does not give out what it keeps makes nobody a newcomer', async ({ page, service }) => {
  await tap(page, 'Continue as Guest')
  await setUpProfile(page)
  await see(page, 'Home')
  service.troubled = true
  await page.addInitScript(() => {
    // The script runs at each load from here on, and the flag decides whether it takes the
    // database away.
    if (localStorage.isLocked) Object.defineProperty(window, 'indexedDB', { value: null })
  })
  await page.evaluate(() => localStorage.setItem('isLocked', 'yes'))
  await page.reload()
  await see(page, 'Your data on this device cannot be opened right now.')
  // The flag has to go before Retry. The replaced property lasts as long as the page does, so only
  // a fresh load brings the database back.
  await page.evaluate(() => localStorage.clear())
  await tap(page, 'Retry')
  await see(page, 'Home')
})

/** Holds a picture in front of the phone's camera. */
const showToCamera = (phone: Page, picture: string) =>
  phone.evaluate(async picture => {
    const image = new Image()
    image.src = picture
    await image.decode()
    const canvas = Object.assign(document.createElement('canvas'), { width: 480, height: 480 })
    const context = canvas.getContext('2d')!
    context.fillStyle = 'white'
    // A canvas stream gets new frames when something is drawn, so the picture is drawn again and
    // again. Its 360 pixels leave a white margin of 60 on each side, which helps a scanner to find
    // the code.
    setInterval(() => {
      context.fillRect(0, 0, 480, 480)
      context.drawImage(image, 60, 60, 360, 360)
    }, 100)
    // This has to be in place before the app asks for the camera, so `showToCamera` comes before
    // the tap that starts the scan.
    navigator.mediaDevices.getUserMedia = async () => canvas.captureStream()
  }, picture)

journey('a phone signs the web in by the code that it shows, and out again', async ({ page: phone, openElsewhere }) => {
  await tap(phone, 'Continue as Guest')
  await setUpProfile(phone)
  for (const name of ['Mine', 'Settings', 'Devices']) await tap(phone, name)
  await see(phone, 'This device')

  const web = await openElsewhere()
  const signIn = async () => {
    await tap(web, 'Log in with a QR code')
    // The picture's address is read from the web page and drawn on the phone's page, which joins
    // the two devices.
    await showToCamera(phone, (await web.getByRole('img', { name: 'Scan QR Code' }).getAttribute('src'))!)
    await tap(phone, 'Link Quorvel Web')
    await tap(phone, 'Authorize Login')
    await see(web, 'Home')
  }
  await signIn()
  await tap(phone, 'LOG OUT')
  await phone.getByRole('dialog').getByRole('button', { name: 'LOG OUT' }).click()
  // Nothing is tapped on the web: it has to notice by itself that the phone has ended its session.
  await web.getByRole('button', { name: 'Continue as Guest' }).waitFor()
  // The phone's own entry offers no such button, so none is left.
  expect(await phone.getByRole('button', { name: 'LOG OUT' }).count()).toBe(0)
})
