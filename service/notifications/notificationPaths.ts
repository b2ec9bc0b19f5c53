/*
 * Serves the lists of notices, stores where a device can be reached, and pushes urgent notices to
 * closed apps. Stored rows hold only who, what and how much; `seenBy` turns them into texts at the
 * moment of reading, for lists and pushes alike, and drops those that the user may no longer see.
 * A filter of the app selects the kinds to read from storage. For pushes, the event `told` starts
 * `tellAway`, which reads the notice back by its id and hands it to `messageNotices`.
 */
import { html } from 'hono/html'
import { listNewFollowers, listNotifications, NotificationFilter, saveFcmToken } from '../../src/contract'
import { en } from '../../src/i18n/en'
import { filled } from '../../src/i18n/filled'
import type { NotificationModel } from '../../src/models'
import { type Contest, prizes } from '../creators/contests/Contests'
import type { Parts } from '../parts'
import type { Api } from '../requests/Api'
import { Refusal, Refused } from '../requests/envelope'
import { inBackground } from '../storage/inBackground'
import type { Notice, NoticeKind } from './Notifications'
import { isPhone } from './phonePush'
import { isSubscription } from './pushKeys'

/** There are no official announcements here. */
const kindsOf: Record<NotificationFilter, NoticeKind[]> = {
  notifications: ['bot_featured', 'reward', 'contest_won'],
  official: [],
  review: ['bot_featured'],
  reward: ['reward', 'contest_won'],
  characterUpdates: ['followee_feature_notify'],
  likes: ['bot_like', 'pic_comment_like'],
  comments: ['pic_comment_reply'],
  activities: ['bot_like', 'pic_comment_reply', 'pic_comment_like', 'user_follow', 'followee_feature_notify'],
}

/** What also comes while the app is closed, unless the user doesn't want that. */
const urgent: NoticeKind[] = ['followee_feature_notify', 'reward', 'contest_won']

/** A quoted comment has so many letters at most. */
const mostQuoted = 80

