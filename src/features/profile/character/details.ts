import { type JsonObject, list, maybe, record, text } from '../../../common/record'
import { t } from '../../../i18n'
import { briefOf, type UserModel } from '../../../models'

/** A heading with texts below it, some of which have a title. */
export interface DetailSection {
  title: string
  texts: { label?: string; text: string }[]
}

const Entry = record({ title: text(), content: text() })

/** The setting of a story. Older stories use other keys. */
const World = record(
  { name: text(), basicInfo: text(), rules: list(Entry), backgroundKnowledge: list(Entry) },
  ({ background, settings, knowledge, ...world }) => ({
    ...world,
    basicInfo: world.basicInfo ?? background,
    rules: world.rules ?? settings,
    backgroundKnowledge: world.backgroundKnowledge ?? knowledge,
  }),
)

/** A story's details as its author wrote them. `publicDetailFields` lists those that others may read. */
const StoryDetails = record({
  publicDetailFields: list(text()),
  plot: text(),
  userRole: text(),
  memory: text(),
  world: maybe(World),
})

/** The character or story in a few words. */
export const introductionOf = (character: UserModel): string =>
  briefOf(character) || (character.storyId ? character.overview.trim() : '')

/** What else there is to read about a character, without empty sections. */
export function detailsOf(character: UserModel): DetailSection[] {
  const { promptInfo, storyId } = character
  const sections = storyId
    ? storySections(character)
    : [section(t('description'), promptInfo.description), section(t('backgroundStory'), promptInfo.background)]
  return sections
    .map(({ title, texts }) => ({ title, texts: texts.filter(({ text }) => text.trim() !== '') }))
    .filter(({ texts }) => texts.length > 0)
}

function storySections({ brief, overview, rolePlayEditingInfo }: UserModel): DetailSection[] {
  const story = StoryDetails.read(within(within(rolePlayEditingInfo, 'rolePlayInfo'), 'content'))
  const isPublic = (field: string) => story.publicDetailFields.includes(field)
  const { world } = story
  return [
    section(t('details'), brief.trim() ? overview : ''),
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

const named = (name: string, text: string) => (text.trim() ? { label: name, text } : { text: name })

const within = (json: JsonObject, key: string): JsonObject => {
  const inner = json[key]
  return typeof inner === 'object' && inner !== null && !Array.isArray(inner) ? (inner as JsonObject) : json
}
