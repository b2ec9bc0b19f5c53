import { cloneKeys, type UserModel } from './UserModel'

type Link = (typeof cloneKeys)[number]

/** Links to a character and to its story belong together: one is only kept if the other matches. */
const partner: Record<Link, Link> = {
  originalBotId: 'originalStoryId',
  cloneBotId: 'cloneStoryId',
  originalStoryId: 'originalBotId',
  cloneStoryId: 'cloneBotId',
}

/** Adds the known clone relations to a new record of a story's character, since lists omit some or all of them. */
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
    // An empty id from the service is final.
    const isOpen = !merged[link] && !merged.presentCloneKeys.includes(link)
    const other = merged[partner[link]]
    if (isOpen && (!other || other === known[partner[link]])) merged[link] = known[link]
  }
  merged.cloneRelationsLoaded = known.cloneRelationsLoaded && cloneKeys.every(link => merged[link] === known[link])
  return merged
}

const linksOf = (character: UserModel) =>
  Object.fromEntries(cloneKeys.map(link => [link, character[link]])) as Record<Link, string>
