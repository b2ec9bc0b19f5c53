/*
 * Turns a character or story into the texts its page shows: a short introduction, and titled
 * sections for the rest. Sections are first built without regard to gaps, then one shared step
 * drops blank texts, passes the others through `withNames`, and drops sections left empty. What a
 * story shows of its plot, roles, memory and world depends on the fields its author made public.
 */
import { withNames } from '../../../characters'
import { t } from '../../../i18n'
import { briefOf, storyOf, type UserModel } from '../../../models'

/** A heading with texts below it, some of which have a title. */
export interface DetailSection {
  title: string
  texts: { label?: string; text: string }[]
}

/** The character or story in a few words. */
export const introductionOf = (character: UserModel): string =>
  withNames(briefOf(character) || (character.storyId ? character.overview.trim() : ''), character)

/** What else there is to read about a character, without empty sections. */
export function detailsOf(character: UserModel): DetailSection[] {
  const { promptInfo, storyId } = character
  // `hiddenSecret` is deliberately not among the sections of a character.
  const sections = storyId
    ? storySections(character)
    : [section(t('description'), promptInfo.description), section(t('backgroundStory'), promptInfo.background)]
  // The order matters: a section can only be judged empty after its blank texts are gone.
  return sections
    .map(({ title, texts }) => ({
      title,
      texts: texts
        .filter(({ text }) => text.trim() !== '')
        .map(part => ({ ...part, text: withNames(part.text, character) })),
    }))
    .filter(({ texts }) => texts.length > 0)
}

function storySections(character: UserModel): DetailSection[] {
  const { brief, overview } = character
  const { publicDetailFields, world, ...story } = storyOf(character)
  const isPublic = (field: string) => publicDetailFields.includes(field)
  // The overview is a section only beside a brief; without one, `introductionOf` can show it at
  // the top, and it would appear twice. The single field `worldId` opens the world, its rules and
  // its background knowledge together.
  return [
    section(t('details'), brief.trim() ? overview : ''),
    ...(isPublic('plot') ? [section(t('plot'), story.plot)] : []),
    ...(isPublic('userRole') ? [section(t('userRole'), story.userRole)] : []),
    ...(isPublic('memory') ? [section(t('memory'), story.memory)] : []),
    ...(isPublic('worldId')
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
 * A name without a text becomes the text itself: "The rain" with nothing more to say is shown as a
 * plain line, not as a label above a gap. If both are blank, `detailsOf` removes the entry.
 */
const named = (name: string, text: string) => (text.trim() ? { label: name, text } : { text: name })
