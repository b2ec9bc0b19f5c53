import type { Heard } from '../hearing/hear'
import { signsOf } from '../words/likeness'
import { stem, wordsOf } from '../words/words'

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
    /(?<!\byour (?:\w+ )?)\b(?:mother|father|parents|mom|mum|dad|sister|brother|sons?|daughters?|kids|children|grandm\w+|grandf\w+|nonna|uncle|aunt|family|orphan\w*|husband|wife)\b/,
  yourLove:
    /\b(?:married|engaged|divorced|I'm single|widow\w*|husband|wife|fianc\w+|girlfriend|boyfriend|gf|bf|in love|love with|crush|dating|broke up|left you)\b/,
  yourPet:
    /^(?!I'm ).*\b(?:my|an?|two|three|\d) (?:\w+ )?(?:cats?|dogs?|kitten|puppy|horses?|parrot|rabbits?|snake|wolf|hamster|birds?|fish|pets?)\b/,
  talent: /\b(?:good at|excellent|skilled|talented|best)\b/,
  language: /^I speak \p{Lu}/u,
  birthday: /\bbirthday\b/,
  feelings: /\b(?:love|like|likes|loves|crush on|obsessed with|soft for|dating|hate|care about)\b.*\byou\b/,
}

const asksForFeelings = /\b(?:like|love|hate|think of|feel (?:for|about)) me\b/

/** A question is answered by a sentence that has this part of what it asks for, in words that tell something. */
const enough = 0.4
const telling = 0.5

/** The sentences of a description that answer a question, best first. */
export function answersIn(description: string[], { text, kind, isSure }: Heard): string[] {
  // "What do you look like?" isn't about looking.
  const asked = signsOf(text.replace('look like', ''))
  const all = asked.reduce((sum, { weight }) => sum + weight, 0)
  const sign = signs[asksForFeelings.test(text) ? 'feelings' : isSure ? kind.name : '']
  // "Is my brother right?" isn't about theirs, and "Do you like me?" isn't answered by "I like cats".
  const wanted = /\bmy\b/.test(text) ? [] : asked.filter(({ word, weight }) => weight > telling && word.length > 2)
  // "What happened to your brother?"
  const [, thing = ''] = /\byour (?:(?:little|big|older|younger|best|new|old|favou?rite) )?(\w+)/i.exec(text) ?? []
  const [owned = ''] = wordsOf(thing).map(stem)
  return description
    .filter(line => !/\bme\b/.test(text) || /\byou\b/.test(line))
    .map(line => {
      const roots = new Set(signsOf(line).map(({ root }) => root))
      const shared = wanted.reduce((sum, { root, weight }) => sum + (roots.has(root) ? weight : 0), 0)
      return { line, fit: shared / all + (sign?.test(line) ? 1 : 0) + (roots.has(owned) ? 0.5 : 0) }
    })
    .filter(({ fit }) => fit > enough)
    .sort((a, b) => b.fit - a.fit || b.line.length - a.line.length)
    .map(({ line }) => line)
}
