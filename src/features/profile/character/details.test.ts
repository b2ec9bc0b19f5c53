/*
 * Checks which texts of a character or story reach the reader, and how a story's opening is read
 * from loosely shaped data. Stories are built with `UserModel.read` from raw input, with wrong
 * types and nulls mixed in, so the tests cover the reading of the model as well as the functions
 * that use it.
 */
import { expect, test } from 'vitest'
import { PromptInfoModel, UserModel } from '../../../models'
import { detailsOf, introductionOf } from './details'
import { openingOf } from './opening'

/**
 * Flattens sections for short expectations: the title first, then each text, as a pair if it has a
 * label.
 */
const read = (character: UserModel) =>
  detailsOf(character).map(({ title, texts }) => [
    title,
    ...texts.map(({ label, text }) => (label ? [label, text] : text)),
  ])

test('a character has a story, and no secrets', () => {
  // The blank description must lose its whole section, and the secret must not show up anywhere.
  const promptInfo = PromptInfoModel.make({
    background: 'Nine years ago ...',
    description: ' ',
    hiddenSecret: 'A letter',
  })
  const character = UserModel.make({ promptInfo })
  expect(read(character)).toEqual([['Background story', 'Nine years ago ...']])
})

test('of a story, others read what its author has made public', () => {
  // The plot is a number and is expected back as text. The null among the settings and the empty
  // piece of knowledge must vanish without leaving an empty section.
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
      brief: ' ',
      overview: 'Long',
      rolePlayInfo: { content: { ...content, publicDetailFields } },
    })
  expect(read(story(['plot', 'userRole', 'worldId']))).toEqual([
    ['Plot', '1984'],
    ['User Role', 'A guest'],
    ['World', 'The rain'],
    ['World Rules', ['Night', 'Nobody speaks.']],
  ])
  // A plain string instead of a list makes nothing public. With a blank brief the overview is no
  // section either, but becomes the introduction.
  expect(read(story('plot'))).toEqual([])
  expect(introductionOf(story('plot'))).toBe('Long')
})

test('a story begins with what its author wrote, in any of its forms', () => {
  const opening = (greeting: unknown) =>
    openingOf(
      UserModel.read({
        ...{ storyId: 's', botId: 'b', greeting },
        characters: [
          { characterId: '1', name: 'Mara', avatarUrl: '/mara' },
          { characterId: '2', name: 'Twin' },
          { characterId: '3', name: 'Twin' },
        ],
      }),
    )
  // The number 1 must find the cast member with id "1", and the name with spaces around it must
  // match as well. An action is put between asterisks, a text of 4 becomes "4", and the bare 5,
  // the blank block and the null are dropped.
  const blocks = [
    { type: 'narration', text: 'It rains.' },
    {
      type: 'character',
      character_id: 1,
      parts: [{ type: 'action', text: 'waves' }, { text: 'Here!' }, { text: 4 }, 5],
    },
    { type: 'character', character_name: ' Twin ', text: 'Who?' },
    { text: ' ' },
    null,
  ]
  const parts = [
    { text: 'It rains.' },
    { text: '*waves*Here!4', speaker: { name: 'Mara', avatarUrl: '/mara' } },
    { text: 'Who?', speaker: { name: 'Twin', avatarUrl: '' } },
  ]
  expect(opening({ blocks })).toEqual(parts)
  // The same blocks as a JSON string must give the same result.
  expect(opening(JSON.stringify({ blocks }))).toEqual(parts)
  // "[1]" is valid JSON but holds no blocks, so it is shown as it was written.
  expect([opening('Once upon a time'), opening('[1]'), opening(' '), opening(undefined)]).toEqual([
    [{ text: 'Once upon a time' }],
    [{ text: '[1]' }],
    [],
    [],
  ])
})
