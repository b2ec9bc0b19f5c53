export interface Piece {
  text: string
  /** What someone does, not what they say: it stood between asterisks. */
  isAction: boolean
  /** Where it begins in the whole text. */
  start: number
}

/**
 * Takes a text apart where asterisks stand. One that is never closed is part of the text, unless the text is still being
 * written (`open`): then an action has begun.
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
