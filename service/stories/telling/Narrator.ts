import { introductionOf } from '../../chats/listening/description/introduction'
import { aboutOf, habitIn } from '../hearing/people'
import { type Gaps, idOf, moves, pick, pronounsOf, withAnswers } from '../Moves'
import { type Answer, asWord, type Person, speakerOf } from '../Story'
import { isOnlyHeard, mannerOf, voiceOf } from '../voiceOf'
import { detailsOf, roleOf, tonesOf } from './aboutStory'
import type { Stage } from './Stage'

/** Tells lines that anybody may say, or that happen to anybody, with what this story has in their gaps. */
export class Narrator {
  readonly #stage: Stage
  readonly #seed: string

  constructor(stage: Stage, seed: string) {
    this.#stage = stage
    this.#seed = seed
  }

  /** "Orrin stole the egg", told by Orrin: "I stole the egg." */
  saidBy(who: Person, fact: string): string {
    if (fact.startsWith(`${who.name}'s `)) return fact.replace(`${who.name}'s`, 'My')
    const [, own] =
      new RegExp(`^(?:(?:the|old|your|headmaster|captain|doctor) ?){0,3}(${asWord(who.name)} .+)$`, 'iu').exec(fact) ??
      []
    if (own) return introductionOf(who, own).join(' ') || fact
    return fact
      .replace(
        new RegExp(`(?:\\b(?:your|his|her) (?:(?!of |and )\\p{L}+ ){1,2})?${asWord(who.name)}(?!['\u2019]s)`, 'gu'),
        'me',
      )
      .replace(/\bthe ([\p{L} ]{2,20}?) of me\b/gu, 'my $1')
  }

  /** Tells a line of a kind, or only one that hasn't been told in this story. */
  tellOne(kind: string, who: Person, gaps: Gaps, isNew = false): string | undefined {
    const all = moves().get(kind)?.lines ?? []
    const lines = isOnlyHeard(who) ? all.filter(line => !needsBody.test(line)) : all
    const found = pick(lines, this.choice(who, gaps))
    if (!found || (isNew && this.#stage.now.told.includes(idOf(found.line)))) return undefined
    this.#stage.now.told.push(idOf(found.line))
    // Nobody tells the same about themselves twice.
    if (gaps.know && (found.text.includes(gaps.know) || (gaps.habit && found.text.includes(gaps.habit))))
      this.#stage.now.told.push(idOf(gaps.know))
    for (const gap of [gaps.fact, gaps.detail])
      if (gap && found.text.includes(gap)) this.#stage.now.told.push(idOf(gap))
    const { text, answers } = withAnswers(found.text, who)
    if (answers.length) this.ask(answers.map(answer => ({ ...answer, text: this.asTheySpeak(answer.text) })))
    return this.asTheySpeak(text)
  }

  /** Lines that anybody may say, written as whoever says them writes. */
  asTheySpeak(text: string): string {
    return text
      .split('\n')
      .map(line => {
        const by = speakerOf(line, this.#stage.story.cast)
        return by ? `${by.name}: ${voiceOf(by).put(line.slice(by.name.length + 2))}` : line
      })
      .join('\n')
  }

  ask(answers: Answer[]) {
    const open = answers.filter(({ condition }) => this.#stage.isSo(condition))
    this.#stage.now.asked = open.map(({ to, said, text }) => `${said || to.join(', ')}\n${text}`)
  }

  choice(who: Person, gaps: Gaps) {
    const isOver = this.#stage.now.scene >= this.#stage.script.scenes.length
    const aim = isOver ? ['over'] : this.#stage.script.goals.length || this.#stage.aim ? [] : ['aimless']
    const tags = [
      mannerOf(who),
      ...(this.#stage.reader.isYouth ? ['young'] : []),
      ...aim,
      ...tonesOf(this.#stage.story),
      ...this.#stage.now.marks,
    ]
    return { gaps, tags, told: [...(this.#stage.reader.known ?? []), ...this.#stage.now.told], seed: this.#seed }
  }

  gapsFor(who: Person): Gaps {
    const { done, promises, told } = this.#stage.now
    const other = this.#stage.here.find(person => person !== who)
    const fresh = (lines: string[]) => lines.find(line => !told.includes(idOf(line)))
    const know = fresh(voiceOf(who).self.filter(line => !isPlain.test(line)))
    const last = done.at(-1)
    const deed = (toMe: boolean) =>
      last?.what
        .replace("{who}'s", toMe ? 'my' : `${last.whom}'s`)
        .replace('{who}', toMe ? 'me' : last.whom)
        .replace('{him}', toMe ? 'me' : pronounsOf(this.#stage.story.cast.find(({ name }) => name === last.whom)!).him!)
    return {
      ...pronounsOf(who),
      other: other?.name,
      place: this.#stage.scene?.place,
      detail: fresh(detailsOf(this.#stage.story)),
      know,
      fact: this.#factFor(who),
      role: roleOf(this.#stage.story),
      // After the end, there's nothing that must be done.
      goal:
        this.#stage.now.scene < this.#stage.script.scenes.length
          ? (this.#stage.script.goals[Math.min(this.#stage.now.scene, this.#stage.script.goals.length - 1)] ??
            this.#stage.aim)
          : undefined,
      done: deed(false),
      doneToMe: deed(last?.whom === who.name),
      // Nobody has to hear that from others.
      doneToThem: last?.whom === other?.name ? undefined : deed(false),
      promise: promises.at(-1),
      about: other && aboutOf(other),
      habit: know && habitIn(know, who),
    }
  }

  /** Something from the plot that has already happened, best the last of it. Where an author has written scenes, the plot has secrets. */
  #factFor(who: Person): string | undefined {
    const fact = this.#stage.past.findLast(({ fact = '' }) => !this.#stage.now.told.includes(idOf(fact)))?.fact
    return fact && this.saidBy(who, fact)
  }
}

/** Says nothing that one would tell. */
const isPlain =
  /^I have \w+\.$|^I'm (?!.*\b(?:afraid|scared|secretly|allergic|in love|never|not)\b)|\b(?:hair|eyes|tall|scars?|tattoos?|years old)\b/
/** "*shrugs* I see." and "{who} opens the door." */
const needsBody = /\*|\{who\}/
