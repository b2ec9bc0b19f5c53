import { readFileSync } from 'node:fs'
import { Gender } from '../../src/models'
import { characterNames } from '../characters/creation/suggestions'
import { comparing, signsOf } from '../chats/listening/words/likeness'

/** What a character is made of, as far as somebody has written it. */
export interface Texts {
  name: string
  identity: string
  description: string
  hiddenSecret: string
  greeting: string
}

interface Idea {
  identity: string
  /** Words that it suits. */
  like: string
  /** How such a character may look. */
  look: string
  texts: Pick<Texts, 'description' | 'hiddenSecret' | 'greeting'>
}

/** Each block has an identity, the words it suits, a look, a description, a secret and a greeting. `*` suits any identity. */
const ideas: Idea[] = readFileSync('service/writing/ideas.txt', 'utf8')
  .trim()
  .split('\n\n')
  .map(block => {
    const lines = block.split('\n')
    const [description = '', hiddenSecret = '', greeting = ''] = lines.slice(-3)
    const after = (label: string) => lines.find(line => line.startsWith(label))?.slice(label.length) ?? ''
    const texts = { description, hiddenSecret: hiddenSecret.slice(2), greeting }
    return { identity: lines[0]!.trim(), like: after('like: '), look: after('look: '), texts }
  })
const any = ideas.filter(({ identity }) => identity === '*')
const particular = ideas.filter(({ identity }) => identity !== '*')

/** Descriptions of pictures, for characters whom we can write about. */
export const looks = particular.map(({ look }) => look)

const pronouns: Record<number, Record<string, string>> = {
  [Gender.unknown]: { they: 'they', them: 'them', their: 'their' },
  [Gender.female]: { they: 'she', them: 'her', their: 'her' },
  [Gender.male]: { they: 'he', them: 'him', their: 'his' },
}

/** Below this, an idea has nothing to do with what is there. */
const related = 0.3
/** Ideas that fit nearly as well as the best one are as good. */
const nearly = 0.75

/**
 * Completes a character. The texts that are there stay, and the others fit them and `look`, which describes a picture.
 * `avoid` has the identities of former ideas.
 */
export function complete(there: Texts, look: string, gender: number, avoid: ReadonlySet<string>): Texts {
  const idea = ideaFor(there, look, avoid)
  const identity = there.identity.trim() || idea.identity
  const name = there.name.trim() || oneOf(characterNames[gender] ?? characterNames[Gender.unknown]!)
  const words: Record<string, string> = {
    ...pronouns[gender],
    name,
    'a identity': `${/^[aeiou]/i.test(identity) ? 'an' : 'a'} ${identity.toLowerCase()}`,
  }
  const filled = (text: string) => text.replace(/\{([a-z ]+)\}/g, (_, word: string) => words[word] ?? '')
  const { description, hiddenSecret, greeting } = idea.texts
  const written = {
    name,
    identity,
    description: filled(description),
    hiddenSecret: filled(hiddenSecret),
    greeting: filled(greeting),
  }
  const kept = Object.entries(there).filter(([, text]) => text.trim())
  return { ...written, ...Object.fromEntries(kept) }
}

function ideaFor(
  { identity, description, hiddenSecret, greeting }: Texts,
  look: string,
  avoid: ReadonlySet<string>,
): Idea {
  const drawn = particular.find(idea => look.startsWith(idea.look))
  if (drawn && !identity.trim() && !avoid.has(drawn.identity)) return drawn
  const fresh = particular.filter(idea => !avoid.has(idea.identity))
  const from = fresh.length ? fresh : particular
  // "An elf queen with red hair, in a green dress" is about an elf queen, not about hair.
  const [who = ''] = look.replace(/\S+-haired /g, '').split(/,| (?:with|in|by|at|on|wearing) /)
  const all = [look, description, hiddenSecret, greeting].join(' ').trim()
  if (!identity.trim() && !all) return oneOf(from)
  const fitsOf = (wanted: string) => {
    // An article would count like a rare word.
    const compare = comparing(signsOf(wanted.replace(/\ban? /gi, '')))
    return from.map(idea => ({ idea, fit: compare(signsOf(`${idea.identity}, ${idea.like}`)).there }))
  }
  const bestOf = (fits: ReturnType<typeof fitsOf>) => Math.max(...fits.map(({ fit }) => fit))
  const first = fitsOf(identity.trim() || who)
  const fits = identity.trim() || bestOf(first) >= related ? first : fitsOf(all)
  const best = bestOf(fits)
  // An identity that nobody has thought of is better served by what suits everybody.
  if (identity.trim() && best < surely) return oneOf(any)
  if (best < related) return oneOf(from)
  return oneOf(fits.filter(({ fit }) => fit >= nearly * best).map(({ idea }) => idea))
}
/** Above this, an idea is about that identity. */
const surely = 0.6

const oneOf = <T>(all: readonly T[]): T => all[Math.floor(Math.random() * all.length)]!
