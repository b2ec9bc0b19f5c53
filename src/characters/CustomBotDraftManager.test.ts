/*
 * Tests how character drafts are listed, stored and replaced. `open` starts the app, signs in and
 * returns the draft store with two helpers, so a second call stands for a restart that can see
 * just what was stored.
 */
import { expect, test } from 'vitest'
import { startApp } from '../../tests/startApp'

async function open() {
  const { signIn } = await startApp()
  await signIn()
  const { botDrafts } = await import('.')
  const { CustomBotDraftModel, UserModel } = await import('../models')
  const draft = (draftId: string, name: string, updateTime = 0) =>
    CustomBotDraftModel.make({ draftId, updateTime, character: UserModel.make({ name }) })
  const names = () => botDrafts().all.map(({ character }) => character.name)
  return { drafts: botDrafts(), draft, names }
}

test('drafts stand side by side, and outlast the app', async () => {
  const { drafts, draft, names } = await open()
  drafts.save(draft('a', 'Ada'))
  drafts.save(draft('b', 'Bo'))
  drafts.save(draft('c', ''))
  // Saves within one millisecond get the same time, which leaves their order open, so the names
  // are sorted first. The nameless draft has no content and isn't listed.
  expect(names().toSorted()).toEqual(['Ada', 'Bo'])
  await expect.poll(async () => (await open()).names().toSorted()).toEqual(['Ada', 'Bo'])
})

test('an older draft never replaces a newer one, also if the clock is set back', async () => {
  const { drafts, draft, names } = await open()
  // With a given time T an hour ahead, `save` returns T + 1. The next draft carries T and loses;
  // the last carries T + 1, and an equal time is enough to replace.
  const { updateTime } = drafts.save(draft('a', 'Ada', Date.now() + 3_600_000))
  drafts.save(draft('a', 'Old', updateTime - 1))
  expect(names()).toEqual(['Ada'])
  drafts.save(draft('a', 'New', updateTime))
  expect(names()).toEqual(['New'])
})
