import { expect, test } from 'vitest'
import { givenBack, mainClause } from './givenBack'

test.each([
  ['I should mention that I’m allergic to cats.', 'you are allergic to cats'],
  ['hang on. my wife went to Gdansk to help her sister', 'your wife went to Gdansk to help her sister'],
  ['I ended up in the bath, no water in it', 'you ended up in the bath, no water in it'],
  ['im not cheese mate i drive a forklift', 'you are not cheese, you drive a forklift'],
  ['I’d been blaming the butter', 'you had been blaming the butter'],
  ['Do you like it here? I weld slides for playgrounds.', 'you weld slides for playgrounds'],
  // "You" may be anybody, and nobody knows what a word means that isn't in any list.
  ['you pay at the door and they stamp ur hand', '“you pay at the door and they stamp ur hand”'],
  ['nan makes the best bara brith', '“nan makes the best bara brith”'],
])('"%s" is said back as: %s', (typed, said) => {
  expect(givenBack(mainClause(typed)!)).toBe(said)
})

test.each(['What is that?', '😀', ''])('nothing of "%s" can be said back', typed => {
  expect(mainClause(typed)).toBeUndefined()
})
