import { Gender, nameOf } from '../../src/models'
import type { Character as CastMember } from '../cast/character'
import { speechOf } from '../chats/listening/description/speechOf'
import type { Character } from './Characters'

const members = new WeakMap<Character, CastMember>()

/** A character that a user has made, in the form in which the cast is written. */
export function memberFrom(character: Character): CastMember {
  const known = members.get(character) ?? written(character)
  members.set(character, known)
  return known
}

function written({
  userId,
  name,
  gender: code,
  career = '',
  shortBio = '',
  interests = [],
  promptInfo,
}: Character): CastMember {
  const { description = '', hiddenSecret = '', greeting = '', history = '' } = promptInfo ?? {}
  const gender = code === Gender.unknown ? 'other' : (nameOf(Gender, code) as 'female' | 'male')
  return {
    id: userId,
    name,
    gender,
    age: '',
    author: '',
    card: shortBio,
    tags: interests,
    story: description,
    persona: career,
    secret: hiddenSecret,
    look: null,
    greeting: greeting.replaceAll('{{char}}', () => name),
    ...speechOf({
      name,
      gender,
      identity: career,
      description,
      secret: hiddenSecret,
      greeting,
      examples: history,
    }),
    toGreeting: [],
    tale: [],
    surroundings: [],
  }
}
