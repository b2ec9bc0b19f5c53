/*
 * Draws the scrolling messages of an open chat: the intro once nothing older is left, the said
 * rows, a typing row, the waiting rows, and two buttons that lead to the ends. The outer component
 * keys the list by the loaded part, so a new part mounts a new list with fresh scroll state.
 * useMessageScroll moves the content through two refs and finds rows by the data-message attribute
 * that ChatRow sets; the arrow keys rely on the same attribute.
 */
import { observer } from 'mobx-react-lite'
import { type KeyboardEvent, useEffect, useState } from 'react'
import { t } from '../../../i18n'
import { isColour, isFromCharacter, isFromUser, isIncomingCall, type MessageModel } from '../../../models'
import { type Reply, replies, rowKey } from '../../../replies'
import { Avatar, Dots, Icon, Notice } from '../../../ui'
import { decorations } from '../../../wallet'
import type { ChatController } from '../ChatController'
import { ChatIntro } from './ChatIntro'
import { ChatRow } from './ChatRow'
import { useMessageScroll } from './useMessageScroll'

interface Props {
  logic: ChatController
}

/** Each part of the chat is a list of its own. */
export const ChatMessages = observer(({ logic }: Props) => <MessageList key={logic.list.part.key} logic={logic} />)

const MessageList = observer(({ logic }: Props) => {
  const { chat, list, input, reveal } = logic
  const { rows, said, waiting, part } = list
  // Until this holds, the block is transparent. An empty chat gets there too, since a page shorter
  // than pageSize sets hasOlder to false. A failed read must count as well, or the retry notice
  // would stay unseen.
  const isRead = rows.length > 0 || !part.hasOlder || part.failed
  // Nobody has said anything in a call that was missed.
  const last = rows.findLastIndex(message => !isIncomingCall(message))
  // A story has a cover, and everything in it can be read.
  const hasFace = !isColour(chat.bot.chatBackground) && !chat.bot.storyId
  // A function, so that the scroll code asks at the moment it places the content, and this render
  // doesn't depend on isWriting.
  const isAnswering = () => reveal.isWriting
  const { box, block, ways, hold } = useMessageScroll(list, { hasFace, isAnswering }, input.closeKeyboard)
  // The index counts through rows, not through said or waiting alone, because it finds the message
  // before and is compared with last. With three said messages, the first waiting one gets 3 and
  // looks back at rows[2].
  const row = (message: MessageModel, i: number) => (
    <ChatRow
      key={rowKey(message)}
      logic={logic}
      message={message}
      showTime={isLater(message, rows[i - 1])}
      isAnswer={isFromCharacter(message) && rows[i - 1] !== undefined && isFromUser(rows[i - 1]!)}
      newMode={logic.story.newModes.get(message.client_msg_id)}
      isLast={i === last && !part.hasNewer}
    />
  )
  // The reversed column puts scroll position 0 at the newest message, which useMessageScroll
  // builds on. The browser's own scroll anchoring is off, since that hook keeps the visible row in
  // place itself.
  return (
    <main className="relative min-h-0 flex-1">
      <div
        ref={box}
        role="log"
        aria-live="off"
        onKeyDown={goToNextMessage}
        className="fade-ends flex h-full flex-col-reverse overflow-x-hidden overflow-y-auto overscroll-contain [overflow-anchor:none]"
      >
        <div
          ref={block}
          className={`relative flex flex-col gap-12 px-16 pt-240 pb-48 cramped:pb-0 transition-opacity *:transition *:duration-300 *:data-passed:pointer-events-none *:data-passed:opacity-0 ${isRead ? '' : 'opacity-0'}`}
        >
          {!part.hasOlder && <ChatIntro bot={chat.bot} onToggle={hold} />}
          {part.failed && (
            <Notice icon="lock" title={t('storeUnavailable')} action={t('retry')} onAction={() => part.retry()} />
          )}
          {[
            ...said.map(row),
            logic.isTyping && <TypingRow key="typing" logic={logic} />,
            ...waiting.map((message, i) => row(message, said.length + i)),
          ]}
        </div>
      </div>
      <Way to="oldest" isOpen={ways.oldest} onTap={list.onTapToTop} className="bottom-56" />
      <Way to="newest" isOpen={ways.newest} onTap={list.onTapToBottom} className="bottom-8" />
    </main>
  )
})

interface WayProps {
  to: 'oldest' | 'newest'
  isOpen: boolean
  onTap: () => void
  className: string
}

const Way = observer(({ to, isOpen, onTap, className }: WayProps) => (
  <button
    type="button"
    aria-label={t(to)}
    onClick={onTap}
    className={`glass tap absolute right-16 flex size-40 items-center justify-center rounded-full transition duration-300 ${className} ${isOpen ? '' : 'invisible opacity-0'}`}
  >
    <Icon name="arrow-down" size={20} stroke={2.25} className={to === 'oldest' ? 'rotate-180' : ''} />
  </button>
))

/** The keyboard focuses the last message first; arrow keys lead to the others. */
function goToNextMessage(event: KeyboardEvent) {
  const step = { ArrowUp: -1, ArrowDown: 1 }[event.key]
  // Only a focused element with a tabindex inside a row counts, so a text field without one keeps
  // its usual arrow keys.
  const row =
    document.activeElement?.matches('[data-message] [tabindex]') && document.activeElement.closest('[data-message]')
  if (!step || !row) return
  event.preventDefault()
  // At either end, or beside a row with nothing to focus, the focus stays where it is.
  const next = step < 0 ? row.previousElementSibling : row.nextElementSibling
  next?.querySelector<HTMLElement>('[tabindex]')?.focus()
}

/** In milliseconds: the typing indicator appears this long after a message. */
const pauseBeforeTyping = 400

const TypingRow = ({ logic: { chat } }: Props) => {
  // Shown at once, unless part of the reply can already be there when this row appears; then the
  // pause comes first.
  const [isShown, show] = useState(() => !hasSaidSomething(replies().of(chat.id)))
  useEffect(() => {
    // The third argument is handed to show, so the state becomes true when the time is up.
    const timer = setTimeout(show, pauseBeforeTyping, true)
    return () => clearTimeout(timer)
  }, [])
  return (
    isShown && (
      <div className="flex items-end gap-8 [animation:rise_300ms_var(--ease-out)]">
        <Avatar src={chat.bot.avatarUrl} size={32} frame={decorations().of(chat.bot).frame} />
        <Dots className="h-42 rounded-20 rounded-bl-8 bg-theirs px-16" />
      </div>
    )
  )
}

const hasSaidSomething = (reply?: Reply) => reply?.state === 'writing' && reply.messages.length > 0

/** In microseconds: the time is shown after a pause of this length. */
const longPause = 300_000_000

/**
 * The first row has nothing before it and gets a time. Otherwise 300,000,000 microseconds are 5
 * minutes: a message 299 seconds after the previous one has no time, one after 300 seconds does.
 */
const isLater = (message: MessageModel, before?: MessageModel) =>
  !before || message.send_time - before.send_time >= longPause
