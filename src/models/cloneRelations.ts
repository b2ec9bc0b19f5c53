import { cloneKeys, type UserModel } from './UserModel'

type Link = (typeof cloneKeys)[number]

/** A link to a character and one to a story belong together: one is only taken over where it fits the other. */
const partner: Record<Link, Link> = {
  originalBotId: 'originalStoryId',
  cloneBotId: 'cloneStoryId',
  originalStoryId: 'originalBotId',
  cloneStoryId: 'cloneBotId',
}

/**
 * A new record of a story's character, with what is known of its clones: lists bring records that say nothing or only a
 * part of them.
 */
export function withCloneRelations(character: UserModel, known: UserModel): UserModel {
  if (!character.storyId || character.storyId !== known.storyId) return character
  const knowsMore = known.cloneRelationsLoaded || known.presentCloneKeys.length > 0
  if (known.cloneRelationsUpdatedAt > character.cloneRelationsUpdatedAt && knowsMore) {
    const { cloneRelationsLoaded, presentCloneKeys, cloneRelationsUpdatedAt } = known
    return { ...character, ...linksOf(known), cloneRelationsLoaded, presentCloneKeys, cloneRelationsUpdatedAt }
  }
  if (character.cloneRelationsLoaded) return character

  const merged = { ...character }
  for (const link of cloneKeys) {
    // What the service named as empty is empty.
    const isOpen = !merged[link] && !merged.presentCloneKeys.includes(link)
    const other = merged[partner[link]]
    if (isOpen && (!other || other === known[partner[link]])) merged[link] = known[link]
  }
  merged.cloneRelationsLoaded = known.cloneRelationsLoaded && cloneKeys.every(link => merged[link] === known[link])
  return merged
}

const linksOf = (character: UserModel) =>
  Object.fromEntries(cloneKeys.map(link => [link, character[link]])) as Record<Link, string>
