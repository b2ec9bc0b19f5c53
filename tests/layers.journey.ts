import { expect } from 'vitest'
import { drag } from './finger'
import { journey } from './journey'

journey('a finger pushes a page aside from the left edge', async ({ page }) => {
  const email = page.getByRole('textbox', { name: 'Email' })
  const open = page.getByRole('button', { name: 'Continue With Email' })
  await open.click()
  await email.fill('ada@')
  await drag(page, [100, 400], [340, 400])
  expect(await email.inputValue()).toBe('ada@')
  await drag(page, [5, 400], [250, 400])
  await email.waitFor({ state: 'detached' })
  // Whoever uses a keyboard goes on where they were.
  expect(await open.evaluate(button => button === document.activeElement)).toBe(true)
})

journey('a keyboard that covers the screen leaves the whole page in sight', async ({ page }) => {
  await page.getByRole('button', { name: 'Continue With Email' }).click()
  await page.getByRole('textbox', { name: 'Email' }).waitFor()
  const open = page.waitForFunction(() => document.querySelector('#app')!.getBoundingClientRect().bottom === 500)
  await page.evaluate(() => {
    Object.defineProperty(window.visualViewport, 'height', { value: 500 })
    window.visualViewport!.dispatchEvent(new Event('resize'))
  })
  await open
})
