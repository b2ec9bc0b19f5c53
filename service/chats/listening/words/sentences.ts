import { pattern } from './pattern'
import { isKnown, isRare } from './vectors'
import { isName, plain, sortsOf } from './words'

/** The spoken sentences, without actions. Many people end them with a picture. */
export const sentencesOf = (text: string): string[] =>
  inOneLine(withoutQuoted(text))
    .replace(/(?<!\S)\*[^*]*\*?|\booc\b|[()[\]"]/g, ' ')
    .replace(/\p{Extended_Pictographic}[\u200d\ufe0f\p{Emoji_Modifier}]*/gu, '\n')
    .replace(/ {2,}/g, ' ')
    .match(/(?:[^.!?\n]|[.](?=\S))+[.!?…]*/g)
    ?.map(sentence => sentence.replace(/^[^\p{L}\p{N}]+/u, '').trim())
    .filter((sentence, _, all) => /\p{L}|\d\d/u.test(sentence) || (all.length === 1 && /\d/.test(sentence))) ?? []

/** "1. milk 2. eggs" is "milk, eggs": the numbers end no sentences. */
const inOneLine = (text: string): string =>
  /(?<!\S)1[.)] .{1,200}?\s2[.)] /s.test(text)
    ? text.replace(/[\s,;]*(?<!\S)\d\d?[.)] +/g, ', ').replace(/^, |(?<=:), /g, ' ')
    : text

/** A question in quotation marks isn't asked: He wrote "Who are you?" */
const withoutQuoted = (text: string): string =>
  /\?["”]/.test(text) ? text.replace(/(?<=\w[,:]? ["“][^"“”?]{1,80})\?(?=["”])/g, '') : text

/** Filler at the beginning of a message: "ok wait so". */
const opening = pattern('i')`
  ^(?:
    (?:
      and|but|so|well|ok|oh|hey|hi|then|now|also|anyway|by the way|please|just|yeah|yes|no|aw|um|uh|hm+|haha|ha|omg|
      mate|bro|dude|wait|right|alright|all right|okay|actually|listen
    )[ ,]+(?=\S+ \S)
  )*
`
/** "Could you tell me a joke" means "Tell me a joke". */
const politely =
  /^(?:can|could|would|will) you (?:please )?(?=(?:tell|teach|explain|give|read|write|say|sing|show|help|describe|ask)\b)/i
export const withoutOpening = (sentence: string): string => sentence.replace(opening, '').replace(politely, '')

/** Whether this is a question, or a request that is answered like one. */
export function isQuestion(sentence: string): boolean {
  const words = plain(sentence).replace(opening, '')
  // "What if they laugh?" is a worry.
  if (/^what if (?!(that|this|it) )/.test(words)) return false
  // "I think I like him??" isn't a question.
  const isUnsure =
    /^(i|we) (think|guess|feel|like|love|just|had|ate|saw|got|kind of)\b(?!.*\b(who|what|where|when|why|how|which)\b)/.test(
      words,
    )
  return (
    (/\?\s*$/.test(sentence) && !isUnsure) ||
    /^(?!(?:i|we|he|she|it|they|my) )(\S+ ){1,5}or( \S+){1,5}$/.test(words) ||
    /^if you (could|had|were)\b.*\b(what|who|where|which|how)\b/.test(words) ||
    /^((in|on|at|by|to|from|for|with|since|until) )?(what|who|whom|whose|which|when|where|why|how) (?!a |an |about that$)\w+/.test(
      words,
    ) ||
    asksYesOrNo.test(words) ||
    /^(\S+ ){0,2}\S+, (what|where|when(?! i )|how|why)( (?!a )\w+)? (is|are|was|were|do|does|did|have|has|had|am|can|would|should|will)\b/.test(
      words,
    ) ||
    /^(have|may) (you|i|we|they)\b|^d'you\b|^(what )?if (that|it|this) (does not|did not|fails|goes wrong)\b/.test(
      words,
    ) ||
    /^(?!.*\b(know|see|tell|remember|forgot|wonder|sure|asked|say)\b)(?:\S+ ){1,4}(what|who|where|when|how|why|which) (is|are|was|were|do|does|did|have|has|am|can|would|should)\b/.test(
      words,
    ) ||
    /, (what|how|why) (is|are|was|will|do|did|does|can|should|would)\b|\bto know (who|what|where|when|which|how|why)\b/.test(
      words,
    ) ||
    /^(tell|show|teach|give|sing|ask|describe|say|remind|write|read|help|explain|rate|quiz|wish)\b/.test(words)
  )
}
const asksYesOrNo = pattern()`
  ^(do|did|does|are|is|was|were|has|can|could|will|would|shall|should|am) (?!
    (
      not(?! (you|your|i|we|they|he|she|it|that|the|there)\b)|a|an|at|in|on|so|very|just|to|been|one|two|never|
      always|too|(it|that|this) (in|on|at|by|with|for|when|while|again|myself|once|yesterday|last)
    )\b
  )\w+
`

