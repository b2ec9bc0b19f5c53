import { ownText } from '../storage/ownFiles'

export interface Idea {
  identity: string
  /** How such a character may look. Without it, nobody is proposed to be drawn like that. */
  look: string
  description: string
  hiddenSecret: string
  greeting: string
}

/**
 * Each block has an identity, who else it suits ("anybody": whoever is in the picture), perhaps a look, a description, a
 * secret and a greeting. `*` suits any identity.
 */
const all = ownText('writing/ideas.txt')
  .trim()
  .split('\n\n')
  .map(block => {
    const lines = block.split('\n')
    const [description = '', secret = '', greeting = ''] = lines.slice(-3)
    const after = (label: string) => lines.find(line => line.startsWith(label))?.slice(label.length) ?? ''
    const identity = lines[0]!.trim()
    const idea: Idea = { identity, look: after('look: '), description, hiddenSecret: secret.slice(2), greeting }
    return { idea, suits: new Set([identity.toLowerCase(), ...after('is: ').split(', ')]) }
  })

const suiting = (who: string): Idea[] => all.filter(({ suits }) => suits.has(who)).map(({ idea }) => idea)

/** Those for users who don't say who they want. */
export const forAnybody = suiting('anybody')
export const forAnyIdentity = suiting('*')

/** Descriptions of pictures, for characters whom we can write about. */
export const looks = all.flatMap(({ idea }) => idea.look || [])

/** The idea that a picture was described by. */
export const drawnAs = (look: string): Idea | undefined =>
  all.find(({ idea }) => idea.look && look.startsWith(idea.look))?.idea

/** Who somebody can be, such as "mafia boss". */
export const roles: ReadonlySet<string> = new Set(all.flatMap(({ suits }) => [...suits]))

/** Ideas for an identity such as "grumpy history professor": for all of it, or else for a part. */
export function ideasFor(identity: string): Idea[] {
  const words = identity.toLowerCase().split(/\s+/)
  const ends = words.map((_, start) => words.slice(start).join(' '))
  const parts = [
    ...ends,
    ...ends.flatMap(end => end.split(' ').map((_, i, all) => all.slice(0, -i || undefined).join(' '))),
  ]
  const known = parts.filter(part => roles.has(part))
  // What stands last says who somebody is: an elf queen is a queen. But a mafia boss stays one, whose boyfriend he may be.
  const best = known.find(part => !ofTwo.test(part)) ?? known[0]
  return best ? suiting(best) : []
}
const ofTwo = /friend|partner|wife|husband|lover|mate$|^ex\b/
