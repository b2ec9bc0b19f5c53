import { changed, flag, list, maybe, part, record, whole } from '../common/record'
import { UserModel } from '../models'

// How lists are requested page by page.

const pageSize = (usual = 20) => changed(whole(usual), wanted => Math.min(Math.max(wanted, 1), 100))

/** Pages are counted from 1. */
export const numbered = { page: whole(1), pageSize: pageSize() }
/** Each page starts where the previous one ended, and the first one at 0. */
export const cursor = { cursor: whole(), pageSize: pageSize() }
/** Like `cursor`, for lists with gaps. The first page starts at 0 or -1. */
export const offset = { offset: whole(), pageSize: pageSize() }
export const ofMessages = { pageSize: pageSize(50) }

/** Characters as lists describe them, often only in part. */
export const characterList = list(part(UserModel))
export const CharacterPage = record({ list: maybe(characterList), hasNewBot: flag(), nextOffset: maybe(whole()) })
