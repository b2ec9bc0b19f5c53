import { expect, test } from 'vitest'
import { leftOut } from './leftOut'
import { photoIn } from './photoFor'
import { withPetsNamed } from './withPetsNamed'

test.each([
  ['waving at the beach, riding a horse', ['riding', 'horse']],
  ['Isaura turns to the window and rides a horse', ['riding', 'horse']],
  ['in front of a burning barn', ['burning barn']],
  ['with a cat and a dog in the park', ['a dog']],
  ['kissing me in a nice restaurant', ['kissing']],
  ['eating a croissant at the beach, with your chess board', ['chess board']],
  ['Isaura sitting in a cafe with a cup of tea, looking really happy', []],
  ['watering the roses', []],
  ['a selfie in your red dress, in the old town at sunset please', []],
])('"%s" lacks %j', (wish, missing) => expect(leftOut(wish, 'Isaura Venn')).toEqual(missing))

test("who is asked for by name is drawn, if the character's own texts tell who that is", () => {
  const about = 'Firefighter. Lives with her old dog Rufus, and loves Mondays.'
  expect(photoIn(withPetsNamed('send a pic with rufus', about))).toEqual({ with: 'dog' })
  expect(withPetsNamed('on mondays with her', about)).toBe('on mondays with her')
})
