/*
 * Checks how `characters()` finds a character by the id of a chat, what saving does to known
 * histories, and that records stay with the account they were saved under. Tests share the storage
 * opened here and start as the user `me`.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { changeAccount } from '../common/account'
import { UserModel } from '../models'
import { hive } from '../storage'
import { characters } from './characters'

await hive.initBoxes()
beforeEach(() => {
  changeAccount('me')
})

const isaura = UserModel.make({ userId: 'isaura', name: 'Isaura' })
const history = (historyBotId: string) => ({ historyBotId, title: '', personaId: '' })
const withHistories = { ...isaura, currentHistoryBotId: 'h2', historyList: [history('h1'), history('h2')] }

test('a chat leads to its character, by the id of any history with them', () => {
  characters().save(withHistories, { withHistories: true })
  // The character's own id works like those of its histories; an unknown or empty id finds nobody.
  expect(['isaura', 'h1', 'h2', 'h3', ''].map(id => characters().ofChat(id)?.name)).toEqual([
    'Isaura',
    'Isaura',
    'Isaura',
    undefined,
    undefined,
  ])

  // The given list replaces the old one, so `h1` leads nowhere afterwards, and a `null` current
  // history reads as an empty id.
  characters().applyHistories('isaura', { currentHistoryBotId: null, historyList: [history('h2')] })
  expect(characters().ofChat('h1')).toBeUndefined()
  expect(characters().ofChat('h2')).toMatchObject({ currentHistoryBotId: '' })
})

test('a record from a list changes no histories, and another user sees nothing of them', () => {
  characters().save(withHistories, { withHistories: true })
  // Saved without `withHistories`, this changes the name but must leave `h2` as the current
  // history.
  characters().save({ ...isaura, name: 'Isaura Venn' })
  expect(characters().get('isaura')).toMatchObject({ name: 'Isaura Venn', currentHistoryBotId: 'h2' })

  const mine = characters()
  changeAccount('other')
  // `mine` was obtained before the change of account, so this late save must not show up for
  // `other`.
  mine.save({ ...isaura, name: 'late' })
  expect(characters().ofChat('h2')).toBeUndefined()
  expect(characters().ofChat('isaura')).toBeUndefined()
})

test('an unknown chat is asked for once', async () => {
  changeAccount('newcomer')
  const answer = { errCode: 0, data: { botList: [{ ...isaura, historyList: [history('h9')] }] } }
  const fetch = vi.fn(async () => Response.json(answer))
  vi.stubGlobal('fetch', fetch)
  // Both calls start before the answer is there, so they have to share one request.
  const found = await Promise.all([characters().findOfChat('h9'), characters().findOfChat('h9')])
  expect(found.map(character => character?.userId)).toEqual(['isaura', 'isaura'])
  expect(fetch).toHaveBeenCalledOnce()
})
