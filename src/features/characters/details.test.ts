/*
 * Checks which sections `detailsOf` returns for a plain character and for a story, and in which
 * order. `read` flattens them first, so that the expectations stay short.
 */
import { expect, test } from 'vitest'
import { PromptInfoModel, UserModel } from '../../models'
import { detailsOf } from './details'

/**
 * A text with a label becomes a pair, one without stays a plain string.
 */
const read = (character: UserModel) =>
  detailsOf(character).map(({ title, texts }) => [
    title,
    ...texts.map(({ label, text }) => (label ? [label, text] : text)),
  ])

test('a character has a bio and a story', () => {
  // The blank description must leave no heading, and the secret must not appear.
  const promptInfo = PromptInfoModel.make({
    background: 'Nine years ago ...',
    description: ' ',
    hiddenSecret: 'A letter',
  })
  const character = UserModel.make({ shortBio: 'Keeps a lighthouse.', promptInfo })
  expect(read(character)).toEqual([
    ['Bio', 'Keeps a lighthouse.'],
    ['Background story', 'Nine years ago ...'],
  ])
})

test('of a story, others read what its author has made public', () => {
  const content = {
    plot: 1984,
    userRole: 'A guest',
    memory: 'Hidden',
    world: { name: 'The rain', settings: [{ title: 'Night', content: 'Nobody speaks.' }, null], knowledge: [{}] },
  }
  const story = (publicDetailFields: unknown) =>
    UserModel.read({
      storyId: 's',
      botId: 'b',
      brief: 'Short',
      rolePlayInfo: { content: { ...content, publicDetailFields } },
    })
  // `memory` isn't listed, so it is missing. The empty entry of `knowledge` has no text, which
  // removes its whole section.
  expect(read(story(['plot', 'userRole', 'worldId']))).toEqual([
    ['Story Brief', 'Short'],
    ['Plot', '1984'],
    ['User Role', 'A guest'],
    ['World', 'The rain'],
    ['World Rules', ['Night', 'Nobody speaks.']],
  ])
  // A string in place of the list makes nothing public, while the brief needs no permission.
  expect(read(story('plot'))).toEqual([['Story Brief', 'Short']])
})
