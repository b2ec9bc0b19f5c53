/*
 * Draws one row of a conversation list and reports swipes on it to tracking. Slidable handles the
 * finger and hands back the chosen action, which is tracked here and then run. Taps and long
 * presses go through press, on the row and, if it leads elsewhere, on the face. The caller
 * supplies the texts and actions, while the pin mark is looked up here by id.
 */
import { observer } from 'mobx-react-lite'
import { type ReactNode, useEffect, useState } from 'react'
import { characters } from '../../characters'
import { serviceTime } from '../../common/serviceTime'
import { timeAgoShort } from '../../common/timeAgoShort'
import { track } from '../../common/track'
import { t } from '../../i18n'
import { pinnedConversation } from '../../messaging'
import { botEventParams } from '../../models'
import { ActionText, Icon, IconButton, press } from '../../ui'
import { archived, recentlyViewed } from './ConversationListLogic'
import { Slidable, type SlidableAction } from './Slidable'

/** The lists that contain rows, by their names in events. */
export type ListName = 'conversation_list' | 'archived_conversation_list'

interface Props {
  /**
   * Either the id of a conversation or one of the special ids in typeNames. It also serves to look
   * up the pin and the character.
   */
  id: string
  list?: ListName
  /** Actions that appear when the row is pushed to the right. */
  start?: SlidableAction[]
  /** Actions that appear when the row is pushed to the left. */
  end?: SlidableAction[]
  face: ReactNode
  name: ReactNode
  /** Small icons after the name. */
  marks?: ReactNode
  /**
   * Without a time, or with 0, the row shows no age.
   */
  time?: number
  text: string
  isUnread?: boolean
  onTap: () => unknown
  /** If the face leads somewhere else. */
  faceAction?: { label: string; run: () => unknown } | false
  /** Called on a long press. */
  onMore?: () => unknown
}

/** A row in a list of conversations. */
export const ConversationRow = observer((props: Props) => {
  const { id, list = 'conversation_list', start = [], end = [], face, name, marks, time, text, isUnread } = props
  const { onTap, faceAction, onMore } = props
  // Ids without an entry in typeNames count as ordinary chats: 'activities' is reported as itself,
  // a character's id as 'chats'.
  const properties = { conversation_type: typeNames[id] ?? 'chats', from_page: list }
  const act = ({ name, run }: SlidableAction) => {
    // Looked up at the moment of the action, so that a character who became known after the row
    // was drawn is included. Special rows have none, and then the event simply lacks those
    // parameters.
    const bot = characters().get(id)
    track('ConversationSwipedClick', { action_type: name, ...properties, ...(bot && botEventParams(bot)) })
    void run()
  }
  // The face's button lies over the row's button as a sibling, because HTML doesn't allow a button
  // inside another. Its position must match the face: 12 from the top and 56 high leaves 12 below
  // in a row of 80.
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
          {...press(onTap, onMore)}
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
        {faceAction && (
          <button
            type="button"
            aria-label={faceAction.label}
            {...press(faceAction.run, onMore)}
            className="absolute top-12 left-16 size-56 rounded-full"
          />
        )}
        {onMore && (
          <IconButton
            name="ellipsis"
            label={t('more')}
            onClick={onMore}
            className="pointer-events-none absolute top-18 right-8 bg-lifted opacity-0 group-hover:pointer-events-auto group-hover:opacity-100 focus-visible:opacity-100"
          />
        )}
      </div>
    </Slidable>
  )
})

/** By their names in events. */
const typeNames: Record<string, string> = {
  [recentlyViewed]: 'recently_viewed',
  [archived]: 'archived_messages',
  notification: 'notification',
  activities: 'activities',
}

/**
 * A component of its own, so that the clock redraws only this label and not the whole row.
 */
function Age({ time }: { time: number }) {
  // The function itself is passed, so React calls it just for the first render.
  const [now, setNow] = useState(serviceTime)
  // The label may lag by about ten seconds. The timer has to stop with the row, since rows come
  // and go.
  useEffect(() => {
    const timer = setInterval(() => setNow(serviceTime()), 10_000)
    return () => clearInterval(timer)
  }, [])
  return <span className="ml-auto shrink-0 pl-8 text-12 text-white/50">{timeAgoShort(time, now)}</span>
}
