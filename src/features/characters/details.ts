/*
 * Turns a character into headed texts for reading. `detailsOf` collects either the sections of a
 * plain character or those of a story, then drops whatever is blank. The content of a story
 * arrives as loose JSON, so it goes through the records here before its fields are used.
 */
import { type JsonObject, list, maybe, record, text } from '../../common/record'
import { t } from '../../i18n'
import type { UserModel } from '../../models'

/** A heading, and what stands below it: texts, of which some have a name of their own. */
export interface DetailSection {
  title: string
  texts: { label?: string; text: string }[]
}

const Entry = record({ title: text(), content: text() })

/** The world of a story. Older ones use other names. */
const World = record(
  { name: text(), basicInfo: text(), rules: list(Entry), backgroundKnowledge: list(Entry) },
  ({ background, settings, knowledge, ...world }) => ({
    ...world,
    basicInfo: world.basicInfo ?? background,
    rules: world.rules ?? settings,
    backgroundKnowledge: world.backgroundKnowledge ?? knowledge,
  }),
)

/** What the author of a story has written; `publicDetailFields` names what others may read. */
const StoryDetails = record({
  publicDetailFields: list(text()),
  plot: text(),
  userRole: text(),
  memory: text(),
  world: maybe(World),
})

/** What can be read about a character. Nothing stands there without a text. */
export function detailsOf(character: UserModel): DetailSection[] {
  const { shortBio, promptInfo, storyId } = character
  // A `storyId` decides which kind it is; the two kinds share no section.
  const sections = storyId
    ? storySections(character)
    : [
        section(t('bio'), shortBio),
        section(t('description'), promptInfo.description),
        section(t('backgroundStory'), promptInfo.background),
      ]
  // Texts go first and sections second, because a section can become empty only through the first
  // step. Trimming serves the test alone: the text itself keeps its spaces.
  return sections
    .map(({ title, texts }) => ({ title, texts: texts.filter(({ text }) => text.trim() !== '') }))
    .filter(({ texts }) => texts.length > 0)
}

function storySections({ brief, overview, rolePlayEditingInfo }: UserModel): DetailSection[] {
  const story = StoryDetails.read(within(within(rolePlayEditingInfo, 'rolePlayInfo'), 'content'))
  // The list has the name 'worldId' for what the content holds as `world`. Brief and overview are
  // shown without asking here.
  const isPublic = (field: string) => story.publicDetailFields.includes(field)
  const { world } = story
  return [
    section(t('storyBrief'), brief),
    section(t('intro'), overview),
    ...(isPublic('plot') ? [section(t('plot'), story.plot)] : []),
    ...(isPublic('userRole') ? [section(t('userRole'), story.userRole)] : []),
    ...(isPublic('memory') ? [section(t('memory'), story.memory)] : []),
    ...(isPublic('worldId') && world
      ? [
          { title: t('world'), texts: [named(world.name, world.basicInfo)] },
          { title: t('worldRules'), texts: world.rules.map(({ title, content }) => named(title, content)) },
          {
            title: t('backgroundKnowledge'),
            texts: world.backgroundKnowledge.map(({ title, content }) => named(title, content)),
          },
        ]
      : []),
  ]
}

const section = (title: string, text: string): DetailSection => ({ title, texts: [{ text }] })

/**
 * Without a text the name takes its place: 'The rain' with '' gives just the text 'The rain',
 * while 'Night' with 'Nobody speaks.' keeps both. If both are blank, `detailsOf` drops the result.
 */
const named = (name: string, text: string) => (text.trim() ? { label: name, text } : { text: name })

/**
 * Goes one level down, or stays where it is if there is no object under the key. Thus `{
 * rolePlayInfo: { content: { plot } } }`, `{ content: { plot } }` and `{ plot }` all lead to the
 * same fields.
 */
const within = (json: JsonObject, key: string): JsonObject => {
  const inner = json[key]
  return typeof inner === 'object' && inner !== null && !Array.isArray(inner) ? (inner as JsonObject) : json
}
