import { Gender } from '../../src/models'
import { toneOf } from '../cast/tones'
import { ownText } from '../storage/ownFiles'
import { describedIn } from './describedIn'
import { drawnAs, forAnybody, forAnyIdentity, type Idea, ideasFor } from './ideas'
import { namesFor } from './names'

/** What a character is made of, as far as somebody has written it. */
export interface Texts {
  name: string
  identity: string
  description: string
  hiddenSecret: string
  greeting: string
}

/** How those greet who were described as shy, gruff ...: a line for each, after the name of the tone. */
const greetings = ownText('writing/greetings.txt')
  .trim()
  .split('\n')
  .map(line => line.split(/: (.*)/) as [tone: string, greeting: string])

const pronouns: Record<number, Record<string, string>> = {
  [Gender.female]: { they: 'she', them: 'her', their: 'her' },
  [Gender.male]: { they: 'he', them: 'him', their: 'his' },
}

/**
 * Completes a character. The texts that are there stay, and the others fit them and `look`, which describes a picture:
 * whoever was described there is who they are. `former` ideas are used again only if there are no others.
 */
export function complete(there: Texts, look: string, gender: number, former: readonly Idea[]) {
  const seen = describedIn(look, pronouns[gender]?.they)
  const drawn = there.identity.trim() ? undefined : drawnAs(look)
  const role = there.identity.trim() || drawn?.identity || seen.identity || describedIn(there.description).identity
  const fitting = drawn ? [drawn] : role ? ideasFor(role) : forAnybody
  const isNew = (idea: Idea) => !former.includes(idea)
  const pools = [fitting.filter(isNew), role ? forAnyIdentity.filter(isNew) : [], fitting, forAnyIdentity]
  const idea = oneOf(pools.find(({ length }) => length)!)
  const identity = role || idea.identity
  const name = there.name.trim() || seen.name || oneOf(namesFor(`${identity} ${look}`, gender))
  const words: Record<string, string> = {
    ...{ they: name, them: 'them', their: 'their', ...pronouns[gender], name },
    'a identity': `${/^[aeiou]/i.test(identity) ? 'an' : 'a'} ${identity.toLowerCase()}`,
  }
  const filled = (text: string) => text.replace(/\{([a-z ]+)\}/g, (_, word: string) => words[word] ?? '')
  const tone = toneOf(seen.manner, '')
  const inTone = greetings.filter(([name]) => name === tone).map(([, greeting]) => greeting)
  const written: Texts = {
    name,
    identity,
    description: filled(`${seen.told} ${idea.description}`.trim()),
    hiddenSecret: filled(idea.hiddenSecret),
    greeting: filled(oneOf(inTone) ?? idea.greeting),
  }
  const kept = Object.entries(there).filter(([, text]) => text.trim())
  return { texts: { ...written, ...Object.fromEntries(kept) } as Texts, idea }
}

const oneOf = <T>(all: readonly T[]): T => all[Math.floor(Math.random() * all.length)]!