/** Tells users what others did, and what became of what they made. */
export function notificationPaths(api: Api, parts: Parts) {
  const { characters, comments, contests, creators, messageNotices, notifications } = parts
  api.own(saveFcmToken, ({ userId, session, language, input: { fcmToken } }) => {
    // An empty token passes, and `reach` then only forgets the address. Any other must have a
    // known form, since the service will write to it later.
    if (fcmToken && !isSubscription(fcmToken) && !isPhone(fcmToken))
      throw new Refusal(Refused.unreadable, 'This device cannot be reached.')
    messageNotices.reach(userId, session, fcmToken, language)
  })

  /** Without what blocked people did, and what is about something that no longer exists. */
  const seenBy = (userId: string, list: Notice[]) => {
    // `by` is empty if no user did it; the empty list then vanishes in `flatMap`.
    const actors = new Set(list.flatMap(({ by }) => by || []))
    const people = new Map(creators.seenBy(userId, actors).map(person => [person.userId, person]))
    const isAllowed = characters.allowedTo(userId)
    return list.flatMap(({ id, kind, by, botId, about, gems, sentAt }) => {
      const person = people.get(by)
      const [character] = botId ? characters.named(userId, [botId]).filter(isAllowed) : []
      // Only a missing person or character that the notice names hides it. A contest won without a
      // `by` stays, for example.
      if ((by && (!person || person.isBlockerUser)) || (botId && !character)) return []
      // `about` is the id of a comment for these kinds only; for others it may be a payment or a
      // contest.
      const comment = kind.startsWith('pic_comment') ? comments.find(userId, about) : null
      if (kind.startsWith('pic_comment') && !comment) return []
      // Asterisks enclose the name, so its own are removed: "A*da" becomes "*Ada*". Otherwise the
      // marked part would end too early.
      const who = `*${(person?.name ?? '').replaceAll('*', '')}*`
      const name = character?.name ?? ''
      const quoted = shortened(comment?.content ?? '')
      // All the texts are made for each notice, though one is used. Each therefore has to cope
      // with a missing person, character, comment or contest. The `Record` makes the compiler ask
      // for a text when a kind is added.
      const texts: Record<NoticeKind, Partial<NotificationModel['data']>> = {
        bot_like: { body: filled(en.likesCharacterNotice, who, name), jumpTo: 'profile' },
        pic_comment_reply: {
          body:
            comment?.replyToAuthor === userId
              ? filled(en.repliedNotice, who, quoted)
              : filled(en.commentedNotice, who, name, quoted),
          commentIdStr: about,
        },
        pic_comment_like: { body: filled(en.likesCommentNotice, who, quoted), commentIdStr: about },
        user_follow: { body: filled(en.followsYouNotice, who), followerId: by },
        followee_feature_notify: { body: filled(en.somebodyNewNotice, who, name), jumpTo: 'profile' },
        bot_featured: {
          title: filled(en.featuredNotice, name),
          ...bodyWith(filled(en.everybodyCanMeetNotice, name)),
          image: character?.backgroundUrl ?? '',
          jumpTo: 'profile',
        },
        reward: {
          title: filled(en.gemsAdded, gems),
          ...bodyWith(filled(en.sentGemsNotice, person?.name ?? '', gems)),
          followerId: by,
        },
        contest_won: wonWith(name, gems, contests.find(about)),
      }
      // The texts come last, so that their fields win: `bot_featured` shows the background instead
      // of the avatar.
      const data = {
        image: character?.avatarUrl ?? '',
        botId,
        userName: person?.name ?? '',
        userAvatar: person?.avatar ?? '',
        ...texts[kind],
      }
      return {
        id,
        type: kind,
        sendTime: sentAt,
        followed: person?.followed ?? false,
        followerName: data.userName,
        data,
      }
    })
  }

  const tellAway = async (userId: string, id: number) => {
    // Finds the newest urgent notice up to this id, which may be an older one. If a reward has id
    // 4 and a follow id 5, the page for 5 contains 4, and the filter below drops it. Without that,
    // each follow would push the reward again.
    const { list } = notifications.page(userId, urgent, id + 1, 1)
    const [notice] = seenBy(
      userId,
      list.filter(notice => notice.id === id),
    )
    if (!notice) return
    // `followee_feature_notify` has no title, so its body serves as one, without the asterisks.
    const { title, body = '', image } = notice.data
    await messageNotices.send(userId, {
      // The app has these two in its list of chats.
      type: notice.type === 'followee_feature_notify' ? 'activities' : 'notification',
      clientMsgId: `notice ${notice.id}`,
      title: title ?? body.replaceAll('*', ''),
      text: '',
      botFaceUrl: image,
    })
  }
  // Once everything about it is stored.
  notifications.told.on(({ userId, id }) => void setImmediate(inBackground, () => tellAway(userId, id)))

  api.own(listNotifications, ({ userId, input: { filterType, lastUserRecordId, pageSize } }) => {
    const filters = Object.keys(kindsOf) as NotificationFilter[]
    // An unknown number is treated as `notifications`.
    const filter = filters.find(name => NotificationFilter[name] === filterType) ?? 'notifications'
    const { list, last } = notifications.page(userId, kindsOf[filter], lastUserRecordId, pageSize)
    // `last` comes from the page before `seenBy` shortens it. A list may thus have fewer entries
    // than `pageSize`, or none, while more follow; only 0 means the end.
    return { record: seenBy(userId, list), lastGlobalRecordId: 0, lastUserRecordId: last }
  })

  api.own(listNewFollowers, ({ userId, input: { lastUserRecordId, pageSize } }) => {
    const { list, last } = notifications.page(userId, ['user_follow'], lastUserRecordId, pageSize)
    return { record: seenBy(userId, list), lastUserRecordId: last }
  })
}

/**
 * Also called for other kinds, with `contest` null and a result that isn't used. The place follows
 * from the gems: the first amount in `prizes` gives 1, so the amounts have to differ from each
 * other.
 */
function wonWith(name: string, gems: number, contest: Contest | null): Partial<NotificationModel['data']> {
  const link = html`<p><a href="quorvel_app_inner:event_collection/${contest?.id ?? ''}">${contest?.subject.title ?? ''}</a></p>`
  return {
    title: filled(en.wonGemsNotice, name, gems),
    ...bodyWith(filled(en.tookPlaceNotice, name, prizes.indexOf(gems) + 1), link),
  }
}

/** Lists show the summary only. */
const bodyWith = (summary: string, more: ReturnType<typeof html> | '' = '') => ({
  summary,
  body: String(html`<p>${summary}</p>${more}`),
})

function shortened(text: string): string {
  // Spreading splits by code points, so no emoji is cut into halves of a surrogate pair. 80
  // letters stay as they are; of 81, the first 80 remain, followed by "…".
  const letters = [...text]
  return letters.length > mostQuoted ? `${letters.slice(0, mostQuoted).join('').trimEnd()}…` : text
}
