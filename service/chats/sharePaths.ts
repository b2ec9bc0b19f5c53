import roboto from '@fontsource-variable/roboto/files/roboto-latin-wght-normal.woff2?url'
import { Hono } from 'hono'
import { html, raw } from 'hono/html'
import { shareChat } from '../../src/contract'
import { en } from '../../src/i18n/en'
import { filled } from '../../src/i18n/filled'
import type { Parts } from '../parts'
import type { Api } from '../requests/Api'
import { inLanguage } from '../requests/inLanguage'

export function sharePaths(api: Api, { characters, sharedChats }: Parts) {
  api.own(shareChat, ({ userId, input: { botId: chatId, seqList } }) => {
    const { id: botId } = characters.castOf(userId, chatId)
    return { link: `/shared/${sharedChats.publish(userId, botId, chatId, seqList)}` }
  })
}

/** The pages that shared links lead to. */
export const sharedPages = ({ characters, sharedChats }: Parts) =>
  new Hono().get('/:id', c => {
    const shared = sharedChats.get(c.req.param('id'))
    const [character] = shared ? characters.named(shared.userId, [shared.botId]) : []
    if (!shared || !character) return c.notFound()
    const { name, shortBio, backgroundUrl = '', userId } = character
    const picture = new URL(backgroundUrl, c.req.url).href
    const say = (text: string) => inLanguage(text, c.req.header('accept-language') ?? '')
    const invitation = say(filled(en.chatWith, name))
    return c.html(html`<!doctype html>
<html lang="en">
  <head>
    <meta charset="utf-8" />
    <meta name="viewport" content="width=device-width, initial-scale=1" />
    <meta name="color-scheme" content="dark" />
    <meta name="robots" content="noindex" />
    <meta property="og:title" content="${invitation}" />
    <meta property="og:description" content="${shortBio}" />
    <meta property="og:image" content="${picture}" />
    <title>${invitation} · Quorvel</title>
    <style>${raw(style)}</style>
  </head>
  <body>
    <img src="${picture}" alt="" class="background" />
    <main>
      <h1>${name}</h1>
      <p class="about">${shortBio}</p>
      ${shared.messages.map(
        ({ text, byUser, isNarration }) =>
          html`<article class="${byUser ? 'mine' : isNarration ? 'narration' : 'theirs'}" dir="auto">${pieces(text)}</article>`,
      )}
    </main>
    <footer>
      <a href="/?character=${encodeURIComponent(userId)}">${invitation}</a>
      <p>${say(en.chatsAreAiGenerated)}</p>
    </footer>
  </body>
</html>`)
  })

/** What is done stands between asterisks. */
const pieces = (text: string) =>
  text
    .split('*')
    .map(part => part.trim())
    .map((part, i) => part && (i % 2 ? html`<i>${part}</i>` : html`<span>${part}</span>`))

const style = `
  @font-face { font-family: Roboto; font-weight: 100 900; src: url(${roboto}) }
  * { box-sizing: border-box; margin: 0 }
  body { min-height: 100vh; background: #0a0a0a; color: #fff; font: 16px/22px Roboto, system-ui, sans-serif }
  .background { position: fixed; inset: 0; width: 100%; height: 100%; object-fit: cover; object-position: top; z-index: -1 }
  body::before { content: ""; position: fixed; inset: 0; z-index: -1; background: linear-gradient(#0a0a0a33 20%, #0a0a0ae6 70%) }
  main, footer { max-width: 480px; margin: 0 auto; padding: 0 16px }
  main { display: flex; flex-direction: column; gap: 12px; padding-top: 52vh; padding-bottom: 160px }
  h1 { font-size: 24px; line-height: 30px; text-shadow: 0 0 4px #0006 }
  .about { margin: -8px 0 12px; color: #fffc; font-size: 14px; line-height: 20px; text-shadow: 0 0 4px #0006 }
  article { max-width: 84%; padding: 10px 16px; border-radius: 20px; overflow-wrap: anywhere; white-space: pre-line }
  article > * { display: block }
  article > * + * { margin-top: 8px }
  i { color: #ffffffa3 }
  .theirs { align-self: flex-start; border-bottom-left-radius: 8px; background: #2a2a30e6 }
  .mine { align-self: flex-end; border-bottom-right-radius: 8px; background: #5050b8f0 }
  .narration { max-width: none; border-radius: 16px; background: #00000052; color: #fffc; font-size: 14px; line-height: 20px }
  footer { position: fixed; inset: auto 0 0; padding-top: 40px; padding-bottom: 20px; text-align: center; background: linear-gradient(#0a0a0a00, #0a0a0a 40%) }
  a { display: block; padding: 13px; border-radius: 24px; background: #6161ff; color: #fff; font-weight: 700; text-decoration: none }
  footer p { margin-top: 8px; color: #ffffffa3; font-size: 12px; line-height: 16px }
`
