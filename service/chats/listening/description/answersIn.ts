import type { Heard } from '../hearing/hear'
import { signsOf } from '../words/likeness'
import { isOfCharacter } from './traits'

/** What a sentence must have to answer a kind of question. */
const signs: Record<string, RegExp> = {
  age: /\b\d+[- ]years?[- ]old\b|^I'm (?:\d+(?!\d|')|\w+ hundred)\b/,
  home: /\blives? (?!for\b)/,
  origin: /\bfrom (?=\p{Lu})|\b(?:born|grew up|raised|come from)\b/u,
  childhood: /\b(?:born|grew up|raised|when I was)\b/,
  looks:
    /\b(?:hair|eyes|tall|tattoos?|freckles|scars?|horns|wings)\b|^I(?: wear|'m (?:\w+ )?(?:pretty|beautiful|handsome|short|tiny))\b/,
  tastes: /^I (?:really )?(?:like|love|enjoy|adore|play|collect)\b/,
  hates: /^I (?:really )?(?:hate|despise|dislike|can't stand|don't like)\b/,
  fear: /\b(?:afraid|scared|terrified|fear)\b/,
  wish: /^I (?:want|dream|wish|hope)\b/,
  yourWork: /^I (?:work|used to work|study|teach|run|own)\b/,
  yourFamily:
    /(?<!\byour (?:\w+ )?)\b(?:mother|father|parents|mom|mum|dad|sister|brother|sons?|daughters?|kids|children|grandm\w+|grandf\w+|siblings|nonna|uncle|aunt|family|orphan\w*|husband|wife)\b/,
  yourLove:
    /\b(?:married|engaged|divorced|I'm single|widow\w*|husband|wife|fianc\w+|girlfriend|boyfriend|gf|bf|in love|love with|crush|dating|broke up|left you)\b/,
  yourPet:
    /^(?!I'm ).*\b(?:[Mm]y|an?|two|three|\d) (?:\w+ )?(?:cats?|dogs?|kitten|puppy|horses?|parrot|rabbits?|snake|wolf|hamster|birds?|fish|pets?)\b/,
  talent: /\b(?:good at|excellent|skilled|talented|best)\b/,
  language: /^I speak \p{Lu}/u,
  birthday: /\bbirthday\b/,
  feelings: /\b(?:love|like|likes|loves|crush on|obsessed with|soft for|dating|hate|care about)\b.*\byou\b/,
}

const asksForCharacter = /\bwhat are you like\b|\byour (?:personality|character)\b/
const asksForFeelings = /\b(?:like|love|hate|think of|feel (?:for|about)) me\b/

/** A question is answered by a sentence that has this part of what it asks for, in words that tell something. */
const enough = 0.4
const telling = 0.5
/** Where one sentence names what is asked for, others that are merely of the same kind answer nothing. */
const close = 0.5

/** Of all that somebody tells about a husband, "My husband is called Peter" answers what his name is. */
const suiting: [asked: RegExp, told: RegExp][] = [
  [/\b(?:you have|have you|you got)\b/, /^I have\b/],
  [/\b(?:names?|called)\b/, / (?:is|are) called\b/],
  [/\bdo(?:es)? your .+ do\b/, /\b(?:is|was) an? |\bworks\b/],
]
const suits = 0.1

/** Whoever asks for a brother doesn't want to hear of the mother, but "Do you have a wife?" may be answered by "My husband". */
const relative = /^(?:mum|dad|broth|sist|son|daught|grandmoth|grandfath|uncle|aunt|cousin)$/

/** Whether a description answers this kind of question. */
export const tells = (description: string[], kind: string): boolean => description.some(line => signs[kind]?.test(line))

/** The sentences of a description that answer a question, best first. */
export function answersIn(description: string[], { text, kind, isSure }: Heard): string[] {
  // "What do you look like?" isn't about looking, and "your" could be about anything.
  const asked = signsOf(text.replace(/\blook like\b|\byour\b/g, ''))
  const all = asked.reduce((sum, { weight }) => sum + weight, 0)
  const sign = asksForCharacter.test(text)
    ? { test: isOfCharacter }
    : signs[asksForFeelings.test(text) ? 'feelings' : isSure ? kind.name : '']
  // "Is my brother right?" isn't about theirs, and "Do you like me?" isn't answered by "I like cats".
  const wanted = /\bmy\b/.test(text) ? [] : asked.filter(({ word, weight }) => weight > telling && word.length > 2)
  // "What happened to your brother?", "Do you have a brother?"
  const [, thing = ''] =
    /\b(?:your|(?:have|got) (?:an?|any)) (?:(?:little|big|older|younger|best|new|old|favou?rite) )?(\w+)/i.exec(text) ??
    []
  const owned = signsOf(thing)[0]?.root ?? ''
  const isRelative = relative.test(owned)
  return description
    .filter(line => !/\bme\b/.test(text) || /\byou\b/.test(line))
    .map(line => {
      const roots = new Set(signsOf(line).map(({ root }) => root))
      const shareOf = (words: typeof asked) =>
        words.reduce((sum, { root, weight }) => sum + (roots.has(root) ? weight : 0), 0) / all
      const isOwned = roots.has(owned)
      const isOther = isRelative && !isOwned && [...roots].some(root => relative.test(root))
      const suited = suiting.filter(([asks, answers]) => asks.test(text) === answers.test(line)).length
      const fit = shareOf(wanted) + (sign?.test(line) && !isOther ? 1 : 0) + (isOwned ? 0.5 : 0)
      return { line, fit: fit > enough ? fit + suits * (suited + shareOf(asked)) : 0 }
    })
    .filter(({ fit }) => fit)
    .sort((a, b) => b.fit - a.fit || b.line.length - a.line.length)
    .filter(({ fit }, _, [best]) => fit > best!.fit - close)
    .map(({ line }) => line)
}
