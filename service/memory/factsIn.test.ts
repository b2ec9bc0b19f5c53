/*
 * Checks that hasty questions without a question mark yield no facts, while a statement does.
 */
import { expect, test } from 'vitest'
import { factsIn } from './factsIn'

test.each([
  ['whats my name', []],
  ['guess my age', []],
  ['hows my cat called', []],
  ['my name is ada', ['my name is ada']],
])('%s', (said, facts) => expect(factsIn(said, true)).toEqual(facts))
