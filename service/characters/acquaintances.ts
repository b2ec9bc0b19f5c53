/*
 * Answers requests about liking, sending away, blocking and renaming characters, each registered
 * under a literal path. `meant` turns raw input into a character, whose id then goes into a tie or
 * a new name. On the way back, `named` turns the ids of ties into characters and `seenBy` gives
 * the user's view of them.
 */
import { record, text } from '../../src/common/record'
import type { Api } from '../requests/api'
import { Refusal, Refused } from '../requests/envelope'
import { Cursor } from '../requests/pages'
import type { Characters } from './Characters'
import type { Ties } from './Ties'

const Target = record({ targetId: text() })
/**
 * One shape serves every request that names a character by `botId`; the nickname is used by the
 * renaming request alone.
 */
const Meant = record({ botId: text(), nickname: text() })

/** What there is between a user and a character. */
export function acquaintancePaths(api: Api, characters: Characters, ties: Ties) {
  const meant = (input: unknown) => characters.get(Meant.read(input).botId)

  api.own('POST /character/v5/findOne', ({ userId, input }) => {
    const character = characters.get(characters.histories.characterOf(userId, Target.read(input).targetId))
    return { kind: character.kind, characterInfo: characters.seenBy(userId)(character) }
  })

  api.own('POST /character/like', ({ userId, input }) => ties.begin(userId, 'like', meant(input).userId))
  // Takes the id as it was sent, without a lookup, so a like can end even if the character can't
  // be found.
  api.own('POST /character/unlike', ({ userId, input }) => ties.end(userId, 'like', Meant.read(input).botId))
  api.own('GET /character/likes', ({ userId, input }) => {
    const { cursor, pageSize } = Cursor.read(input)
    const { ids, ...more } = ties.page(userId, 'like', cursor, pageSize)
    return { list: characters.named(ids).map(characters.seenBy(userId)), ...more }
  })

  // Whoever was sent away from the chats need not come back in the feeds.
  for (const path of ['/character/uninterest', '/character/unmatch'])
    api.own(`POST ${path}`, ({ userId, input }) => ties.begin(userId, 'unwanted', meant(input).userId))

  api.own('POST /character/block', ({ userId, input }) => ties.begin(userId, 'block', meant(input).userId))
  api.own('POST /character/v2/block/list', ({ userId }) =>
    characters.named(ties.of(userId, 'block')).map(characters.seenBy(userId)),
  )
  api.own('POST /character/v2/block/del', ({ userId, input }) => {
    const { userId: botId, creator, creatorName } = meant(input)
    // Thrown before `ties.end`, so a refused request leaves the character blocked.
    if (ties.of(userId, 'blockCreator').has(creator))
      throw new Refusal(Refused.creatorBlocked, 'Unblock the creator first.', {
        user: { userId: creator, name: creatorName },
      })
    ties.end(userId, 'block', botId)
  })

  api.own('POST /character/nickname', ({ userId, input }) => {
    // Longer names are cut and not refused: of 35 letters, the first 30 stay.
    characters.rename(userId, meant(input).userId, Meant.read(input).nickname.slice(0, 30))
  })
  // Deleting a nickname is renaming to an empty one.
  api.own('POST /character/nickname/delete', ({ userId, input }) => characters.rename(userId, meant(input).userId, ''))
}
