/*
 * Connects the requests about collections with the stored collections and fits each answer to the
 * user who asks. Lists are first narrowed by title, then cut to a page, and only then turned into
 * cards, so characters are looked up just for the collections on that page. `shown` decides which
 * characters somebody gets to see, and cards, details and lists of ids all go through it.
 */
import type { Move } from '../../src/common/moves'
import {
  addCollectionCharacters,
  createCollection,
  deleteCollection,
  getCollectionCharacterIds,
  getCollectionDetail,
  getCollections,
  getCreatorCollections,
  removeCollectionCharacters,
  sortCollectionCharacters,
  updateCollection,
} from '../../src/contract'
import type { Collection } from '../cast/collections'
import type { Parts } from '../parts'
import type { Api } from '../requests/Api'
import { pageOf } from '../requests/pages'

/** The number of characters on a collection's card. */
const onCard = 10

export function collectionPaths(api: Api, { collections, characters, ties }: Parts) {
  /** The characters that a user can see, since they may have blocked some. */
  const shown = (userId: string, { creator, botIds }: Collection) => {
    const found = characters.named(userId, botIds)
    // Creators get all of their collection's characters that were found, even those they have
    // blocked, so that they can still sort or remove them. Others get only those allowed to them.
    return creator === userId ? found : found.filter(characters.allowedTo(userId))
  }

  // Takes the creator and the stored ids out of what is sent. The count is that of the visible
  // characters: with one of four blocked, it says 3.
  const seenBy = (userId: string) => (collection: Collection) => {
    const { creator: _, botIds: __, ...about } = collection
    const all = shown(userId, collection)
    return { ...about, characterCount: all.length, characters: all.slice(0, onCard).map(characters.seenBy(userId)) }
  }

  const named = (all: Collection[], keyword: string | null) => {
    // No keyword becomes an empty string, which every title includes, so the whole list stays.
    const wanted = (keyword ?? '').trim().toLowerCase()
    return all.filter(({ title }) => title.toLowerCase().includes(wanted))
  }

  api.own(getCollections, ({ userId, input }) => ({
    list: pageOf(named(collections.by(userId), input.keyword), input).list.map(seenBy(userId)),
  }))

  api.own(getCreatorCollections, ({ userId, input }) => {
    // A block in either direction hides the creator's collections. The answer is then an empty
    // list, not a refusal.
    const isApart =
      ties.of(userId, 'blockCreator').has(input.creatorId) || ties.of(input.creatorId, 'blockCreator').has(userId)
    // Private collections are left out here even when creators ask for their own.
    const all = isApart ? [] : collections.by(input.creatorId).filter(collection => collection.public)
    return { list: pageOf(named(all, input.keyword), input).list.map(seenBy(userId)) }
  })

  api.own(getCollectionDetail, ({ userId, input }) => {
    const collection = collections.get(userId, input.collectionId)
    const page = pageOf(shown(userId, collection), input).list
    // The position is counted in the whole stored list, not on the page or among the visible
    // characters. If the second of four is hidden, the others have 0, 2 and 3.
    const seqOf = new Map(collection.botIds.map((botId, seq) => [botId, seq]))
    return {
      ...seenBy(userId)(collection),
      characters: page.map(characters.seenBy(userId)).map(bot => ({ ...bot, seq: seqOf.get(bot.userId) })),
    }
  })

  api.own(getCollectionCharacterIds, ({ userId, input }) => ({
    botIds: shown(userId, collections.get(userId, input.collectionId)).map(character => character.userId),
  }))

  api.own(createCollection, ({ userId, input: { operationId, characterIds, ...about } }) =>
    seenBy(userId)(collections.create(userId, operationId, about, characterIds)),
  )
  api.own(updateCollection, ({ userId, input: { collectionId, ...about } }) =>
    seenBy(userId)(collections.describe(userId, collectionId, about)),
  )
  api.own(deleteCollection, ({ userId, input }) => collections.delete(userId, input.collectionId))

  api.own(addCollectionCharacters, ({ userId, input: { collectionId, characterIds } }) =>
    collections.add(userId, collectionId, characterIds),
  )
  api.own(removeCollectionCharacters, ({ userId, input: { collectionId, characterIds } }) =>
    collections.remove(userId, collectionId, characterIds),
  )
  // Only the ids of a run are passed on, and the `seq` values sent with them are ignored. Runs
  // with fewer than three entries are dropped. In a run such as null, ember, isaura, the middle
  // entry is what moves, here to the front before isaura.
  api.own(sortCollectionCharacters, ({ userId, input: { collectionId, sort } }) =>
    collections.sort(
      userId,
      collectionId,
      sort.filter(run => run.length > 2).map(run => run.map(({ botId }) => botId) as unknown as Move),
    ),
  )
}
