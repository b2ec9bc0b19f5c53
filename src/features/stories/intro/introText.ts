import type { StoryUgcIntroPart } from '../../../models'
import { actionPieces } from '../../../ui'

// While a passage is being written, whatever isn't said stands between asterisks.

export const textFrom = (parts: readonly StoryUgcIntroPart[]): string =>
  parts.map(({ type, text }) => (type === 'dialogue' ? text : `*${text}*`)).join('')

/** `before` are the parts that the text was made from: what was a thought then is one still, however it was edited. */
export function partsFrom(text: string, before: readonly StoryUgcIntroPart[]): StoryUgcIntroPart[] {
  const pieces = actionPieces(text).filter(piece => piece.text.trim())
  const former = before.filter(({ type }) => type !== 'dialogue')
  const isSameCount = pieces.filter(({ isAction }) => isAction).length === former.length
  let place = 0
  return pieces.map(({ text, isAction }) => {
    if (!isAction) return { type: 'dialogue', text }
    const known = isSameCount ? former[place++] : former.find(part => part.text.trim() === text.trim())
    return { type: known?.type ?? 'action', text }
  })
}
