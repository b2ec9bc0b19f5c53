import { ComicMode, type ComicRequestModel, isFromUser, messageText } from '../../src/models'
import type { Parts } from '../parts'
import type { ComicPage } from './ComicPages'
import { castOf } from './castOf'
import type { Company } from './script/frame'
import { scriptOfPlot } from './script/fromPlot'
import type { Said } from './script/moments'
import { writeScript } from './script/writeScript'

/** A page that ends after fewer panels isn't worth its price. */
const fewestPanels = 3
/** How many messages that have come since a comic goes on with. */
const mostLater = 40

export interface NextScript extends Pick<ComicPage, 'panels' | 'toldUntil'> {
  company: Company
  /** What the page tells, as it was told. */
  story: string
}

/** Writes the page after `toldUntil`, or the first one. Null if there is nothing more to tell. */
export async function nextScript(
  parts: Parts,
  userId: string,
  request: ComicRequestModel,
  before = '',
): Promise<NextScript | null> {
  const { company } = await castOf(parts, userId, request)
  const isPlot = request.mode === ComicMode.creative
  const chat = isPlot ? [] : chatOf(parts, userId, request, before !== '')
  const from = isPlot ? Number(before) : chat.findIndex(({ id }) => id === before) + 1
  // What was told last is gone, so nobody knows where to go on.
  if (before && !from) return null
  const { panels, toldUntil } = isPlot ? scriptOfPlot(request.prompt, company, from) : writeScript(chat, company, from)
  if (!panels.length || (before && panels.length < fewestPanels)) return null
  if (isPlot) return { panels, toldUntil: String(toldUntil), company, story: request.prompt }
  const told = chat.slice(from, toldUntil)
  const story = told.map(({ byUser, text }) => `${byUser ? company.user.name : company.bot.name}: ${text}`).join('\n')
  return { panels, toldUntil: told.at(-1)?.id ?? '', company, story }
}

/** The messages that the user has chosen and, for later pages, those that have come since. */
function chatOf({ messages }: Parts, userId: string, { chatContent }: ComicRequestModel, isLater: boolean) {
  const chosen = chatContent.map(({ messageId, type, content }) => {
    const { send_time: time = 0 } = messages.get(userId, messageId) ?? {}
    return { id: messageId, byUser: type === 'user', text: content, time: time / 1000 }
  })
  const last = messages.get(userId, chatContent.at(-1)?.messageId ?? '')
  const later =
    isLater && last
      ? messages
          .ofChat(userId, last.bot_id, Number.MAX_SAFE_INTEGER, mostLater)
          .filter(({ send_time }) => send_time > last.send_time)
          .reverse()
          .map(message => ({
            id: message.client_msg_id,
            byUser: isFromUser(message),
            text: messageText(message),
            time: message.send_time / 1000,
          }))
      : []
  const first = messages.get(userId, chatContent[0]?.messageId ?? '')
  const isStart = !!first && !messages.ofChat(userId, first.bot_id, first.send_time, 1).length
  return [...chosen, ...later].map((said, i): Said & { id: string } => ({ ...said, isGreeting: isStart && i === 0 }))
}
