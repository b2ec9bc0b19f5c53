import { existsSync, readdirSync, readFileSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { expect, it } from 'vitest'

/** From top to bottom. A room may only import from those below it. */
const rooms = [
  'shell',
  'features',
  'calls',
  'comments',
  'memory',
  'messaging',
  'replies',
  'generation',
  'characters',
  'ui',
  'media',
  'analytics',
  'navigation',
  'session',
  'api',
  'contract',
  'models',
  'i18n',
  'storage',
  'common',
  'platform',
]

/** These calls depend on declarations in higher rooms, like an import would. */
const declaredAbove = [
  { call: /\btrack\('/, room: 'contract' },
  // The rooms of subjects may open pages, but `ui` and those below can't.
  { call: /\b(open|returnTo|prepare)\('\//, room: 'characters' },
]

/** A second entrance, for workers that must not load the rest of the room. */
const workerDoors = ['storage/database']

it('knows every room', () => {
  expect(readdirSync('src').toSorted()).toEqual(rooms.toSorted())
})

it('imports only from rooms below, through their folder', () => {
  const files = readdirSync('src', { recursive: true, encoding: 'utf8' }).filter(file => /\.tsx?$/.test(file))
  const faults = files.flatMap(file =>
    importsOf(file).flatMap(target => {
      const fault = faultOf(file, target)
      return fault ? [`src/${file} needs ${target}: ${fault}`] : []
    }),
  )
  expect(faults).toEqual([])
})

/** This table imports the main tabs' pages from other features. */
const pageTable = 'features/home/tabs.ts'

/** The app's own modules that a file depends on, as paths in `src`. */
function importsOf(file: string): string[] {
  const code = readFileSync(join('src', file), 'utf8').replaceAll(/^ *[/*].*$/gm, '')
  const imported = [...code.matchAll(/\b(?:from|import)\s*\(?\s*'(\.[^'?]*)'/g)]
    .map(([, path]) => join(dirname(file), path!))
    .filter(path => !/\.(css|json|webp|svg)$/.test(path))
  const isTest = /\.test\.tsx?$/.test(file)
  const called = declaredAbove.filter(({ call }) => !isTest && call.test(code)).map(({ room }) => room)
  return [...imported, ...called]
}

function faultOf(file: string, target: string): string | undefined {
  const [from, to] = [roomOf(file), roomOf(target)]
  if (to === '..' && /\.test\.tsx?$/.test(file)) return undefined
  if (from === to || file === pageTable) return undefined
  if (from.startsWith('features/') && to.startsWith('features/')) return 'features reach each other by opening a page'
  if (level(to) <= level(from)) return `${to} is not below ${from}`
  if (target !== to && !workerDoors.includes(target) && existsSync(join('src', to, 'index.ts')))
    return `write ${to} instead`
  return undefined
}

const roomOf = (path: string) =>
  path
    .split('/')
    .slice(0, path.startsWith('features/') ? 2 : 1)
    .join('/')
const level = (room: string) => rooms.indexOf(room.split('/')[0]!)
