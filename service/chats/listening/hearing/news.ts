import { plain } from '../words/words'

/** These turn good news into bad news: "Everybody got a prize except me." */
const spoilt =
  /\b(not|never|nobody|nearly|almost|except|without|instead|(somebody|anybody) else|failed|cancelled|burnt|broke|dropped|ruined|spilled|forgot|unfair|jealous|hate|sad|alone)\b/
/** These mean that it isn't news yet. */
const uncertain = /\b(if|wish|should|could|would|might|maybe|perhaps)\b/
/** Good news contains at least one of these. */
const bright =
  /!|\b(finally|at last|yay|happy|glad|great|good|won|passed|love|loved|best|excited|wonderful|proud|lovely|perfect|thrilled|amazing|relieved|better|worked|first time|new)\b|[\u{1F389}\u{1F60A}\u{1F970}\u{1F601}\u{1F942}\u2764]/u

/** Bad news usually contains one of these. */
const dark =
  /\b(hit by|war|another (man|woman)|lost|lose|losing|ill|sick|hurts?|pain|cr(y|ies|ied|ying)|tears|sad|bad|badly|worse|worst|wrong|awful|terribl[ey]|horrible|angry|mad|shout\w*|yell\w*|afraid|scared|fear|frightened|worr(y|ied)|nervous|panic\w*|di(ed|es|e|ying)|dead|death|funeral|hospital|accident|tired|exhausted|stress\w*|stuck|late|miss(ed|ing)?|stupid|idiot|useless|fired|redundant|debts?|broken|stole|stolen|left me|leaving|gone|divorce\w*|lonely|empty|hard|difficult|too much|cannot|can not|no one|sorry|ashamed|guilty|fault|mistake|fight|argu\w+|quarrel\w*|a (big |huge )?row|ignor\w+|laughed at|mean to|unfair|poor|weak|blood|bleed\w*|fell|burn\w*|leak\w*|flood\w*)\b/

/** "I cannot believe it" usually refers to good news. */
const newsIn = (text: string) => plain(text).replace(/\bcan not (believe|wait)\b/, '')

export const isSpoilt = (text: string): boolean => spoilt.test(newsIn(text))
export const isClouded = (text: string): boolean => isSpoilt(text) || uncertain.test(newsIn(text))
export const isDark = (text: string): boolean => dark.test(newsIn(text))
export const isBright = (text: string): boolean => bright.test(text)
