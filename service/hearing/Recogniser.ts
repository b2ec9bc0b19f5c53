import { beginnings, languageWeight, type Node, nodes } from './english/dictionary'
import { likelihood, sentenceEnd, sentenceStart, words } from './english/language'
import { chainOf, chains, endingsOf, Place, silence, steps } from './english/sounds'
import type { Scorer } from './Scorer'

// The costs of a word and of a pause, how far a guess may fall behind, and how many are kept.
const wordCost = -0.43
const pauseCost = -5.3
const mostBehind = 110
const wordMostBehind = 65
const mostGuesses = 8000
const mostEndings = 60

const room = 1 << 17
const impossible = -1e9

/** The words that led to a guess, as a chain that ends at -1. */
interface Story {
  word: number
  from: number
  last: number
  before: number
  sound: number
}

/** A guess is a node in the dictionary, reached after a certain word. It may be in any of the three states of its sound. */
const createGuesses = () => ({
  count: 0,
  node: new Int32Array(room),
  after: new Int32Array(room),
  form: new Uint8Array(room),
  chain: new Int32Array(room),
  /** Of each state, and of those about to enter the first one. */
  score: new Float32Array(4 * room),
  story: new Int32Array(4 * room),
})
type Guesses = ReturnType<typeof createGuesses>

interface Ending {
  worth: number
  from: number
  node: Node
  form: number
  /** Which form each following sound needs, if it matters. */
  before: Uint8Array | undefined
}

/**
 * Finds the most likely words to a sequence of looks. With every look, thousands of guesses go on or fall behind; at the
 * end, the best one tells its story.
 */
export class Recogniser {
  readonly #scorer: Scorer
  #now: Guesses = createGuesses()
  #next: Guesses = createGuesses()
  readonly #places = new Int32Array(2 * room)
  readonly #placedAt = new Int32Array(2 * room)
  #round = 0
  #stories: Story[] = []
  #best = 0
  #hasBegun = false

  constructor(scorer: Scorer) {
    this.#scorer = scorer
  }

  hear(look: Float64Array) {
    this.#round++
    this.#next.count = 0
    const isFirst = !this.#hasBegun
    if (isFirst) this.#begin()
    else this.#goOn()
    const { count } = this.#next
    ;[this.#now, this.#next] = [this.#next, this.#now]
    // Sounds hardly change in ten milliseconds, so every other look is enough.
    if (isFirst || this.#round % 2) this.#scorer.look(look)
    this.#best = count ? this.#advance() : impossible
  }

  /** Returns the words of the sentence, and starts anew. */
  end(): string {
    const { count, node: at, score, story } = this.#now
    let winner = 0
    let most = impossible
    for (let i = 0; this.#hasBegun && i < count; i++) {
      const node = nodes[at[i]!]!
      const last = score[4 * i + 2]!
      if (last < -1e8 || (node.word < 0 && node.index)) continue
      const from = story[4 * i + 2]!
      const told = this.#stories[from]!
      const ending = node.index
        ? likelihood(node.word, told.last, told.before) + likelihood(sentenceEnd, node.word, told.last)
        : likelihood(sentenceEnd, told.last, told.before)
      const worth = last - node.hope + languageWeight * ending
      if (worth <= most) continue
      most = worth
      winner = node.index ? this.#tell(node.word, from, node.sound) : from
    }
    const said: string[] = []
    for (let told = this.#stories[winner]; told && told.from >= 0; told = this.#stories[told.from])
      if (told.word >= 0) said.unshift(words[told.word]!.replace(/\(\d+\)/, ''))
    this.#hasBegun = false
    this.#stories = []
    return said.join(' ')
  }

  #begin() {
    this.#hasBegun = true
    this.#stories = [{ word: -1, from: -1, last: sentenceStart, before: -1, sound: silence }]
    for (const node of [nodes[0]!, ...beginnings])
      this.#enter(node, sentenceStart * 64 + silence, silence, node.hope, 0)
  }

  #tell(word: number, from: number, sound: number): number {
    const { last, before } = this.#stories[from]!
    const told = word < 0 ? { last, before } : { last: word, before: last }
    return this.#stories.push({ word, from, sound, ...told }) - 1
  }

  /** Guesses enter a node, in each form that its sound may have. */
  #enter(node: Node, after: number, left: number, score: number, story: number) {
    if (node.right >= 0) {
      const chain = node.chain >= 0 ? node.chain : chainOf(node.sound, left, node.right, Place.first)
      this.#arrive(node, after, 0, chain, score, story)
      return
    }
    const endings = endingsOf(node.sound, left, node.left < 0 ? Place.alone : Place.last).chains
    for (let form = 0; form < endings.length; form++) this.#arrive(node, after, form, endings[form]!, score, story)
  }

  #arrive(node: Node, after: number, form: number, chain: number, score: number, story: number) {
    const door = 4 * this.#place(node.index, after, form, chain) + 3
    if (score <= this.#next.score[door]!) return
    this.#next.score[door] = score
    this.#next.story[door] = story
  }

