/*
 * Checks `complete` with descriptions of pictures in everyday words. Ideas are picked at random,
 * so the tests look only at what must hold for any pick, or repeat the call.
 */
import { expect, test } from 'vitest'
import { Gender } from '../../src/models'
import { missingFrom } from '../drawing/orders'
import { complete } from './complete'
import { looks } from './ideas'

const nothing = { name: '', identity: '', description: '', hiddenSecret: '', greeting: '' }
const { female } = Gender

test('whoever we write about can be drawn', () => {
  expect(looks.filter(missingFrom)).toEqual([])
})

// A picture, the identity expected from it, and a piece of the description. In the first row both
// parts say who she is, and the shorter goes first: "a firefighter and a black woman with braids".
// German isn't recognized, so any identity will do and the words stay as they are.
test.each([
  ['a black woman with braids, firefighter', 'Firefighter', 'is a firefighter and a black woman with braids.'],
  [
    'korean barista, shy, 25, round glasses',
    'Barista',
    'is a Korean barista. She is shy and 25 years old. She has round',
  ],
  ['a young elf queen with red hair, in a green dress, in a forest', 'Elf queen', 'red hair. She wears a green dress.'],
  ['A puppeteer with a black hat', 'Puppeteer', 'is a puppeteer with a black hat.'],
  [
    'My childhood friend who is secretly a vampire',
    'Childhood friend',
    'is your childhood friend who is secretly a vampire.',
  ],
  ['She is a detective. She trusts nobody', 'Detective', 'is a detective. She trusts nobody.'],
  ['eine alte Frau mit Brille', /./, 'Eine alte Frau mit Brille.'],
])('whoever was described stays who they are: %s', (look, who, told) => {
  const { identity, description } = complete(nothing, look, female, []).texts
  expect(identity).toMatch(who)
  expect(description).toContain(told)
})

test('hair, skin and clothes choose nobody, and people are people', () => {
  // A single random pick could miss a wrong idea, hence 60.
  const who = Array.from({ length: 60 }, () => complete(nothing, 'a black woman in a black cape', female, []).texts)
  expect(who.filter(({ identity }) => /villain|vampire|dragon|cat\b|ghost/i.test(identity))).toEqual([])
})

test('whoever asks again gets another story for the same person, and keeps what they wrote', () => {
  const first = complete({ ...nothing, name: 'Nia' }, 'a firefighter', female, [])
  // The first idea counts as used, so another is taken while there is one.
  const second = complete({ ...nothing, name: 'Nia' }, 'a firefighter', female, [first.idea])
  expect(second.texts).toMatchObject({ name: 'Nia', identity: 'Firefighter' })
  expect(second.idea).not.toBe(first.idea)
})
