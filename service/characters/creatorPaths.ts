import {
  blockCreator,
  follow,
  getBlockedCreators,
  getFollowed,
  getFollowers,
  rewardCreator,
  searchByCreator,
  shareCreator,
  unblockCreator,
  unfollow,
} from '../../src/contract'
import { en } from '../../src/i18n/en'
import { AppConfigModel, ReviewStatus, type UserModel } from '../../src/models'
import type { Parts } from '../parts'
import type { Api } from '../requests/Api'
import { Refusal, Refused } from '../requests/envelope'
import { pageOf } from '../requests/pages'

const { rewardRatio } = AppConfigModel.make()
/** How the app calls lists of featured characters. */
const featured = 2

/** Requests about creators, their characters, and a user's relation to them. */
export function creatorPaths(api: Api, { accounts, characters, creators, gems, notifications, storage, ties }: Parts) {
  const seen = (userId: string, creatorId: string) => {
    const [creator] = creators.seenBy(userId, [creatorId])
    if (!creator) throw new Refusal(Refused.notFound, en.userDeletedAccount)
    return creator
  }

  api.own(searchByCreator, ({ userId, input }) => {
    const { creatorUserId } = input
    const made =
      creatorUserId === userId
        ? characters.ownOf(userId)
        : characters.madeBy(creatorUserId).filter(characters.openTo(userId))
    const isFeatured = ({ reviewStatus }: Partial<UserModel>) => reviewStatus === ReviewStatus.featureAccepted
    const { list, hasMore } = pageOf(input.botType === featured ? made.filter(isFeatured) : made, input)
    return {
      user: seen(userId, creatorUserId),
      total: made.length,
      list: list.map(characters.seenBy(userId)),
      hasNewBot: hasMore,
    }
  })

  api.own(shareCreator, ({ userId, input }) => ({
    shareLink: `/?creator=${encodeURIComponent(seen(userId, input.userId).userId)}`,
  }))

  api.own(follow, ({ userId, input }) => {
    const { userId: creatorId, isBlockedByCreator } = seen(userId, input.creatorId)
    if (isBlockedByCreator) throw new Refusal(Refused.creatorBlocked, en.blockedByThisUser)
    ties.begin(userId, 'follow', creatorId)
    notifications.tell(creatorId, { kind: 'user_follow', by: userId })
  })
  api.own(unfollow, ({ userId, input: { creatorId } }) => {
    ties.end(userId, 'follow', creatorId)
    notifications.takeBack(creatorId, { kind: 'user_follow', by: userId })
  })

  // The authors of the cast have no account, and no use for gems.
  api.own(rewardCreator, ({ userId, input: { operationID, gems: amount, toUserId, botId } }) => {
    const { userId: creatorId, isBlockedByCreator } = seen(userId, toUserId)
    if (isBlockedByCreator || creatorId === userId || amount < 1)
      throw new Refusal(Refused.unreadable, 'This reward is not possible.')
    const about = characters.named(userId, [botId]).some(({ creator }) => creator === creatorId) ? botId : ''
    storage.transaction(() => {
      gems.pay(userId, `reward ${creatorId} ${operationID}`, amount, 'reward', about)
      const received = Math.floor(amount * rewardRatio)
      if (accounts.find(creatorId)) gems.give(creatorId, `${operationID} ${userId}`, received, 'rewarded', about)
      notifications.tell(creatorId, { kind: 'reward', by: userId, about: operationID, gems: received })
    })
    return { isSuccess: true }
  })

  // Neither follows the other any more.
  api.own(blockCreator, ({ userId, input }) => {
    const { userId: creatorId } = seen(userId, input.creatorId)
    ties.begin(userId, 'blockCreator', creatorId)
    ties.end(userId, 'follow', creatorId)
    ties.end(creatorId, 'follow', userId)
  })
  api.own(unblockCreator, ({ userId, input }) => ties.end(userId, 'blockCreator', input.creatorId))

  api.own(getFollowed, ({ userId, input: { cursor, pageSize } }) => {
    const { ids, nextCursor } = ties.page(userId, 'follow', cursor, pageSize)
    return { list: creators.seenBy(userId, ids), nextCursor }
  })
  api.own(getFollowers, ({ userId, input: { cursor, pageSize } }) => {
    const { ids, nextCursor } = ties.pageOfOthers(userId, 'follow', cursor, pageSize)
    return { list: creators.seenBy(userId, ids), nextCursor }
  })

  api.own(getBlockedCreators, ({ userId, input }) => {
    const blocked = creators.seenBy(userId, ties.of(userId, 'blockCreator'))
    return {
      list: pageOf(blocked, input).list.map(({ userId, name, avatar }) => ({ userId, name, avatarUrl: avatar })),
    }
  })
}
