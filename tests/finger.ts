import type { Page } from 'playwright-core'

type Point = [x: number, y: number]

/** Draws a finger over the page, in pixels and milliseconds. */
export async function drag(page: Page, from: Point, to: Point, duration = 0) {
  const browser = await page.context().newCDPSession(page)
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...points: Point[]) =>
    browser.send('Input.dispatchTouchEvent', { type, touchPoints: points.map(([x, y]) => ({ x, y })) })
  const steps = 10
  const start = performance.now()
  await touch('touchStart', from)
  for (let step = 1; step <= steps; step++) {
    const wait = start + (duration * step) / steps - performance.now()
    if (wait > 0) await new Promise(resolve => setTimeout(resolve, wait))
    const at = (axis: 0 | 1) => from[axis] + ((to[axis] - from[axis]) * step) / steps
    await touch('touchMove', [at(0), at(1)])
  }
  await touch('touchEnd')
  await browser.detach()
}
