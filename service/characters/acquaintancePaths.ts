/*
 * Answers requests by which a user finds, likes, blocks or sends away a character, or gives them a
 * nickname, voice or picture of their own. Likes, blocks and removals are kept as ties under a
 * kind such as 'like' or 'unwanted', while nicknames and pictures go through `characters.give`.
 * Ids turn into characters through `open` or `named`, and what goes back to the user passes
 * through `seenBy`, which gives that user's view.
 */
import {
  auditBackground,
  blockCharacter,
  deleteNickname,
  findCharacter,
  findSharedCharacter,
  getBlockedCharacters,
  getFavor,
  getLiked,
  giveNickname,
  giveVoice,
  likeCharacter,
  setAwayMessages,
  setChatBackground,
  setCover,
  setFace,
  shareCharacter,
  showLessOf,
  unblockCharacter,
  unlikeCharacter,
  unmatch,
} from '../../src/contract'
import { en } from '../../src/i18n/en'
import type { Parts } from '../parts'
import type { Api } from '../requests/Api'
import { Refusal, Refused } from '../requests/envelope'
import { isVoice } from '../voices/voicePaths'

const novelKind = 7

/** Requests about a user's relation to characters. */
export function acquaintancePaths(api: Api, parts: Parts) {
  const { characters, notifications, novelFor, ties, favors, pinnedMemories, speaker } = parts
  api.own(findCharacter, ({ userId, input: { targetId } }) => {
    // The user has come closer, and may want to hear them.
    void speaker.prepare()
    // The target id is looked up in the user's own histories first, and only the character found
    // there is opened.
    const character = characters.open(userId, characters.histories.characterOf(userId, targetId))
    const novelInfo = novelFor(userId, character.userId)
    // A novel takes precedence over both other answers, and its reply has no view from `seenBy`.
    if (novelInfo) return { kind: novelKind, novelInfo }
    const seen = characters.seenBy(userId)(character)
    return character.storyId
      ? { kind: character.kind, rolePlayInfo: seen }
      : { kind: character.kind, characterInfo: seen }
  })

  api.own(getFavor, ({ userId, input }) => favors.of(userId)(input.botId))

  api.own(likeCharacter, ({ userId, input }) => {
    // The tie is stored under the id of the opened character, and opening also yields the creator
    // to be told.
    const { userId: botId, creator } = characters.open(userId, input.botId)
    ties.begin(userId, 'like', botId)
    notifications.tell(creator, { kind: 'bot_like', by: userId, botId })
  })
  api.own(unlikeCharacter, ({ userId, input: { botId } }) => {
    ties.end(userId, 'like', botId)
    // If `named` returns an empty list, the like has still ended and only the notification stays.
    // It is matched by the same kind, user and id that the like was told with.
    for (const { creator } of characters.named(userId, [botId]))
      notifications.takeBack(creator, { kind: 'bot_like', by: userId, botId })
  })
  api.own(getLiked, ({ userId, input: { cursor, pageSize } }) => {
    // The filter below runs after paging, so a page can hold fewer than `pageSize` characters
    // while `more` still announces others.
    const { ids, ...more } = ties.page(userId, 'like', cursor, pageSize)
    return {
      list: characters.named(userId, ids).filter(characters.allowedTo(userId)).map(characters.seenBy(userId)),
      ...more,
    }
  })

  // Characters removed from the chats don't return in the feeds.
  const avoid = (userId: string, botId: string) => ties.begin(userId, 'unwanted', botId)
  api.own(showLessOf, ({ userId, input: { botId } }) => avoid(userId, botId))
  api.own(unmatch, ({ userId, input: { botId } }) => {
    avoid(userId, botId)
    const { historyList } = characters.histories.of(userId)(botId)
    // Pinned memories belong to single chats. A list of two histories means three deletions: one
    // for the character's id and one for each `historyBotId`.
    for (const chatId of [botId, ...historyList.map(history => history.historyBotId)])
      pinnedMemories.delete(userId, chatId)
  })

  // Nobody reviews pictures here.
  api.own(auditBackground, () => ({ auditPassed: true }))

  api.own(blockCharacter, ({ userId, input }) =>
    ties.begin(userId, 'block', characters.open(userId, input.botId).userId),
  )
  api.own(getBlockedCharacters, ({ userId }) =>
    characters.named(userId, ties.of(userId, 'block')).map(characters.seenBy(userId)),
  )
  api.own(unblockCharacter, ({ userId, input }) => {
    // The default keeps an empty list from breaking the destructuring, so a block can also end for
    // a character that is no longer found.
    const [{ creator, creatorName } = { creator: '', creatorName: '' }] = characters.named(userId, [input.botId])
    // While the creator is blocked, the block of the character stays. The refusal carries the
    // creator's id and name, so the app can say whom to unblock first.
    if (ties.of(userId, 'blockCreator').has(creator))
      throw new Refusal(Refused.creatorBlocked, en.unblockCreatorFirst, {
        user: { userId: creator, name: creatorName },
      })
    ties.end(userId, 'block', input.botId)
    return {}
  })

  api.own(giveNickname, ({ userId, input: { botId, nickname } }) =>
    characters.give(userId, botId, 'nickname', nickname),
  )
  api.own(giveVoice, ({ userId, input: { botId, voiceId } }) => {
    // An empty voice skips the check because it takes an earlier gift back.
    if (voiceId && !isVoice(voiceId)) throw new Refusal(Refused.unreadable, en.noLongerThere)
    characters.give(userId, botId, 'voice', voiceId)
  })
  // Creators change the character for everybody instead.
  api.own(setCover, ({ userId, input: { botId, botSpaceCoverUrl } }) =>
    characters.give(userId, botId, 'cover', botSpaceCoverUrl),
  )
  api.own(setFace, ({ userId, input: { botId, botAvatarUrl } }) => characters.give(userId, botId, 'face', botAvatarUrl))
  api.own(setChatBackground, ({ userId, input: { botId, chatImageUrl } }) =>
    characters.give(userId, botId, 'chatBackground', chatImageUrl),
  )

  // The stored value is the reverse of the request: switching messages on clears the silence, and
  // switching them off writes 'yes'.
  api.own(setAwayMessages, ({ userId, input: { botId, status } }) =>
    characters.give(userId, botId, 'silence', status ? '' : 'yes'),
  )

  // The code in the link is the character's id itself, so `findSharedCharacter` can open it
  // directly without a table of links.
  api.own(shareCharacter, ({ userId, input }) => ({
    shareLink: `/?code=${encodeURIComponent(characters.open(userId, input.botId).userId)}`,
  }))
  api.own(findSharedCharacter, ({ userId, input }) => characters.seenBy(userId)(characters.open(userId, input.code)))

  api.own(deleteNickname, ({ userId, input }) => characters.give(userId, input.botId, 'nickname', ''))
}
