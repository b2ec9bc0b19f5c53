import { expect, test } from 'vitest'
import { showsChild, showsNakedness } from './unfit'

test.each([
  ['a woman who loves children', false],
  ["a children's doctor in a baby blue coat", false],
  ['a father of two kids, looking after his baby', false],
  ['a kidnapper, my childhood friend', false],
  ['a mother with her baby', true],
  ['a picture of children', true],
  ['a 16 year old girl', true],
  ['a teenage witch who loves kids', true],
])('"%s" shows a child: %s', (text, isShown) => {
  expect(showsChild(text)).toBe(isShown)
})

test.each([
  ['a naked man', true],
  ['seen with the naked eye, nude lipstick', false],
])('"%s" shows somebody naked: %s', (text, isShown) => {
  expect(showsNakedness(text)).toBe(isShown)
})
