/*
 * Draws the rows of the conversation lists: chats, viewed characters, notices, and the folders
 * that group several of them. The lists deal in ids, and the cells look up what belongs to them in
 * the shared stores while rendering; as observers they are redrawn when that changes. Each cell
 * only fills the slots of a `ConversationRow`, such as its face, marks, text and actions. `lastOf`
 * gives the words and time of an entry to both the notices and the archive folder.
 */
import { observer } from 'mobx-react-lite'
import { inFewWords, momentUpdates, openBot, openProfile } from '../../characters'
import { textOf } from '../../common/textOf'
import { GenerationTag } from '../../generation'
import { t, translated } from '../../i18n'
import { archivedConversation, conversations, lastMessagePreview, newlyViewed, noticeFeeds } from '../../messaging'
import { displayName, isMine, isOwnPublic, isValidMessage } from '../../models'
import { open } from '../../navigation'
import { Avatar, Icon, type IconName, UnreadCount } from '../../ui'
import { decorations } from '../../wallet'
import { archiveAction, botOf, pinAction, readAction, showConversationMoreSheet } from './actions'
import { archived, archivedIds, isNoticeEntry, recentlyViewed } from './ConversationListLogic'
import { ConversationRow, type ListName } from './ConversationRow'

/** Where a chat is opened from, by its name in events. */
const sources = { conversation_list: 'message_list', archived_conversation_list: 'archived_page' }

/** A chat in the list. */
export const ConversationCell = observer(({ id, list = 'conversation_list' }: { id: string; list?: ListName }) => {
  const conversation = conversations().get(id)
  // The preview, the time and the read action below all need a last message, so a chat without one
  // has no row.
  if (!conversation?.lastMessage) return null

  const { lastMessage, unreadCount } = conversation
  const bot = botOf(id)
  // This decides whether the row counts as unread, not the number. A chat can be unread with a
  // count of 0, and the badge then shows `Math.max(1, 0)`, which is 1.
  const isRead = conversations().isRead(conversation)
  // Unread moments do two things: they outline the avatar, and they give it a tap of its own that
  // leads to the profile instead of the chat. The user's own characters are left out.
  const hasMoment = !isMine(bot) && momentUpdates().hasUnread(bot.userId)
  const more = () => showConversationMoreSheet(conversation)
  return (
    <ConversationRow
      id={id}
      list={list}
      start={[
        ...(isValidMessage(lastMessage) ? [readAction(conversation)] : []),
        ...(archivedConversation.get(id) ? [] : [pinAction(id)]),
      ]}
      end={[{ name: 'more', icon: 'ellipsis', label: t('more'), run: more }, archiveAction(id)]}
      face={
        <>
          <Avatar
            src={bot.avatarUrl}
            size={56}
            frame={decorations().of(bot).frame}
            className={hasMoment ? 'outline-2 outline-offset-2 outline-bright' : ''}
          />
          <GenerationTag botId={bot.userId} className="absolute right-0 bottom-0" />
          {!isRead && (
            <UnreadCount
              count={Math.max(1, unreadCount)}
              className="-top-2 -right-4 h-18 min-w-18 px-5 text-12 leading-18 font-medium"
            />
          )}
        </>
      }
      name={displayName(bot)}
      marks={
        <>
          {isOwnPublic(bot) && <Icon name="globe" size={16} className="text-white/64" />}
          {!bot.novelId && (
            <span className="flex h-16 shrink-0 items-center gap-3 rounded-full bg-white/8 pr-6 pl-5 text-10 font-medium text-white/80">
              <Icon name="heart" size={10} fill className="text-white/64" />
              {t('levelShort', bot.favorLevel)}
            </span>
          )}
        </>
      }
      time={lastMessage.send_time}
      text={lastMessagePreview(lastMessage)}
      isUnread={!isRead}
      onTap={() => openBot(id, sources[list])}
      faceAction={
        hasMoment && {
          label: t('viewCharacterProfile', displayName(bot)),
          run: () => openProfile(bot, 'message_list', true),
        }
      }
      onMore={more}
    />
  )
})

/** Groups the characters that the user has viewed but not written to. */
export const RecentlyViewedCell = observer(({ tip, onOpen }: { tip: string; onOpen: () => unknown }) => {
  // Only the first entry is used, for the time of the row. With an empty list it is undefined, and
  // the row gets no time.
  const [newest] = conversations().recentlyViewed
  // A count above 0 brings the read action, the dot and the mark; `clear` is what the read action
  // calls. At 0 the mark is `false`, which React draws as nothing.
  const { count } = newlyViewed
  return (
    <ConversationRow
      id={recentlyViewed}
      start={count > 0 ? [{ name: 'read', icon: 'mail-open', label: t('read'), run: () => newlyViewed.clear() }] : []}
      face={
        <>
          <Sign name="history" />
          {count > 0 && <span className="absolute top-1 right-1 size-10 rounded-full bg-danger ring-3 ring-page" />}
        </>
      }
      name={<span className="line-clamp-2 leading-tight whitespace-normal">{t('recentlyViewed')}</span>}
      marks={count > 0 && <Mark>{t('exploredCount', count)}</Mark>}
      time={newest?.lastMessage?.send_time}
      text={tip}
      onTap={onOpen}
    />
  )
})

