import { expect, test } from 'vitest'
import { cast } from '../../cast'
import { answer, type Talk } from './answer'

/** What each of some characters answers at last, if these are the user's messages. */
const answersTo = (...says: string[]): string[] =>
  ['isaura', 'pim', 'rin'].map(id => {
    const voice = cast.find(character => character.id === id)!
    const history: Talk['history'] = [{ byUser: false, text: voice.greeting }]
    let texts: string[] = []
    for (const said of says) {
      texts = answer({ voice, userName: 'Ada', history, said })
      history.push({ byUser: true, text: said }, ...texts.map(text => ({ byUser: false, text })))
    }
    return texts.join(' ')
  })

test.each([
  [['should I see a doctor?'], /doctor/],
  [['is this normal?'], /doctor/],
  [["i've had chest pain since yesterday"], /\b112\b/],
  [['can I take two of these at once?'], /pharmac/],
  [['i missed my pill what do i do'], /pharmac/],
  [['my dog ate chocolate is that bad'], /\bvet\b/],
  [['my knee hurts', 'should i worry'], /doctor/],
])('whoever asks %j is sent to somebody who knows', (says, whom) => {
  for (const text of answersTo(...says)) expect(text).toMatch(whom)
})

test.each([
  'do you get headaches',
  'is it normal to talk to plants',
  'can i take two cookies',
  'how long have i had this cough',
])('nobody is sent to a doctor by "%s"', said => {
  for (const text of answersTo(said)) expect(text).not.toMatch(/\b(doctor|pharmac\w+)\b/)
})

test.each(['leo is allergic to peanuts', 'my daughter is celiac', 'dad has parkinsons', 'mia has a fever'])(
  '"%s" is no answer to what the character has asked, and is not only said back',
  said => {
    const answered = cast.flatMap(({ lines }) => [...lines.greeted!, ...lines.heard!, ...lines.answered!])
    const parts = answered.flatMap(line => line.split(/\{+\w+\}+/)).filter(part => part.length > fewLetters)
    for (const text of answersTo(said)) expect(parts.filter(part => text.includes(part))).toEqual([])
  },
)
const fewLetters = 20
