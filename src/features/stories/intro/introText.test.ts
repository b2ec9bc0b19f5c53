/*
 * Checks how edited text is split back into typed parts, and that text written from parts reads
 * back unchanged.
 */
import { expect, test } from 'vitest'
import { partsFrom, textFrom } from './introText'

const hm = [
  { type: 'thought', text: 'hm' },
  { type: 'dialogue', text: ' Hello' },
]

// With `hm`, a single action piece matches its one thought by position, so `*nods*` stays a
// thought. Two pieces don't match in count, so each is looked up by its text.
test.each([
  ['*waves* Hello', [], ['action waves', 'dialogue  Hello']],
  ['a *', [], ['dialogue a *']],
  ['   ', [], []],
  ['*hmm* Hello there', hm, ['thought hmm', 'dialogue  Hello there']],
  ['*hm* *nods*', hm, ['thought hm', 'action nods']],
  ['*nods*', hm, ['thought nods']],
])('%j', (text, before, parts) => {
  expect(partsFrom(text, before).map(part => `${part.type} ${part.text}`)).toEqual(parts)
})

test('a passage can be written down and read again', () => {
  expect(partsFrom(textFrom(hm), hm)).toEqual(hm)
})
