import { expect, test } from 'vitest'
import { missingFrom } from '../drawing/orders'
import { looks } from './ideas'

test('whoever we write about can be drawn', () => {
  expect(looks.filter(missingFrom)).toEqual([])
})
