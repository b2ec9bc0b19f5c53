/** Inserts a heading such as "Age:" at the cursor, on a new line. React handles it like typed text. */
export function insertLabel(area: HTMLTextAreaElement, label: string) {
  const { value, selectionStart, selectionEnd } = area
  const isInLine = value.slice(value.lastIndexOf('\n', selectionStart - 1) + 1, selectionStart).trim() !== ''
  area.focus()
  area.setRangeText(`${isInLine ? '\n' : ''}${label}: `, selectionStart, selectionEnd, 'end')
  area.dispatchEvent(new Event('input', { bubbles: true }))
}
