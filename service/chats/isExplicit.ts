import { pattern } from './listening/words/pattern'

const words = pattern('i')`
  \b(
    naked|nude|undress\w*|orgasm\w*|moan(s|ed|ing)?|aroused?|erection|penis|cock|vagina|pussy|clit\w*|nipples?|
    breasts?|genitals?|thrust(s|ing)? into|fuck(s|ed|ing)? (me|you|him|her)|make love|made love
  )\b
`

/** What a language model says that not everybody wants to read. */
export const isExplicit = (text: string): boolean => words.test(text)
