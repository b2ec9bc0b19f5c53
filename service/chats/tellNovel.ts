/*
 * Turns a reader's answer into the next messages of a novel. No place in the book is held here
 * between calls: `keep` writes it into the message with the choices that ends each chapter, and
 * `tellNovel` reads it back from the latest such message before the answer. The answer must
 * therefore be among the stored messages before `tellNovel` runs. A language model may reword the
 * first line of an aside, but the chapter's other lines, its choices and its place stay as
 * `tellOn` gave them.
 */
import {
  contentObject,
  isFromUser,
  isValidMessage,
  MessageFrom,
  type MessageModel,
  MessageType,
  messageText,
  novelChoices,
} from '../../src/models'
import type { Said } from '../messages/Messages'
import type { ModelMessage } from '../models/LanguageModel'
import { type Book, pictureBehind } from '../novels/library'
import type { Novel } from '../novels/reading/novel'
import type { Told } from '../novels/reading/ownWords'
import { beginNovel, type Chapter, Place, tellOn } from '../novels/tell'
import type { Parts } from '../parts'
import { spoken } from '../talks/spoken'
import { needsOurWords, type SoFar, type TalkPartners, talkFor } from '../talks/talkFor'
import { isExplicit } from './isExplicit'
import type { Talk } from './listening/answer'
import { needsCare } from './listening/care'

type Sources = Pick<Parts, 'accounts' | 'clock' | 'messages' | 'model' | 'personas' | 'pinnedMemories' | 'saidAges'>

/** A message of a novel, as it is kept and sent. */
interface Page extends Said {
  message_id: string
  content_type: number
  message: object
}

/** Whom the novel talks to: the reader's persona in it, or themselves. */
function readerOf({ accounts, personas }: Sources, userId: string, botId: string): string {
  const personaId = personas.chosenBy(userId)(botId)
  const persona = personas.of(userId).find(persona => persona.personaId === personaId)
  // With `||`, an empty name is passed over like a missing one, so the novel and the prompt have
  // something to call the reader.
  return persona?.name || accounts.get(userId).name || 'you'
}

/** The first lines of a novel. */
export const openNovel = (parts: Sources, userId: string, book: Book): Page[] =>
  keep(parts, userId, book, beginNovel(book, readerOf(parts, userId, book.botId)))

/** What follows the reader's answer, which was the last message so far, and whether they are in need of care. */
export async function tellNovel(parts: Sources, who: TalkPartners, book: Book, known: Omit<SoFar, 'history'>) {
  const { userId, botId } = who
  // Reversed so that the latest message is at the end, which `findLastIndex` and `findLast` below
  // rely on. Whatever lies beyond these 400 messages has no part in what was told.
  const said = parts.messages.ofChat(userId, botId, Number.MAX_SAFE_INTEGER, 400).filter(isValidMessage).reverse()
  // The answer itself is left out, as it comes in as `known.said` and would otherwise count twice.
  const before = said.slice(0, said.findLastIndex(isFromUser))
  const offered = before.findLast(({ content_type: type }) => type === MessageType.novelChoices)
  const place = offered && contentObject(offered.content).place
  // Each message is judged by the choices offered before it, not by the latest ones, hence the
  // growing slice.
  const told = before.flatMap((message, i) => toldIn(message, before.slice(0, i)))
  // Tapped choices are the novel's words. They stay in `told`, from which the plot goes on, but
  // not in the history that is searched for how the reader is doing.
  const own = told.filter(({ isChoice }) => !isChoice)
  const userName = readerOf(parts, userId, botId)
  const talk: Talk = {
    ...talkFor(parts, who, { ...known, history: own }),
    ...{ userName, persona: null },
  }
  // The text must equal a choice exactly. Typing a choice word for word counts as tapping it,
  // while "no!" isn't the choice "no".
  const isChoice = !!offered && isOfferedIn(offered, known.said ?? '')
  const chapter = tellOn(book, place ? Place.read(place) : null, talk, told)
  // The model is asked only for an aside, and not where `needsOurWords` holds. Then the chapter's
  // own line stands.
  if (chapter.isAside && parts.model && !needsOurWords(talk)) {
    const text = await asideOf(parts.model, book.novel, chapter, talk, told)
    // Only the text changes, so speaker and mood remain those of the novel. If the model gave
    // nothing, the lines stay as they were.
    const [first, ...back] = chapter.lines
    if (text && first) chapter.lines = [{ ...first, text }, ...back]
  }
  return { pages: keep(parts, userId, book, chapter), isCare: !isChoice && needsCare(own, known.said) }
}