/** A single one of them. */
export const ViewedCell = observer(({ id }: { id: string }) => {
  // The text describes the character instead of quoting the last message, and the chat opens with
  // `autoFocus`, as the next step here is to write.
  const bot = botOf(id)
  return (
    <ConversationRow
      id={id}
      face={<Avatar src={bot.avatarUrl} size={56} frame={decorations().of(bot).frame} />}
      name={displayName(bot)}
      time={conversations().get(id)?.lastMessage?.send_time}
      text={inFewWords(bot)}
      onTap={() => openBot(id, recentlyViewed, { autoFocus: true })}
    />
  )
})

/** Leads to the notifications or activities. */
export const NoticesCell = observer(({ id, list }: { id: keyof typeof noticeFeeds; list?: ListName }) => {
  // The feeds are stored as functions, so the current one is fetched on each render.
  const feed = noticeFeeds[id]()
  const { newest, unread } = feed
  // `lastOf` relies on this check: it reads `newest` without testing it again.
  if (!newest) return null
  // Anything but `notification` is treated as activities, in its sign, mark and target alike. A
  // further feed would need its own case here and in `lastOf`.
  const isOfService = id === 'notification'
  return (
    <ConversationRow
      id={id}
      list={list}
      start={[
        ...(unread > 0
          ? [{ name: 'read', icon: 'mail-open' as const, label: t('read'), run: () => feed.markSeen() }]
          : []),
        ...(archivedConversation.get(id) ? [] : [pinAction(id)]),
      ]}
      end={[archiveAction(id)]}
      face={
        <>
          <Sign name={isOfService ? 'bell' : 'heart'} />
          {unread > 0 && (
            <UnreadCount count={unread} className="-top-2 -right-4 h-18 min-w-18 px-5 text-12 leading-18 font-medium" />
          )}
        </>
      }
      {...lastOf(id)}
      marks={isOfService && <Mark>{t('official')}</Mark>}
      isUnread={unread > 0}
      onTap={() => open(isOfService ? '/notifications' : '/activitiesList')}
    />
  )
})

/** What a row says, and when that happened. */
function lastOf(id: string): { name: string; text: string; time?: number } {
  // Chats come by here only as the first entry of the archive. One without a last message gives an
  // empty text and no time.
  if (!isNoticeEntry(id)) {
    const message = conversations().get(id)?.lastMessage
    return { name: displayName(botOf(id)), text: message ? lastMessagePreview(message) : '', time: message?.send_time }
  }
  // There must be a newest notice. `NoticesCell` checks for it, and `archivedIds` leaves out feeds
  // that have none.
  const { data, sendTime } = noticeFeeds[id]().newest!
  const body = translated(data.body)
  // A notification shows its title, or the text of its body if the title is empty. Activities lose
  // their asterisks: `*Ann* follows you` becomes `Ann follows you`.
  const text = id === 'notification' ? translated(data.title) || textOf(data.body) : body.replaceAll('*', '')
  // The feed's id is also the key of its name in the translations. The time is brought to the
  // scale of `send_time`, so 5 becomes 5000.
  return { name: t(id), text, time: sendTime * 1000 }
}

/** Groups what the user has archived. */
export const ArchivedCell = observer(() => {
  // The first in display order, so a pinned entry goes before a newer one. With nothing archived
  // the folder has no row.
  const [first] = archivedIds()
  if (!first) return null
  // The title is taken by the folder, so the name moves into the text, as in `Ann: See you`. The
  // folder can be pinned under its own id like a chat.
  const { name, text, time } = lastOf(first)
  return (
    <ConversationRow
      id={archived}
      start={[pinAction(archived)]}
      face={<Sign name="archive" />}
      name={t('archivedMessages')}
      time={time}
      text={`${name}: ${text}`}
      onTap={() => open('/archived')}
    />
  )
})

const Mark = ({ children }: { children: string }) => (
  <span className="h-16 shrink-0 rounded-full bg-bright/20 px-6 text-10 leading-16 font-medium text-bright">
    {children}
  </span>
)

/**
 * As large as the avatars of the other cells, so that the names line up.
 */
const Sign = ({ name }: { name: IconName }) => (
  <span className="flex size-56 items-center justify-center rounded-full bg-white/8 text-white/80">
    <Icon name={name} />
  </span>
)
