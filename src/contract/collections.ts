import { list, maybe, record, text, whole } from '../common/record'
import { CreatorCollectionModel } from '../models'
import { numbered } from './pages'
import { get, operationId, post } from './request'

const page = record({ list: list(CreatorCollectionModel) })
const search = { operationId, ...numbered, keyword: maybe(text()) }
/** The user's own collections, also the private ones. */
export const getCollections = get('/character/collections', search, page)
/** The public collections of somebody. */
export const getCreatorCollections = get('/character/creators/collections', { ...search, creatorId: text() }, page)

const collection = { operationId, collectionId: text() }
/** A collection with one page of its characters. */
export const getCollectionDetail = get(
  '/character/collections/detail',
  { ...collection, ...numbered },
  CreatorCollectionModel,
)
export const getCollectionCharacterIds = get(
  '/character/collections/botIds',
  collection,
  record({ botIds: list(text()) }),
)

const about = { title: text(), description: text(), public: whole(1) }
/** A repeated operation creates nothing new. */
export const createCollection = post(
  '/character/collections',
  { operationId: text(), ...about, characterIds: list(text()) },
  CreatorCollectionModel,
)
export const updateCollection = post(
  '/character/collections/update',
  { ...collection, ...about },
  CreatorCollectionModel,
)
export const deleteCollection = post('/character/collections/delete', collection)

const characters = { ...collection, characterIds: list(text()) }
export const addCollectionCharacters = post('/character/collections/characters/add', characters)
export const removeCollectionCharacters = post('/character/collections/characters/remove', characters)
/** Each entry lists characters that were moved together, between the neighbours who stay where they are. */
export const sortCollectionCharacters = post('/character/collections/characters/sort', {
  ...collection,
  sort: list(list(record({ seq: maybe(whole()), botId: maybe(text()) }))),
})
