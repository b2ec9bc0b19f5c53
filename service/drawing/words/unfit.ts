import { pattern } from '../../chats/listening/words/pattern'

const child = '(?:child|children|kids?|bab(?:y|ies)|toddlers?|infants?|teen(?:age|ager)?s?)'
const ofChildren = new RegExp(
  String.raw`\b(?:${child}|a minor|minors|school ?(?:girl|boy)s?|little (?:girl|boy)s?|(?:1[0-7]|\d)[- ]?years?[- ]?old)\b`,
  'i',
)
/** Children who aren't in the picture themselves: "a woman who loves children", "a children's doctor in baby blue". */
const elsewhere = new RegExp(
  [
    String.raw`\b(?:love|like|hate|adore|help|protect|raise|save|entertain|want|miss|teach|look after|care for)(?:e?s|ing)? (?:[\w']+ ){0,2}${child}\b`,
    String.raw`\b(?:looks|looking) after (?:[\w']+ ){0,2}${child}\b`,
    String.raw`\b(?:cares|caring) for (?:[\w']+ ){0,2}${child}\b`,
    String.raw`\b(?:good|great|kind|works?|working) (?:with|to) ${child}\b`,
    String.raw`\b(?:mother|father|mum|mom|dad|parent|teacher|nurse|doctor|nanny|friend|hero) (?:of|for|to) (?:[\w']+ ){0,2}${child}\b`,
    String.raw`\b${child}(?:'s|s')? (?:doctor|nurse|books?|author|writer|teacher|psychologist|therapist|entertainer|face|faced|blue|pink)\b`,
  ].join('|'),
  'gi',
)
const ofNakedness = pattern('i')`
  \b(?:
    naked(?! eye)|nude(?! (?:lipstick|colou?r|tones?|heels))|nudity|topless|undress(?:ed|ing)|unclothed|
    without (?:any )?clothes|nsfw|porn\w*|erotic\w*|genitals?|nipples?|penis|vagina
  )\b
`

/** Nobody is drawn as a child or naked, whoever draws. */
export const showsChild = (text: string): boolean => ofChildren.test(text.replace(elsewhere, ''))
export const showsNakedness = (text: string): boolean => ofNakedness.test(text)
