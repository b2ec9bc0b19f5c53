import { expect, test } from 'vitest'
import { PromptInfoModel, UserModel } from '../../../models'
import { detailsOf, introductionOf } from './details'

const read = (character: UserModel) =>
  detailsOf(character).map(({ title, texts }) => [
    title,
    ...texts.map(({ label, text }) => (label ? [label, text] : text)),
  ])

test('a character has a story, and no secrets', () => {
  const promptInfo = PromptInfoModel.make({
    background: 'Nine years ago ...',
    description: ' ',
    hiddenSecret: 'A letter',
  })
  const character = UserModel.make({ promptInfo })
  expect(read(character)).toEqual([['Background story', 'Nine years ago ...']])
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
  expect(read(story('plot'))).toEqual([])
  expect(introductionOf(story('plot'))).toBe('Long')
})
