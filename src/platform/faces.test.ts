/*
 * Checks which finds `faceAmong` adds up and which it drops.
 */
import { expect, test } from 'vitest'
import { faceAmong } from './faces'

/**
 * Its 9 finds don't count: it is 0.27 from the middle, more than 0.2.
 */
const moon = { x: 0.77, y: 0.3, size: 0.39, total: 9 }
const button = { x: 0.5, y: 1.2, size: 0.2, total: 4 }
/**
 * Near enough to add up: 3 + 2 + 1 = 6, at least the 5 needed.
 */
const face = [3, 2, 1].map((total, i) => ({ x: 0.48 + 0.02 * i, y: 0.8, size: 0.42 + 0.04 * i, total }))

test('what is found at one place in several searches is the face, and not the moon beside it', () => {
  expect(faceAmong([moon, button, ...face])).toMatchObject({ y: 0.8, total: 6 })
  expect(faceAmong([moon, button])).toBeUndefined()
})
