import { Gender } from '../../src/models'
import type { Character } from '../characters/Characters'
import type { Parts } from '../parts'
import type { Order } from './Studio'
import type { SomeTraits } from './studio/traits'
import { describe } from './words/describe'
import { traitsFor } from './words/traitsFor'

/** The place and the mood that a text tells of. */
export function sceneIn(text: string): Pick<SomeTraits, 'scene' | 'mood' | 'expression'> {
  const { scene, mood, expression } = traitsFor(describe(text), 0)
  return { ...(scene && { scene }), ...(mood && { mood }), ...(expression && { expression }) }
}

/** Plans a picture of a chat's character, in the place that a text tells of. */
export function portraitIn(text: string, { characters, drawings }: Parts, userId: string, chatId: string): Order {
  const character = characters.open(userId, characters.histories.characterOf(userId, chatId))
  const { look } = characters.castOf(userId, chatId)
  const known = look ? { seed: character.userId, traits: look } : drawings.orderOf(character.backgroundUrl ?? '')
  const sex = character.gender === Gender.male ? 'man' : 'woman'
  return {
    seed: known?.seed ?? character.userId,
    traits: { ...(known?.traits ?? traitsFor(describe(aboutThem(character)), 0, sex)), ...sceneIn(text) },
    prompt: `Illustration of this scene: ${text.slice(0, 500)}. The person: ${aboutThem(character)}`,
    byModel: true,
  }
}

const aboutThem = ({ identify = '', shortBio = '', bio = '' }: Character): string =>
  [identify, shortBio || bio].filter(Boolean).join('. ')
