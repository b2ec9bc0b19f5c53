import { hear } from '../chats/listening/hearing/hear'
import { introductionOf, withArticle } from '../chats/listening/memory/introduction'
import { type Character, readCharacter } from './character'
import { LongList } from './LongList'

/** What somebody has written about a character that they made. */
interface Written {
  name: string
  /** Who they are in a few words, such as "Night baker". */
  identity?: string
  /** In any form: "She is a baker", "You are a baker" or "Work: baker". */
  description: string
  secret: string
  /** A conversation as an example: "{{user}}: Hello {{char}}: Who are you?" */
  examples: string
}

/** What anybody could say. Characters say it where nobody has written them a line of their own. */
export const { lines: common, asks } = readCharacter('anybody', 'service/cast/anybody.txt')

/** What anybody says to the things that people tell about their lives. */
export const lifeList = () => new LongList('service/cast/life.txt')

/** The same in memory, to learn from it. */
export const life = () => [...lifeList()]

/**
 * How a character speaks for whom nobody wrote lines: as in the examples, with what the description says, and otherwise as
 * anybody would.
 */
export function speechOf({ name, identity, description, secret, examples }: Written) {
  const exchanges = exchangesIn(examples).map(({ said, answer }) => ({
    said,
    answer: answer.replace(/\{\{char\}\}/gi, () => name),
  }))
  const lines: Character['lines'] = { ...common }
  for (const { said, answer } of exchanges) {
    const { isSure, kind } = hear(said.replace(/\{\{char\}\}/gi, ''))
    if (isSure) lines[kind.name] = [answer, ...(lines[kind.name] ?? [])]
  }
  const about = introductionOf(name, description)
  if (secret) lines.secret = [...(common.secret ?? []), introductionOf(name, secret)]
  return {
    lines,
    asks,
    knows: [
      ...exchanges.map(({ said, answer }) => ({ said: said.replace(/[()|]/g, ' '), lines: [answer] })),
      { said: "What's your name? What are you called?", lines: [`${name}.`, `I'm ${name}.`] },
      {
        said: 'Who are you? Tell me about yourself.',
        lines: [`I'm ${[name, identity && withArticle(identity)].filter(Boolean).join(', ')}.`, ...firstOf(about)],
      },
    ],
    self: [identity && introductionOf(name, `Work: ${identity}`), about].filter(Boolean).join(' '),
  }
}

/** The beginning of a description, as one answer. */
const firstOf = (about: string) => about.match(/^(?:[^.!?]+[.!?]+){1,3}/) ?? []

function exchangesIn(examples: string): { said: string; answer: string }[] {
  const parts = examples.split(/\{\{(user|char)\}\}\s*:/i).slice(1)
  return parts.flatMap((role, i) => {
    const [said = '', answer = ''] = [parts[i + 1]?.trim(), parts[i + 3]?.trim()]
    return i % 2 || !/user/i.test(role) || !/char/i.test(parts[i + 2] ?? '') || !said || !answer
      ? []
      : [{ said, answer }]
  })
}
