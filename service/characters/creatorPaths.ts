import { record, text } from '../../src/common/record'
import type { Api } from '../requests/api'
import { Refusal, Refused } from '../requests/envelope'
import { Cursor, pageOf } from '../requests/pages'
import type { Characters } from './Characters'
import type { Creators } from './Creators'
import type { Ties } from './Ties'

const Meant = record({ creatorId: text() })
const Made = record({ creatorUserId: text() })

/** What there is between a user and those who make characters. */
export function creatorPaths(api: Api, characters: Characters, creators: Creators, ties: Ties) {
  const seen = (userId: string, creatorId: string) => {
    const [creator] = creators.seenBy(userId, [creatorId])
    if (!creator) throw new Refusal(Refused.notFound, 'This account does not exist any more.')
    return creator
  }

  api.own('POST /character/searchByCreator', ({ userId, input }) => {
    const { creatorUserId } = Made.read(input)
    const made = characters.madeBy(creatorUserId)
    const { list, hasMore } = pageOf(made, input)
    return {
      user: seen(userId, creatorUserId),
      total: made.length,
      list: list.map(characters.seenBy(userId)),
      hasNewBot: hasMore,
    }
  })

  const switches = [
    ['/follow', '/follow/unfollow', 'follow'],
    ['/bot_creator/block', '/bot_creator/unblock', 'blockCreator'],
  ] as const
  for (const [on, off, tie] of switches) {
    api.own(`POST ${on}`, ({ userId, input }) =>
      ties.begin(userId, tie, seen(userId, Meant.read(input).creatorId).userId),
    )
    api.own(`POST ${off}`, ({ userId, input }) => ties.end(userId, tie, Meant.read(input).creatorId))
  }

  api.own('GET /follow/list', ({ userId, input }) => {
    const { cursor, pageSize } = Cursor.read(input)
    const { ids, nextCursor } = ties.page(userId, 'follow', cursor, pageSize)
    return { list: creators.seenBy(userId, ids), nextCursor }
  })
  api.own('GET /follow/follower/list', ({ userId, input }) => {
    const { cursor, pageSize } = Cursor.read(input)
    const { ids, nextCursor } = ties.pageOfOthers(userId, 'follow', cursor, pageSize)
    return { list: creators.seenBy(userId, ids), nextCursor }
  })

  api.own('POST /bot_creator/block/list', ({ userId, input }) => {
    const blocked = creators.seenBy(userId, ties.of(userId, 'blockCreator'))
    return {
      list: pageOf(blocked, input).list.map(({ userId, name, avatar }) => ({ userId, name, avatarUrl: avatar })),
    }
  })
}
