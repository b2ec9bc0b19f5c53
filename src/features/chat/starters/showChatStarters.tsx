/*
 * Opens a bottom sheet with tabs of ready lines and hands the tapped text back to the caller. The
 * proposals live as long as the sheet, while the user's own lines come from a store shared by the
 * whole account. Own lines stand below the proposals in one tab and above the fixed scenarios in
 * another; the photo tab has none. Writing and deleting change only the store, and the observing
 * components redraw from it.
 */
import { observer } from 'mobx-react-lite'
import { useRef, useState } from 'react'
import { track } from '../../../common/track'
import { type ChatStarter, type StarterType, starterLengths } from '../../../contract'
import { t } from '../../../i18n'
import type { UserModel } from '../../../models'
import { userManager } from '../../../session'
import {
  ActionRow,
  ActionText,
  askForText,
  busy,
  Dots,
  Icon,
  IconButton,
  type IconName,
  RowGroup,
  Sheet,
  showAppBottomSheet,
  showMenu,
  Tabs,
  toast,
} from '../../../ui'
import type { Chat } from '../Chat'
import { ChatProposals } from './ChatProposals'
import { chatStarters } from './chatStarters'
import { photoWishes } from './photoWishes'

/** The number of own lines of a kind. */
const mostOwn = 5

/**
 * Each name is the stem of two translation keys: `wrongRoom` leads to `wrongRoomTitle` and
 * `wrongRoomOpening`. A new entry needs both.
 */
const scenarios = [
  'rainyDayRescue',
  'wrongRoom',
  'spilledCoffee',
  'caughtInElevator',
  'lateNightLibrary',
  'dogParkChaos',
  'sharedHeadphones',
  'festivalLightShow',
  'accidentalText',
  'forgottenUmbrella',
] as const

/** Offers lines to say in a chat. Resolves with the chosen one. */
export async function showChatStarters(chat: Chat): Promise<string | undefined> {
  track('ChatShortcutShow')
  // Not awaited, so that the sheet can open with the stored lines. A newer list replaces them
  // while it is open.
  void chatStarters().load()
  const closed = new AbortController()
  const proposals = new ChatProposals(chat.id, closed.signal)
  const text = await showAppBottomSheet<string>('ShortcutBottomSheet', close => (
    <ChatStarters bot={chat.bot} proposals={proposals} close={close} />
  ))
  // The proposals passed this signal to their request and to the reconnect listener. Without the
  // abort, both could outlive the sheet.
  closed.abort()
  return text
}

interface Props {
  bot: UserModel
  proposals: ChatProposals
  close: (text?: string) => void
}

/**
 * Own lines exist only for a `StarterType`. The compiler therefore lets the tab reach `OwnLines`
 * only where the photo tab has been ruled out.
 */
type Tab = StarterType | 'photoOrVideo'

const ChatStarters = observer(({ bot, proposals, close }: Props) => {
  const [type, setType] = useState<Tab>('inspiration')
  const wishes = photoWishes(bot)
  // Without wishes, as for a bot with a `storyId`, the photo tab is left out. The cast hides from
  // the type that its label may be absent.
  const labels = {
    inspiration: t('inspiration'),
    scenario: t('scenario'),
    ...(wishes.length > 0 && { photoOrVideo: t('photoVideo') }),
  } as Record<Tab, string>
  const select = (type: Tab) => {
    setType(type)
    track('ChatShortcutTabChange', { tab: type })
  }
  const choose = (text: string) => {
    track('ChatShortcutClick', { type })
    close(text)
  }
  return (
    <Sheet title={t('chatStarter')} close={close}>
      <Tabs labels={labels} selected={type} onSelect={select} className="-mt-12 mb-8" />
      <div className="-mx-16 -mb-24 h-384 max-h-[60vh] overflow-y-auto overscroll-contain px-16 pb-24">
        {type === 'inspiration' && <Proposals proposals={proposals} onChoose={choose} />}
        {type === 'photoOrVideo' ? (
          <RowGroup>
            {wishes.map(({ title, text }) => (
              <Line key={text} icon="arrow-up" title={title} text={text} onChoose={choose} />
            ))}
          </RowGroup>
        ) : (
          <OwnLines type={type} onChoose={choose} />
        )}
        {type === 'scenario' && (
          <RowGroup>
            {scenarios.map(name => (
              <Line key={name} icon="arrow-up" title={t(`${name}Title`)} text={t(`${name}Opening`)} onChoose={choose} />
            ))}
          </RowGroup>
        )}
      </div>
    </Sheet>
  )
})

