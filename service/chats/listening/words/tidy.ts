import { cached } from './cached'
import { inEnglish } from './inEnglish'
import { isKnown, rankOf } from './vectors'
import { isName, maybeName } from './words'

/** Abbreviations that people type. `_` stands for nothing. */
const shortForms = table(`
im iam: I am | ive: I have | youre uare: you are | youve uve: you have | youll: you will | hes: he is | shes: she is | theyre: they are
theres: there is | thats: that is | whats: what is | whos: who is | wheres: where is | hows: how is | whens: when is | lets: let us
weve: we have | theyve: they have | itll: it will | hed: he would | theyd: they would | wont: will not | cant: can not | aint: is not | dont: do not
u yu ya: you | r: are | n: and | w wi: with | b4: before | bc bcs cuz cos coz bcoz: because | abt: about | tho tho'': though | thru: through
smth smthn sth smthing: something | sm1 some1: someone | ppl: people | tmrw tmr tmw tomoz 2moro: tomorrow | tonite 2nite: tonight | rn: right now
thx ty tysm tnx ta: thanks | ily ilysm: I love you | pls plz pl: please | msg: message | txt: text | yr yrs: years | hrs: hours | mins: minutes | bday: birthday
gf: girlfriend | bf: boyfriend | bff bestie: best friend | uni: university | infront: in front | alot: a lot | gonna gonny: going to | wanna: want to
gotta: have to | gimme: give me | lemme: let me | kinda: kind of | sorta: sort of | dunno idk: I do not know | idc: I do not care | ik: I know
wdym: what do you mean | hbu wbu: how about you | wyd: what are you doing | gtg g2g: I have to go | brb: be right back | np: no problem | jk: just kidding
lol lmao lmfao rofl hahaha hehe: haha | k kk okay: ok | yh yeh yea yep yup aye yess: yes | nah naw nope: no | tbh ngl imo imho fr btw lowkey obvs obv: _
cya: see you | heyy heya hiya hii heyo yo: hey | gn: good night | nite: night | shd: should | wd: would | cd: could | l8r: later | ttyl: talk to you later | nvm: never mind | ofc: of course | omw: on my way | rly: really | srsly: seriously
teh: the | adn: and | prolly: probably | def: definitely | ikr: I know | cba: can not be bothered | hw: homework | m8: mate | luv: love | gr8: great | smh tbf iirc innit fam bruh: _
ma: my | ye: you | tae: to | wis: was | whit: what | dae: do | aff: off | mair: more
`)
/** "Don't", "havent" */
export const not = /^(do|did|does|is|are|was|were|have|has|had|could|would|should|must|need)n'?t$/
const hasDone = /^(been|got|gone|had|done|lost|left|never)$/
/** Words that are only abbreviations before certain others. */
const maybeShort: Record<string, (next: string, before: string) => string> = {
  ur: next =>
    /^(an?|the|so|not|too|very|just|literally|alright|better|weird|funny|my|all|still|\w+ing)$/.test(next)
      ? 'you are'
      : 'your',
  its: next => (/^(own|name|way|head|place)$/.test(next) ? 'its' : hasDone.test(next) ? 'it has' : 'it is'),
  ill: next =>
    /^(be|do|go|have|try|take|never|just|tell|see|get|come|make|ask|think|call|let|say|give|put|wait)$/.test(next)
      ? 'I will'
      : 'ill',
  id: next =>
    /^(be|like|love|say|rather|go|have|never|take|put|want|work|give|do|forgive|come|call|try|help|tell|make|get|write|bring|visit|think|still|always|just|probably)$/.test(
      next,
    )
      ? 'I would'
      : 'id',
  names: (next, before) => (/^(his|her|my|the|its|their)$/.test(before) && next ? 'name is' : 'names'),
  hes: next => (hasDone.test(next) ? 'he has' : 'he is'),
  shes: next => (hasDone.test(next) ? 'she has' : 'she is'),
  were: (next, before) => (!before && /ing$/.test(next) ? 'we are' : 'were'),
  cause: (next, before) =>
    before && /^(i|im|ive|he|hes|she|shes|it|its|they|theyre|we|were|you|my|the|there|nobody)$/.test(next)
      ? 'because'
      : 'cause',
  2: next => (/^(you|u|be|do|go|me|my|the|get|see|say|die|live|sleep)$/.test(next) ? 'to' : '2'),
}
/** Typos are only corrected to very common words. */
const wellKnown = 6000
/** Longer words are never typos of common ones. */
const longestTypo = 16
const letters = 'abcdefghijklmnopqrstuvwxyz'

/** Of a long text, use the beginning and the end. */
const firstLetters = 500
const lastLetters = 200

