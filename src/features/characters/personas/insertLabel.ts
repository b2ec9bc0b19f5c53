/** Inserts "Age:" where the cursor is, on a line of its own. The rest is as if the user had typed it. */
export function insertLabel(area: HTMLTextAreaElement, label: string) {
  const { value, selectionStart, selectionEnd } = area
  const isInLine = value.slice(value.lastIndexOf('\n', selectionStart - 1) + 1, selectionStart).trim() !== ''
  area.focus()
  area.setRangeText(`${isInLine ? '\n' : ''}${label}: `, selectionStart, selectionEnd, 'end')
  area.dispatchEvent(new Event('input', { bubbles: true }))
}