interface OwnLinesProps {
  type: StarterType
  onChoose: (text: string) => void
}

const OwnLines = observer(({ type, onChoose }: OwnLinesProps) => {
  // Read from the store during rendering, so that a saved or deleted line shows up by itself. With
  // five lines the row for writing another one disappears, and it returns when a deletion leaves
  // four.
  const own = chatStarters().of(type)
  return (
    <RowGroup>
      {own.map(starter => (
        <OwnLine key={starter.contentId} type={type} starter={starter} onChoose={onChoose} />
      ))}
      {own.length < mostOwn && <ActionRow icon="plus" label={t('writeYourOwn')} onClick={() => write(type)} />}
    </RowGroup>
  )
})

interface ProposalsProps {
  proposals: ChatProposals
  onChoose: (text: string) => void
}

/**
 * `load` can be taken out of its object because `ChatProposals` binds its methods. Taking the
 * fields apart in the parameters still happens during the observed render, so changes to them are
 * noticed.
 */
const Proposals = observer(({ proposals: { state, texts, load }, onChoose }: ProposalsProps) => (
  <RowGroup>
    {state === 'loading' && <Dots className="h-192 text-bright" />}
    {state === 'failed' && (
      <ActionRow
        icon="refresh-cw"
        label={t(userManager.isOffline ? 'noInternetConnectionRetry' : 'somethingWentWrongTryAgain')}
        onClick={load}
      />
    )}
    {texts.map(text => (
      <Line key={text} icon="arrow-up" text={text} onChoose={onChoose} />
    ))}
  </RowGroup>
))

interface LineProps {
  title?: string
  text: string
  onChoose: (text: string) => void
  icon?: IconName
}

/**
 * A title turns the text below it into a preview of at most two lines. Choosing still hands over
 * the whole text.
 */
const Line = ({ title, text, onChoose, icon }: LineProps) => (
  <button
    type="button"
    onClick={() => onChoose(text)}
    className="flex min-h-48 w-full min-w-0 items-center gap-12 px-16 py-8 text-left transition active:scale-96"
  >
    <span className="min-w-0 flex-1 wrap-anywhere">
      {title && <b className="block text-16 font-medium">{title}</b>}
      <span className={title ? 'line-clamp-2 text-14 text-white/64' : 'text-16'}>
        <ActionText text={text} inline />
      </span>
    </span>
    {icon && <Icon name={icon} size={20} className="text-white/50" />}
  </button>
)

interface OwnLineProps extends OwnLinesProps {
  starter: ChatStarter
}

const OwnLine = ({ type, starter, onChoose }: OwnLineProps) => {
  const row = useRef<HTMLDivElement>(null)
  const showOptions = () =>
    showMenu('ChatStarterMenu', row.current!, [
      { icon: 'pencil', label: t('edit'), run: () => write(type, starter) },
      { icon: 'trash-2', label: t('delete'), run: () => remove(type, starter) },
    ])
  return (
    <div ref={row} className="flex items-center">
      <Line text={starter.content} onChoose={onChoose} />
      <IconButton name="ellipsis" label={t('more')} onClick={showOptions} className="mr-4" />
    </div>
  )
}

/** Lets the user write or change a line of their own. */
function write(type: StarterType, starter: ChatStarter = { contentId: '', content: '' }) {
  // Made outside the callback, so that submitting again from the same dialog sends the same id.
  // Made inside, a retry would look like another new line.
  const attempt = crypto.randomUUID()
  const question = {
    title: t(starter.contentId ? 'edit' : 'writeYourOwn'),
    label: t('typeHere'),
    value: starter.content,
    maxLength: starterLengths[type],
    lines: 5,
    required: true,
  }
  return askForText('ChatStarter', question, async content => {
    // Unchanged text counts as saved, without a request.
    if (content === starter.content) return true
    // The spread keeps `contentId`, which decides what `save` does: an empty one adds a line, any
    // other changes the existing one.
    const { result, errorMsg } = await busy(chatStarters().save(type, { ...starter, content }, attempt))
    if (result) track(starter.contentId ? 'ChatShortcutChange' : 'ChatShortcutSaveSuccess')
    else toast.refused(errorMsg, t('saveFailed'))
    return result
  })
}

/**
 * Doesn't touch the list itself: a successful deletion changes the store, and a refused one leaves
 * the line where it is.
 */
async function remove(type: StarterType, starter: ChatStarter) {
  const { result, errorMsg } = await busy(chatStarters().delete(type, starter))
  if (!result) toast.refused(errorMsg)
}
