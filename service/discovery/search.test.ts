import { expect, test } from 'vitest'
import { SqliteStorage } from '..'
import type { Character } from '../characters/Characters'
import { TestApp, TestService } from '../TestApp'
import { SearchIndex } from './SearchIndex'

async function signedIn(service = new TestService(), guest = 'a') {
  const app = new TestApp(service)
  await app.signIn(guest)
  return app
}

const find = async (app: TestApp, search: string, more: object = {}) => {
  const { data } = await app.post('/character/v2/search', { search, offset: -1, pageSize: 10, ...more })
  return { ...data, ids: data.list.map((character: Character) => character.userId) }
}

test('a name with a wrong, missing, swapped or added letter still finds its owner', async () => {
  const app = await signedIn()
  const { data } = await app.post('/character/v14/listCharacters', { offset: -1, pageSize: 100 })
  const slips = (data.list as Character[]).flatMap(({ userId, name }, i) => {
    const letters = [...name]
    const at = 1 + (i % (letters.length - 1))
    return [
      letters.with(at, 'x'),
      letters.toSpliced(at, 1),
      letters.toSpliced(at - 1, 2, letters[at]!, letters[at - 1]!),
      letters.toSpliced(at, 0, 'e'),
    ].map(typed => ({ userId, typed: typed.join('') }))
  })
  const missed = []
  for (const { userId, typed } of slips)
    if (!(await find(app, typed)).ids.slice(0, 3).includes(userId)) missed.push(typed)
  expect(missed.length / slips.length, missed.join()).toBeLessThan(0.05)
})

test.each([
  ['i', 'isaura', true],
  ['ISAU', 'isaura', true],
  ['isuar', 'isaura', false],
  ['isora', 'isaura', false],
  ['emilie chatelet', 'emilie', true],
  ['venn, isaura', 'isaura', true],
  ['@mirelle', 'isaura', true],
  ['queen one eye', 'amanirenas', true],
  ['romanse', 'safiya', false],
  ['lighthouse zebra', 'isaura', false],
  ['somebody who likes cats and zebras', 'pim', false],
])('%s finds %s first', async (search, first, isExact) => {
  const { ids, isHybrid } = await find(await signedIn(), search)
  expect([ids[0], isHybrid]).toEqual([first, !isExact])
})

test('words are found in any script, and signs of the search language are only text', () => {
  const names = ['東京の猫', 'น้องแมว', '김민준', 'Łukasz Żak', 'Мария', 'मीरा', 'AND "OR" NEAR(x)', 'Ana']
  const entries = names.map(name => ({ id: name, name }))
  const index = new SearchIndex(new SqliteStorage(), 'words', () => entries)
  const searches = ['京の', 'แมว', '김미', 'zak', 'мари', 'मी', 'and "or', 'ana']
  expect(searches.map(search => index.find(search).ids[0])).toEqual(names)
  for (const search of ['', '"', '* ^ -', '🔥']) expect(index.find(search).ids).toEqual([])
})

test('results can be filtered and sorted, and come page by page', async () => {
  const service = new TestService()
  const app = await signedIn(service)
  const all = await find(app, 'comedy', { pageSize: 100 })
  const first = await find(app, 'comedy')
  const second = await find(app, 'comedy', { offset: first.nextOffset })
  expect([...first.ids, ...second.ids]).toEqual(all.ids.slice(0, 20))
  expect([first.hasNewBot, all.hasNewBot]).toEqual([true, false])

  const tag = all.allTagList.find((tag: string) => tag !== 'Comedy')
  const tagged = await find(app, 'comedy', { tag, gender: 1, pageSize: 100 })
  expect(tagged.list.length).toBeGreaterThan(0)
  expect(tagged.list.every((c: Character) => c.gender === 1 && c.botTagList.includes(tag))).toBe(true)
  expect(tagged.allTagList.length).toBeGreaterThan(2)

  const last = all.ids.at(-1)
  const beforeLast = all.ids.at(-2)
  await (await app.say(last, 'Hi')).text()
  await app.post('/character/like', { botId: beforeLast, status: 1 })
  expect((await find(app, 'comedy', { sortType: 1 })).ids[0]).toBe(last)
  expect((await find(app, 'comedy', { sortType: 2 })).ids[0]).toBe(beforeLast)
  await app.post('/character/block', { botId: last })
  expect((await find(app, 'comedy', { sortType: 1, pageSize: 100 })).ids).not.toContain(last)
})

test('whoever was sent away can be searched for, also by the nickname that the user gave them', async () => {
  const app = await signedIn()
  await app.post('/character/unmatch', { botId: 'isaura' })
  await app.post('/character/nickname', { botId: 'isaura', nickname: 'My Zuzu' })
  expect(await find(app, 'zuz')).toMatchObject({ ids: ['isaura', 'zuzana'], isHybrid: false })
  expect((await find(await signedIn(), 'zuz')).ids).toEqual(['zuzana'])
})

test('creators are found with their characters', async () => {
  const { data } = await (await signedIn()).post('/bot_creator/search', { search: 'mirele', offset: 0, pageSize: 10 })
  expect(data.list).toMatchObject([{ user: { name: 'mirelle', characterCnt: 4 } }])
})
