import { nearness, rankOf } from '../../chats/listening/words/vectors'
import { isName, stem, wordsOf } from '../../chats/listening/words/words'
import { type Act, stemsOf } from '../hearing/heard'
import { type Gaps, idOf, pronounsOf } from '../Moves'
import { signsOfChoice } from '../plot/choices'
import { asWord, type Beat, type Person } from '../Story'
import { tiesOf } from './aboutStory'
import type { Narrator } from './Narrator'
import type { Replies } from './Replies'
import type { Stage } from './Stage'
import { ofListener, telling } from './words'

/** A story has at least so many answers, unless the user has chosen how it ends. */
const shortest = 15
/** So many turns may be told at once, to get there. */
const mostAtOnce = 2
/** So few words can only mean one thing: "Gym. Now." */
const fewWords = 3

/** Moves the story on, beat by beat, and sooner to where the user is already going. */
export class Plot {
  readonly #stage: Stage
  readonly #narrator: Narrator
  readonly #replies: Replies

  constructor(stage: Stage, narrator: Narrator, replies: Replies) {
    this.#stage = stage
    this.#narrator = narrator
    this.#replies = replies
  }

  /** Whoever opens the fridge finds what was to be found there later. */
  turnTo({ words, kind, asks, text, who }: Act): Beat | undefined {
    const coming = this.#stage.coming(mostAtOnce)
    // When something has only just happened, the rest can wait.
    const soon = this.#stage.now.quiet ? coming : coming.slice(0, 1)
    // Whoever asks about something new gets to know it now, if it was to come next.
    const known = stemsOf(this.#stage.past.map(({ fact }) => fact).join(' '))
    const tells = ({ fact = '', options }: Beat, i: number) =>
      !options &&
      [...stemsOf(fact)].some(
        (word, at) => telling(word) && words.has(word) && (!known.has(word) || (!i && at < fewWords)),
      )
    const asked = asks && !ofListener.test(text) ? soon.find(tells) : undefined
    if (asked) return asked
    // "It was you, wasn't it?"
    const isBlamed = blaming.test(text) && soon.find(({ fact = '', options }) => !options && fact.startsWith(who.name))
    if (isBlamed) return isBlamed
    // "Look at that bird" is about the parrot.
    const [next] = coming
    if (next && !next.options && this.#stage.now.quiet && isNear(text, next.fact!)) return next
    if (/^(?:told|else)$/.test(kind) && words.size > fewWords) return undefined
    return coming.find(({ about }) => about?.some(word => words.has(word)))
  }

  /** What comes before it is told first, in the author's words, as the rest would make no sense without it. */
  skipped(turn: Beat): string[] {
    const before = this.#stage.coming(mostAtOnce)
    return before.slice(0, Math.max(0, before.indexOf(turn))).flatMap(({ fact = '', text, brings, takes }) => {
      if (brings) this.#stage.now.came.push(brings)
      if (takes) this.#stage.now.left.push(takes)
      this.#stage.now.told.push(idOf(text))
      return fact
    })
  }

  /** Whoever has already walked out with him needn't be asked whether they want to. */
  chosen(act: Act): Beat | undefined {
    const next = this.#stage.coming(mostAtOnce).find(({ options }) => options)
    if (!next?.options || act.asks) return undefined
    const [first, second] = next.options
    if (!first || !second) return undefined
    const has = (choice: string, other: string) =>
      [...stemsOf(signsOfChoice(choice, other).join(' '))].filter(word => act.words.has(word)).length
    const isAgainst = (choice: string) =>
      signsOfChoice(choice).some(word =>
        new RegExp(
          `\\b(?:screw|forget|fuck|not|never|without|instead of|over|leave) (?:\\w+ )?${asWord(word)}`,
          'iu',
        ).test(act.text),
      )
    const [ofFirst, ofSecond] = [has(first, second), has(second, first)]
    // "We find the cure" has all that a choice needs.
    if (!choosing.test(act.text) && Math.max(ofFirst, ofSecond) < 2) return undefined
    const choice = isAgainst(first)
      ? second
      : isAgainst(second)
        ? first
        : ofFirst === ofSecond
          ? undefined
          : ofFirst > ofSecond
            ? first
            : second
    if (!choice) return undefined
    this.#stage.now.choice = choice
    return next
  }

  /** The plot moves by one beat, and into the next scene when this one is told. */
  next(act?: Act): string {
    const { scenes, ends, after } = this.#stage.script
    const scene = this.#stage.scene
    const { asked } = this.#stage.now
    // A question waits while the user asks something else. What changes the story is asked twice.
    const matters = asked.some(text => / \+[\p{L}\p{N}_' ]+$/u.test(text))
    if (
      act &&
      !this.#replies.isAnswered &&
      !this.#stage.now.isPressed &&
      asked.length &&
      (matters || (act.asks && this.#replies.isWritten))
    ) {
      this.#stage.now.isPressed = true
      const [who = act.who] = this.#stage.here
      return matters ? (this.#narrator.tellOne('waiting', who, this.#narrator.gapsFor(who)) ?? '') : ''
    }
    this.#stage.now.isPressed = false
    this.#stage.now.asked = []
    // When a plot has been told, nothing has to be waited for.
    const rest = scene?.beats.slice(this.#stage.now.beat) ?? []
    if (
      rest.length > 1 &&
      (this.#stage.now.choice || (this.#stage.now.answers ?? 0) > shortest) &&
      this.#stage.past.length &&
      !rest.some(({ fact, text }) => fact && !this.#stage.now.told.includes(idOf(text)))
    )
      this.#stage.now.beat += rest.length - 1
    const beat = scene?.beats[this.#stage.now.beat]
    if (beat) {
      this.#stage.now.beat++
      // Nobody has to be shown what they have already found.
      const isTold = [beat.text, beat.before].some(text => text && this.#stage.now.told.includes(idOf(text)))
      return isTold ? this.next(act) : this.tellBeat(beat, act)
    }
    if (this.#stage.now.scene < scenes.length) {
      this.#stage.now.scene++
      this.#stage.now.beat = 0
      this.#stage.now.came = []
      if (this.#stage.now.scene < scenes.length) return this.next(act)
      const end = ends.find(({ condition }) => this.#stage.isSo(condition))
      return `${end ? this.#stage.whole(end.text) : this.#anyEnd()}\n\n~ The end ~`
    }
    if (after && this.#stage.now.beat === after.beats.length) this.#stage.now.beat++
    const isLater = !after && !this.#stage.now.beat++
    const who = isLater ? this.#stage.closest : this.#stage.witness(act)
    const gaps = this.#narrator.gapsFor(who)
    const kinds = isLater
      ? ['later']
      : ['afterwards', 'tender', 'ask', 'habit'].filter(kind => kind !== 'tender' || this.#stage.mayCourt(who))
    for (const kind of kinds) {
      const told = this.#narrator.tellOne(kind, who, gaps, true)
      if (told) return told
    }
    return this.#narrator.tellOne('afterwards', who, gaps) ?? ''
  }

  tellBeat({ text, answers, brings, entrance, takes, it, options, fact = '' }: Beat, act?: Act): string {
    this.#stage.now.it = it ?? this.#stage.now.it
    const isArrival = text === '~arrival'
    const newcomer = this.#stage.story.cast.find(({ name }) => name === brings)
    // Nobody arrives where they are.
    if (isArrival && newcomer && this.#stage.here.includes(newcomer)) return this.next(act)
    if (isArrival && newcomer) {
      const [who = newcomer] = this.#stage.here
      this.#stage.now.came.push(newcomer.name)
      return this.#narrator.tellOne('arrival', who, { ...this.#narrator.gapsFor(who), ...otherOf(newcomer) }) ?? ''
    }
    const comesIn = entrance && newcomer && !this.#stage.here.includes(newcomer) ? `${entrance}\n` : ''
    if (brings) this.#stage.now.came.push(brings)
    if (takes) this.#stage.now.left.push(takes)
    const { choice } = this.#stage.now
    if (options && choice) {
      const who =
        this.#stage.story.cast.find(
          ({ name }) => choice.includes(name) && this.#stage.here.some(one => one.name === name),
        ) ?? this.#stage.closest
      this.#stage.now.told.push(idOf(text))
      this.#stage.now.asked = []
      const isAsked = fact.endsWith('?')
      return (
        this.#narrator.tellOne('chosen', who, {
          ...this.#narrator.gapsFor(who),
          choice,
          question: isAsked ? fact : undefined,
          clause: isAsked ? undefined : fact.replace(/\.$/, ''),
        }) ?? ''
      )
    }
    this.#narrator.ask(answers)
    if (!text.startsWith('~')) {
      this.#stage.now.told.push(idOf(text))
      return comesIn + (fact ? this.#narrator.asTheySpeak(this.#stage.whole(text)) : this.#stage.whole(text))
    }
    const who = this.#stage.witness(act)
    // "Did that just happen?" must follow something that has.
    const isLate =
      text === '~after' && !this.#stage.now.told.slice(-4).includes(idOf(this.#stage.past.at(-1)?.text ?? ''))
    const kind = isLate ? 'small' : text.slice(1)
    if (kind === 'past') {
      const told = this.#tellPast()
      if (told) return told
    }
    const isTender = this.#stage.mayCourt(who)
    const kinds = [kind, 'small', 'clue', 'ask', 'joke', 'time', 'after'].filter(kind => kind !== 'tender' || isTender)
    const gaps = this.#narrator.gapsFor(who)
    for (const kind of kinds) {
      const told = this.#narrator.tellOne(kind, who, gaps, true)
      if (told) return told
    }
    return ''
  }

  /** Two who have a past speak like that: an ex, a sister, a rival. */
  #tellPast(): string | undefined {
    const find = (name = '') => this.#stage.here.find(person => person.name === name)
    const ties = tiesOf(this.#stage.story).filter(
      ({ kind, who, other }) =>
        find(who) &&
        (!other || find(other)) &&
        (kind !== 'ex' || [find(who), find(other)].every(one => !one || this.#stage.mayCourt(one))),
    )
    // Each in turn.
    const at = this.#stage.now.beat % (ties.length || 1)
    for (const { kind, who, other } of [...ties.slice(at), ...ties.slice(0, at)]) {
      const isTurned = other && this.#stage.now.spoke[0] === who
      const [by, of] = isTurned ? [find(other)!, find(who)] : [find(who)!, find(other)]
      const told = this.#narrator.tellOne(
        `${of ? 'past' : 'yours'}.${kind}`,
        by,
        { ...this.#narrator.gapsFor(by), ...(of && otherOf(of)) },
        true,
      )
      if (told) return told
    }
    return undefined
  }

  #anyEnd(): string {
    const { warmth, done, promises } = this.#stage.now
    const who = this.#stage.closest
    const gaps = this.#narrator.gapsFor(who)
    const kinds = ['end', ...(done.length ? ['endDone'] : []), ...(promises.length ? ['endOwed'] : [])]
    const mood = (warmth[who.name] ?? 0) > 1 ? ['endWarm'] : (warmth[who.name] ?? 0) < -1 ? ['endFoe'] : []
    const choice = this.#stage.way
    const chosen = choice ? ['endChosen'] : []
    return [...chosen, ...kinds, ...mood]
      .flatMap(kind => this.#narrator.tellOne(kind, who, { ...gaps, choice }) ?? [])
      .join('\n')
  }
}

/** Somebody else, in lines about two. */
const otherOf = (person: Person): Gaps => ({
  other: person.name,
  hisOther: pronounsOf(person).his,
  heOther: pronounsOf(person).he,
  himOther: pronounsOf(person).him,
})
/** "I'd rather go with him" */
const choosing =
  /\b(?:choose|chose|pick|screw|forget|fuck|rather|instead|walks? out|(?:go|goes|come|comes|stay|stays|leave|leaves) (?:with|for)|with you|trust|save)\b/i
/** Whether a word of a message means nearly the same as one of a sentence. */
function isNear(text: string, fact: string): boolean {
  const [said, told] = [text, fact].map(text =>
    wordsOf(text)
      .filter(word => word.length > 3 && telling(stem(word)) && !isName(word))
      .map(rankOf)
      .filter(rank => rank < rarest),
  )
  return said!.some(one => told!.some(other => one !== other && nearness(one, other) > alike))
}

const rarest = 1e5
const alike = 0.46
const blaming =
  /\bit (?:was|is) you\b|\byou (?:did|have done) (?:it|this|that)\b|\byou (?:are )?(?:lied|lying|hiding)\b|\bwhat did you do\b/i
