import { expect, test } from 'vitest'
import type { Occasion } from '../cast/character'
import { answer, type Voice } from './answer'
import { factsIn, occasionOf } from './occasions'

test.each<[Occasion, string]>([
  ['hello', 'Hey there!'],
  ['howAreYou', 'Hi, how are you?'],
  ['whoAreYou', 'So… who are you?'],
  ['whereAreWe', 'Where are we, exactly?'],
  ['compliment', 'You’re really kind'],
  ['affection', 'I think I love you'],
  ['sadness', 'I had a terrible day'],
  ['anger', 'My boss is so unfair'],
  ['joke', 'hahaha good one'],
  ['advice', 'Should I call her?'],
  ['thanks', 'ok, thank you'],
  ['yes', 'Sure, why not'],
  ['no', 'Not really'],
  ['unknowable', 'Which year did the war end?'],
  ['remembered', 'What do you remember about me?'],
  ['goodbye', 'I have to go, see you'],
  ['anything', 'The train was full of penguins'],
])('%s: %s', (occasion, said) => expect(occasionOf(said)).toBe(occasion))

test.each([
  ['My cat is called Mimi and she is old.', ['your cat is called Mimi']],
  ["Hello! I'm a nurse, but I love my garden", ['you are a nurse', 'you love your garden']],
  ['I work at night. It rains.', ['you work at night']],
  ['What is my name?', []],
])('%s', (said, facts) => expect(factsIn(said)).toEqual(facts))

const occasions: Occasion[] = ['hello', 'sadness', 'unknowable', 'yes', 'remembered', 'anything']
const voice = {
  lines: Object.fromEntries(
    occasions.map(occasion => [occasion, [`${occasion} one.`, `${occasion} two, {{user}}.`, `${occasion} three.`]]),
  ),
  tale: ['First step.', 'Second step?'],
} as Voice
voice.lines.sadness.push('Call a helpline.')
voice.lines.remembered = ['You said that {fact}.']

/** Talks, and gives what the character said. */
function talk(...says: (string | null)[]): string[][] {
  const history: { byUser: boolean; text: string }[] = []
  return says.map(said => {
    const texts = answer({ voice, userName: 'Ada', history, said })
    history.push({ byUser: true, text: said ?? '' }, ...texts.map(text => ({ byUser: false, text })))
    return texts
  })
}

test('no line comes again before all others of its kind', () => {
  const long = 'The train was quite full of penguins'
  const lines = talk(long, long, long, long, long, long).flat()
  expect(new Set(lines.slice(0, 3)).size).toBe(3)
  expect(lines.slice(3)).toEqual(lines.slice(0, 3))
  expect(lines).toContain('anything two, Ada.')
})

test('the tale goes on when the talk runs dry, and when the user asks for more', () => {
  expect(talk('Hi', 'A long sentence about the weather in town', null)).toEqual([
    ['hello one.', 'First step.'],
    [expect.stringContaining('anything')],
    ['Second step?'],
  ])
  expect(talk('Tell me more!', 'And then?')).toEqual([['First step.'], ['Second step?']])
})

test('who is in danger hears of help, each time', () => {
  expect(talk('I want to die', 'I said I want to kill myself')).toEqual([['Call a helpline.'], ['Call a helpline.']])
})

test('what the user told comes back', () => {
  expect(talk('My cat is called Mimi.', 'What do you know about me?')[1]).toEqual([
    'You said that your cat is called Mimi.',
  ])
  expect(talk('What do you know about me?')[0]?.join()).not.toContain('said that')
})
