import { observer } from 'mobx-react-lite'
import { type ReactNode, useEffect, useState } from 'react'
import { characters } from '../../api'
import { timeAgoShort } from '../../common/timeAgoShort'
import { track } from '../../common/track'
import { t } from '../../i18n'
import { archivedConversation, conversations, newlyViewed, pinnedConversation } from '../../messaging'
import { botEventParams, briefOf, displayName, isOwnPublic, isValidMessage } from '../../models'
import { open } from '../../navigation'
import {
  ActionText,
  Avatar,
  Icon,
  IconButton,
  type IconName,
  lastMessagePreview,
  openBot,
  press,
  UnreadCount,
} from '../../ui'
import { archiveAction, botOf, pinAction, readAction, showConversationMoreSheet } from './actions'
import { archived, recentlyViewed } from './ConversationListLogic'
import { Slidable, type SlidableAction } from './Slidable'

type Source = 'conversation_list' | 'archived_page'

/** A chat in the list. */
export const ConversationCell = observer(({ id, from }: { id: string; from: Source }) => {
  const conversation = conversations().get(id)
  const isKnown = !!characters().get(id)
  useEffect(() => {
    if (!isKnown) void characters().find(id)
  }, [id, isKnown])
  if (!conversation?.lastMessage) return null

  const { lastMessage, unreadCount } = conversation
  const bot = botOf(id)
  const isRead = conversations().isRead(conversation)
  const more = () => showConversationMoreSheet(conversation)
  return (
    <Row
      id={id}
      from={from}
      start={[
        ...(isValidMessage(lastMessage) ? [readAction(conversation)] : []),
        ...(archivedConversation.get(id) ? [] : [pinAction(id)]),
      ]}
      end={[{ name: 'more', icon: 'ellipsis', label: t('more'), run: more }, archiveAction(id)]}
      face={
        <>
          <Avatar src={bot.avatarUrl} size={56} />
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
          {isKnown && !bot.novelId && (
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
      onTap={() => openBot(id, from)}
      onMore={more}
    />
  )
})

/** Stands for all whom the user has looked at and not talked with. */
export const RecentlyViewedCell = observer(({ tip, onOpen }: { tip: string; onOpen: () => unknown }) => {
  const [newest] = conversations().recentlyViewed
  const { count } = newlyViewed
  return (
    <Row
      id={recentlyViewed}
      start={count > 0 ? [{ name: 'read', icon: 'mail-open', label: t('read'), run: () => newlyViewed.clear() }] : []}
      face={
        <>
          <Sign name="history" />
          {count > 0 && <span className="absolute top-1 right-1 size-10 rounded-full bg-danger ring-3 ring-page" />}
        </>
      }
      name={t('recentlyViewed')}
      marks={
        count > 0 && (
          <span className="h-16 shrink-0 rounded-full bg-bright/20 px-6 text-10 leading-16 font-medium text-bright">
            {t('exploredCount', count)}
          </span>
        )
      }
      time={newest?.lastMessage?.send_time}
      text={tip}
      onTap={onOpen}
    />
  )
})

/** Stands for all that the user has put away. */
export const ArchivedCell = observer(() => {
  const [newest] = conversations().archived
  if (!newest?.lastMessage) return null
  return (
    <Row
      id={archived}
      start={[pinAction(archived)]}
      face={<Sign name="archive" />}
      name={t('archivedMessages')}
      time={newest.lastMessage.send_time}
      text={`${displayName(botOf(newest.conversationId))}: ${lastMessagePreview(newest.lastMessage)}`}
      onTap={() => open('/archived')}
    />
  )
})

/** One of those whom the user has looked at and not talked with. */
export const ViewedCell = observer(({ id }: { id: string }) => {
  const bot = botOf(id)
  return (
    <Row
      id={id}
      face={<Avatar src={bot.avatarUrl} size={56} />}
      name={displayName(bot)}
      time={conversations().get(id)?.lastMessage?.send_time}
      text={briefOf(bot)}
      onTap={() => openBot(id, recentlyViewed)}
    />
  )
})

const Sign = ({ name }: { name: IconName }) => (
  <span className="flex size-56 items-center justify-center rounded-full bg-white/8 text-white/80">
    <Icon name={name} />
  </span>
)

interface RowProps {
  id: string
  from?: Source
  start?: SlidableAction[]
  end?: SlidableAction[]
  face: ReactNode
  name: string
  /** Small signs after the name. */
  marks?: ReactNode
  time?: number
  text: string
  isUnread?: boolean
  onTap: () => unknown
  /** What can be done with it, besides. */
  onMore?: () => unknown
}

const Row = observer((props: RowProps) => {
  const { id, from = 'conversation_list', start = [], end = [], face, name, marks, time, text, isUnread } = props
  const properties = { conversation_type: typeNames[id] ?? 'chats', from_page: from }
  const act = ({ name, run }: SlidableAction) => {
    const bot = characters().get(id)
    track('ConversationSwipedClick', { action_type: name, ...properties, ...(bot && botEventParams(bot)) })
    void run()
  }
  return (
    <Slidable
      start={start}
      end={end}
      onOpened={side => track('ConversationSwiped', { swipe_type: side, ...properties })}
      onAction={act}
    >
      <div className="group relative h-full">
        <button
          type="button"
          {...press(props.onTap, props.onMore)}
          className="flex size-full items-center gap-12 px-16 text-left transition select-none [-webkit-touch-callout:none] active:scale-96"
        >
          <span className="relative">{face}</span>
          <span className="min-w-0 flex-1">
            <span className="flex items-center gap-6">
              <b className="truncate text-16 font-medium">{name}</b>
              {marks}
              {!!time && <Age time={time} />}
            </span>
            <span className={`flex items-center pt-2 text-14 ${isUnread ? '' : 'text-white/64'}`}>
              <span dir="auto" className="flex-1 truncate">
                <ActionText text={text.replaceAll('\n', ' ')} inline />
              </span>
              {pinnedConversation.get(id) && (
                <Icon name="pin" size={14} fill className="ml-8 rotate-45 text-white/50" />
              )}
            </span>
          </span>
        </button>
        {props.onMore && (
          <IconButton
            name="ellipsis"
            label={t('more')}
            onClick={props.onMore}
            className="pointer-events-none absolute top-18 right-8 bg-lifted opacity-0 group-hover:pointer-events-auto group-hover:opacity-100 focus-visible:opacity-100"
          />
        )}
      </div>
    </Slidable>
  )
})

/** As events name them. */
const typeNames: Record<string, string> = { [recentlyViewed]: 'recently_viewed', [archived]: 'archived_messages' }

function Age({ time }: { time: number }) {
  const [now, setNow] = useState(Date.now)
  useEffect(() => {
    const timer = setInterval(() => setNow(Date.now()), 10_000)
    return () => clearInterval(timer)
  }, [])
  return <span className="ml-auto shrink-0 pl-8 text-12 text-white/50">{timeAgoShort(time, now)}</span>
}
