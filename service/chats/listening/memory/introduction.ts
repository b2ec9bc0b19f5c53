import { saidBack, sentencesOf } from '../words/sentences'
import { upper } from '../words/tidy'
import { isName } from '../words/words'

/** Turns a description of somebody into their own words: "Age: 33" becomes "I am 33 years old." */
export function introductionOf(name: string, about: string): string {
  // "He fishes. You are his neighbour" is about two people, "You fish" about one.
  const isOfThird = sentencesOf(about).some(text => /^(she|he)\b/i.test(text) || text.startsWith(firstOf(name)))
  const own = about
    .split('\n')
    .flatMap(line => labelled(line.trim()) ?? sentencesOf(line).map(text => inFirstPerson(text, name, isOfThird)))
    .map(sentence => sentence.replace(/[^.!?]$/, '$&.'))
    .join(' ')
  // "I live with my cat Plum" also says what the cat is called.
  const names = [...own.matchAll(/\b(?:my|the) (\p{Ll}+) (\p{Lu}\p{L}+)/gu)].map(
    ([, who, name]) => `My ${who} is called ${name}.`,
  )
  return [own, ...names].join(' ')
}

const firstOf = (name: string) => name.split(' ')[0]!

function labelled(line: string): string | undefined {
  const [, label = '', value = ''] = /^[^\p{L}]*(\p{L}[^:.!?]{0,30}): *(.+)$/u.exec(line) ?? []
  if (!value || /^(I|my)\b/i.test(value)) return value || undefined
  if (/^age$/i.test(label) && /^\d+$/.test(value)) return `I am ${value} years old`
  if (/^(work|job)$/i.test(label))
    return `I work ${/^(at|in|on|as|for|with) /i.test(value) ? value : `as ${withArticle(value)}`}`
  if (/^(grew|was|were|born|came|left|lost|\w+ed) /i.test(value)) return `I ${value.replace(/^born/i, 'was born')}`
  return `My ${label.toLowerCase()} ${/(?<!specie)s$/i.test(label) ? 'are' : 'is'} ${value}`
}

/** "Night baker" becomes "a night baker". */
export function withArticle(noun: string): string {
  const said = isName(/^\p{L}*/u.exec(noun)![0].toLowerCase()) ? noun : noun.replace(/^\p{Lu}(?=\p{Ll})/u, lower)
  return /^(an?|the|your) /i.test(noun) ? said : `${/^[aeiou]/i.test(noun) ? 'an' : 'a'} ${said}`
}
const lower = (letter: string) => letter.toLowerCase()

function inFirstPerson(sentence: string, name: string, isOfThird: boolean): string {
  if (/^your?\b/i.test(sentence)) return isOfThird ? withMine(sentence) : upper(saidBack(sentence))
  const [subject] = [name, firstOf(name), 'She', 'He', 'They'].filter(word => word && sentence.startsWith(`${word} `))
  const said = subject ? sentence.slice(subject.length + 1) : sentence
  if (/^(a|an|the) /i.test(said)) return `I am ${said.replace(/^./, letter => letter.toLowerCase())}`
  const [verb = ''] = /^\w+/.exec(said) ?? []
  const own = verbs[verb.toLowerCase()] ?? (subject && ownVerb(verb))
  if (own) return `I ${own}${withMine(apart(said.slice(verb.length)))}`
  return /^(her|his|their) /i.test(sentence) ? withMine(sentence) : sentence
}

/** "And hates the telephone" becomes a sentence of its own, which answers a question of its own. */
const apart = (text: string) =>
  text
    .replace(further, (_, verb: string) => `. I ${ownVerb(verb)}`)
    .replace(/^ an? (\d+)[- ]years?[- ]old (?=\w)/, (_, age: string) => ` ${age} years old. I am a `)
const further =
  /,? (?:and|but) (?:\w+ly |also |still |never |always )?(is|has|does|goes|lives|works|loves|likes|hates|plays|speaks|keeps|leaves|brings|gives|takes|gets|feels|comes|stays|helps|hides|grows|sails|spends|makes|sells|runs|writes|collects|knows|wants|needs|thinks|believes|sings|reads|cooks|bakes|eats|sleeps|tells|says|misses|wears|drives|owns|teaches|builds|remembers|forgets)\b(?= \w)/g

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
