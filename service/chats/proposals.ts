import type { Character } from '../cast/character'
import type { LanguageModel } from '../models/LanguageModel'
import { latestWithin } from '../talks/prompt'
import { needsCare } from './listening/care'
import { wordings } from './listening/hearing/catalogue'
import { grave, hear } from './listening/hearing/hear'
import { waysIn } from './listening/Knowledge'
import { Said } from './listening/Said'
import { comparing, type Keyword, keywordsOf } from './listening/words/keywords'
import { upper } from './listening/words/tidy'

interface Talk {
  character: Character
  /** The conversation so far, oldest message first. */
  history: readonly { byUser: boolean; text: string }[]
}

const mostProposals = 4

const toYesOrNo = ['Yes. And you?', 'No, not really.', 'Sometimes. Why do you ask?', "I'd rather hear about you."]
const toQuestion = ["I'd have to think about that. What about you?", 'You first.', 'Nobody has ever asked me that.']
const toStory = ['Tell me more.', "I didn't expect that.", '*I come a little closer and listen.*', 'Why is that?']
const inTrouble = ['Thank you for listening.', 'Can you stay with me for a while?', 'What would you do?']
const inDespair = ["I'll call somebody now.", 'Who could I talk to?', 'Thank you for listening.']

const isClosed = /^(do|does|did|are|is|was|were|have|has|had|can|could|will|would|shall|may|should)\b/i

/** What the user could say next: replies to the last message, and questions to this character. */
export function proposalsFor({ character, history }: Talk): string[] {
  const textsOf = (byUser: boolean) => history.filter(message => message.byUser === byUser).map(({ text }) => text)
  const [mine, theirs] = [textsOf(true), textsOf(false)]
  const serious = toSerious(history)
  if (serious) return serious
  const [said, told] = [new Said(mine), new Said(theirs)]
  const last = theirs.at(-1) ?? character.greeting
  const replies = mine.length ? repliesTo(last) : answersToGreeting(character)
  const isNew = (text: string) => !said.has(text)
  const mostReplies = replies === toStory ? 1 : 2
  const proposals = replies.filter(isNew).slice(0, mostReplies)
  // Most questions are never looked at.
  for (const { text, lines } of questionsTo(character, last)) {
    if (proposals.length >= mostProposals) break
    if (isNew(text) && !proposals.includes(text) && !lines.some(line => told.has(line))) proposals.push(text)
  }
  return proposals
}

/** Like `proposalsFor`, but written by a language model. */
export async function proposalsBy(model: LanguageModel, talk: Talk): Promise<string[]> {
  const { character, history } = talk
  if (toSerious(history)) return proposalsFor(talk)
  const { name, card, story, greeting } = character
  const spoken = history.length ? latestWithin(history.slice(-12), mostRead) : [{ byUser: false, text: greeting }]
  const system = `Somebody is chatting with ${name} and doesn't know what to say. ${card} How it began: ${story}
Write ${mostProposals} different messages that they could send now: each fits what was said last, is short, and sounds like a person who writes on a phone. At least one answers, and at least one asks ${name} something.
Use the language of the conversation. Write one message a line, without numbers, quotes or anything else. Tenderness stays chaste.`
  const content = spoken.map(({ byUser, text }) => `${byUser ? 'They' : name}: ${text}`).join('\n')
  let written = ''
  const messages = [{ role: 'system', content: system } as const, { role: 'user', content } as const]
  for await (const piece of model.answer(messages, mostTokens, patience)) written += piece
  // Models like to number and quote what they write.
  const lines = written.split('\n').map(line =>
    line
      .trim()
      .replace(/^(\d+[.)]|[-•])\s+/, '')
      .replace(/^["“](.*)["”]$/, '$1'),
  )
  const proposals = lines.filter(line => line && line.length <= longestProposal).slice(0, mostProposals)
  return proposals.length ? proposals : proposalsFor(talk)
}

const mostTokens = 400
/** In letters. */
const mostRead = 3000
/** In milliseconds. Whoever waits longer has found words of their own. */
const patience = 8000
const longestProposal = 250

