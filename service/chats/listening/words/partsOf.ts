import { cached } from './cached'

/** A long message in parts that can be read one by one, each ending with a sentence, or else with a clause or a word. */
export const partsOf = cached((message): string[] =>
  message.length <= whole
    ? [message]
    : (message.match(parts) ?? []).map(part => part.replace(joint, '').trim()).filter(Boolean),
)
/** What joins a clause to the one before it. */
const joint = /^,? (?:and|but|so|because|then) /
const whole = 200
const parts =
  /.{1,120}(?:[.!?…]["')”]*(?=\s)|\n|$)|.{20,120}(?=,? (?:and|but|so|because|then) )|.{20,120}(?=,? )|.{1,120}/gsu
