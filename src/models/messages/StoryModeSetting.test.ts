/*
 * Checks how rates turn into prices, and how the story settings are read. Inputs go through the
 * record parsers, so their defaults and fallbacks are tested along with the arithmetic.
 */
import { expect, test } from 'vitest'
import { effectivePrice, MessageModeModel } from './MessageModeModel'
import { choicesIn, priceFactor, StoryModeSettings } from './StoryModeSetting'

/**
 * An option's value is its index in `rates`, so `chosen` picks the rate directly.
 */
const section = (sectionKey: string, chosen: number, ...rates: unknown[]) => ({
  sectionKey,
  default_value: chosen,
  options: rates.map((rate, value) => ({ value, rate })),
})
/**
 * Each argument becomes one group, which matters because rates add up within a group while groups
 * multiply.
 */
const settings = (...groups: object[][]) =>
  StoryModeSettings.parse([{ tab: 'format', groups: groups.map(sections => ({ sections })) }])!

// 0.5 and -0.6 in one group give 0.9, but 0.15 in two groups gives 1.15 × 1.15 = 1.3225, so 1.32.
// A choice without an option and the rate 'much' count as 0.
test.each([
  [1, settings()],
  [1.5, settings([section('a', 1, '0', '0.5')])],
  [0.9, settings([section('a', 1, '0', '0.5'), section('b', 0, '-0.6')])],
  [1.32, settings([section('a', 0, '0.15')], [section('b', 0, 0.15)])],
  // In binary fractions, this is a little less than 1.005.
  [1.01, settings([section('a', 0, '0.005')])],
  [1, settings([section('a', 5, '0.5'), section('b', 0, 'much')])],
])('choices multiply a price by %d', (factor, chosen) => {
  expect(priceFactor(chosen)).toBe(factor)
})

// 15 × 1.1 = 16.5 is rounded up to 17. A rate that isn't a number counts as 1.
test.each([
  [15, '1', 15],
  [15, '1.1', 17],
  [2, '0.5', 1],
  [3, 'free', 3],
  [0, '2', 0],
])('%d gems at a rate of %s are %d', (price, priceRate, result) => {
  expect(effectivePrice(MessageModeModel.make({ price, priceRate }))).toBe(result)
})

test('a choice of the user counts more than the default, and unknown tabs are about the format', () => {
  const read = StoryModeSettings.parse([
    { tab: 'preference', groups: [{ sections: [{ sectionKey: 'pace', defaultValue: 1, user_value: 2 }] }] },
    { tab: 'new', groups: [{ sections: [{ sectionKey: 'length', default_value: 3 }] }] },
    { tab: 'format', groups: [{ sections: [{ sectionKey: 'view' }] }] },
    { tab: 'format' },
  ])!
  // The last tab has no groups and is dropped; 'new' stays and falls back to 'format'.
  expect(read).toHaveLength(3)
  expect(choicesIn(read, 'preference')).toEqual({ pace: 2 })
  expect(choicesIn(read, 'format')).toEqual({ length: 3, view: 0 })
})