  /** Finds or adds the guess for a node after a word. Guesses that agree so far are one. */
  #place(node: number, after: number, form: number, chain: number): number {
    const next = this.#next
    let slot = ((Math.imul(64 * node + form, 0x9e3779b1) ^ Math.imul(after, 0x85ebca6b)) >>> 13) & (2 * room - 1)
    for (; this.#placedAt[slot] === this.#round; slot = (slot + 1) & (2 * room - 1)) {
      const i = this.#places[slot]!
      if (next.node[i] === node && next.after[i] === after && next.form[i] === form) return i
    }
    const i = next.count < room - 1 ? next.count++ : next.count
    this.#placedAt[slot] = this.#round
    this.#places[slot] = i
    next.node[i] = node
    next.after[i] = after
    next.form[i] = form
    next.chain[i] = chain
    next.score.fill(impossible, 4 * i, 4 * i + 4)
    return i
  }

  /** Every guess stays in its state or goes on to the next, whichever fits better. Returns the best score. */
  #advance(): number {
    const { count, chain, score, story } = this.#now
    const scorer = this.#scorer
    let best = impossible
    for (let i = 0; i < count; i++) {
      const a = 4 * i
      const b = a + 1
      const c = a + 2
      const door = a + 3
      const row = chain[i]!
      const way = chains[row + 3]!
      let from = c
      let to = score[c]! + steps[way + 10]!
      if (score[b]! + steps[way + 6]! > to) to = score[(from = b)]! + steps[way + 6]!
      if (score[a]! + steps[way + 2]! > to) to = score[(from = a)]! + steps[way + 2]!
      score[c] = to > -1e8 ? to + scorer.score(chains[row + 2]!) : impossible
      story[c] = story[from]!
      to = score[(from = b)]! + steps[way + 5]!
      if (score[a]! + steps[way + 1]! > to) to = score[(from = a)]! + steps[way + 1]!
      score[b] = to > -1e8 ? to + scorer.score(chains[row + 1]!) : impossible
      story[b] = story[from]!
      to = score[(from = a)]! + steps[way]!
      if (score[door]! > to) to = score[(from = door)]!
      score[a] = to > -1e8 ? to + scorer.score(chains[row]!) : impossible
      story[a] = story[from]!
      best = Math.max(best, score[a]!, score[b]!, score[c]!)
    }
    return best
  }

  /** The promising guesses stay, enter the next sounds, or end their word. */
  #goOn() {
    const { count, node: at, after, form, chain, score, story } = this.#now
    const next = this.#next
    const least = this.#leastScore()
    const endings = new Map<number, Ending>()
    for (let i = 0; i < count; i++) {
      const a = 4 * i
      if (score[a]! < least && score[a + 1]! < least && score[a + 2]! < least) continue
      const node = nodes[at[i]!]!
      const own = chain[i]!
      const way = chains[own + 3]!
      const same = 4 * this.#place(node.index, after[i]!, form[i]!, own)
      for (let state = 0; state < 3; state++) {
        next.score[same + state] = score[a + state]!
        next.story[same + state] = story[a + state]!
      }
      const early = score[a + 1]! + steps[way + 7]!
      const late = score[a + 2]! + steps[way + 11]!
      const out = Math.max(early, late)
      if (out < least) continue
      const from = story[early > late ? a + 1 : a + 2]!
      if (node.word < 0 && node.index) {
        for (const child of node.next) {
          if (out - node.hope + child.hope <= least) break
          this.#enter(child, after[i]!, node.sound, out - node.hope + child.hope, from)
        }
      } else this.#endWord(node, form[i]!, out, from, endings)
    }
    this.#startWords([...endings.values()], least)
  }

  /** The score that a guess needs to stay. The more guesses there are, the higher it is. */
  #leastScore(): number {
    const { count, score } = this.#now
    const behind = new Int32Array(65)
    for (let i = 0; i < 4 * count; i += 4) {
      const top = Math.max(score[i]!, score[i + 1]!, score[i + 2]!)
      behind[Math.min(64, Math.floor(((this.#best - top) * 64) / mostBehind))]!++
    }
    let kept = 0
    let reach = 0
    while (reach < 64 && kept < mostGuesses) kept += behind[reach++]!
    return this.#best - (mostBehind * reach) / 64
  }

  #endWord(node: Node, form: number, out: number, from: number, endings: Map<number, Ending>) {
    const { last, before, sound } = this.#stories[from]!
    const isWord = node.index > 0
    const worth = isWord ? out - node.hope + languageWeight * likelihood(node.word, last, before) + wordCost : out
    const key = isWord ? (node.word * 64 + node.sound) * 64 + form : -last
    const known = endings.get(key)
    if (known && known.worth >= worth) return
    const forms = isWord
      ? endingsOf(node.sound, node.left < 0 ? sound : node.left, node.left < 0 ? Place.alone : Place.last).before
      : undefined
    endings.set(key, { worth, from, node, form, before: forms })
  }

  #startWords(endings: Ending[], least: number) {
    const best = endings.sort((a, b) => b.worth - a.worth).slice(0, mostEndings)
    for (const { worth, from, node, form, before } of best) {
      if (worth < Math.max(least, best[0]!.worth - wordMostBehind)) break
      const story = this.#tell(node.word, from, node.sound)
      const after = this.#stories[story]!.last * 64 + node.sound
      if (before?.[silence] === form && worth + pauseCost > least)
        this.#enter(nodes[0]!, after, silence, worth + pauseCost, story)
      for (const beginning of beginnings) {
        if (worth + beginning.hope <= least) break
        if (!before || before[beginning.sound] === form)
          this.#enter(beginning, after, node.sound, worth + beginning.hope, story)
      }
    }
  }
}
