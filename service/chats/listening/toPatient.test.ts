import { expect, test } from 'vitest'
import { cast } from '../../cast'
import { common } from '../../cast/anybody'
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
  ['do you get headaches'],
  ['is it normal to talk to plants'],
  ['can i take two cookies'],
  ['how long have i had this cough'],
  ['my mum had a stroke', 'is it going to rain'],
])('nobody is sent to a doctor by "%s"', (...says) => {
  for (const text of answersTo(...says)) expect(text).not.toMatch(/\b(doctor|pharmac\w+)\b/)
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

test.each([
  [['mum had a stroke, shes in a coma', 'my brother is on his way', 'do you think she can hear me?'], 'askedAfter'],
  [['my cat died this morning', 'how is my cat?'], 'askedAfter'],
  [['my dad has cancer', "how's dad?"], 'askedAfter'],
  [['we had to put our dog down today', 'did he suffer'], 'askedAfter'],
  [['my gran passed away on sunday', 'was it my fault'], 'noGuilt'],
  [['my cat died this morning', 'do i have a pet?'], 'recalledLoss'],
  [['my dad died when i was 10', 'what happened to my dad?'], 'recalledLoss'],
  [['my dad is in hospital', "he's home again!", 'how is he?'], undefined],
  [['my son is in prison', 'is he eating enough'], 'askedAfter'],
  [['my mum had a stroke', 'how are you?'], undefined],
  [['my mum had a stroke', 'how is my brother?'], undefined],
  [['my hamster died', 'are hamsters smart'], undefined],
])('after %j, nobody jokes about those who are ill or have died', (says, heading) => {
  const isSaid = (text: string, kind: string) =>
    common[kind]!.some(line => text.includes(line.replace('{fact}', '').replace(/^\W+/, '')))
  for (const text of answersTo(...says))
    expect(['askedAfter', 'noGuilt', 'recalledLoss'].find(kind => isSaid(text, kind))).toBe(heading)
})

test('whoever asks after somebody who is well again hears that', () => {
  for (const text of answersTo('my dad is in hospital', "he's home again!", 'how is my dad?'))
    expect(text).toMatch(/he is home again/i)
})
