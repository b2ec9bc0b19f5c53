import { existsSync } from 'node:fs'
import { expect, test } from 'vitest'
import { faultsOf, missingIn } from '../chats/listening/castFaults'
import { cast } from '.'
import { life } from './anybody'
import { readCharacter } from './character'
import { castVoices } from './voices'

test('no two characters share an id', () => {
  expect(new Set(cast.map(character => character.id)).size).toBe(cast.length)
})

test('whoever stands side by side or one below the other has another voice', () => {
  const list = cast.map(({ id }) => castVoices[id])
  expect(list.filter((voice, i) => [list[i + 1], list[i + 2]].includes(voice))).toEqual([])
})

test('entries that stay in their file are read like all others', () => {
  expect(life()).toEqual(readCharacter('life', 'cast/life.txt').knows)
})

test.each(cast)('$id can be shown and can answer', character => {
  for (const size of ['', '-small', '-face'])
    expect(existsSync(new URL(`pictures/${character.id}${size}.webp`, import.meta.url)), `picture ${size}`).toBe(true)
  expect(faultsOf(character)).toEqual([])
})

test.each(cast)('$id has an answer to everything', character => {
  expect(missingIn(character)).toEqual([])
})
