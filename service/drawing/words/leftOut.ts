import { wordsIn } from './describe'
import { besides, poseIn } from './photoFor'

/** Words that a picture doesn't have to show. */
const plain = new Set(
  `a about above across after again against ago all almost alone along already also always am an and another any anybody anyone
  anything anyway are around as ask at away back be because been before behind being below beside besides best better between
  big bit both bring but by bye came can cause certain clear come coming could cute did different do does doing done dont down
  during each either else enjoy enjoying enough especially even ever every everybody everyone everything exactly eyes face far
  favorite favourite feel feeling few find first for from front full fully fun funny gave get getting give giving go goes going
  gone good got great guy had half hand hands has have having he hello her here hers herself hey hi high him himself his hold
  holding holds how i if im image in inside instead into is it its just keep kind know large last later least left less let lets
  like little long look looking looks lot lots love lovely made make makes making many matter may maybe me mean middle might mine
  moment more most much must my myself near nearby never new next nice no nobody not nothing now of off often oh ok okay old on
  once one only onto open or other our out over own perfect perhaps person photo photograph photos pic pics picture pictures place
  playing please pose poses posing pretty put quality quite rather really relaxed relaxing right same say see selfie selfies send
  she shot should show showing side simply since small snap snapshot so some somebody someone something sometimes somewhere soon
  special still stuff style such suit sure surprise take taken takes taking than thank thanks that the their them themselves then
  there these they thing things think this those though through time to today together told tonight too took top toward towards
  trying two u under until up upon ur us use usual very via view visible wait want wanted was watching way we wear wearing wears
  well were what whatever when where wherever which while who whole whom whose why will wish with within without wonderful would
  wow yes yet you your yours yourself during early late day days evening afternoon weekend yesterday morning hour minute week
  background foreground camera viewer towards directly slightly softly gently happily proudly amazing awesome beautiful gorgeous
  hot sexy cool eating eat eats drinking drink drinks says saying said celebrating having shows sweet best-looking dressed outfit clothes clothing casual colourful colorful color colour weather outside outdoors
  indoors home turn turns turning window windows water sits stands`
    .split(/\s+/)
    .filter(Boolean),
)

const mostThings = 3

/**
 * What a wish for a photo names and the studio doesn't draw, in the user's words. `names` are those that anybody may use for
 * whoever is in the picture.
 */
export function leftOut(wish: string, names: string): string[] {
  const { others, rest } = besides(withDoings(wish, names))
  const things = others.map(words => words.toLowerCase().replace(/^(with|and) /, ''))
  return [...new Set([...things, ...unknownIn(rest, names)])].slice(0, mostThings)
}

/** "She rides and jumps" is about riding and jumping. */
function withDoings(wish: string, names: string): string {
  const people = ['she', 'he', 'who', ...names.split(/[^\p{L}]+/u).filter(Boolean)].join('|')
  const begins = new RegExp(`(?<=^\\W{0,3}|\\b(?:${people}) )\\p{L}+[^\\P{L}s]s(?= |$)`, 'giu')
  const goesOn =
    /(?<=\b(?:and|then) )\p{L}+[^\P{L}s]s(?= (?:an?|the|to|in|into|on|at|up|down|over|me|you|him|her)\b|$)/giu
  return wish.search(begins) < 0 ? wish : wish.replace(begins, doing).replace(goesOn, doing)
}

/** "Rides" is "riding", and "runs" is "running". What the studio knows stays as it is. */
function doing(verb: string): string {
  if (poseIn(verb) || plain.has(verb.toLowerCase())) return verb
  const stem = verb.replace(/ies$/, 'y').replace(/(?<=ss|sh|ch|x)es$|s$/, '')
  const isMute = /[^e]e$/.test(stem)
  return `${isMute ? stem.slice(0, -1) : stem.replace(/^([^aeiou]*[aeiou])([^aeiouwxy])$/, '$1$2$2')}ing`
}

/** Words that say nothing to the studio. */
export function unknownIn(text: string, names: string): string[] {
  const called = new Set(names.toLowerCase().split(/[^\p{L}]+/u))
  const things: string[] = []
  let goesOn = false
  for (const { words, isKnown } of wordsIn(text.replaceAll(',', ' and '))) {
    const isLeftOut = !isKnown && !plain.has(words) && !called.has(words) && !/^\d+$/.test(words)
    if (isLeftOut && goesOn) things.push(`${things.pop()} ${words}`)
    else if (isLeftOut) things.push(words)
    goesOn = isLeftOut
  }
  return things
}
