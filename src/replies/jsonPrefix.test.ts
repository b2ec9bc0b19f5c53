/*
 * Cuts JSON at awkward places and checks what can still be read from it. The reader keeps the text
 * up to the last point where it could be closed, adds the missing brackets and leaves the verdict
 * to `JSON.parse`.
 */
import { expect, test } from 'vitest'
import { readJsonPrefix } from './jsonPrefix'

// In `{"a":1,"b":tr`, the word touches the end and may go on, so only `{"a":1` is kept and closed.
// Half an escape or surrogate pair is dropped whole.
test.each([
  ['{"a":"so f', { a: 'so f' }],
  ['{"a":1,"b', { a: 1 }],
  ['{"a":1,"b"', { a: 1 }],
  ['{"a":1,"b":', { a: 1 }],
  ['{"a":1,"b":tr', { a: 1 }],
  ['{"a":1,"b":-', { a: 1 }],
  ['{"a" : [ { "b" : null } , "x" ] , ', { a: [{ b: null }, 'x'] }],
  ['["a","b', ['a', 'b']],
  ['{"a":"cut \\', { a: 'cut ' }],
  ['{"a":"cut \\u00e', { a: 'cut ' }],
  ['{"a":"cut \\ud83d\\ude0', { a: 'cut ' }],
  ['{"a":"kept \\\\', { a: 'kept \\' }],
  ['{"a":"kept \\ud83d\\ude00', { a: 'kept 😀' }],
])('reads %s as far as it goes', (text, value) => {
  expect(readJsonPrefix(text)?.value).toEqual(value)
})

// The tokens are not checked for grammar: the closing brace makes the whole faulty text count as
// readable, and `JSON.parse` then throws.
test.each(['', '  ', '{"a" 1}', '{"a":1 "b":2}', '{"a":12x}'])('finds nothing in %j', text => {
  expect(readJsonPrefix(text)).toBeNull()
})

// `toBe` matters, as callers find the unfinished part by identity. Open brackets alone don't
// count, only an open string.
test('tells whose text is still being written', () => {
  const { value, unfinished } = readJsonPrefix('{"parts":[{"text":"a"},{"text":"b')!
  expect(unfinished).toBe((value as { parts: unknown[] }).parts[1])
  expect(readJsonPrefix('{"parts":[{"text":"a"}')!.unfinished).toBeNull()
})

// The escapes are put in by hand because `JSON.stringify` leaves these characters as they are, and
// cuts should fall inside them too.
test('a text only ever grows, wherever the document is cut', () => {
  const text = 'She said "no" \\ 😀\n\tand *left* {the} [room], é: 1,2'
  const document = JSON.stringify({ x: [1.5, true], text })
    .replace('é', '\\u00e9')
    .replace('😀', '\\ud83d\\ude00')
  let longest = ''
  for (let end = 1; end <= document.length; end++) {
    const value = readJsonPrefix(document.slice(0, end))?.value as { text?: string } | undefined
    const read = value?.text ?? ''
    expect(text.startsWith(read) && read.length >= longest.length, `cut at ${end}: ${read}`).toBe(true)
    longest = read
  }
  expect(longest).toBe(text)
})
