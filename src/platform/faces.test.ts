import { expect, test } from 'vitest'
import { faceAmong } from './faces'

const moon = { x: 137, width: 94, total: 3 }
const face = { x: 65, width: 102, total: 30 }

test('the moon beside somebody is not taken for their face', () => {
  expect(faceAmong([moon, face], 240)).toBe(face)
  expect(faceAmong([moon, { x: 10, width: 202, total: 1 }], 240)).toBeUndefined()
})
