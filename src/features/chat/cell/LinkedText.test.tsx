/*
 * Checks which addresses `LinkedText` makes tappable, and that the rest of the text survives.
 */
import { renderToStaticMarkup } from 'react-dom/server'
import { expect, test } from 'vitest'
import { LinkedText } from './LinkedText'

test.each([
  ['Read https://a.org/b?c=1, then (www.d.org).', ['https://a.org/b?c=1', 'https://www.d.org']],
  ['*waves* https://a.org/*', ['https://a.org/']],
  ['Write to ada.l@mail.example.org.', ['mailto:ada.l@mail.example.org']],
  ['http://a.org javascript:alert(1) a.org', []],
])('links in %j', (text, links) => {
  const html = renderToStaticMarkup(<LinkedText text={text} />)
  expect([...html.matchAll(/href="([^"]*)"/g)].map(([, link]) => link)).toEqual(links)
  expect(html.replaceAll(/<[^>]*>/g, '')).toBe(text.replaceAll('https://', ''))
})