/** "Keep your eyes shut": only who hears it is meant. */
export const isWish = (sentence: string): boolean => wishes.test(withoutOpening(sentence))
const wishes = pattern('i')`
  ^(?!.*\b(?:every|most|all) (?:night|day|evening|morning|week)s?\b)
  (?:(?:please|just|only|then|always|never|go on|and) )*
  (?:
    (?:do not|don't)(?! (?:think|know|like|feel|want|remember|care|get|have|need|sleep|see|even|really)\b)|let|
    break|blow|breathe|bring|call|close|come|count|describe|fetch|follow|forget|give|go|guess|have an?|hold|imagine|
    keep|leave|listen|look|mind|open|pass|pick|pray|promise|put|read|remember|save|say|send|show|sing|sit|speak|
    stand|stay|stop|take|tell|trust|try|turn|wait|wake|watch|wear|write
  )\b
`

/** "Thank you", "Never mind", "Good night": said to be polite. */
export const isCourtesy = (sentence: string): boolean => courtesies.test(withoutOpening(sentence))
const courtesies =
  /^(?:enjoy|excuse|forgive|never mind|thanks|thank you|wish me|hello|bye|kisses|hugs|good (?:night|evening|morning|day|luck)|cheers)\b/i

/** Dictated or hasty text without punctuation: "I have a cat his name is Rex he is six". */
const runOn = pattern()`
  (?<=\S+ \S+)(?<! (?:
    if|when|because|that|what|who|whom|how|where|why|thinks?|thought|knows?|knew|say|said|says|hopes?|hoped|feels?|
    felt|guess|bet|mean|means|told|asked|like|and|but|or|while|until|till|til|before|after|since|wish|sure|glad|her|
    him|me|them|as|than|whether|unless|do|does|did|is|was|are|were|am|so|then|now|everything|all|thing|way|time|one
  )) (?=
    (?:he|she|they|I|his name|her name|their names?) (?:
      am|is|are|has|have|was|work|works|live|lives|likes?|loves?|hates?|eats?|calls?
    )\b
  )
`

/** Words before what somebody has to say. */
export const fillers =
  'and|but|so|well|oh|yes|yeah|yep|no(?=,)|nah|hm+|haha|lol|hey|hi|hello|actually|honestly|also|because|btw|by the way'
const startsWithFillers = new RegExp(`^(?:(?:${fillers}|today)[ ,]+)+(?=\\w+ )`, 'i')

/** The parts of a sentence that can stand alone. */
export const clausesOf = (sentence: string): string[] =>
  sentence
    .replace(/[.!?…]+$/, '')
    .replace(runOn, ', ')
    .split(
      /[;:](?!\d)|,? (?:but|although) (?=(?:i|my|we|our|he|she|it|they|the)\b)|(?<=(?:\S+ ){3}\S+),? and (?=(?:i|he|she|it|we|they|my|our|his|her)\b)|, (?=(?:i|he|she|it|we|they|my|our|his|her|which)\b)/i,
    )
    .map(clause =>
      clause
        .trim()
        .replace(/[ ,]+(?:haha)?$/i, '')
        .replace(startsWithFillers, ''),
    )
    .filter(Boolean)

/** "Came off a night shift" becomes "I came off a night shift". */
export const withSubject = (clause: string): string =>
  clause.replace(withoutSubject, words => `I ${words.toLowerCase()}`)
const withoutSubject =
  /^(just )?(came|got|went|lost|made|found|had|broke|fell|met|bought|slept|ate|saw|work|live|hate|love|like(?! (?:my|your|an?|the|he|she|it|i|we|they)\b)|can|could|did|do|will)\b/i

const otherPerson: Record<string, string> = {
  i: 'you',
  me: 'you',
  my: 'your',
  mine: 'yours',
  myself: 'yourself',
  we: 'you',
  us: 'you',
  our: 'your',
  ours: 'yours',
  ourselves: 'yourselves',
  your: 'my',
  yours: 'mine',
  yourself: 'myself',
}
const verbs: Record<string, string> = { "'m": ' are', "'re": ' are', "'ve": ' have', "'ll": ' will', "'d": ' would' }

