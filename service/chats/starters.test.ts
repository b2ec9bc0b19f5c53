import { expect, test } from 'vitest'
import { cast } from '../cast'
import { TestApp, TestService } from '../TestApp'
import { proposalsFor } from './proposals'

const isaura = cast.find(({ id }) => id === 'isaura')!
const greeting = { byUser: false, text: isaura.greeting }
const talk = (...texts: string[]) => [greeting, ...texts.map((text, i) => ({ byUser: i % 2 === 0, text }))]

test.each([
  ['answers to the greeting', [greeting], 'Milk please.'],
  ['answers to a question', talk('Milk', 'Are you cold?'), 'No, not really.'],
  ['questions about what was just said', talk('Hi', 'The radio is quiet tonight.'), 'What is on the radio?'],
  ['help for somebody in despair', talk('I want to die', 'I am here.'), "I'll call somebody now."],
])('proposes %s', (_, history, expected) => {
  expect(proposalsFor({ character: isaura, history })).toContain(expected)
})

test('every character can be answered, in whole sentences that were not said yet', () => {
  for (const character of cast) {
    const history = [{ byUser: false, text: character.greeting }]
    for (let turn = 0; turn < 3; turn++) {
      const proposals = proposalsFor({ character, history })
      expect(new Set(proposals).size, character.id).toBeGreaterThan(2)
      for (const text of proposals) {
        expect(text, character.id).toMatch(/^\*?\p{Lu}[^()|]*[.?!]\*?$/u)
        expect(history.map(({ text }) => text)).not.toContain(text)
      }
      history.push({ byUser: true, text: proposals[turn]! }, { byUser: false, text: character.tale[turn]! })
    }
  }
})

test('a line is kept once however often it is sent, for its owner only', async () => {
  const app = new TestApp(new TestService())
  await app.signIn()
  const other = new TestApp(app.service)
  await other.signIn('b')
  const add = (content: string, type = 'inspiration') =>
    app.post('/chat/starter/add', { operationId: `add-${type}`, content, type })
  const { contentId } = (await add('Good morning')).data
  expect((await add('Good morning!')).data).toEqual({ contentId })
  const refused = [await add('a'.repeat(51)), await add('a', 'other'), await add(' ')]
  const theirs = [await other.post('/chat/starter/update', { contentId, content: 'Mine' })]
  expect([...refused, ...theirs].map(({ errCode }) => errCode > 0)).toEqual([true, true, true, true])
  await other.post('/chat/starter/delete', { contentId })
  const { list } = (await app.get('/chat/starter/list')).data
  expect(list[0]).toMatchObject({ type: 'inspiration', list: [{ contentId, content: 'Good morning!' }] })
})
