import DOMPurify from 'dompurify'
import { translated } from '../../../i18n'
import { innerLink, openInnerLink } from './openInnerLink'

/** Text with markup from outside. Only its form is kept, and links that open in the browser or lead to our own pages. */
export const Markup = ({ text }: { text: string }) => (
  <div
    key={text}
    ref={box => box?.replaceChildren(cleaned(text))}
    className="flex flex-col gap-12 text-16 wrap-anywhere text-white/80 [&_a]:text-bright [&_a]:underline [&_li]:ml-20 [&_ol]:list-decimal [&_ul]:list-disc"
  />
)

function cleaned(text: string): DocumentFragment {
  const content = DOMPurify.sanitize(text, {
    ALLOWED_TAGS: [
      'p',
      'br',
      'b',
      'strong',
      'i',
      'em',
      'u',
      'h1',
      'h2',
      'h3',
      'h4',
      'ul',
      'ol',
      'li',
      'a',
      'blockquote',
    ],
    ALLOWED_ATTR: ['href'],
    ALLOWED_URI_REGEXP: /^(https:\/\/|quorvel_app_inner:)/i,
    RETURN_DOM_FRAGMENT: true,
  })
  if (!content) return new DocumentFragment()
  const texts = document.createTreeWalker(content, NodeFilter.SHOW_TEXT)
  while (texts.nextNode()) texts.currentNode.nodeValue = translated(texts.currentNode.nodeValue ?? '')
  for (const link of content.querySelectorAll('a')) {
    // The others would look as if they led somewhere.
    if (!link.hasAttribute('href')) link.replaceWith(...link.childNodes)
    const target = link.getAttribute('href') ?? ''
    if (target.startsWith(innerLink)) {
      link.addEventListener('click', event => {
        event.preventDefault()
        void openInnerLink(target)
      })
      continue
    }
    link.target = '_blank'
    link.rel = 'noopener noreferrer'
  }
  return content
}
