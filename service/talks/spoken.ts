import { escaped } from '../../src/common/escaped'

/**
 * Streams what a language model lets the character say, sentence by sentence, so that nobody reads half of one if it breaks
 * off. Leaves out names before the lines. Where it goes on to speak for the user, the answer ends.
 */
export async function* spoken(answer: AsyncIterable<string>, name: string, userName: string): AsyncGenerator<string> {
  const [own, theirs] = [
    [name, name.split(' ')[0]!],
    [userName, 'User'],
  ]
  const ownName = new RegExp(`^${label(own)}(?:[*_]+(?=\\s))?[^\\S\\n]*`, 'gim')
  // Some models first repeat what the user has said.
  const repeated = new RegExp(`^(?:${label(theirs)}.*\\s*)+`, 'i')
  const invented = new RegExp(`\\s*^${label(theirs)}`, 'im')
  const read = (text: string) => text.replace(ownName, '').trimStart().replace(repeated, '').split(invented)
  let text = ''
  let passed = 0
  for await (const piece of answer) {
    text += piece
    const [said = '', ...rest] = read(withoutOpenLine(sentences.exec(text)?.[0] ?? '', [...own, ...theirs]))
    if (said.length > passed) yield said.slice(passed)
    passed = Math.max(passed, said.length)
    if (rest.length) return
  }
  const last = read(text)[0]!.trimEnd().slice(passed)
  if (last) yield last
}

/** Whole sentences and lines. Actions between asterisks stay whole, too. */
const sentences = /^(?:[^*]|\*[^*]*\*)*(?:(?<=[.!?…؟।]["'”’»)*_]{0,4})(?=\s)|(?<=[。！？][」』”）]*)|(?=\n))/

const label = (names: string[]) => `[ *_]*(?:${names.map(escaped).join('|')})[ *_]*:`

/** Leaves out the last line as long as it may begin with a name. */
function withoutOpenLine(text: string, names: string[]): string {
  const start = text.lastIndexOf('\n') + 1
  const begun = lettersOf(text.slice(start))
  return names.some(name => lettersOf(`${name}:`).startsWith(begun)) ? text.slice(0, start).trimEnd() : text
}
const lettersOf = (text: string) => text.replace(/[\s*_]/g, '').toLowerCase()
