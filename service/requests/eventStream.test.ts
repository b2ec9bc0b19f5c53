/*
 * Plays a slow answer through `eventStream` on a fake clock and measures the gaps between the
 * pieces.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { eventStream } from './eventStream'

afterEach(() => void vi.useRealTimers())

test('an answer that takes minutes is never silent for so long that the app gives up', async () => {
  vi.useFakeTimers()
  async function* slow(): AsyncGenerator<[string, object]> {
    await new Promise(resolve => setTimeout(resolve, 150_000))
    yield ['c', { message: 'Hello' }]
  }
  const started = Date.now()
  const heard: { after: number; text: string }[] = []
  // Not awaited yet, because the fake time passes only once the clock is advanced below.
  const reading = (async () => {
    for await (const piece of eventStream(slow()).body!)
      heard.push({ after: Date.now() - started, text: new TextDecoder().decode(piece) })
  })()
  await vi.advanceTimersByTimeAsync(160_000)
  await reading
  const times = [0, ...heard.map(({ after }) => after)]
  // The leading 0 makes the wait for the first piece count too: pieces at 30,000 and 60,000 give
  // two gaps of 30,000.
  expect(Math.max(...times.slice(1).map((time, i) => time - times[i]!))).toBeLessThan(120_000)
  expect(heard.at(-1)!.text).toBe('event: c\ndata: {"message":"Hello"}\n\n')
  expect(heard.slice(0, -1).every(({ text }) => text.startsWith(':'))).toBe(true)
})
