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
