import { expect, test } from 'vitest'
import { poseFor } from './poses'

test.each([
  ['seated', 'home', undefined, 'sofa'],
  ['seated', 'park', 'book', 'bench'],
  ['table', 'cafe', 'letter', 'sofa'],
  ['table', 'cafe', 'cup', 'table'],
  ['seated', 'home', 'soup', 'table'],
  ['standing', 'home', 'cup', undefined],
] as const)('%s at "%s" with "%s": %s', (pose, scene, held, place) => {
  const { seat, sits } = poseFor(pose, 1, scene, held)
  expect(seat ?? (sits ? 'table' : undefined)).toBe(place)
})
