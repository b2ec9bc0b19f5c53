/*
 * Decides where a tap on a notice leads and carries it out. `targetOf` looks at the notice's data
 * alone and returns a function to call later, or null, so pages can tell beforehand whether to
 * offer the tap. Targets that need a character look it up through `find` first, which reports a
 * failure to the user.
 */
import { ask } from '../../../api'
import { characters, openProfile } from '../../../characters'
import { showImageComments } from '../../../comments'
import { findComment } from '../../../contract'
import { t } from '../../../i18n'
import type { NotificationModel } from '../../../models'
import { open } from '../../../navigation'
import { userManager } from '../../../session'
import { busy, toast } from '../../../ui'

const from = 'notification'

/** Where a tap on a notice leads, if anywhere. */
export function targetOf({ data }: NotificationModel): (() => unknown) | null {
  // The first match wins, so the order matters: a notice with both a comment and a follower id
  // opens the comment.
  const { jumpTo, botId, commentIdStr, originalBotId, followerId, userName } = data
  if (commentIdStr && botId) return () => openComment(originalBotId || botId, commentIdStr)
  if (followerId) return () => open('/allBotByCreator', { from, creatorId: followerId, creatorName: userName })
  if (jumpTo === 'profile' && botId) return () => openCharacter(botId)
  if (jumpTo === 'characterRank') return () => open('/mostPopular', { from })
  if (jumpTo === 'creatorRank') return () => open('/creatorRank', { from })
  // Read when the target is worked out, not when it is tapped.
  const { userId, name } = userManager.user
  if (jumpTo === 'creator') return () => open('/allBotByCreator', { from, creatorId: userId, creatorName: name })
  return null
}

async function find(botId: string) {
  const bot = await busy(characters().find(botId))
  // A deleted character counts as not found.
  if (bot && !bot.deleted) return bot
  toast.refused(characters().failureOf(botId), t('notFound'))
  return null
}

async function openCharacter(botId: string) {
  const bot = await find(botId)
  if (bot) openProfile(bot, from)
}

/** The thread stands at the top, with the comment as its first answer. */
async function openComment(botId: string, commentIdStr: string) {
  const bot = await find(botId)
  if (!bot) return
  const { result, data, errorMsg } = await busy(ask(findComment, { commentIdStr, page: 1, pageSize: 10 }))
  if (!result) return toast.refused(errorMsg)
  const { queryComment: asked, parentComment: parent, secondComments: answers } = data
  // The comment asked for is taken out here, so that it does not appear twice once it is put in
  // front.
  const others = answers.filter(answer => answer.commentIdStr !== asked.commentIdStr)
  const isAnswer = asked.commentIdStr !== parent.commentIdStr
  // If A is an answer to P and the loaded answers are B and A, the replies become A, B. If P
  // itself was asked for, its answers keep their order.
  const comment = { ...parent, replies: isAnswer ? [asked, ...others] : others }
  if (comment.imageUrl) void showImageComments(bot, comment.imageUrl, comment)
  else void open('/commentsDetail', { bot, from, comment })
}
