/*
 * Seals one text and opens it in six ways; failures are reduced to their `problem`, so one table
 * covers both outcomes.
 */
import { expect, test } from 'vitest'
import { seal, unseal } from './sealed'

const cut = (file: Blob, end: number) => file.slice(0, end)

// Cut to 20 bytes, a file keeps the 17-byte mark but not the 61-byte head, so it is 'damaged' and
// not 'foreign'.
test.each([
  ['its password opens it', (file: Blob) => unseal(file, 'Käse'), 'Hello 🐈'],
  ['however the letters were typed', (file: Blob) => unseal(file, 'Ka\u0308se'), 'Hello 🐈'],
  ['another does not', (file: Blob) => unseal(file, 'kase'), 'wrongPassword'],
  ['a part of it is damaged', (file: Blob) => unseal(cut(file, file.size - 3), 'Käse'), 'damaged'],
  ['so is its beginning alone', (file: Blob) => unseal(cut(file, 20), 'Käse'), 'damaged'],
  ['a picture is no backup', () => unseal(new Blob(['\u0089PNG']), 'Käse'), 'foreign'],
])('%s', async (_, open, result) => {
  const file = await seal('Hello 🐈', 'Käse')
  expect(await open(file).catch(error => error.problem)).toBe(result)
})
