import { saidBack, sentencesOf } from '../words/sentences'
import { upper } from '../words/tidy'
import { isRare } from '../words/vectors'
import { isName } from '../words/words'

/** Turns a description of somebody into their own words: "Age: 33" becomes "I am 33 years old." */
export function introductionOf(name: string, about: string): string {
  // "He fishes. You are his neighbour" is about two people, "You fish" about one.
  const names = namesOf(name)
  const isOfThird = sentencesOf(about).some(
    text => /^(she|he)\b/i.test(text) || names.some(called => text.startsWith(called)),
  )
  const own = about
    .split('\n')
    .flatMap(line => labelled(line.trim()) ?? sentencesOf(line).map(text => inFirstPerson(text, names, isOfThird)))
    .map(sentence => sentence.replace(/[^.!?]$/, '$&.'))
    .join(' ')
  // "I live with my cat Plum" also says what the cat is called.
  const others = [...own.matchAll(/\b(?:my|the) (\p{Ll}+) (\p{Lu}\p{L}+)/gu)].map(
    ([, who, name]) => `My ${who} is called ${name}.`,
  )
  return [own, ...others].join(' ')
}

/** What somebody is called: "Old Tormund" is also Tormund. */
const namesOf = (name: string): string[] =>
  [name, name.split(' ')[0]!, ...(name.match(/\p{Lu}\p{L}+/gu) ?? []).filter(isRare)].filter(Boolean)

function labelled(line: string): string | undefined {
  const [, label = '', value = ''] = /^[^\p{L}]*(\p{L}[^:.!?]{0,30}): *(.+)$/u.exec(line) ?? []
  if (!value || /^(I|my)\b/i.test(value)) return value || undefined
  if (/^age$/i.test(label) && /^\d+$/.test(value)) return `I am ${value} years old`
  const [, former] = /^(?:retired|former) (.+)/i.exec(value) ?? []
  if (/^(work|job)$/i.test(label) && former) return `I used to work as ${withArticle(former)}`
  if (/^(work|job)$/i.test(label))
    return `I work ${/^(at|in|on|as|for|with) /i.test(value) ? value : `as ${withArticle(value)}`}`
  if (/^(grew|was|were|born|came|left|lost|\w+ed) /i.test(value)) return `I ${value.replace(/^born/i, 'was born')}`
  return `My ${label.toLowerCase()} ${/(?<!specie)s$/i.test(label) ? 'are' : 'is'} ${value}`
}

/** "Night baker" becomes "a night baker". */
export function withArticle(noun: string): string {
  if (/^my /i.test(noun)) return `your ${noun.slice(3)}`
  const said = isName(/^\p{L}*/u.exec(noun)![0].toLowerCase()) ? noun : noun.replace(/^\p{Lu}(?=\p{Ll})/u, lower)
  return /^(an?|the|your) /i.test(noun) ? said : `${/^[aeiou]/i.test(noun) ? 'an' : 'a'} ${said}`
}
const lower = (letter: string) => letter.toLowerCase()

function inFirstPerson(sentence: string, names: string[], isOfThird: boolean): string {
  if (/^your?\b/i.test(sentence)) return isOfThird ? withMine(sentence) : withAge(upper(saidBack(sentence)))
  const owner = names.find(name => sentence.startsWith(`${name}'s `))
  if (owner) return withMine(`My${sentence.slice(owner.length + 2)}`)
  // "Mira, a baker, lives here" says two things.
  const [start = '', who = '', what = ''] = /^([^,]+), (an? [^,]+), /.exec(sentence) ?? []
  if (names.includes(who))
    return [`${who} is ${what}.`, `${who} ${sentence.slice(start.length)}`]
      .map(text => inFirstPerson(text, names, isOfThird))
      .join(' ')
  const subject = [...names, 'She', 'He', 'They'].find(word => sentence.startsWith(`${word} `))
  const said = subject ? sentence.slice(subject.length + 1) : sentence
  if (/^(a|an|the) /i.test(said)) return withAge(`I am ${said.replace(/^./, letter => letter.toLowerCase())}`)
  const [verb = ''] = /^[\w']+/.exec(said) ?? []
  if (subject || verbs[verb.toLowerCase()] || isVerb.test(verb))
    return withAge(`I ${ownVerb(verb)}${withMine(apart(said.slice(verb.length)))}`)
  return /^(her|his|their) /i.test(sentence) ? withMine(sentence) : sentence
}

/** "I am Marcus, a 300-year-old vampire" also answers how old he is. */
const withAge = (text: string) =>
  text.replace(/^I am (?:\p{Lu}[^,.]*, )?an? (\d+)[- ]years?[- ]old (?=\w)/u, 'I am $1 years old. I am a ')

/** ", hates the telephone" and "and hates the telephone" become sentences of their own, which answer other questions. */
const apart = (text: string) => text.replace(further, (_, verb: string) => `. I ${ownVerb(verb)}`)
const ofOthers =
  "doesn't|isn't|hasn't|is|has|does|goes|lives|works|loves|likes|hates|plays|speaks|keeps|leaves|brings|gives|takes|gets|feels|comes|stays|helps|hides|grows|sails|spends|makes|sells|runs|writes|collects|knows|wants|needs|thinks|believes|sings|reads|cooks|bakes|eats|sleeps|tells|says|misses|wears|drives|owns|teaches|builds|remembers|forgets"
const further = new RegExp(`(?:,|,? (?:and|but)) (?:\\w+ly |also |still |never |always )?(${ofOthers})(?= \\w)`, 'g')
const isVerb = new RegExp(`^(?:${ofOthers})$`, 'i')

const ownVerb = (verb: string) =>
  verbs[verb.toLowerCase()] ?? verb.toLowerCase().replace(/(?<=(?:ss|sh|ch|x|z))es$|(?<=[^s])s$/, '')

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
  "doesn't": "don't",
  "isn't": 'am not',
  "hasn't": "haven't",
}
