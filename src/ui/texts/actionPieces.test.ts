/*
 * Checks how text splits at asterisks, each sample both as finished text and as text still being
 * written.
 */
import { expect, it } from 'vitest'
import { actionPieces } from './actionPieces'

const marked = (text: string, open = false) =>
  actionPieces(text, { open }).map(piece => (piece.isAction ? `<${piece.text}>` : piece.text))

// Columns are the text, its finished pieces and its open pieces; empty parts yield no piece, so an
// open "**" gives none.
it.each([
  ['Hi *smiles* there', ['Hi ', '<smiles>', ' there'], ['Hi ', '<smiles>', ' there']],
  ['**smiles** *waves*', ['<smiles>', ' ', '<waves>'], ['<smiles>', ' ', '<waves>']],
  ['Hi *waves', ['Hi *waves'], ['Hi ', '<waves>']],
  ['*a* b *c', ['<a>', ' b *c'], ['<a>', ' b ', '<c>']],
  ['5 * 3', ['5 * 3'], ['5 ', '< 3>']],
  ['**', ['**'], []],
])('%s', (text, closed, open) => {
  expect([marked(text), marked(text, true)]).toEqual([closed, open])
})
