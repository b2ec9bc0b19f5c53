/*
 * Checks how records read JSON that does not fit: a bad field falls back to its default while its
 * neighbours keep their values, and input that is no object at all gives a record of defaults.
 */
import { expect, test } from 'vitest'
import { code, flag, id, list, maybe, number, packed, record, text } from './record'

const Colour = { unknown: 0, red: 1 } as const
const Pet = record({ petId: id(), name: text('Rex') })
const User = record({
  userId: id(),
  age: number(),
  adult: flag(),
  colour: code(Colour, Colour.unknown),
  pets: list(Pet),
  first: maybe(Pet),
  style: packed(record({ size: number(3) })),
})

test('what is missing or unreadable costs itself alone', () => {
  const user = User.read({
    userId: 7,
    age: 'old',
    adult: 1,
    colour: 99,
    pets: [{ petId: 'a', name: null }, 'nonsense', { name: 'nameless' }, { petId: 'b', name: 'Mia' }],
    first: { name: 'no id' },
    style: '{"size":5}',
  })
  // The numeric id becomes text, 1 counts as true and the undeclared code 99 becomes 0. Pets
  // without an id drop out, whereas a null name only turns into Rex.
  expect(user).toEqual({
    userId: '7',
    age: 0,
    adult: true,
    colour: 0,
    pets: [
      { petId: 'a', name: 'Rex' },
      { petId: 'b', name: 'Mia' },
    ],
    first: null,
    style: { size: 5 },
  })
})

test.each([null, 'text', 3, [], {}])('%j reads as a record of defaults', json => {
  expect(User.read(json)).toEqual(User.make())
})

test('a record without its id still gives the rest', () => {
  expect(User.read({ age: 31 })).toEqual(User.make({ age: 31 }))
})

test('nobody can change the defaults that all share', () => {
  // Records share their default objects, so a write has to throw; otherwise it would show up in
  // other records too.
  expect(() => User.read({}).pets.push(Pet.make({ petId: 'a' }))).toThrow()
  expect(() => Object.assign(User.make().style, { size: 9 })).toThrow()
  expect(User.make().style.size).toBe(3)
})