/** Cleans up a message: full words, few typos, and names with capitals. */
export const tidy = cached((text): string => {
  let before = ''
  const isLong = text.length > firstLetters + lastLetters
  const short = isLong ? `${text.slice(0, firstLetters)}\n${text.slice(-lastLetters)}` : text
  const words = inEnglish(short)
    .replaceAll('’', "'")
    .replace(/\b(mrs?|ms|dr|st)\. /gi, '$1 ')
    .replace(/\bi'?m\b/gi, 'I am')
  const tidied = words.replace(/[\p{L}\p{N}]+(?:'\p{L}+)*/gu, (word, at: number) => {
    const end = at + word.length
    // "R.K." are initials, and "r" means "are".
    if (/^\p{Lu}$/u.test(word) && (words[at - 1] === '.' || /^\.\p{Lu}/u.test(words.slice(end)))) return word
    const next = /^\W*([\p{L}\p{N}']+)/u.exec(words.slice(end, end + 30))?.[1]?.toLowerCase() ?? ''
    const starts = !at || /[.!?\n*,]\s*$/.test(words.slice(Math.max(0, at - 5), at))
    const whole = unfolded(word, next, starts ? '' : before)
    const last = before
    const isOwn = /^(called|named)$/.test(before) || (/ is$/.test(before) && /^name/.test(before))
    before = isOwn
      ? ''
      : /^(name|names) is$/.test(whole) || (whole === 'is' && before === 'name')
        ? 'name is'
        : whole.toLowerCase()
    const isNew =
      isOwn &&
      !/^(a|an|the|after|by|my|your|his|in|it|me|you|us|him|her|them|not|that|this|what|on|to|at|for|out|off|up|back|and|because|when|today|yesterday|again|every|last)$/.test(
        whole,
      )
    const isPet = pets.test(last) && acts.test(next) && !acts.test(whole) && !between.test(whole)
    const isSomebody = /^(am|is)$/.test(last) && !next && maybeName(whole)
    return isNew || isPet || isSomebody || isName(whole) ? upper(whole) : whole
  })
  return tidied
    .replace(/ ?_(?= |\W|$)/g, '')
    .replace(/\bi\b(?=['’ ,.!?]|$)/g, 'I')
    .trim()
})

/** "My dog biscuit ate a sock": the word between an animal and a verb is its name. */
const pets = /^(dog|cat|puppy|kitten|rabbit|hamster|parrot|horse|bunny)$/
const acts = /^(is|was|has|had|ate|eats|got|loves|likes|hates|keeps|wants|ran|died|\w{2,}ed)$/
const between = /^(who|which|that|and|also|just|always|never|still|really|only|once|food|\w+ly)$/

export const upper = (text: string): string => text.replace(/^./u, first => first.toUpperCase())

function unfolded(word: string, next: string, before: string): string {
  const small = word.toLowerCase()
  const isLoud = (word.length > 1 || (word === 'A' && before)) && word === word.toUpperCase() && /\p{L}/u.test(word)
  const plain = isLoud ? small : word
  const [, owner] = /^(\w+)'s$/.exec(small) ?? []
  if (owner && shortForms[owner]) return `${shortForms[owner]}'s`
  const [, verb] = not.exec(small) ?? []
  if (verb) return `${verb} not`
  const known = maybeShort[small]?.(next, before) ?? shortForms[small]
  if (known) return known
  if (word.includes("'") || /\d/.test(word) || isKnown(small)) return plain
  const calm = small.replace(/(\p{L})\1{2,}/gu, '$1$1')
  const calmer = small.replace(/(\p{L})\1+/gu, '$1')
  if (calm !== small)
    return (
      [calm, calmer].map(form => shortForms[form] ?? form).find(form => isKnown(form.split(' ')[0]!.toLowerCase())) ??
      calm
    )
  // A capital within a sentence marks a name, and names can be spelt in any way.
  const isOwn = /^\p{Lu}/u.test(plain) || isName(small) || /^(street|road|lane|square)$/.test(next)
  return isOwn || small.length < 4 || small.length > longestTypo ? plain : mended(small)
}

/** Finds the most common word that is one typo away: two letters swapped, or one too many, missing or wrong. */
function mended(word: string): string {
  let best = word
  let rank = 5 * wellKnown
  const consider = (form: string) => {
    if (rankOf(form) < rank) [best, rank] = [form, rankOf(form)]
  }
  if (word.endsWith('in')) consider(`${word}g`)
  for (let i = 1; i < word.length; i++) consider(word.slice(0, i - 1) + word[i]! + word[i - 1]! + word.slice(i + 1))
  if (best !== word || word.length < 6) return best
  rank = wellKnown
  for (let i = 0; i <= word.length; i++) {
    const [before, from, after] = [word.slice(0, i), word.slice(i), word.slice(i + 1)]
    consider(before + after)
    for (const letter of letters) {
      consider(before + letter + from)
      if (isSlip(word[i] ?? '', letter)) consider(before + letter + after)
    }
  }
  return best
}

const keys = ['aeiouy', 'qwertyuiop', 'asdfghjkl', 'zxcvbnm']
/** Whether one letter is easily typed for another: a vowel for a vowel, or the key beside it. */
const isSlip = (a: string, b: string) =>
  keys.some((row, i) => row.includes(a) && row.includes(b) && (!i || Math.abs(row.indexOf(a) - row.indexOf(b)) === 1))

function table(text: string): Record<string, string> {
  const entries = text
    .trim()
    .split(/[|\n]/)
    .flatMap(part => {
      const [forms = '', whole = ''] = part.trim().split(': ')
      return forms.split(' ').map(form => [form, whole])
    })
  return Object.fromEntries(entries)
}
