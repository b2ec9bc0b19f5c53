import { list, type RecordOf, record, text, whole } from '../../common/record'

export const StoryUgcWorldEntry = record({ title: text(), content: text() })
export type StoryUgcWorldEntry = RecordOf<typeof StoryUgcWorldEntry>

/** Where a story takes place. Without any content, there is none. */
export const StoryUgcWorld = record({
  /** Empty for the world of a story, and for one that the service doesn't know yet. */
  id: text(),
  name: text(),
  background: text(),
  version: whole(1),
  rules: list(StoryUgcWorldEntry),
  knowledge: list(StoryUgcWorldEntry),
})
export type StoryUgcWorld = RecordOf<typeof StoryUgcWorld>

/** The same as the service knows it. Older ones have other keys. */
export const WorldTemplate = record(
  {
    templateId: text(),
    version: whole(1),
    name: text(),
    basicInfo: text(),
    rules: list(StoryUgcWorldEntry),
    backgroundKnowledge: list(StoryUgcWorldEntry),
  },
  ({ background, settings, knowledge, ...world }) => ({
    ...world,
    basicInfo: world.basicInfo ?? background,
    rules: world.rules ?? settings,
    backgroundKnowledge: world.backgroundKnowledge ?? knowledge,
  }),
)
export type WorldTemplate = RecordOf<typeof WorldTemplate>

export const worldFrom = (template: WorldTemplate): StoryUgcWorld => {
  const { templateId: id, basicInfo: background, backgroundKnowledge: knowledge, ...same } = template
  return { ...same, id, background, knowledge }
}

export const templateOf = ({ id, background, knowledge, version, name, rules }: StoryUgcWorld): WorldTemplate => ({
  templateId: id,
  version,
  name: name.trim(),
  basicInfo: background,
  rules: rules.map(trimmed),
  backgroundKnowledge: knowledge.map(trimmed),
})

const trimmed = ({ title, content }: StoryUgcWorldEntry) => ({ title: title.trim(), content })

export const worldLengths = { name: 40, background: 200, title: 40, rules: 200, knowledge: 500 } as const
export const mostWorldEntries = { rules: 6, knowledge: 10 } as const

export const isWorldBegun = ({ name, background, rules, knowledge }: StoryUgcWorld): boolean =>
  (name + background).trim() !== '' || rules.length > 0 || knowledge.length > 0

/** Everything in it is filled in, and nothing is too long. */
export const isWorldWhole = ({ name, background, ...lists }: StoryUgcWorld): boolean =>
  fits(name, worldLengths.name) &&
  fits(background, worldLengths.background) &&
  (['rules', 'knowledge'] as const).every(
    kind =>
      lists[kind].length <= mostWorldEntries[kind] &&
      lists[kind].every(({ title, content }) => fits(title, worldLengths.title) && fits(content, worldLengths[kind])),
  )

const fits = (text: string, most: number): boolean => text.trim() !== '' && [...text.trim()].length <= most
