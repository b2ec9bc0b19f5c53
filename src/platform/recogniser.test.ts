/*
 * Drives `listenOnDevice` with a fake recogniser, whose events the test fires itself, through
 * hearing, a restart, the end and a refusal.
 */
import { expect, test, vi } from 'vitest'
import { listenOnDevice } from './recogniser'

let recogniser: Fake
class Fake extends EventTarget {
  static state = 'available'
  static available = async () => Fake.state
  starts = 0

  start() {
    // `listenOnDevice` keeps its instance to itself, so the test gets hold of it here.
    recogniser = this
    this.starts++
  }

  stop() {
    this.dispatchEvent(new Event('end'))
  }

  hear(transcript: string, isFinal = true) {
    // As in browsers, `isFinal` sits on the list of alternatives, not on the transcript.
    const results = [Object.assign([{ transcript }], { isFinal })]
    this.dispatchEvent(Object.assign(new Event('result'), { resultIndex: 0, results }))
  }
}

test('the device writes down what it hears, unless it would have to ask strangers', async () => {
  vi.stubGlobal('SpeechRecognition', Fake)
  const track = { readyState: 'live' } as MediaStreamTrack
  const words: string[] = []
  const listen = () => listenOnDevice(track, 'en', said => words.push(said))
  const ear = await listen()
  recogniser.hear('good', false)
  recogniser.hear(' good evening ')
  expect(words).toEqual(['good evening'])

  // A minute later, the end counts as a long silence, being over 2000 ms after the start, so it
  // starts again.
  const now = vi.spyOn(performance, 'now').mockReturnValue(performance.now() + 60_000)
  recogniser.dispatchEvent(new Event('end'))
  expect(recogniser.starts).toBe(2)
  now.mockRestore()
  // `stop` fires `end` at once, which settles this promise.
  await ear!.end()
  expect(recogniser.starts).toBe(2)

  Fake.state = 'downloadable'
  expect(await listen()).toBe(null)
})
