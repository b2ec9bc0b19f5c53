/*
 * Checks what characters answer in their own lines to deeds and in scenes that the app has
 * proposed. `last` plays a whole conversation through `saidBy`, and patterns tell whether the
 * final answer fits.
 */
import { expect, test } from 'vitest'
import { cast } from '../../cast'
import { saidBy } from './saidBy'

/** What a character answers to the last of these. */
function last(id: string, says: string[], isStory = false): string {
  const voice = cast.find(character => character.id === id)!
  // One step a turn makes the tale go on with every reply. Without a manner the character just
  // chats.
  const manner = isStory ? { instructions: [], steps: 1 } : undefined
  const history = [{ byUser: false, text: voice.greeting }]
  // Every answer joins the history before the next message, since scenes count their turns from
  // it.
  for (const said of says) {
    const { texts } = saidBy({ voice, userName: 'Ada', history, said, manner })
    history.push({ byUser: true, text: said }, { byUser: false, text: texts.join('\n') })
  }
  return history.at(-1)!.text
}

test.each([
  ['pim', '*throws a pawn out of the window*', false, /You throw it|pawn/],
  ['pim', '*i hide under the table*', true, /make yourself small|hiding place/],
  ['isaura', 'i open the letter', true, /[Tt]he letter|finger's width|Together/],
  ['isaura', 'i open my shop at nine', true, /^(?!.*You open)/],
  ['ngozi', '*i sit down next to you*', false, /^(?!.*sits down beside you)/],
])('%s takes up "%s", and the scene goes on from there', (id, said, isStory, comes) => {
  const text = last(id, [said], isStory)
  expect(text).toMatch(comes)
  // Only the part before the first placeholder is compared, because the reply has the name filled
  // in.
  if (isStory) expect(text).toContain(cast.find(character => character.id === id)!.tale[0]!.split('{{')[0])
})

/**
 * Long enough to be taken for an opening, which needs more than 100 letters.
 */
const lift =
  "The power flickered, and the elevator jolted to a stop. I sighed, trying not to panic. Then I heard a voice beside me. “Looks like we're stuck.” I turned—and there you were, calm, amused. “Guess we've got time to talk.”"
// The opening is turn 0, so the last case, with seven messages after it, is at turn 7.
test.each([
  [[lift], /Which floor/],
  [[lift, 'the fourth, and you?'], /clonk/],
  [[lift, 'the fourth', 'i press the alarm button'], /rings[\s\S]*string, two sweets/],
  [[lift, 'my dad died yesterday'], /^(?!.*clonk)/],
  [[lift, 'a', 'b', 'c', 'd', 'e', 'f', 'what do you do'], /^(?!.*(?:doors|lift))/],
])('whoever is stuck in the lift with Juno stays there until the doors open: %#', (says, comes) => {
  expect(last('juno', says)).toMatch(comes)
})
