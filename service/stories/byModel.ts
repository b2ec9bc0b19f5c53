import type { StoryStyle } from '../../src/models'
import type { Talk } from '../chats/listening/answer'
import { isYouth } from '../chats/listening/toYouth'
import type { ModelMessage } from '../models/LanguageModel'
import { latestWithin } from '../talks/prompt'
import { type Person, type Story, speakerOf } from './Story'
import type { Part } from './tell'

/** Of what was told so far. The rest of the prompt may be as long. A model on a small machine can't process more. */
const mostOfTalk = 4000

const settings: Record<string, string> = {
  SLOW_BURN: 'Dwell on each moment.',
  FAST: 'Let the plot take a step with each answer.',
  FIRST_PERSON: 'The narrator says "I" and is the reader.',
  THIRD_PERSON: 'The narrator tells of the reader by their name.',
  SECOND_PERSON: 'The narrator says "you" to the reader.',
  PAST: 'Tell in the past tense.',
  PRESENT: 'Tell in the present tense.',
  SHORT: 'Write two or three lines.',
  MEDIUM: 'Write three to five lines.',
  LONG: 'Write five to nine lines.',
  AUTOMATIC: 'Write as many lines as the moment needs, nine at most.',
  MORE_DIALOGUE: 'Mostly let the characters speak.',
  MORE_ACTIONS: 'Mostly tell what happens.',
  EASY: 'What the reader tries works out.',
  DIFFICULT: 'What the reader tries has a price.',
  NIGHTMARE: 'What the reader tries goes wrong more often than not.',
  CINEMATIC: 'Tell in pictures, like a film.',
  TENDER_ROMANCE: 'Tell tenderly.',
  LIGHTHEARTED: 'Tell lightly, with humour.',
  TENSE_MYSTERY: 'Keep the tension, and give little away at once.',
}

/** The instructions that make a language model tell a story, and what was told so far. */
export function promptForStory(story: Story, style: StoryStyle, talk: Talk): ModelMessage[] {
  const { title, plot, userRole, world, intro, cast, genres } = story
  const { userName, history, said, unwanted = [] } = talk
  const content = `You tell the interactive story "${title}" (${genres.join(', ').toLowerCase()}) to ${userName}, who takes part in it.

Plot: ${plot}
Who ${userName} is: ${userRole}
World, and what must never be forgotten:
${world}

Characters:
${cast.map(({ name, age, gender, brief }) => `${name} (${gender}, ${age}): ${brief}`).join('\n')}

How it began:
${intro}
${unwanted.length ? `\nDo not tell this again: ${unwanted.at(-1)}\n` : ''}
Take up what ${userName} does first. Then the plot goes on by one step, and ends when it is told.
Write each line like this: "Name: what they say *and what they do*" for a character, and plain text for the narrator. No headings, no lists.
${Object.values(style)
  .flatMap(value => settings[String(value)] ?? [])
  .join(' ')}
Write in the language of ${userName}. Never speak, act or decide for ${userName}. Tenderness stays chaste. ${isYouth(talk) ? `${userName} is under 18: nobody flirts with them.` : ''}`
  const recent = latestWithin(
    history.filter(({ isFact }) => !isFact),
    mostOfTalk,
  )
  const turns = [...recent, { byUser: true, text: said ?? '*waits for the story to go on*' }]
  return [{ role: 'system' as const, content }, ...joined(turns)].map(message => ({
    ...message,
    content: message.content.replaceAll('{{user}}', () => userName),
  }))
}

/** Many models refuse several messages of one side in a row, and want the user to begin. */
function joined(turns: { byUser: boolean; text: string }[]): ModelMessage[] {
  const messages: ModelMessage[] = []
  for (const { byUser, text } of turns) {
    const last = messages.at(-1)
    if (!byUser && !last) continue
    if (last && (last.role === 'user') === byUser) last.content += `\n${text}`
    else messages.push({ role: byUser ? 'user' : 'assistant', content: text })
  }
  return messages
}

/** What the model tells, line by line. Where it goes on for the user, it ends. */
export async function* partsByModel(pieces: AsyncIterable<string>, cast: Person[], userName: string) {
  let text = ''
  const isOfUser = (line: string) => [userName, 'User'].some(name => line.startsWith(`${name}:`))
  for await (const piece of pieces) {
    text += piece
    const lines = text.split('\n')
    text = lines.pop()!
    for (const line of lines.map(plain).filter(Boolean)) {
      if (isOfUser(line)) return
      yield partIn(line, cast)
    }
  }
  const last = plain(text)
  // Half a sentence is worse than none.
  if (/[.!?…*"”]$/.test(last) && !isOfUser(last)) yield partIn(last, cast)
}

/** Without what some models put around names: "**Ada:** Hello" */
const plain = (line: string) => line.trim().replace(/^\*\*([^*]+?):?\*\*:? ?/, '$1: ')

function partIn(line: string, cast: Person[]): Part {
  const by = speakerOf(line, cast)
  return by ? { by, text: line.slice(by.name.length + 1).trim() } : { text: line.replaceAll('*', '') }
}
