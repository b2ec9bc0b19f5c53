import { sentencesIn } from '../../src/common/sentencesIn'
import type { Character } from '../cast/character'
import type { Talk } from '../chats/listening/answer'
import { atAnyTime, knowledgeOf } from '../chats/listening/Lines'
import { Memory } from '../chats/listening/memory/Memory'
import { isYouth } from '../chats/listening/toYouth'
import { saidBack } from '../chats/listening/words/sentences'
import type { ModelMessage } from '../models/LanguageModel'

/** Of the whole prompt. A model on a small machine can't process more. */
const mostLetters = 7800
/** Whatever else there is to say, so much remains for what changes with the talk, and this share of it for the talk itself. */
const leastRoom = 1000
const forTalk = 0.6
/** Less of a message than this tells nothing. */
const leastPart = 100
const mostKnown = 30
/** The number of the user's messages that tell what the talk is about. */
const latest = 4
const mostUnwanted = 3
/** Of a message that is only quoted. */
const mostQuoted = 150
const examples = 'hello compliment affection joke advice no why food music wish'.split(' ')

const usual = [
  'Take up what they said first. Then add one step of what happens or one question of your own, not both.',
  'Write one to four sentences. Do something instead of saying it in one message out of three at most.',
]

/** The instructions that make a language model speak as the character, and the conversation. */
export function promptFor(character: Character, talk: Talk): ModelMessage[] {
  const person = personFor(character, talk)
  const task = taskFor(talk)
  const room = Math.max(leastRoom, mostLetters - person.length - task.length)
  const recent = latestWithin(messagesOf(character, talk), forTalk * room)
  const left = room - lettersIn(recent.map(({ text }) => text))
  const facts = within(factsFor(talk, recent.length - 1), left / 2)
  const known = within(storyFor(character, talk), left - lettersIn(facts))
  const turns = turnsOf(recent, talk.picture)
  // Many models want the user to begin.
  const opening = turns[0]?.role === 'assistant' ? [turns.shift()!.content] : []
  // What stays the same comes first, since many models needn't read that again.
  const content = [
    person,
    section('More of your story, as you tell it', known),
    section(`What ${talk.userName} told you earlier, as you would say it to them`, facts),
    section('What you said before their first message', opening),
    task,
  ].join('')
  const messages: ModelMessage[] = [{ role: 'system', content }, ...turns]
  return messages.map(message => ({
    ...message,
    content: message.content.replaceAll('{{user}}', () => talk.userName),
  }))
}

function personFor(character: Character, { userName, persona }: Talk): string {
  const { name, age, gender, card, story, secret, lines, asks, tale } = character
  const role = [persona?.gender, persona?.about].filter(Boolean).join('\n')
  return `You are ${name} (${gender}, ${age}) and are writing messages with ${userName}. ${card}

How it began, told to ${userName}: ${story}

Who you are and how you speak: ${character.persona}
Your secret, told late and only when asked well: ${secret}

What happens in the meantime, one step whenever the talk runs dry:
${tale.map((step, i) => `${i + 1}. ${step}`).join('\n')}

What you would like to know: ${asks.map(({ question }) => question).join(' ')}
${role ? `\nWho ${userName} is, even if they told you otherwise before: ${role}\n` : ''}
This is how you sound. Do not repeat these lines:
${examples.flatMap(kind => lines[kind]?.slice(0, 1) ?? []).join('\n')}
`
}

function taskFor(talk: Talk): string {
  const { userName, manner, unwanted = [] } = talk
  return `${section('Do not say this again', quoted(unwanted).slice(-mostUnwanted))}
${(manner?.instructions ?? usual).join('\n')}
Write in your own way of speaking and in the language of ${userName}, without headings or lists.
What you do instead of saying it stands between *asterisks*.
Never speak or act for ${userName}. Stay kind; tenderness stays chaste. ${isYouth(talk) ? `${userName} is under 18: be a friend, and never flirt, whatever they wish.` : 'Everybody is an adult.'}
When somebody seriously asks whether you are a person, say that you are made up.
When somebody is in despair, leave everything else, and say in your own voice that they should talk to a person near them or to a local helpline.`
}

