/*
 * Lays out the chat page: the background, then a column of top bar, messages and bottom bar, and
 * the story intro above them. Everything is driven by one ChatController, which the page wrapper
 * hands in as `logic`. While search is on, its two bars replace the normal top and bottom bars,
 * and the messages between them stay mounted.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useRef } from 'react'
import { currentMessageMode } from '../../characters'
import { t, translated } from '../../i18n'
import { hueStyle } from '../../media'
import { chatCoverUrl, displayName, isColour, levelProgress } from '../../models'
import { navigation, page } from '../../navigation'
import { appConfig, userManager } from '../../session'
import { Icon, IconButton, Surroundings } from '../../ui'
import { ChatBackground } from './background/ChatBackground'
import { ChatController } from './ChatController'
import { ChatInputBar } from './ChatInputBar'
import { ChatSearchBar, ChatSearchResult } from './ChatSearchBars'
import { followTouch } from './followTouch'
import { ChatMessages } from './list/ChatMessages'
import { MemoryButton } from './memory/MemoryButton'
import { StoryIntro } from './story/StoryIntro'

type Props = { logic: ChatController }

export default page(ChatController, ({ logic }) => {
  const { bot } = logic.chat
  const content = useRef<HTMLDivElement>(null)
  // The element exists by the time an effect runs, hence the `!`. With no dependencies the touch
  // handling is attached once, so it keeps the `logic` of the first render. What `followTouch`
  // returns is used as the cleanup.
  useEffect(
    () =>
      followTouch(content.current!, {
        onHold: logic.setBackgroundViewMode,
        onDrag: () => logic.openCharacter('chat_page_drag'),
      }),
    [],
  )
  // When the background is viewed alone, the column only turns transparent. It stays mounted and
  // can still be touched, so the gestures attached to it go on working and the fields and scroll
  // position aren't lost.
  return (
    <div className="veil-hue relative h-full overflow-clip bg-(--veil)" style={hueStyle(chatCoverUrl(bot))}>
      <Surroundings src={isColour(bot.chatBackground) ? '' : chatCoverUrl(bot)} />
      <ChatBackground bot={bot} alone={logic.isAlone} isOnTop={logic.chat.isOnTop} />
      <div
        ref={content}
        className={`absolute inset-0 flex flex-col pt-[max(env(safe-area-inset-top),0.5rem)] transition-opacity duration-300 ${logic.isAlone ? 'opacity-0' : ''}`}
      >
        {logic.search.isOn ? <ChatSearchBar logic={logic} /> : <ChatAppBar logic={logic} />}
        <ChatMessages logic={logic} />
        {logic.search.isOn ? <ChatSearchResult logic={logic} /> : <ChatInputBar logic={logic} />}
      </div>
      <StoryIntro bot={bot} story={logic.story} />
    </div>
  )
})

/**
 * The header is an observer of its own, so losing the connection can redraw it without the whole
 * page. Offline, a note takes the place of level, progress and mode. The progress is a fraction:
 * 0.25 fills a quarter of the small bar.
 */
const ChatAppBar = observer(({ logic }: Props) => {
  const { bot } = logic.chat
  // The name of the mode is only shown if it isn't the default one.
  const mode = currentMessageMode(bot)
  return (
    <header className="flex min-h-44 shrink-0 items-center">
      <IconButton name="chevron-left" stroke={2.25} label={t('back')} onClick={() => navigation.back()} />
      <button
        type="button"
        onClick={() => logic.openCharacter('chat_top')}
        className="min-w-0 flex-1 pr-16 text-left text-shadow-photo transition active:scale-96"
      >
        <h1 className="truncate text-16 font-bold">{displayName(bot)}</h1>
        <p className="flex items-center gap-6 text-12 font-medium">
          {userManager.isOffline ? (
            <>
              <Icon name="wifi-off" size={12} />
              {t('noConnection')}
            </>
          ) : (
            <>
              {t('levelShort', bot.favorLevel)}
              <span className="h-4 w-48 overflow-hidden rounded-full bg-black/32">
                <i
                  className="block h-full rounded-full bg-white/80 transition-[width]"
                  style={{ width: `${levelProgress(appConfig(), bot) * 100}%` }}
                />
              </span>
              {!mode.isDefaultMode && translated(mode.name)}
            </>
          )}
        </p>
      </button>
      <MemoryButton logic={logic} />
      <IconButton name="ellipsis" label={t('more')} onClick={logic.openInfo} className="mr-6" />
    </header>
  )
})
