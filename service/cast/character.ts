/** In all texts `{{user}}` is the user's name, and what stands between asterisks is done, not said. */
export interface Character {
  id: string
  name: string
  gender: 'female' | 'male' | 'other'
  age: string
  author: string
  card: string
  tags: string[]
  story: string
  persona: string
  secret: string
  greeting: string
  /** What the character says to each kind of thing that people say. */
  lines: Record<string, string[]>
  /** What only this character can answer. */
  knows: { said: string; lines: string[] }[]
  /** What the character wants to know, and what they say to whatever the user answers. */
  asks: { question: string; reply: string }[]
  /** Told step by step, one whenever the talk runs dry. */
  tale: string[]
  /** What goes on around them. Those who have this answer as in a play, with narration between the words. */
  surroundings: string[]
}

/** Reads a character as `README.md` says that they are written. */
export function readCharacter(id: string, text: string): Character {
  const [head = '', ...sections] = text.split(/^# /m)
  const fields = new Map(
    head
      .split('\n')
      .filter(Boolean)
      .map(line => [line.slice(0, line.indexOf(':')), line.slice(line.indexOf(':') + 1).trim()]),
  )
  const field = (name: string) => fields.get(name) ?? ''
  const written = new Map(
    sections.map(section => {
      const [name = '', ...lines] = section.trimEnd().split('\n')
      return [
        name,
        lines
          .join('\n')
          .trim()
          .split(/\n\n+/)
          .map(block => block.split('\n')),
      ]
    }),
  )
  const { knows = [], asks = [], tale = [], surroundings = [], ...lines } = Object.fromEntries(written)
  return {
    id,
    name: field('name'),
    gender: field('gender') as Character['gender'],
    age: field('age'),
    author: field('author'),
    card: field('card'),
    tags: field('tags').split(', '),
    story: field('story'),
    persona: field('persona'),
    secret: field('secret'),
    greeting: field('greeting'),
    lines: Object.fromEntries(Object.entries(lines).map(([kind, blocks]) => [kind, blocks.flat()])),
    knows: knows.map(([said = '', ...lines]) => ({ said: said.replace(/^> /, ''), lines })),
    asks: asks.map(([question = '', reply = '']) => ({ question, reply })),
    tale: tale.flat(),
    surroundings: surroundings.flat(),
  }
}
