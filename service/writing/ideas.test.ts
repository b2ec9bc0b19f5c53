/*
 * Holds the looks that come with the ideas against `missingFrom` of the drawing orders.
 */
import { expect, test } from 'vitest'
import { missingFrom } from '../drawing/orders'
import { complete, looks } from './ideas'

test('whoever we write about can be drawn', () => {
  // Comparing the filtered list, not its length, makes a failure print the very looks that
  // `missingFrom` objects to.
  expect(looks.filter(missingFrom)).toEqual([])
})

test.each([
  ['a young elf queen with red curly hair, in a green dress, in a snowy forest', /^(Elf|Royal)/],
  ['an old fisherman with a white beard and a pipe, by the sea at dusk', /^Lighthouse/],
  ['a friendly robot in a garden', /^Robot/],
])('who is in the picture decides who they are: %s', (look, identity) => {
  const nothing = { name: '', identity: '', description: '', hiddenSecret: '', greeting: '' }
  expect(complete(nothing, look, 0, new Set()).identity).toMatch(identity)
})
