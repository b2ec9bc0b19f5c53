import type { Character, Occasion } from '../cast/character'
import { factsIn, nameIn, subjectIn } from './facts'
import { type About, aboutWhat, isDespair, wantsEverything, wantsMore, wantsQuestion } from './occasions'
import { Told } from './Told'

export type Voice = Pick<Character, 'lines' | 'asks' | 'tale' | 'story' | 'surroundings'>

export interface Talk {
  voice: Voice
  userName: string
  /** What was said so far, the oldest first. */
  history: { byUser: boolean; text: string }[]
  /** What the user says now; null when the character is to go on by itself. */
  said: string | null
  /** The user shows something; `said` is what they write to it. */
  isPicture?: boolean
  /** What the character answered to it before, and the user did not want. */
  unwanted?: string[]
}

/** What the character answers: one message, or two. */
export const answer = (talk: Talk): string[] => new Speaker(talk).answer()

/** What goes on around the character: every other time, and never when something grave was said. */
export function sceneOf({ voice, history, said }: Talk): string | undefined {
  const isGrave = said && (isDespair(said) || aboutWhat(said).pressing.some(occasion => grave.has(occasion)))
  if (isGrave || history.filter(({ byUser }) => byUser).length % 2) return undefined
  const told = new Told(history.map(({ text }) => text))
  return voice.surroundings?.find(line => !told.has(line))
}

interface Reaction {
  occasion: Occasion
  line: string
}

/** After these, nobody changes the subject. */
const grave = new Set<Occasion>(['sadness', 'anger', 'affection', 'secret', 'real', 'advice', 'goodbye'])
/** They ask for more, so that nothing else should follow. */
const curious = new Set<Occasion>(['subject', 'remembered'])
/** Nobody answers a question with these. */
const noAnswers = new Set<Occasion>(['yes', 'no', 'unsure', 'joke', 'wonder', 'thanks', 'hello'])
const fewWords = 4
const factEvery = 8

/**
 * Chooses among the lines that a character has. An answer takes up what was said; unless it asks for more, something of
 * the character's own can follow: the next step of the tale, or a question.
 */
class Speaker {
  readonly #voice: Voice
  readonly #said: string | null
  readonly #isPicture: boolean
  readonly #heard: string[]
  readonly #told: Told
  /** What was told, and what the user did not want. */
  readonly #spent: Told
  /** What stands in the gaps of the lines. */
  readonly #gaps: Record<string, string | undefined>

  constructor({ voice, userName, history, said, isPicture = false, unwanted = [] }: Talk) {
    const textsOf = (byUser: boolean) => history.filter(message => message.byUser === byUser).map(({ text }) => text)
    this.#voice = voice
    this.#said = said
    this.#isPicture = isPicture
    this.#heard = textsOf(true)
    this.#told = new Told(textsOf(false))
    this.#spent = new Told([...textsOf(false), ...unwanted])
    this.#gaps = {
      user: [...this.#heard, said ?? ''].map(nameIn).findLast(Boolean) ?? userName,
      fact: this.#heard.flatMap(factsIn).findLast(fact => !this.#told.mentions(fact)),
      subject: subjectIn(said ?? ''),
    }
  }

