/*
 * Turns a character and a talk into the messages for a language model: one system message, then
 * the latest turns of both sides. The system message is made of who the character is, what they
 * can tell, and the task. The first and the last of these are written before the middle, which
 * gets the room they leave. The user's name is filled in at the very end, over everything.
 */
import type { Character } from '../cast/character'
import type { ModelMessage } from './LanguageModel'
import type { Talk } from './listening/answer'
import { atAnyTime, knowledgeOf } from './listening/Lines'
import { Memory } from './listening/memory/Memory'

// A model on a small machine can't process more.
const mostMessages = 30
/**
 * With 4,000 letters for the person and 1,500 for the task, 2,300 remain for the story. Only the
 * story gives way: if the other two are longer than this, none of it gets in.
 */
const mostLetters = 7800
const mostFacts = 20
const mostFactLetters = 1000
const mostKnown = 30
/** The number of the user's messages that tell what the talk is about. */
const latest = 4
const mostUnwanted = 3
/** Of a message that is only quoted. */
const mostQuoted = 300
/**
 * One line of each kind is shown, and kinds for which the character has no lines are skipped.
 */
const examples = 'hello compliment affection joke advice no why food music wish'.split(' ')

/**
 * Used when the mode brings no instructions. An empty list from a mode is kept as it is.
 */
const usual = [
  'Take up what they said first. Then add one step of what happens or one question of your own, not both.',
  'Write one to four sentences. Do something instead of saying it in one message out of three at most.',
]

/** The instructions that make a language model speak as the character, and the conversation. */
export function promptFor(character: Character, talk: Talk): ModelMessage[] {
  // A new list, so taking the opening off it leaves the history whole. The user's newest message
  // is in it in any case.
  const turns = turnsOf(character, talk)
  // Many models want the user to begin.
  const opening = turns[0]?.role === 'assistant' ? turns.shift()?.content : undefined
  // What stays the same comes first, since many models needn't read that again.
  const person = personFor(character, talk)
  const task = taskFor(talk, opening)
  const known = within(storyFor(character, talk), mostLetters - person.length - task.length)
  const content = [person, section('More of your story, as you tell it', known), task].join('')
  const messages: ModelMessage[] = [{ role: 'system', content }, ...turns]
  // The name comes from a function because in a replacement string signs such as "$&" have a
  // meaning of their own.
  return messages.map(message => ({
    ...message,
    content: message.content.replaceAll('{{user}}', () => talk.userName),
  }))
}

/**
 * Takes nothing from the history or the new message, so this part stays the same from turn to
 * turn.
 */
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

/**
 * Facts come only from messages too old to be sent as turns: of 50 in the history, the first 20.
 * Up to 30 there are none, and the section is left out.
 */
function taskFor({ userName, history, manner, unwanted = [] }: Talk, opening = ''): string {
  const earlier = history.slice(0, -mostMessages).filter(({ byUser }) => byUser)
  const facts = new Memory(earlier.map(({ text }) => text)).facts.slice(0, mostFacts)
  return `${section(`What ${userName} told you earlier, as you would say it to them`, within(facts, mostFactLetters))}\
${section('What you said before their first message', quoted([opening]))}\
${section('Do not say this again', quoted(unwanted).slice(-mostUnwanted))}
${(manner?.instructions ?? usual).join('\n')}
Write in your own way of speaking and in the language of ${userName}, without headings or lists.
What you do instead of saying it stands between *asterisks*.
Never speak or act for ${userName}. Stay kind; tenderness stays chaste. Everybody is an adult.
When somebody seriously asks whether you are a person, say that you are made up.
When somebody is in despair, leave everything else, and say in your own voice that they should talk to a person near them or to a local helpline.`
}

const section = (title: string, lines: string[]) => (lines.length ? `\n${title}:\n${lines.join('\n')}\n` : '')

/**
 * Empty texts are dropped, so a missing opening leaves no heading behind.
 */
const quoted = (texts: string[]) => texts.filter(Boolean).map(text => text.slice(0, mostQuoted))

/** The first lines, as long as there is room for them. */
function within(lines: string[], letters: number): string[] {
  // Each line costs one letter more for its line break. The room stays negative once it is used
  // up, so no shorter line slips in later: with room for 10, lines of 5, 6 and 1 letters leave
  // only the first.
  let room = letters
  return lines.filter(line => {
    room -= line.length + 1
    return room >= 0
  })
}

/** What the character can tell: first what fits the latest messages, then what anybody should know. */
function storyFor({ knows, toGreeting }: Character, { history, said }: Talk): string[] {
  // The new message is among the latest four and is looked up first.
  const heard = [...history.filter(({ byUser }) => byUser).map(({ text }) => text), said ?? '']
  const knowledge = knowledgeOf(knows, atAnyTime(toGreeting))
  const fitting = heard
    .slice(-latest)
    .toReversed()
    .flatMap(text => knowledge.find(text))
  // A set keeps the first place of a line, so what fits the talk stays in front when the list is
  // cut.
  return [...new Set([...fitting, ...knows].map(({ lines }) => lines[0]!))].slice(0, mostKnown)
}

/** The latest messages. Many models refuse several of one side in a row, so these are joined. */
function turnsOf({ greeting }: Character, talk: Talk): ModelMessage[] {
  const soFar = talk.history.length ? talk.history : [{ byUser: false, text: greeting }]
  const recent = soFar.slice(-mostMessages).filter(({ text }) => text)
  const turns: ModelMessage[] = []
  for (const { byUser, text } of [...recent, { byUser: true, text: newest(talk) }]) {
    const role = byUser ? 'user' : 'assistant'
    const last = turns.at(-1)
    if (last?.role === role) last.content += `\n${text}`
    else turns.push({ role, content: text })
  }
  // The last turn is the user's, since their newest message was added last.
  turns.at(-1)!.picture = talk.picture
  return turns
}

/**
 * The order decides: silence comes before everything, and a call before a photo.
 */
function newest({ said, isPicture, seen, sendsSelfie, calls }: Talk): string {
  if (said === null) return '*says nothing, and waits for you to go on*'
  if (calls) return `${said}\n(You do so. Their phone rings after your answer. Say a few words before.)`
  if (sendsSelfie) return `${said}\n(You do so. The photo follows your answer. Say a few words to it.)`
  return isPicture ? `*shows you a picture* ${seen ? `*${seen.remark}* ` : ''}${said}`.trim() : said
}
