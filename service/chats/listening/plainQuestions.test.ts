import { expect, test } from 'vitest'
import { cast } from '../../cast'
import { answer } from './answer'

const last = (id: string, says: string[]): string => {
  const voice = cast.find(character => character.id === id)!
  const history = [{ byUser: false, text: voice.greeting }]
  let texts: string[] = []
  for (const said of says) {
    texts = answer({ voice, userName: 'Ada', history, said })
    history.push({ byUser: true, text: said }, ...texts.map(text => ({ byUser: false, text })))
  }
  return texts.join(' ')
}

test.each([
  [['pim? still there'], /\b[Hh]ere\b/],
  [['my bike got stolen', 'yeah from the station', 'what should i do first'], /police/],
  [['i failed my exam', 'what now'], /take it again|the marks/],
  [['i failed my exam', 'is that normal'], /^(?!.*doctor)/],
  [['quick question what can i cook with eggs and rice'], /Fried rice/],
  [['my grandma died', 'she used to make me pancakes'], /^(?!.*(?:worst|hardest|heaviest|hurts))/],
])('%j gets a plain answer', (says, answer) => {
  expect(last('vix', says)).toMatch(answer)
})