const isOfferedIn = (offered: MessageModel, text: string) =>
  novelChoices(offered).choices.some(({ content }) => content === text)

/** What a message told. Whoever has tapped a choice hasn't said it of themselves. */
function toldIn(message: MessageModel, before: MessageModel[]): (Told & { isChoice: boolean })[] {
  if (message.content_type === MessageType.novelChoices) return []
  const text = messageText(message)
  const byUser = isFromUser(message)
  const offered = before.findLast(({ content_type: type }) => type === MessageType.novelChoices)
  const isChoice = byUser && !!offered && isOfferedIn(offered, text)
  // `?? ''` keeps a missing character from becoming the text "undefined", and `|| undefined` then
  // turns the empty string into no speaker at all.
  return [{ byUser, text, who: String(contentObject(message.content).character_id ?? '') || undefined, isChoice }]
}

/**
 * Stores a chapter as messages, one for each line and one more for the choices. That last one is
 * stored even if there are no choices, since it carries the place from which the next answer is
 * told.
 */
function keep({ messages, clock }: Sources, userId: string, { botId, novel }: Book, chapter: Chapter): Page[] {
  let picture = pictureBehind(novel, chapter.place.scene) ?? ''
  const lines = chapter.lines.map(({ who, mood, text, ...line }) => {
    // The picture carries over from line to line. If a chapter's place has picture A and only its
    // second of three lines changes the scene, to one with picture B, the lines get A, B and B. A
    // scene without a picture keeps the one before.
    picture = ('scene' in line && pictureBehind(novel, line.scene)) || picture
    const person = who && novel.people.get(who)
    // A speaker whom the novel doesn't know gets no character fields, and the line is sent as
    // narration.
    const speaker = person ? { character_id: who, character_image_name: mood ?? person.moods[0] } : {}
    return {
      content_type: person ? MessageType.audio : MessageType.rolePlayNarration,
      message: { content: text, textMsg: true, scene_image_name: picture, ...speaker },
    }
  })
  const choices = chapter.choices.map(content => ({ msgId: crypto.randomUUID(), content }))
  const offer = { content_type: MessageType.novelChoices, message: { choices, place: chapter.place } }
  return [...lines, offer].map(({ content_type, message }) => {
    // One id serves both as the message's own and as the client's. What `say` returns is spread
    // last below, so its fields win over these.
    const message_id = crypto.randomUUID()
    const said = messages.say(userId, {
      bot_id: botId,
      client_msg_id: message_id,
      msg_from: MessageFrom.botMsgType,
      content_type,
      content: JSON.stringify(message),
      send_time: clock() * 1000,
    })
    return { message_id, content_type, message, ...said }
  })
}

/** So many earlier lines tell a language model what is going on. */
const fewLines = 12
const shortly = 120

/** What one of the cast says to the reader's own words, by a language model. Empty if it can't. */
async function asideOf(
  model: NonNullable<Sources['model']>,
  novel: Novel,
  { lines, choices }: Chapter,
  { said, userName }: Talk,
  told: Told[],
): Promise<string> {
  // Only the speaker of the first line can answer. If that line is narration, the empty result
  // makes `tellNovel` keep it.
  const person = novel.people.get(lines[0]?.who ?? '')
  if (!person) return ''
  const lately = told.slice(-fewLines).map(({ byUser, who, text }) => `${byUser ? userName : (who ?? 'It')}: ${text}`)
  const usual = Object.values(person.answers.lines).flat().slice(0, 8)
  const content = `You are ${person.name} in the story "${novel.title}". ${person.profile}
This is how you sound: ${usual.map(({ text }) => text).join(' / ')}
What happened last:
${lately.join('\n')}
${userName} could now: ${choices.join(' / ')}
Answer what ${userName} says in one or two short sentences of your own. Nothing else happens, nobody goes anywhere, and nothing is decided. Never speak for ${userName}.`
  const messages: ModelMessage[] = [
    { role: 'system', content },
    { role: 'user', content: said ?? '' },
  ]
  let text = ''
  // An error midway also throws away the pieces that have already come, so the reader never gets
  // half a sentence but the novel's own line.
  try {
    for await (const piece of spoken(model.answer(messages, shortly), person.name, userName)) text += piece
  } catch (error) {
    console.warn(`${novel.title} answers by itself: ${error}`)
    return ''
  }
  return isExplicit(text) ? '' : text.trim()
}
