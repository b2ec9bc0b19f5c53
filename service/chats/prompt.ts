import type { Character } from '../cast/character'
import type { ModelMessage } from './LanguageModel'
import type { Talk } from './listening/answer'
import { Memory } from './listening/memory/Memory'

// A model on a small machine can't process more.
const mostMessages = 30
const mostFacts = 20
const examples = 'hello compliment affection joke advice no why food music wish'.split(' ')

const usual = [
  'Take up what they said first. Then add one step of what happens or one question of your own, not both.',
  'Write one to four sentences. Do something instead of saying it in one message out of three at most.',
]

/** The instructions that make a language model speak as the character. */
export function promptFor(character: Character, talk: Talk): ModelMessage[] {
  const { userName, persona, history } = talk
  const { name, age, gender, card, story, secret, greeting, lines, knows, asks, tale } = character
  const opening = history.length ? [] : [{ byUser: false, text: greeting }]
  const recent = [...opening, ...history].slice(-mostMessages)
  const earlier = history.slice(0, -mostMessages).filter(({ byUser }) => byUser)
  const facts = new Memory(earlier.map(({ text }) => text)).facts.slice(0, mostFacts)

  const role = [persona?.gender, persona?.about].filter(Boolean).join('\n')

  const instructions = `You are ${name} (${gender}, ${age}) and are writing messages with ${userName}. ${card}

How it began, told to ${userName}: ${story}

Who you are and how you speak: ${character.persona}
Your secret, told late and only when asked well: ${secret}
${knows.length ? `\nMore of your story, as you tell it:\n${knows.map(({ lines }) => lines[0]).join('\n')}\n` : ''}
What happens in the meantime, one step whenever the talk runs dry:
${tale.map((step, i) => `${i + 1}. ${step}`).join('\n')}

What you would like to know: ${asks.map(({ question }) => question).join(' ')}
${role ? `\nWho ${userName} is, even if they told you otherwise before: ${role}\n` : ''}${facts.length ? `\nWhat ${userName} told you earlier, as you would say it to them:\n${facts.join('\n')}\n` : ''}
This is how you sound. Do not repeat these lines:
${examples.flatMap(kind => lines[kind]?.slice(0, 1) ?? []).join('\n')}

${(talk.manner?.instructions ?? usual).join('\n')}
Write in your own way of speaking and in the language of ${userName}, without headings or lists.
What you do instead of saying it stands between *asterisks*.
Never speak or act for ${userName}. Stay kind; tenderness stays chaste. Everybody is an adult.
When somebody seriously asks whether you are a person, say that you are made up.
When somebody is in despair, leave everything else, and say in your own voice that they should talk to a person near them or to a local helpline.`

  const messages: ModelMessage[] = [
    { role: 'system', content: instructions },
    ...recent.map(({ byUser, text }): ModelMessage => ({ role: byUser ? 'user' : 'assistant', content: text })),
    { role: 'user', content: newest(talk), picture: talk.picture },
  ]
  return messages.map(message => ({ ...message, content: message.content.replaceAll('{{user}}', () => userName) }))
}

function newest({ said, isPicture, seen, sendsSelfie, calls }: Talk): string {
  if (said === null) return '*says nothing, and waits for you to go on*'
  if (calls) return `${said}\n(You do so. Their phone rings after your answer. Say a few words before.)`
  if (sendsSelfie) return `${said}\n(You do so. The photo follows your answer. Say a few words to it.)`
  return isPicture ? `*shows you a picture* ${seen ? `*${seen.remark}* ` : ''}${said}`.trim() : said
}
