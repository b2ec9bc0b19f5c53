export interface Piece {
  text: string
  /** Something that is done, not said: it was between asterisks. */
  isAction: boolean
  /** The position in the whole text. */
  start: number
}

/**
 * Splits a text at its asterisks. An unclosed one is ordinary text, unless the text is still being written (`open`):
 * then an action has begun.
 */
export function actionPieces(text: string, { open = false } = {}): Piece[] {
  // Text, asterisks, text, asterisks, text.
  const parts = text.split(/(\*+)/)
  const marks = (parts.length - 1) / 2
  if (marks % 2 === 1 && !open) parts.push(parts.splice(-3).join(''))
  let end = 0
  return parts.flatMap((text, i) => {
    const start = end
    end += text.length
    return i % 2 === 0 && text ? [{ text, isAction: i % 4 === 2, start }] : []
  })
}
