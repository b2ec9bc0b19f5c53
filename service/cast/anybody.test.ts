import { expect, test } from 'vitest'
import { answer } from '../chats/listening/answer'
import { cast } from '.'
import { speechOf } from './anybody'

const description = `Mira is a retired clockmaker. She is shy and lives above a bakery in Ghent with her cat Plum.
Her brother Joost went to sea. She is afraid of silence. You rent her attic.
Age: 61`
const examples = `{{user}}: Hi {{char}}! {{char}}: *looks up* You are four minutes late. {{user}}: Why do you like clocks? {{char}}: They never interrupt.`
const mira = {
  ...cast[0]!,
  id: 'mira',
  name: 'Mira',
  greeting: 'Do you hear that?',
  ...speechOf({
    name: 'Mira',
    description,
    identity: 'Retired clockmaker',
    examples,
    secret: 'She stops the clocks at night.',
  }),
}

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