/** Whoever is in trouble needs no small talk. */
function toSerious(history: Talk['history']): string[] | undefined {
  if (needsCare(history)) return inDespair
  const { isSure, kind } = hear(history.findLast(({ byUser }) => byUser)?.text ?? '')
  return isSure && grave.has(kind.name) ? inTrouble : undefined
}

function repliesTo(last: string): string[] {
  const [question] = /[^.!?]+\?$/.exec(last.replace(/\*[^*]*\*/g, '').trim()) ?? []
  return question ? (isClosed.test(question.trim()) ? toYesOrNo : toQuestion) : toStory
}

/** The answers that the character expects to the greeting. */
const answersToGreeting = ({ toGreeting }: Character): string[] =>
  toGreeting.flatMap(({ said }) =>
    sentencesIn(said)
      .filter(text => !/\?$|^(yes|no) |^\S+$/i.test(text))
      .slice(0, 1),
  )

interface Question {
  text: string
  keywords: Keyword[]
  /** How much it is about the character's story. */
  ofStory: number
  /** The answers to it. */
  lines: string[]
}

/** Those that take up the last message come first, then those about what the character's story tells. */
function questionsTo(character: Character, last: string): Question[] {
  const likeLast = comparing(keywordsOf(last))
  return questionsOf(character)
    .map(ways => ways.map(way => ({ ...way, fit: 2 * likeLast(way.keywords).back + way.ofStory })))
    .flatMap(ways => ways.toSorted((a, b) => b.fit - a.fit).slice(0, 1))
    .toSorted((a, b) => b.fit - a.fit)
}

const found = new WeakMap<Character, Question[][]>()

/** What one can ask a character, each in a few ways. To find it takes a while. */
function questionsOf(character: Character): Question[][] {
  const known = found.get(character)
  if (known) return known
  const { card, story, greeting } = character
  const likeStory = comparing(keywordsOf(`${card} ${story} ${greeting}`))
  const names = namesIn(character)
  const questions = character.knows.map(({ said, lines }) =>
    // Further ways to ask tell something of whoever asks, which may not be so.
    sentencesIn(waysIn(said).slice(0, 3).join(' '))
      .filter(text => /\?$/.test(text) && !refers.test(text) && /\S \S+ \S/.test(text))
      .map(text => text.replace(/\p{L}+/gu, word => (names.has(upper(word)) ? upper(word) : word)))
      .map(text => (/^Tell /.test(text) ? text.replace('?', '.') : text))
      .map(text => ({ text, lines, keywords: keywordsOf(text), ofStory: likeStory(keywordsOf(text)).back })),
  )
  found.set(character, questions)
  return questions
}

/** These need something to refer to. */
const refers = /\b(he|she|him|his|her|they|them|their|it|its|that|there|this|these|those|other|nobody)\b/i
/** Patterns end like this where the user adds a word of their own. */
const isCutOff = /\b(to|the|a|is|for|of|my|see|from|something|with|about|and|called)\W*$/i

/** The first wording of each sentence that people may say, as one would write it. Typed lines and long ones aren't proposed. */
const sentencesIn = (said: string): string[] =>
  (said.match(/[^.?!]+[.?!]*/g) ?? [])
    .map(text => text.trim())
    .filter(text => /^[(\p{Lu}].{0,80}$/u.test(text))
    .map(text => wordings(text)[0]!.replace(/ (?=[.?!])/g, ''))
    .filter(text => !isCutOff.test(text))
    .map(text =>
      upper(text)
        .replace(/\bi\b/g, 'I')
        .replace(/\bI am (?=\w)/g, "I'm ")
        .replace(/\b(do|did) not\b/gi, "$1n't")
        .replace(/\bcannot\b/gi, "can't"),
    )

/** The words that the character only writes with a capital. */
function namesIn({ story, knows, tale }: Character): Set<string> {
  const text = [story, ...knows.flatMap(({ lines }) => lines), ...tale].join('\n')
  const words = new Set(text.match(/\p{L}+/gu))
  const names = text.match(/(?<=[\p{Ll},] )\p{Lu}\p{Ll}{2,}/gu) ?? []
  return new Set(names.filter(name => !words.has(name.toLowerCase())))
}
