import { saidBack, sentencesOf } from '../words/sentences'
import { upper } from '../words/tidy'

/** Turns a description of somebody into their own words: "Age: 33" becomes "I am 33 years old." */
export const introductionOf = (name: string, about: string): string =>
  about
    .split('\n')
    .flatMap(line => labelled(line.trim()) ?? sentencesOf(line).map(sentence => inFirstPerson(sentence, name)))
    .map(sentence => sentence.replace(/[^.!?]$/, '$&.'))
    .join(' ')

function labelled(line: string): string | undefined {
  const [, label = '', value = ''] = /^[^\p{L}]*(\p{L}[^:.!?]{0,30}): *(.+)$/u.exec(line) ?? []
  if (!value || /^(I|my)\b/i.test(value)) return value || undefined
  if (/^age$/i.test(label) && /^\d+$/.test(value)) return `I am ${value} years old`
  if (/^(work|job)$/i.test(label))
    return `I work ${/^(at|in|on|as|for|with) /i.test(value) ? value : `as ${withArticle(value)}`}`
  if (/^(grew|was|were|born|came|left|lost|\w+ed) /i.test(value)) return `I ${value.replace(/^born/i, 'was born')}`
  return `My ${label.toLowerCase()} ${/(?<!specie)s$/i.test(label) ? 'are' : 'is'} ${value}`
}

const withArticle = (noun: string) =>
  /^(an?|the) /i.test(noun) ? noun : `${/^[aeiou]/i.test(noun) ? 'an' : 'a'} ${noun}`

function inFirstPerson(sentence: string, name: string): string {
  if (/^your?\b/i.test(sentence)) return upper(saidBack(sentence))
  const [first = ''] = name.split(' ')
  const [subject] = [name, first, 'She', 'He', 'They'].filter(word => word && sentence.startsWith(`${word} `))
  const said = subject ? sentence.slice(subject.length + 1) : sentence
  if (/^(a|an|the) /i.test(said)) return `I am ${said.replace(/^./, letter => letter.toLowerCase())}`
  const [verb = ''] = /^\w+/.exec(said) ?? []
  const own = verbs[verb.toLowerCase()] ?? (subject && ownVerb(verb))
  if (own) return `I ${own}${withMine(said.slice(verb.length))}`
  return /^(her|his|their) /i.test(sentence) ? withMine(sentence) : sentence
}

const ownVerb = (verb: string) => verbs[verb.toLowerCase()] ?? verb.replace(/(?<=(?:ss|sh|ch|x|z))es$|(?<=[^s])s$/, '')

/** "And she loves her cat" becomes "and I love my cat". */
const withMine = (text: string) =>
  text
    .replace(/\b(?:she|he) (\w+)/gi, (_, verb: string) => `I ${ownVerb(verb)}`)
    .replace(/\b(her|his)(?= \w)/gi, mine => (/^H/.test(mine) ? 'My' : 'my'))
    .replace(/\b(herself|himself)\b/gi, 'myself')
    .replace(/\b(her|him)\b/gi, 'me')

const verbs: Record<string, string> = {
  is: 'am',
  are: 'am',
  has: 'have',
  does: 'do',
  goes: 'go',
  was: 'was',
  lives: 'live',
  works: 'work',
  loves: 'love',
  likes: 'like',
  hates: 'hate',
  plays: 'play',
  speaks: 'speak',
}
