import { existsSync } from 'node:fs'
import { expect, test } from 'vitest'
import { cast } from '.'

test('no two characters share an id', () => {
  expect(new Set(cast.map(character => character.id)).size).toBe(cast.length)
})

/** What must stand in the lines of an occasion; nothing else can be filled in. */
const gaps: Record<string, string> = { remembered: '{fact}', subject: '{subject}', introduction: '{{user}}' }

test.each(cast)('$id can be shown and can answer', character => {
  const { id, story, persona, greeting, lines, asks, tale, surroundings = [] } = character
  for (const size of ['', '-small', '-face'])
    expect(existsSync(new URL(`pictures/${id}${size}.webp`, import.meta.url)), `picture ${id}${size}`).toBe(true)

  for (const [occasion, list] of Object.entries({ ...lines, tale })) {
    expect(list, occasion).not.toHaveLength(0)
    for (const line of list) {
      expect(line).toContain(gaps[occasion] ?? '')
      expect(line.replaceAll(gaps[occasion] ?? '{{user}}', '').replaceAll('{{user}}', '')).not.toMatch(/[{}]/)
    }
  }
  expect(lines.despair.join()).toContain('helpline')

  const texts = [story, persona, greeting, ...Object.values(lines).flat(), ...asks.flat(), ...tale, ...surroundings]
  expect(new Set(texts).size, 'each line stands once').toBe(texts.length)
  for (const text of texts) expect(text.split('*').length % 2, text).toBe(1)
})
