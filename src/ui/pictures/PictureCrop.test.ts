/*
 * Checks the visible area after moves, zooms, flips and a given start, with pictures wider than,
 * equal to and narrower than the frame.
 */
import { expect, test } from 'vitest'
import { PictureCrop } from './PictureCrop'

/**
 * In the order left, top, width, height.
 */
const rounded = ({ area }: PictureCrop) => Object.values(area).map(value => Math.round(value * 1000) / 1000)

test('a frame never leaves the picture, however it is moved and zoomed', () => {
  const crop = new PictureCrop(2, 1)
  expect(rounded(crop)).toEqual([0.25, 0, 0.5, 1])
  crop.move(9, 9)
  expect(rounded(crop)).toEqual([0, 0, 0.5, 1])
  crop.scale(2)
  expect(rounded(crop)).toEqual([0.125, 0.25, 0.25, 0.5])
  // Half of the frame's width of 0.25 moves the centre from 0.25 to 0.375, so left is 0.25.
  crop.move(-0.5, 9)
  expect(rounded(crop)).toEqual([0.25, 0, 0.25, 0.5])
  crop.scale(0.01)
  expect(rounded(crop)).toEqual([0.125, 0, 0.5, 1])
})

test('a picture that is mirrored still shows what was in the frame', () => {
  const crop = new PictureCrop(2, 1)
  crop.move(0.25, 0)
  expect(rounded(crop)).toEqual([0.125, 0, 0.5, 1])
  crop.flip()
  expect(rounded(crop)).toEqual([0.375, 0, 0.5, 1])
})

test('what lies between two fingers stays there', () => {
  const crop = new PictureCrop(1, 1)
  // The centre goes to 0.5 + 0.5 * (1 - 0.25) = 0.875, which keeps the top right corner in place.
  crop.scale(4, 0.5, -0.5)
  expect(rounded(crop)).toEqual([0.75, 0, 0.25, 0.25])
})

test('begins with a part of the picture', () => {
  const crop = new PictureCrop(0.5, 1)
  crop.showPart({ left: 0.25, top: 0.1, width: 0.5, height: 0.25 })
  expect(crop.area).toEqual({ left: 0.25, top: 0.1, width: 0.5, height: 0.25 })
})
