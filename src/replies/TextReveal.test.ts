/*
 * Checks how a text is split into characters, how long each of them takes, and how the reveal
 * moves through them. Time passes only through `advance`, so the tests control it and wait for no
 * real clock. Most expected numbers follow from the pace of a letter, 1000 / 70 ms, and its fade
 * of 240 ms.
 */
import { expect, test } from 'vitest'
import { CharacterRevealTimeline, durationForCharacter, settleDurationForCharacter } from './CharacterRevealTimeline'
import { TextReveal } from './TextReveal'

test.each([
  ['a space', ' ', 10, 210],
  ['a keycap', '1\uFE0F\u20E3', 1000 / 30, 190],
  ['an emoji', '👩‍🚀', 1000 / 30, 190],
  ['a Han character', '水', 1000 / 30, 190],
  ['a letter with an accent', 'e\u0301', 1000 / 70, 240],
  ['an Arabic letter', 'م', 1000 / 60, 210],
  ['a comma', ',', 1000 / 30, 190],
  ['a Thai letter', 'ก', 25, 210],
])('%s has its own pace', (_, character, appears, settles) => {
  expect([durationForCharacter(character), settleDurationForCharacter(character)]).toEqual([appears, settles])
})

// The text mixes clusters of several code points, such as \r\n, a pair of flags and stacked
// accents, with their neighbours, where a wrong boundary would show.
test('characters are those that a reader counts', () => {
  const text = 'né e\u0301t\r\n\r水e\u0301 👩‍🚀👩, 🇫🇷🇩🇪 1\uFE0F\u20E3a\u0308\u0304 한국\u11A8 कि ﷺ \u00adx'
  const timeline = new CharacterRevealTimeline()
  timeline.setText(text)
  expect(timeline.characters).toEqual(Array.from(new Intl.Segmenter().segment(text), ({ segment }) => segment))
})

// `for...of` yields code points, so the emoji arrives in three pieces and the accent after its
// letter. The last character must therefore be revised as the text grows.
test('a text that grows is timed as if it had come whole', () => {
  const text = 'Héllo 👩‍🚀, e\u0301t 水!'
  const growing = new CharacterRevealTimeline()
  for (const more of text) growing.setText(growing.text + more)
  const whole = new CharacterRevealTimeline()
  whole.setText(text)
  expect(growing).toEqual(whole)
  growing.setText('Hé, you')
  expect(growing.characters.join('')).toBe('Hé, you')
})

/** Advances by 10 ms until nothing changes. */
function play(reveal: TextReveal, most = 10_000) {
  // Leaves out the final step, which returns false. `most` ends the loop if a reveal never
  // settles.
  let time = 0
  while (time < most && reveal.advance(10)) time += 10
  return time
}
/**
 * Counts what has started to appear, even at opacity 0.
 */
const seen = ({ frame: { solid, fading } }: TextReveal) => fading.at(-1)?.end ?? solid

// After 10 ms the position is 0.7, which rounds up to one character that begins at opacity 0.
// Another 120 ms is half of its 240 ms fade.
test('appears at reading pace and fades in', () => {
  const reveal = new TextReveal()
  reveal.setText('Mind', false)
  reveal.advance(10)
  expect(reveal.frame).toEqual({ solid: 0, fading: [{ end: 1, opacity: 0 }] })
  reveal.advance(120)
  expect(reveal.frame.fading[0]?.opacity).toBe(0.5)
  play(reveal)
  expect(reveal.frame).toEqual({ solid: 4, fading: [] })
  expect(reveal.isFinished).toBe(false)
  reveal.setText('Mind', true)
  expect(reveal.isFinished).toBe(true)
})

// Within one letter's time, catching up would take 2000 * 14.3 / 120 = 238 characters, so the
// limit of 8 applies. Once complete, the other 1992 spread over 300 ms, and the last group still
// needs 240 ms to fade.
test('catches up with a long text, but not faster than eight times the pace; the end takes 300 ms', () => {
  const reveal = new TextReveal()
  reveal.setText('a'.repeat(2000), false)
  reveal.advance(1000 / 70)
  expect(seen(reveal)).toBe(8)
  reveal.setText('a'.repeat(2000), true)
  expect(play(reveal)).toBeLessThanOrEqual(300 + 240)
  expect(reveal.isFinished).toBe(true)
})

// "Mine" shares only "Min" with the old text, so the position falls from 8 to 3 at most.
test('goes on where it was when the text grows, and goes back to what stayed when it is another', () => {
  const reveal = new TextReveal()
  reveal.setText('Mind the', false)
  play(reveal)
  reveal.setText('Mind the step', false)
  expect(seen(reveal)).toBe(8)
  reveal.setText('Mine', false)
  expect(seen(reveal)).toBeLessThanOrEqual(3)
  reveal.finish()
  expect(reveal.frame).toEqual({ solid: 4, fading: [] })
})
