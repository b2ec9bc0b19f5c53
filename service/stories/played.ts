import type { StoryContent } from '../../src/models'
import { calledBy, castFrom, type Story } from './Story'

const known = new WeakMap<StoryContent, Story>()

/** A slow story has more room between the turns of its plot. */
const beats: Record<string, number> = { FAST: 16, NATURAL: 26, SLOW_BURN: 38 }

/** A story as its author has written it, in the form in which it is told. */
export function played(content: StoryContent): Story {
  const story = known.get(content) ?? storyIn(content)
  known.set(content, story)
  return story
}

function storyIn({ title, plot, userRole, memory, world, style, greeting, characters, script }: StoryContent): Story {
  const names = characters.map(({ name }) => name.trim())
  const shortNames = names.map(calledBy)
  // Nobody says "Ethan Cole" all the time, unless there is another Ethan.
  const called = names.map((name, i) =>
    shortNames.indexOf(shortNames[i]!) === shortNames.lastIndexOf(shortNames[i]!) ? shortNames[i]! : name,
  )
  const withNames = (text: string) => names.reduce((text, name, i) => text.replaceAll(name, called[i]!), text)
  const intro = greeting.blocks
    .map(({ type, text, parts, character_id }) => {
      const speaker = characters.findIndex(({ characterId }) => characterId === character_id)
      const said = parts.map(part => (part.type === 'dialogue' ? part.text : `*${part.text.trim()}*`)).join('')
      const line = (type === 'character' ? said : text).replaceAll(/\s*\n\s*/g, ' ').trim()
      return type === 'character' && speaker >= 0 ? `${called[speaker]}: ${line}` : line
    })
    .join('\n')
  const { name, basicInfo, rules, backgroundKnowledge } = world
  const facts = [...rules, ...backgroundKnowledge].map(({ content }) => content)
  return {
    title,
    plot: withNames(plot),
    userRole: withNames(userRole),
    world: withNames([name && `${name}.`, basicInfo, ...facts, memory].filter(Boolean).join('\n')),
    genres: style.genres,
    beats: beats[style.pacing],
    intro: withNames(intro),
    cast: castFrom(
      characters.map(({ characterId: id, age, gender, brief }, i) => ({
        ...{ id, age, gender: gender === 'non_binary' ? 'other' : gender },
        name: called[i]!,
        brief: withNames(brief),
      })),
      withNames(intro),
    ),
    script,
  }
}
