export interface JsonPrefix {
  value: unknown
  /** The object or list whose last text is still being written, if there is one. */
  unfinished: unknown
}

/** A text (its closing quote, if it has one, apart), a sign, or a number or word. */
const tokens = /"[^"\\]*(?:\\.[^"\\]*)*("|\\?$)|[{}[\],:]|[^\s"{}[\],:]+/gs
/** The beginning of a text up to its last whole character: the end may have cut an escape or a surrogate pair. */
const wholeCharacters = /^"[^\\]*(?:\\(?:ud[89ab]..\\u[\da-f]{4}|u(?!d[89ab])[\da-f]{4}|[^u])[^\\]*)*/is

/**
 * Reads JSON that is still being written, as far as it goes: a text counts up to its last character, a key without a
 * value or an unfinished number not at all. Null when there is nothing to read, or what is there is no JSON.
 */
export function readJsonPrefix(text: string): JsonPrefix | null {
  const closing: string[] = []
  let last = ''
  /** What can be read, up to the last point at which it could be closed. */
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