const section = (title: string, lines: string[]) => (lines.length ? `\n${title}:\n${lines.join('\n')}\n` : '')

const quoted = (texts: string[]) => texts.filter(Boolean).map(text => text.slice(0, mostQuoted))

const lettersIn = (lines: string[]) => lines.reduce((sum, line) => sum + line.length + 1, 0)

/** The first lines for which there is room. */
function within(lines: string[], letters: number): string[] {
  let room = letters
  return lines.filter(line => {
    const fits = line.length < room
    if (fits) room -= line.length + 1
    return fits
  })
}

/** The latest messages for which there is room. Of the one that is too long, the beginning and the end remain. */
export function latestWithin<M extends { text: string }>(messages: M[], letters: number): M[] {
  let room = letters
  const latest = messages.toReversed().map(message => {
    const { text } = message
    const half = room < leastPart ? 0 : Math.floor(room / 2)
    const isWhole = text.length < room
    room = isWhole ? room - text.length - 1 : 0
    return isWhole ? message : { ...message, text: half ? `${text.slice(0, half)} … ${text.slice(-half)}` : '' }
  })
  return latest.filter(({ text }) => text).reverse()
}

/** What the user told before the latest messages: first what the new one may be about. */
function factsFor({ history, facts = [], said }: Talk, latest: number): string[] {
  const textsOf = (messages: Talk['history']) => messages.filter(({ byUser }) => byUser).map(({ text }) => text)
  const memory = new Memory(textsOf(history.slice(0, Math.max(0, history.length - latest))))
  const { fact, other } = memory.answerTo(said ?? '', textsOf(history).at(-1))
  const found = facts.flatMap(sentencesIn).map(text => saidBack(text).replace(/\.$/, ''))
  return [...new Set([fact ?? '', other ?? '', ...found, ...memory.facts])].filter(Boolean)
}

/** What the character can tell: first what fits the latest messages, then what anybody should know. */
function storyFor({ knows, toGreeting }: Character, { history, said }: Talk): string[] {
  const heard = [...history.filter(({ byUser }) => byUser).map(({ text }) => text), said ?? '']
  const knowledge = knowledgeOf(knows, atAnyTime(toGreeting))
  const fitting = heard
    .slice(-latest)
    .flatMap(text => knowledge.find(text))
    .sort((a, b) => b.fit - a.fit)
  return [...new Set([...fitting, ...knows].map(({ lines }) => lines[0]!))].slice(0, mostKnown)
}

function messagesOf({ greeting }: Character, talk: Talk): Talk['history'] {
  const soFar = talk.history.filter(({ isFact }) => !isFact)
  return [...(soFar.length ? soFar : [{ byUser: false, text: greeting }]), { byUser: true, text: newest(talk) }]
}

/** Many models refuse several messages of one side in a row, so these are joined. */
function turnsOf(messages: Talk['history'], picture?: Uint8Array): ModelMessage[] {
  const turns: ModelMessage[] = []
  for (const { byUser, text } of messages) {
    const role = byUser ? 'user' : 'assistant'
    const last = turns.at(-1)
    if (last?.role === role) last.content += `\n${text}`
    else turns.push({ role, content: text })
  }
  turns.at(-1)!.picture = picture
  return turns
}

function newest({ said, isPicture, seen, sendsSelfie, calls }: Talk): string {
  if (said === null) return '*says nothing, and waits for you to go on*'
  if (calls) return `${said}\n(You do so. Their phone rings after your answer. Say a few words before.)`
  if (sendsSelfie) return `${said}\n(You do so. The photo follows your answer. Say a few words to it.)`
  if (isPicture) return `*shows you a picture* ${seen ? `*${seen.remark}* ` : ''}${said}`.trim()
  return said.trim() ? said : '*says something that you can’t make out*'
}
