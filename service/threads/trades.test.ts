import { existsSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { expect, test } from 'vitest'

test('what only threads need takes none of the memory of the service itself', () => {
  const files = new Set(['service/index.ts'])
  // A set also goes through what is added meanwhile.
  for (const file of files)
    for (const [, path = ''] of readFileSync(file, 'utf8').matchAll(/^(?:im|ex)port (?!type )[^'(=]*'(\.[^']*)'/gm)) {
      const found = [`${path}.ts`, `${path}/index.ts`].map(name => join(file, '..', name)).find(existsSync)
      if (found) files.add(found)
    }
  expect(files.size).toBeGreaterThan(100)
  expect([...files].filter(file => /english|studio|Synthesizer/.test(file))).toEqual([])
})
