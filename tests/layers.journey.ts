import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { journey } from './journey'

/** Draws a finger to the right. */
async function swipe(page: Page, from: number, to: number) {
  const finger = await page.context().newCDPSession(page)
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', x?: number) =>
    finger.send('Input.dispatchTouchEvent', { type, touchPoints: x === undefined ? [] : [{ x, y: 400 }] })
  await touch('touchStart', from)
  for (let step = 1; step <= 10; step++) await touch('touchMove', from + ((to - from) * step) / 10)
  await touch('touchEnd')
  await finger.detach()
}

journey('a finger pushes a page aside from the left edge', async ({ page }) => {
  const email = page.getByRole('textbox', { name: 'Email' })
  const open = page.getByRole('button', { name: 'Continue With Email' })
  await open.click()
  await email.fill('ada@')
  await swipe(page, 100, 340)
  expect(await email.inputValue()).toBe('ada@')
  await swipe(page, 5, 250)
  await email.waitFor({ state: 'detached' })
  // Whoever uses a keyboard goes on where they were.
  expect(await open.evaluate(button => button === document.activeElement)).toBe(true)
})