/** Puts the user's words in the second person: "I sold my boat" becomes "you sold your boat". */
export function saidBack(clause: string): string {
  const turned = clause
    .replaceAll('’', "'")
    .replace(isHad, '$1 had ')
    .replace(
      /\bme (?=mum|mam|dad|da|gran|nan|nana|wrist|mate|mates|head|back|own|wife|husband|son|daughter|brother|sister|house|car|dog|cat)\b/gi,
      'my ',
    )
    .replace(/\b(i|we)('m|'re|'ve|'ll|'d)\b/gi, (_, who: string, verb: string) => who + verbs[verb.toLowerCase()])
    .replace(/\bim\b/gi, 'I are')
    // A salt mine is nobody's.
    .replace(/(?<=\b(?:an?|the|this|that|old|salt|coal|gold|silver|copper|iron|tin|land|diamond) )mine\b/gi, '$&~')
    .replace(/\bi( \w+ly| also| still| just)? am\b/gi, 'I$1 are')
    .replace(/\bi( \w+ly| also| still| just)? was\b/gi, 'I$1 were')
    .replace(/\bare you\b/gi, 'am I~')
    .replace(/\byou are\b|\byou're\b/gi, 'I~am')
    .replace(
      /\b(to|for|with|at|about|of|from|thank|told|tell|asked|ask|show|give|gave|offer|bring|brought|send|sent|owe|promise|promised|teach|lend|meet|visit|see|saw|love|miss|hear) you\b/gi,
      '$1 me~',
    )
    .replace(/(?<=\w )you(?=$|[,.]| (at|in|on|for|to|with|about|and|or|so|too|very|more|today|now|again)\b)/gi, 'me~')
    .replace(/\byou\b/gi, 'I~')
    .replace(
      /(?<!\b(?:an|letter) )\b(i|me|my|mine|myself|we|us|our|ours|ourselves|your|yours|yourself)\b(?!~)/gi,
      word => otherPerson[word.toLowerCase()]!,
    )
    .replaceAll('~am', ' am')
    .replaceAll('~', '')
  // Only names keep their capital.
  return turned.replace(/^(?!I\b)\p{Lu}\p{Ll}*/u, word => {
    const small = word.toLowerCase()
    const isOwn = isName(small) || !isKnown(small) || (isRare(small) && sortsOf(small).includes('forename'))
    return word !== 'A' && isOwn ? word : small
  })
}
/** "I'd" is "I had" here. */
const isHad = pattern('gi')`
  \b(i|we)'d (?=
    (?:(?:never|only|just|already|always) )?(?:
      been|had|got|gone|done|made|said|told|lost|left|kept|met|felt|come|won|read|put|bought|thought|brought|found|
      slept|known|\w{2,}(?:ed|en|wn)
    )\b
  )
`

const isCommon = (word: string) => isKnown(word.toLowerCase()) && !isRare(word)

/** The name that somebody gives for themselves. */
export const nameIn = (said: string): string | undefined =>
  sentencesOf(said)
    .map(sentence => nameInSentence(withoutOpening(sentence)))
    .find(Boolean)

/** "My name is not Mei, I am called Linh" */
const denied = /\b(?:my name is|I am(?: called)?) not \p{L}+,? (?=(?:I am|my name|call me)\b)/iu

function nameInSentence(sentence: string): string | undefined {
  const said = sentence.replace(denied, '')
  const [, name] =
    beforeName.exec(said) ??
    /(?:\bI am called|^(?:(?:hi|hello|hey|well|oh|ok|so|and|yes|no|good|evening|morning|day|there|by the way)[, ]+)*I am|^(?:it is|this is)(?: me,?)?) (?!I\b)(\p{Lu}[\p{L}'-]+)/u.exec(
      said,
    ) ??
    /^[Ii]t's (\p{Lu}\p{L}+),? (?:by the way|btw)\b/u.exec(said) ??
    []
  // "My name is hard to pronounce" tells none.
  const isWord = !/^\p{Lu}/u.test(name ?? '') && !isName((name ?? '').toLowerCase()) && isCommon(name ?? '')
  return name && !isWord && !sortsOf(name.toLowerCase()).some(sort => /language|country|weekday/.test(sort))
    ? name.replace(/^./u, first => first.toUpperCase())
    : undefined
}
/** "Call me please" asks for a call. */
const beforeName = pattern('iu')`
  (?:
    \bmy name is|\bmy name's|^(?:the )?name(?:'s| is)|
    (?<!\b(?:not|never) )\bcall me(?! (?:please|asap|crazy|soon|to(?:day|night|morrow)|(?:any|some)\w*)\b)
  ) (?:(?:actually|really|still|also|just|only|now|not \p{L}+,? (?:but|it is|it's)) )*([\p{L}'-]+)
`
