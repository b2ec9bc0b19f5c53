import { existsSync } from 'node:fs'
import { expect, test } from 'vitest'
import { cast } from '.'

test('no two characters share an id', () => {
  expect(new Set(cast.map(character => character.id)).size).toBe(cast.length)
})

test.each(cast)('$id can be shown and can answer', ({ id, story, persona, greeting, lines, tale }) => {
  for (const size of ['', '-small', '-face'])
    expect(existsSync(new URL(`pictures/${id}${size}.webp`, import.meta.url)), `picture ${id}${size}`).toBe(true)

  for (const [occasion, list] of Object.entries({ ...lines, tale })) {
    expect(list, occasion).not.toHaveLength(0)
    for (const line of list) {
      expect(line.split('{fact}').length - 1, line).toBe(occasion === 'remembered' ? 1 : 0)
      expect(line.split('*').length % 2, line).toBe(1)
    }
  }
  const texts = [story, persona, greeting, ...Object.values(lines).flat(), ...tale].join('\n')
  expect(texts.replaceAll('{{user}}', '').replaceAll('{fact}', '')).not.toMatch(/[{}]/)
})
