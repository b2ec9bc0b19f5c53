import type { CreatorLevelInfoModel, SimpleUserInfo } from '../../src/models'
import type { Accounts } from '../accounts/Accounts'
import type { Ties } from '../accounts/Ties'
import { creatorBios } from '../cast/creators'
import type { Characters } from './Characters'

/** The authors of characters: those of the cast, and every user. */
export class Creators {
  readonly #accounts: Accounts
  readonly #characters: Characters
  readonly #ties: Ties
  readonly #levelOf: (creatorId: string) => CreatorLevelInfoModel

  constructor(
    accounts: Accounts,
    characters: Characters,
    ties: Ties,
    levelOf: (creatorId: string) => CreatorLevelInfoModel,
  ) {
    this.#accounts = accounts
    this.#characters = characters
    this.#ties = ties
    this.#levelOf = levelOf
  }

  /** The creators with these ids as a user sees them, without those that no longer exist. */
  seenBy(
    userId: string,
    creatorIds: Iterable<string>,
  ): (Partial<SimpleUserInfo> & Pick<SimpleUserInfo, 'userId' | 'name' | 'avatar'>)[] {
    const followers = this.#ties.counts('follow')
    const followed = this.#ties.of(userId, 'follow')
    const blocked = this.#ties.of(userId, 'blockCreator')
    return [...creatorIds].flatMap(creatorId => {
      const account = this.#accounts.find(creatorId)
      const made = this.#characters.madeBy(creatorId)
      if (!account && !made.length) return []
      return {
        userId: creatorId,
        name: account?.name ?? made[0]?.creatorName ?? '',
        // Only the creators of our cast look like one of their characters.
        avatar: (account ? account.avatarUrl : made[0]?.avatarUrl) ?? '',
        bio: account?.bio ?? creatorBios[creatorId] ?? '',
        follower: followers.get(creatorId) ?? 0,
        followed: followed.has(creatorId),
        characterCnt: made.length,
        creatorLevel: this.#levelOf(creatorId),
        isBlockerUser: blocked.has(creatorId),
        isBlockedByCreator: this.#ties.of(creatorId, 'blockCreator').has(userId),
      }
    })
  }
}
