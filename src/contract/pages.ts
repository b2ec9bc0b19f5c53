import { changed, flag, list, maybe, part, record, whole } from '../common/record'
import { UserModel } from '../models'

// How the app asks for a list piece by piece.

const pageSize = (usual = 20) => changed(whole(usual), wanted => Math.min(Math.max(wanted, 1), 100))

/** Pages are counted from 1. */
export const numbered = { page: whole(1), pageSize: pageSize() }
/** A page begins where the one before has ended; the first one at 0. */
export const cursor = { cursor: whole(), pageSize: pageSize() }
/** The same, for lists in which entries may be missing; the first page begins at 0 or -1. */
export const offset = { offset: whole(), pageSize: pageSize() }
export const ofMessages = { pageSize: pageSize(50) }

/** Characters as a list tells of them: some lists say little. */
export const characterList = list(part(UserModel))
export const CharacterPage = record({ list: maybe(characterList), hasNewBot: flag(), nextOffset: maybe(whole()) })
