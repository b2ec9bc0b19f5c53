import { beforeAll, expect, test, vi } from 'vitest'
import { tagName } from '../src/characters/tagName'
import { loadLocale, translated } from '../src/i18n'
import { en } from '../src/i18n/en'
import { cast } from './cast'
import { tagGroups } from './characters/creation/suggestions'
import { TestApp, TestService } from './TestApp'

// A language in which everything is called "…".
beforeAll(async () => {
  const texts = Object.fromEntries(Object.keys(en).map(key => [key, '…']))
  vi.stubGlobal('fetch', async () => Response.json(texts))
  await loadLocale('zu')
})

/** What people read of an answer. */
const read = ['name', 'title', 'subtitle', 'describeText', 'description', 'question', 'answer', 'tag', 'styleType']
const textsIn = (value: unknown, field = ''): string[] => {
  if (typeof value === 'string') return read.includes(field) ? [value] : []
  if (Array.isArray(value)) return value.flatMap(part => textsIn(part, field))
  return Object.entries(value ?? {}).flatMap(([name, part]) => textsIn(part, name))
}

const names = /Figurine|Story Economic/

test.each([
  '/character/creator/faq',
  '/activity/createCharacter',
  '/chat/supportedModes',
  '/chat/storyModeSettingOptions',
  '/bot/tag/config',
  '/decoration/list',
  '/img/prompt/list/v2',
  '/img/model/list',
  '/video/model/list',
  '/voice/v2/list',
])('every language has what %s tells', async path => {
  const app = new TestApp(new TestService(undefined, { MODEL_URL: 'http://localhost:1/v1' }))
  await app.signIn()
  const answers = await Promise.all([
    app.get(path, { page: '1', pageSize: '50' }),
    app.post(path, { page: 1, pageSize: 50 }),
  ])
  const texts = answers.flatMap(({ data }) => textsIn(data))
  expect(texts.length).toBeGreaterThan(0)
  // Markdown tells texts apart.
  const shown = texts.map(text => translated(text.replaceAll(/^- |\*\*/gm, '\n\n')))
  expect(shown.filter(text => /\p{L}/u.test(text.replace(names, '')))).toEqual([])
})

test('every language has a name for the tags that are offered, and for those of the cast', () => {
  const tags = [...tagGroups.flatMap(({ data }) => data), ...cast.flatMap(({ tags }) => tags)]
  expect([...new Set(tags)].filter(tag => tagName(tag) !== '…')).toEqual([])
})
