/** A word that tells what a question or a sentence is about. */
export const telling = (word: string): boolean => word.length > 2 && !smallWords.has(word)

/** "Do you want to play?" isn't about what has happened. */
export const ofListener =
  /(?<!\b(?:who|what|where|how|why) )\b(?:do|can|could|will|would|are) you\b(?! (?:know|tell|explain))/i

/** In questions, these words say nothing about what is asked. */
const smallWords = new Set(
  `
  who what why how where when which did does are was were has have you your she her him his they that this there
  then just even really know mean tell think get got want say said thing about with and but for not one all can
  will would should happen see look going now here from only some any ever still wait omg ask night day time
  people never always need love like name names guy everybody nobody somebody anything nothing come make take
  after before because back away over out off into too much many long ago way side two gets hey yes please ok okay
  lol wtf hell god hear heard feel
  `.split(/\s+/),
)
