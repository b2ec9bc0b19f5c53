import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { expect, it } from 'vitest'

it('no file gives an animation the name of another one: the last that loads would win', () => {
  const files = readdirSync('src', { recursive: true, encoding: 'utf8' }).filter(file => file.endsWith('.css'))
  const names = files.flatMap(file => {
    const found = readFileSync(join('src', file), 'utf8').matchAll(/@keyframes ([\w-]+)/g)
    // Repeats within one file count once: a file with `a`, `a`, `b` and another with `a` report
    // `a` a single time.
    return [...new Set(Array.from(found, ([, name]) => name))]
  })
  expect(names.filter((name, i) => names.indexOf(name) < i)).toEqual([])
})
