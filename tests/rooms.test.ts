import { existsSync, readdirSync, readFileSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { expect, it } from 'vitest'

/** From top to bottom. A room may only import from those below it. */
const roomsOfApp = [
  'shell',
  'features',
  'calls',
  'comments',
  'memory',
  'messaging',
  'replies',
  'stories',
  'messages',
  'generation',
  'wallet',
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

/** Likewise. A folder that others build on is a room of its own, below the one around it. */
const roomsOfService = [
  'tasks',
  'notifications',
  'creators',
  'calls',
  'chats',
  'novels',
  'stories',
  'comics',
  'writing',
  'discovery',
  'collections',
  'comments',
  'unlocks',
  'drawing',
  'talks',
  'characters',
  'memory',
  'hearing',
  'chats/listening',
  'cast',
  'voices',
  'drawing/studio',
  'accounts',
  'messages',
  'uploads',
  'models',
  'threads',
  'requests',
  'storage',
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
  expect(readdirSync('src').toSorted()).toEqual(roomsOfApp.toSorted())
  const folders = readdirSync('service', { withFileTypes: true }).filter(entry => entry.isDirectory())
  expect(folders.map(({ name }) => name).filter(name => !roomsOfService.includes(name))).toEqual([])
})

it('imports only from rooms below, through their folder', () => {
  const faults = filesIn('src').flatMap(file =>
    importsOf(file).flatMap(target => {
      const fault = faultOf(file, target)
      return fault ? [`src/${file} needs ${target}: ${fault}`] : []
    }),
  )
  expect(faults).toEqual([])
})

/** This table tells threads where their work is. */
const workTable = 'threads/trades.ts'

it('imports only from rooms below in the service, too', () => {
  const level = (path: string) =>
    roomsOfService.indexOf(
      roomsOfService.find(room => room.includes('/') && path.startsWith(room)) ?? path.split('/')[0]!,
    )
  const faults = filesIn('service')
    .filter(file => file.includes('/') && file !== workTable && !/\.test\.ts$/.test(file))
    .flatMap(file => {
      const code = readFileSync(join('service', file), 'utf8')
      // What a room needs of the whole service is handed to it.
      const imported = pathsIn(code.replaceAll(/^import type .* from '(\.\.\/)+(parts|settings)'$/gm, ''))
      return imported
        .map(path => join(dirname(file), path))
        .filter(target => !target.startsWith('..') && level(target) < level(file))
        .map(target => `service/${file} needs ${target}`)
    })
  expect(faults).toEqual([])
})

const filesIn = (folder: string) =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter(file => /\.tsx?$/.test(file))

const pathsIn = (code: string) => [...code.matchAll(/\b(?:from|import)\s*\(?\s*'(\.[^'?]*)'/g)].map(([, path]) => path!)

/** This table imports the main tabs' pages from other features. */
const pageTable = 'features/home/tabs.ts'

/** The app's own modules that a file depends on, as paths in `src`. */
function importsOf(file: string): string[] {
  const code = readFileSync(join('src', file), 'utf8').replaceAll(/^ *[/*].*$/gm, '')
  const imported = pathsIn(code)
    .map(path => join(dirname(file), path))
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
const level = (room: string) => roomsOfApp.indexOf(room.split('/')[0]!)
