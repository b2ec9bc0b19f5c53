import { readdirSync, readFileSync } from 'node:fs'
import { lazily } from '../../../src/common/lazily'
import { type GreetingBlock, StoryContent, WorldTemplate } from '../../../src/models'
import type { KnownStory } from '../../characters/stories/characterOf'
import { storyTags } from '../../characters/stories/storyTags'
import { ownFile } from '../../storage/ownFiles'
import { readStory } from '../Story'

const folder = ownFile('stories/library')

/** Where several of the stories take place, by their names in `worlds.txt`. */
const worlds = lazily(
  () =>
    new Map(
      readFileSync(`${folder}/worlds.txt`, 'utf8')
        .split(/^# /m)
        .slice(1)
        .map(part => {
          const [heading = '', basicInfo = '', ...lines] = part.trim().split('\n')
          const [id = '', name = ''] = heading.split('; ')
          const entries = (mark: string) =>
            lines.flatMap((line, i) =>
              line.startsWith(mark) ? { title: line.slice(2), content: lines[i + 1] ?? '' } : [],
            )
          const world = { name, basicInfo, rules: entries('> '), backgroundKnowledge: entries('= ') }
          return [id, WorldTemplate.read(world)] as const
        }),
    ),
)

/** The stories that are there from the beginning. `README.md` tells how they are written. */
export const library = lazily((): KnownStory[] =>
  readdirSync(folder)
    .filter(file => file.endsWith('.txt') && file !== 'worlds.txt')
    .map(file => storyIn(file.slice(0, -'.txt'.length), readFileSync(`${folder}/${file}`, 'utf8')))
    .sort((a, b) => a.createdAt - b.createdAt),
)

function storyIn(id: string, text: string): KnownStory {
  const { title, plot, userRole, genres, intro, cast, script } = readStory(text)
  const [head = ''] = text.split('\n# ', 1)
  const field = (name: string) => new RegExp(`^${name}: *(.*)$`, 'm').exec(head)?.[1]?.trim() ?? ''
  const tags = field('tags').split(', ')
  const creator = field('author')
  const content = StoryContent.read({
    ...{ title, plot, userRole, script, brief: field('brief'), overview: field('overview'), memory: field('memory') },
    ...{ tags, tagIds: tags.map(tag => storyTags.find(({ label }) => label === tag)?.id ?? 0), style: { genres } },
    ...{ avatarUrl: `/pictures/stories/${id}-face.webp`, bannerUrl: `/pictures/stories/${id}.webp` },
    backgroundUrl: `/pictures/stories/${id}.webp`,
    world: worlds().get(field('world')),
    publicDetailFields: ['overview', 'characters', 'userRole', 'worldId'],
    greeting: { blocks: intro.split('\n').map(line => blockIn(line, id, cast)) },
    characters: cast.map(({ name, age, gender, brief }) => ({
      ...{ characterId: idOf(id, name), name, age, brief, gender: gender === 'other' ? 'non_binary' : gender },
      avatarUrl: `/pictures/stories/${idOf(id, name)}-face.webp`,
      backgroundUrl: `/pictures/stories/${idOf(id, name)}.webp`,
      images: [{ url: `/pictures/stories/${idOf(id, name)}.webp` }],
    })),
  })
  const place = Number(field('place'))
  return {
    storyId: id,
    botId: `story-${id}`,
    creator,
    creatorName: creator,
    createdAt: place,
    changedAt: place,
    content,
  }
}

const idOf = (id: string, name: string) => `${id}-${name.toLowerCase().replaceAll(/[^a-z]+/g, '-')}`

function blockIn(line: string, id: string, cast: { name: string }[]): Partial<GreetingBlock> {
  const speaker = cast.find(({ name }) => line.startsWith(`${name}: `))
  if (!speaker) return { type: 'narration', text: line }
  const parts = line
    .slice(speaker.name.length + 2)
    .split('*')
    .map((text, i) => ({ type: i % 2 ? 'action' : 'dialogue', text }))
    .filter(({ text }) => text.trim())
  return { type: 'character', character_id: idOf(id, speaker.name), parts }
}
