/*
 * Checks how the layers of the app open, move, close and recover, be it by finger, keyboard,
 * reload or a fault. Touches are sent through `drag` and `hold`, while the keyboard and the faults
 * are imitated by replacing properties of the browser. A page that still moves may not follow a
 * finger, so some steps repeat or wait until it rests.
 */
import { expect, vi } from 'vitest'
import { drag, hold } from './finger'
import { journey } from './journey'
import { beginAs, betweenTaps, openChat, see, tap } from './steps'

journey('a finger pushes a page aside from the left edge', async ({ page }) => {
  const email = page.getByRole('textbox', { name: 'Email' })
  const open = page.getByRole('button', { name: 'Continue With Email' })
  await open.click()
  await email.fill('ada@')
  // This drag is about as long as the next, 240 pixels against 245, but starts 100 pixels from the
  // edge instead of 5. It must not move the page.
  await drag(page, [100, 400], [340, 400])
  expect(await email.inputValue()).toBe('ada@')
  await drag(page, [5, 400], [250, 400])
  await email.waitFor({ state: 'detached' })
  // Keyboard users continue where they were.
  expect(await open.evaluate(button => button === document.activeElement)).toBe(true)
})

journey('a double tap opens a page, and leaves it open', async ({ page }) => {
  const open = page.getByRole('button', { name: 'Continue With Email' })
  const email = page.getByRole('textbox', { name: 'Email' })
  // Measured before the first tap, because the button is covered afterwards.
  const { x, y } = (await open.boundingBox())!
  // Makes sure that the second tap comes in time, however busy the machine is.
  await page.addStyleTag({ content: '* { animation-duration: 2s !important }' })
  await open.tap({ position: { x: 9, y: 9 } })
  // Waits only until the page exists, not until it has come to rest, so the second tap falls into
  // the movement.
  await email.waitFor({ state: 'attached' })
  // Taps a place instead of an element, so it hits whatever is on top there by now. Tapping the
  // button itself would wait until it is uncovered.
  await page.touchscreen.tap(x + 9, y + 9)
  // A click needs the field to be visible and at rest, so this fails if the second tap has closed
  // the page.
  await email.click()
})

journey('a keyboard that covers the screen leaves the whole page in sight', async ({ page }) => {
  await page.getByRole('button', { name: 'Continue With Email' }).click()
  await page.getByRole('textbox', { name: 'Email' }).waitFor()
  const open = page.waitForFunction(() => document.querySelector('#app')!.getBoundingClientRect().bottom === 500)
  await page.evaluate(() => {
    // Only the visible part shrinks, while the window keeps its size, as with a keyboard laid over
    // the page. The new property hides the browser's own. As nothing really changes, the event has
    // to be sent by hand.
    Object.defineProperty(window.visualViewport, 'height', { value: 500 })
    window.visualViewport!.dispatchEvent(new Event('resize'))
  })
  await open
})

journey('a finger on a chat shows the picture behind it, who they are, or what lies below', async ({ page }) => {
  await beginAs(page)
  await openChat(page)
  const field = page.getByRole('textbox', { name: 'Type here' })
  await field.waitFor()
  const opacity = () =>
    page
      .locator('.veil-hue > .absolute.inset-0')
      .last()
      .evaluate(box => getComputedStyle(box).opacity)
  // A finger that comes while the page still moves isn't followed.
  const lift = await vi.waitFor(async () => {
    const lift = await hold(page, [365, 250])
    await page.waitForTimeout(1500)
    const isAlone = (await opacity()) === '0'
    // A finger that wasn't followed has to be lifted before the next try puts one down. After
    // success it stays down, and `lift` is handed on for the check that the chat comes back.
    if (!isAlone) await lift()
    expect(isAlone).toBe(true)
    return lift
  }, 60_000)
  await lift()
  await vi.waitFor(async () => expect(await opacity()).toBe('1'), { timeout: 60_000 })

  // Pulling to the left from the middle leads on to the character. The drag from the left edge
  // further down closes the chat instead.
  await drag(page, [300, 250], [150, 250])
  await page.getByRole('button', { name: 'Chat', exact: true }).waitFor()
  await tap(page, 'Back')
  await drag(page, [5, 400], [250, 400])
  await field.waitFor({ state: 'detached' })
})

