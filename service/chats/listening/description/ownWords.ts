import { saidBack } from '../words/sentences'
import { isVerb, maybeThing, needsSubject, ownVerb } from './traits'

const adverbs =
  '(?:(?:\\w+ly|also|still|never|always|often|just|even|sometimes|not|now|then|ever|already|almost|rather|once|deep down) )*'

/** How others speak of somebody: as the subject, the object, and the owner. */
type Pronouns = readonly [string, string, string]
const he: Pronouns = ['he', 'him', 'his']
const she: Pronouns = ['she', 'her', 'her']
const they: Pronouns = ['they', 'them', 'their']

/**
 * A text about somebody in the first person, apart from most verbs. "You are a baker", "She is a baker" and "I am a baker" say
 * the same, but "You are her neighbour" is about somebody else.
 */
export function inOwnWords(text: string, gender?: string): string {
  const withYou = (words: string) => words.replaceAll("¤'s", 'your').replaceAll('¤', 'you')
  const pronouns = pronounsIn(text, gender)
  const own = text.replace(/\b(?:I'm|I am|my name is) @,?(?: and)? ?/gi, '')
  const speakers = `^\\W*you are @|@|\\bI\\b|\\bmy (?=\\w+ (?:\\w+ )?(?:is|are|was|has|had)\\b)|\\b(?:${pronouns.join('|')})\\b`
  const [speaker = ''] = new RegExp(speakers, 'i').exec(own) ?? []
  if (/^(?:i|my )$/i.test(speaker)) return withYou(own)
  // "You wake up in a castle" is about whoever reads that.
  if (/^\W*you/i.test(speaker) || (!speaker && /^\W*you(?: are|'re) (?:an?|the) /i.test(own)))
    return withYou(saidBack(own.replace(/you are @, /i, 'you are ')))
  return inFirstPerson(clearly(withYou(own), pronouns[0]), pronouns)
}

/** Of a man, "she" is somebody else, and "they" are others. Whom a text begins with, that one it is about. */
function pronounsIn(text: string, gender?: string): Pronouns {
  const [, start] = /^\W*(he|she|they)\b/i.exec(text) ?? []
  const known = { male: 'he', female: 'she' }[gender ?? '']
  const [first = 'they'] = /\b(?:he|him|his|she|her)\b/i.exec(text) ?? []
  const likeliest = (start ?? known ?? first).toLowerCase()
  return [he, she, they].find(pronouns => pronouns.includes(likeliest))!
}

/** After "His brother is ill", nobody knows who "he" is. */
function clearly(text: string, subject: string): string {
  const others =
    subject === 'he'
      ? 'father|dad|brother|son|uncle|grandfather|grandpa'
      : 'mother|mom|mum|sister|daughter|aunt|grandmother|grandma'
  const [ofThem, ofOther] = [`^ *${subject}\\b`, `^ *(?:his|her) (?:\\w+ )?(?:${others}|friend|boss)\\b`].map(
    start => new RegExp(start, 'i'),
  )
  let isOther = false
  return text.replace(/[^.!?\n]+[.!?]*/g, sentence => {
    const isUnclear = isOther && ofThem!.test(sentence)
    isOther = isUnclear || ofOther!.test(sentence)
    return isUnclear ? '' : sentence
  })
}

function inFirstPerson(text: string, [subject, object, owner]: Pronouns): string {
  const word = (words: string, after = '') => new RegExp(`(?<![\\p{L}'])(?:${words})(?!\\p{L})${after}`, 'giu')
  return (
    text
      // "My boyfriend, he calls me sweetie": whoever writes this is the one who reads the answers.
      .replace(word("I'm|I am"), 'you are')
      .replace(word('I was'), 'you were')
      .replace(word('I|me'), 'you')
      .replace(word('my'), 'your')
      .replace(/(?<=^|[.!?\n] ?)you (?:two|both)(?= )/gi, 'we')
      .replace(word(`(@|${subject})'(?:s|re)`, `(?= ${adverbs}(?:been|got|had)\\b)`), '$1 has')
      .replace(word(`${subject}'(?:s|re)`), `${subject} is`)
      .replace(/@'s(?= (?:an?|the|not|been|your|always|never|very|so|\w+ing)\b)/g, '@ is')
      .replace(/@'s(?= (?:to|and)\b|[^ ]|$)/g, 'mine')
      .replaceAll("@'s", 'my')
      .replace(/\byou and @/gi, 'you and I')
      .replace(new RegExp(`@(?= ${adverbs}([\\w']+))`, 'g'), (_, next: string) => (needsSubject(next) ? 'I' : 'me'))
      .replace(/(?<=^|[.!?\n] ?)@/g, 'I')
      .replaceAll('@', 'me')
      .replace(word(subject), 'I')
      .replace(word(`(?:${object}|${owner})sel(?:f|ves)`), 'myself')
      .replace(word(object, object === owner ? afterObject : ''), 'me')
      .replace(word(owner), 'my')
  )
}
/** Before these, "her" isn't the owner of something. */
const afterObject =
  '(?=[^ ]|$| (?:and|but|or|to|for|with|at|in|on|from|by|as|if|when|because|so|too|very|more|again|back|alone|away|up|down|out|off|into|about|every|all|since|until|while|after|before|through|than|like|that|the|an?|is|was|i|you|they|not|even|who|only|over|of|how|what|much|anymore|\\w+ly)\\b)'

/**
 * Makes the verbs after "I" agree with it. Each thing that somebody does becomes a sentence of its own, which answers other
 * questions: "I bakes and never sleeps" becomes "I bake" and "I never sleep".
 */
export const agreeing = (text: string): string[] =>
  text
    .replace(new RegExp(`\\bI (${adverbs})([\\w']+)`, 'g'), (_, how, verb) => `I ${how}${ownVerb(verb)}`)
    .replace(further, (all, joint, how, verb, next = '', at, whole) => {
      const clause = whole.slice(Math.max(0, whole.lastIndexOf('I ', at)), at)
      const isOfMe = clause.startsWith('I ') && (joint.startsWith(',') || !ofOthers.test(clause))
      const isThing = maybeThing(verb) && hasThings.test(clause) && !hasObject.test(next)
      const acts = isVerb(verb) || /^(?:is|has|was|does|\w+n't)$/.test(verb) || seldom.test(how)
      return isOfMe && acts && !isThing ? `. I ${how}${ownVerb(verb)}` : all
    })
    .split(/\. (?=I\b)/)
const further = new RegExp(`(,|,? (?:and|but|or|yet)) (${adverbs})([a-z]+(?:s|n't))(?![\\w'])(?=( \\S+)?)`, 'g')
const seldom = /^(?:also|never|always|often|sometimes|usually|rarely|barely|hardly|constantly) $/
/** From here on, verbs belong to somebody else. */
const ofOthers =
  /\b(?:who|whose|which|that|what|because|if|as|since|until|although|though|how|why|than|when|while) (?!I\b)/
const hasThings = /\b(?:(?:like|love|enjoy|hate|adore|prefer|collect|fear)s?|have|has)\b/
const hasObject = /^ (?:the|an?|my|your|you|too|to|in|at|as|with|alone|all|every|for|well|around|me)$/
