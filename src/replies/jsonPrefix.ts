interface JsonPrefix {
  value: unknown
  /** The object or list that contains the unfinished text, if any. */
  unfinished: unknown
}

/** Matches a string (with its closing quote captured separately), a punctuation mark, a number or a word. */
const tokens = /"[^"\\]*(?:\\.[^"\\]*)*("|\\?$)|[{}[\],:]|[^\s"{}[\],:]+/gs
/** Matches a string up to its last complete character, as an escape or surrogate pair may be cut off. */
const wholeCharacters = /^"[^\\]*(?:\\(?:ud[89ab]..\\u[\da-f]{4}|u(?!d[89ab])[\da-f]{4}|[^u])[^\\]*)*/is

/**
 * Parses JSON that is still being written. An unfinished string counts up to its last character; keys without a value
 * and unfinished numbers are ignored. Returns null if there is nothing to read or it isn't JSON.
 */
export function readJsonPrefix(text: string): JsonPrefix | null {
  const closing: string[] = []
  let last = ''
  /** The text up to the last point where it could be closed. */
  let readable = ''
  let open = false
  for (const { 0: token, 1: quote, index } of text.matchAll(tokens)) {
    const end = index + token.length
    const isKey = closing.at(-1) === '}' && last !== ':'
    last = token
    if (token === '{') closing.push('}')
    else if (token === '[') closing.push(']')
    else if (token === '}' || token === ']') closing.pop()
    else if (token === ',' || token === ':' || isKey) continue
    else if (quote !== undefined && quote !== '"') {
      open = true
      readable = `${text.slice(0, index)}${wholeCharacters.exec(token)?.[0]}"`
      break
    } else if (quote === undefined && end === text.length) break
    readable = text.slice(0, end)
  }
  try {
    const value: unknown = JSON.parse(readable + closing.reverse().join(''))
    return { value, unfinished: open ? lastHolder(value) : null }
  } catch {
    return null
  }
}

function lastHolder(value: unknown): unknown {
  const last = Object.values(value as object).at(-1)
  return typeof last === 'object' && last !== null ? lastHolder(last) : value
}
