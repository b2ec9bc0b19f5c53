import { event } from '../../common/event'
import type { CreatorCollectionModel } from '../../models'

interface Change {
  collection: CreatorCollectionModel
  created?: boolean
  deleted?: boolean
  /** Which characters it holds, or their order. */
  charactersChanged?: boolean
}

/** The user has changed one of their collections. */
export const collectionChanged = event<Change>()

/** A list of collections after a change. */
export function changedIn(
  collections: readonly CreatorCollectionModel[],
  { collection, created, deleted }: Change,
): readonly CreatorCollectionModel[] {
  const { collectionId } = collection
  if (created) return [collection, ...collections]
  return deleted
    ? collections.filter(other => other.collectionId !== collectionId)
    : collections.map(other => (other.collectionId === collectionId ? collection : other))
}
