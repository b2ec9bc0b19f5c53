/** What a text with markup says. Nothing in it runs or loads. */
export function textOf(markup: string): string {
  const { body } = new DOMParser().parseFromString(markup, 'text/html')
  for (const hidden of body.querySelectorAll('script, style')) hidden.remove()
  for (const end of body.querySelectorAll('br, p, div, li, blockquote, h1, h2, h3, h4')) end.after(' ')
  return body.textContent.replace(/\s+/g, ' ').trim()
}