journey('a reload leads back to the same page, and a new start to the first', async ({ page, reopen }) => {
  const isOpen = (tab: string) =>
    page.getByRole('button', { name: tab, exact: true }).and(page.locator('[aria-current]'))
  await beginAs(page)
  await tap(page, 'Mine')
  await tap(page, 'Settings')
  await tap(page, 'My Account')
  await page.getByRole('heading', { name: 'My Account' }).waitFor()
  await page.reload()
  await page.getByRole('heading', { name: 'My Account' }).waitFor()
  // After a reload, going back must still close one page at a time, so the browser's history has
  // to match the pages brought back.
  await page.goBack()
  await page.getByRole('heading', { name: 'Settings' }).waitFor()
  await page.reload()
  await page.getByRole('heading', { name: 'Settings' }).waitFor()
  await page.goBack()
  await isOpen('Mine').waitFor()
  // Leaves a page open on purpose, so that the new start has something to forget.
  await tap(page, 'Settings')

  const again = await reopen()
  await again.getByRole('button', { name: 'Isaura Venn' }).first().waitFor()
  // `count` doesn't wait, so the line before makes sure that the app has come up.
  expect(await again.getByRole('heading', { name: 'Settings' }).count()).toBe(0)
})

journey('a page, sheet or menu that breaks costs itself, and leads back', async ({ page, service }) => {
  // This excuses errors on the console only. An uncaught exception still fails the journey, so the
  // app has to catch each fault itself.
  service.troubled = true
  /** Breaks every component that renders one of these. */
  await page.evaluate(
    words => {
      const { set } = Object.getOwnPropertyDescriptor(Node.prototype, 'textContent')!
      // The getter isn't mentioned and therefore stays as it was. Only writing changes, and other
      // texts go on to the browser's own setter.
      Object.defineProperty(Node.prototype, 'textContent', {
        set(text) {
          if (words.includes(text)) throw new Error('broken')
          set!.call(this, text)
        },
      })
    },
    ['Not Interested', 'Copy', 'My Account'],
  )
  // The message has to disappear as well, since the next step uses what lies below it.
  const leave = async (way: string) => {
    await see(page, 'Something went wrong')
    await tap(page, way)
    await page.getByText('Something went wrong').waitFor({ state: 'detached' })
  }
  await beginAs(page)
  const isaura = page.getByRole('button', { name: 'Isaura Venn' }).first()
  await isaura.click({ button: 'right' })
  await leave('OK')
  await isaura.click()
  await page.waitForTimeout(betweenTaps)
  await page.getByRole('article').first().click({ button: 'right' })
  await leave('OK')
  await tap(page, 'Back')
  await tap(page, 'Mine')
  await tap(page, 'Settings')
  await leave('Back')
  await see(page, 'Mine')
})

journey('texts are as large as the user wants them, also above the keyboard of a tablet', async ({ page }) => {
  const browser = await page.context().newCDPSession(page)
  const email = page.getByRole('button', { name: 'Continue With Email' })
  const textSize = () => email.evaluate(button => Number.parseFloat(getComputedStyle(button).fontSize))
  const usual = await textSize()
  await browser.send('Emulation.setEmulatedOSTextScale', { scale: 2 })
  await page.reload()
  await email.waitFor()
  // A system scale of 2 makes the text 1.65 times as large, not twice. The comparison allows a
  // difference of 0.005, so 16 pixels would become about 26.4.
  expect((await textSize()) / usual).toBeCloseTo(1.65)

  await page.setViewportSize({ width: 820, height: 1180 })
  await email.click()
  await page.getByRole('textbox', { name: 'Email' }).click()
  // Measured again, since `usual` belongs to the smaller screen and the unscaled text.
  const before = await textSize()
  // Takes 400 pixels off the height and leaves the width, as an open keyboard does. The text must
  // not take this for a smaller screen.
  await page.setViewportSize({ width: 820, height: 780 })
  expect(await textSize()).toBe(before)
})
