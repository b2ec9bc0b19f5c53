/*
 * Checks `wantsCall` with sentences that ask for a call, and with similar ones about a name, a
 * past call or the user's own wish to ring.
 */
import { expect, test } from 'vitest'
import { wantsCall } from './wantsCall'

test.each([
  ['Can you call me?', true],
  ['Call me!', true],
  ['I miss your voice. Please ring me now', true],
  ['could you maybe give me a call?', true],
  ["Why don't you phone me?", true],
  ['I want you to call me back', true],
  ['Call me Ada', false],
  ['You can call me Sam.', false],
  ['My friends call me Bea', false],
  ['She never did call me.', false],
  ['Did you call me?', false],
  ['Can I call you?', false],
])('%s', (said, isWish) => expect(wantsCall(said)).toBe(isWish))