  answer(): string[] {
    return this.#lines().map(line =>
      line.replace(/\{+(\w+)\}+/g, (_, gap, at) => {
        const words = this.#gaps[gap] ?? ''
        return /(^|[.!?] )$/.test(line.slice(0, at)) ? words.charAt(0).toUpperCase() + words.slice(1) : words
      }),
    )
  }

  #lines(): string[] {
    const said = this.#said
    const { lines, tale, story } = this.#voice
    if (said === null) return [this.#step ?? this.#more]
    if (isDespair(said)) return lines.despair
    if (this.#isPicture) return [this.#first(['picture', 'deed'])?.line ?? this.#more]
    if (wantsEverything(said)) return [[`*${story}*`, ...tale].join('\n\n')]
    if (wantsQuestion(said)) return [this.#question ?? this.#more]

    const about = aboutWhat(said)
    if (this.#step && this.#isForTale(said, about)) return [this.#step]
    const occasions = [...about.pressing, ...about.topics, ...about.slight]
    if (nameIn(said)) {
      const greeting = this.#first(['introduction', 'hello'])
      return [greeting, this.#first(occasions)].map(reaction => reaction?.line ?? this.#more)
    }
    if (!isShort(said) || !occasions.length) {
      occasions.push('subject')
      if (this.#heard.length % factEvery === factEvery - 1) occasions.push('remembered')
      occasions.push('anything')
    }
    const reaction = this.#reply(said, about) ?? this.#first(occasions)
    if (reaction) return this.#mayGoOn(said, about, reaction) ? [reaction.line, this.#own!] : [reaction.line]
    const [occasion] = occasions
    return [occasion && grave.has(occasion) ? this.#spent.oldest(lines[occasion]) : this.#more]
  }

  /** The user wants to hear how it goes on, or asks about the last step. */
  #isForTale(said: string, { pressing, topics, isQuestion }: About): boolean {
    if (pressing.length || topics.length) return false
    const last = this.#voice.tale.findLast(line => this.#told.has(line)) ?? ''
    const isMeant = this.#told.endsWith([last]) && (isShort(said) || sharedWords(last, said) > 0)
    return wantsMore(said) || (isQuestion && isMeant)
  }

  /** What the character says to an answer, if they had asked for one. */
  #reply(said: string, { pressing, topics, slight, isQuestion }: About): Reaction | undefined {
    const asked = this.#voice.asks.find(([question]) => this.#told.endsWith([question]))
    if (!asked || isQuestion || pressing.length || (topics.length && !isShort(said))) return undefined
    if (slight.some(occasion => noAnswers.has(occasion)) || this.#spent.has(asked[1])) return undefined
    return { occasion: 'anything', line: asked[1] }
  }

  #mayGoOn(said: string, { slight }: About, { occasion, line }: Reaction): boolean {
    const isOpen = curious.has(occasion) || /\?|\b(go on|say|tell|again|more|continue|keep)\b/i.test(line)
    const hasPaused = !this.#told.endsWith([...this.#voice.tale, ...this.#questions])
    return !isOpen && !grave.has(occasion) && (hasPaused || isShort(said) || slight.includes('yes')) && !!this.#own
  }

  get #questions(): string[] {
    return this.#voice.asks.map(([question]) => question)
  }

  get #question(): string | undefined {
    return this.#fresh(this.#questions)
  }

  /** The next step of the tale, unless the user has just sent it back. */
  get #step(): string | undefined {
    const next = this.#voice.tale.find(line => !this.#told.has(line))
    return next && !this.#spent.has(next) ? next : undefined
  }

  /** Something of the character's own: the tale and the questions take turns. */
  get #own(): string | undefined {
    const { tale } = this.#voice
    const isTalesTurn = this.#told.endsWith(tale) || this.#told.count(tale) <= this.#told.count(this.#questions)
    return (isTalesTurn && this.#step) || this.#question || this.#step
  }

  /** The same, or whatever else keeps the talk going. */
  get #more(): string {
    return this.#own ?? this.#first(['jest', 'anything'])?.line ?? this.#spent.oldest(this.#voice.lines.anything)
  }

  /** The first occasion for which there is something new to say. */
  #first(occasions: Occasion[]): Reaction | undefined {
    for (const occasion of occasions) {
      const line = this.#fresh(this.#voice.lines[occasion], occasion === 'secret')
      if (line) return { occasion, line }
    }
    return undefined
  }

  /** A line that was not said yet; best one that speaks of the same things as the user, unless their order counts. */
  #fresh(lines: string[], inOrder = false): string | undefined {
    const open = lines.filter(line => !this.#spent.has(line) && this.#canFill(line))
    if (inOrder) return open[0]
    const start = this.#heard.length % (open.length || 1)
    const shared = (line: string) => sharedWords(line, this.#said ?? '')
    return [...open.slice(start), ...open.slice(0, start)].toSorted((a, b) => shared(b) - shared(a))[0]
  }

  #canFill(line: string): boolean {
    return [...line.matchAll(/\{+(\w+)\}+/g)].every(([, gap]) => this.#gaps[gap!])
  }
}

const isShort = (said: string) => said.trim().split(/\s+/).length <= fewWords

const sharedWords = (a: string, b: string) => {
  const words = (text: string) => new Set(text.toLowerCase().match(/\p{L}{4,}/gu))
  const others = words(b)
  return [...words(a)].filter(word => others.has(word) && !frequent.test(word)).length
}
const frequent =
  /^(that|this|with|what|have|your|from|they|them|will|would|could|there|about|when|then|were|been|know|like|just|very|some)$/
