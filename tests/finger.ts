import type { Page } from 'playwright-core'

type Point = [x: number, y: number]

/** Puts a finger on the page. Returns a function that lifts it. */
export async function hold(page: Page, [x, y]: Point): Promise<() => Promise<unknown>> {
  const browser = await page.context().newCDPSession(page)
  await browser.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [{ x, y }] })
  return () => browser.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
}

/**
 * Drags a finger across the page, in pixels and milliseconds. The faster it is, the further the page keeps scrolling.
 */
export async function drag(page: Page, from: Point, to: Point, duration = 100) {
  const browser = await page.context().newCDPSession(page)
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...points: Point[]) =>
    browser.send('Input.dispatchTouchEvent', { type, touchPoints: points.map(([x, y]) => ({ x, y })) })
  const start = performance.now()
  // Sends the moves without waiting for the page. A finger that rests first would open a menu.
  const touches = [touch('touchStart', from)]
  for (let way = 0.1; ; way = Math.min(1, (performance.now() - start) / duration)) {
    touches.push(touch('touchMove', [from[0] + (to[0] - from[0]) * way, from[1] + (to[1] - from[1]) * way]))
    if (way === 1) break
    await new Promise(resolve => setTimeout(resolve, 12))
  }
  await Promise.all([...touches, touch('touchEnd')])
  await browser.detach()
}
