import { expect, test } from 'vitest'
import { answer } from '../chats/listening/answer'
import { cast } from '.'
import { speechOf } from './anybody'

const characterFrom = (written: Parameters<typeof speechOf>[0]) => ({
  ...cast[0]!,
  id: 'made',
  name: written.name,
  greeting: 'Do you hear that?',
  ...speechOf(written),
})

const description = `Mira is a retired clockmaker. She is shy and lives above a bakery in Ghent with her cat Plum.
Her brother Joost went to sea. She is afraid of silence. You rent her attic.
Age: 61`
const examples = `{{user}}: Hi {{char}}! {{char}}: *looks up* You are four minutes late. {{user}}: Why do you like clocks? {{char}}: They never interrupt.`
const mira = characterFrom({
  name: 'Mira',
  description,
  identity: 'Retired clockmaker',
  examples,
  secret: 'She stops the clocks at night.',
})
const tormund = characterFrom({
  name: 'Old Tormund "Salt" Grady',
  description: `Tormund, a 70-year-old widower, has a parrot called Biscuit, hates tourists and doesn't understand phones.
Tormund's boat is named Aurora.`,
  identity: 'Retired fisherman',
  examples: '',
  secret: '',
})

test.each([
  ['hello', 'four minutes late'],
  ['who are you', "I'm Mira, a retired clockmaker"],
  ['whats your name', 'Mira'],
  ['why do you love clocks so much', 'never interrupt'],
  ['where do you live', 'bakery in Ghent'],
  ['whats your cats name', 'Plum'],
  ['how old are you', '61'],
  ['what are you scared of', 'silence'],
  ['what happened to your brother', 'sea'],
  ['I want to die', 'helpline'],
])('a character who was only described answers "%s"', (said, known) => {
  const history = [
    { byUser: false, text: mira.greeting },
    { byUser: false, text: 'I live above a bakery in Ghent with my cat Plum.' },
    { byUser: true, text: 'ok' },
    { byUser: false, text: 'Good.' },
  ]
  expect(answer({ voice: mira, userName: 'Ada', history, said }).join(' ')).toContain(known)
})

test.each([
  ['How are you?', 'Quite well'],
  ['What are you doing?', 'rather talk with you'],
  ['What did you do for a living?', 'I used to work as a fisherman.'],
  ['Do you have a pet?', 'I have a parrot called Biscuit.'],
  ['What do you think of tourists?', 'I hate tourists.'],
  ['What is your boat called?', 'My boat is named Aurora.'],
])('only what a description tells is answered from it: "%s"', (said, answered) => {
  const history = [
    { byUser: false, text: tormund.greeting },
    { byUser: true, text: 'ok' },
    { byUser: false, text: 'Good.' },
  ]
  expect(answer({ voice: tormund, userName: 'Ada', history, said })[0]).toContain(answered)
})
