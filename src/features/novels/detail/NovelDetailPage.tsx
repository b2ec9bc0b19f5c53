/*
 * Lays out the page about a novel: cover and facts, the cast, the reader's role, and a footer to
 * read or comment. The logic loads the novel, and the page follows it through three states: dots
 * while loading, a notice with a retry after a failure, and the content once the novel is there.
 * The parts below take the same logic and read the novel from it themselves, so they may be
 * mounted only when it exists.
 */
import { observer } from 'mobx-react-lite'
import { tagName } from '../../../characters'
import { t } from '../../../i18n'
import { hueStyle, Picture } from '../../../media'
import { novelCover, shortCount } from '../../../models'
import { page } from '../../../navigation'
import {
  Avatar,
  Button,
  Dots,
  Icon,
  IconButton,
  Notice,
  ScrollArea,
  SummaryExtendView,
  Surroundings,
  TopBar,
  useIsSeen,
} from '../../../ui'
import { CharacterStage } from './CharacterStage'
import { NovelDetailLogic } from './NovelDetailLogic'

type Props = { logic: NovelDetailLogic }

export default page(NovelDetailLogic, ({ logic }) => {
  const { novel } = logic
  // The ref goes to the heading inside the header, and the flag comes back to the top bar. So the
  // bar's title is transparent while the large one can be seen, and fades in when that has
  // scrolled away.
  const [title, isTitleSeen] = useIsSeen()
  // A novel takes precedence over a failure. Retrying clears hasFailed first, which brings back
  // the dots. The handlers are passed without a wrapper, which works because the logic binds its
  // methods. Reading is disabled until the novel is there, while the button for comments stays
  // enabled and does nothing until the logic knows the bot. The stage is left out for an empty
  // cast, as it relies on a first character.
  return (
    <div className="veil-hue relative h-full bg-(--veil)" style={hueStyle(novel ? novelCover(novel) : '')}>
      <Surroundings src={novel ? novelCover(novel) : ''} />
      <div className="flex h-full flex-col pt-[max(env(safe-area-inset-top),0.5rem)]">
        <TopBar
          title={<span className={`block truncate transition ${isTitleSeen ? 'opacity-0' : ''}`}>{novel?.title}</span>}
          actions={<IconButton name="ellipsis" label={t('more')} onClick={logic.more} />}
        />
        <main className="fade-top min-h-0 flex-1">
          {novel ? (
            <ScrollArea className="space-y-32 px-16 pt-16 pb-32">
              <Header logic={logic} titleRef={title} />
              {novel.characters.length > 0 && <CharacterStage logic={logic} />}
              <Role logic={logic} />
            </ScrollArea>
          ) : logic.hasFailed ? (
            <Notice
              icon="book-open"
              text={t('loadNovelFailed')}
              action={t('retry')}
              onAction={logic.load}
              className="py-80"
            />
          ) : (
            <Dots className="h-full" />
          )}
        </main>
        <footer className="flex shrink-0 gap-12 px-16 pt-12 pb-[max(env(safe-area-inset-bottom),1.5rem)] *:flex-auto">
          <Button kind="quiet" onClick={logic.openComments}>
            {t('comments')}
          </Button>
          <Button disabled={!novel} onClick={logic.read}>
            {t(logic.isBegun ? 'continueReading' : 'startReading')}
          </Button>
        </footer>
      </div>
    </div>
  )
})

/**
 * Mounted by the page only with a novel, hence the assertion. The ref belongs to the page, which
 * watches the heading through it.
 */
const Header = observer(({ logic, titleRef }: Props & { titleRef: React.RefCallback<HTMLElement> }) => {
  // What remains under the name novel still has the fields for the cover. A field that novelCover
  // reads must not be taken out here.
  const { title, hook, synopsis, genres, chatMsgCount, characterCount, ...novel } = logic.novel!
  // Counts are compared with 0 instead of being used as conditions themselves, because React would
  // draw a bare 0. An empty hook or synopsis leaves no gap, since its whole block is dropped. The
  // cover serves as preview for the background picture.
  return (
    <header className="flex flex-col items-center">
      <span className="block aspect-3/4 w-226 overflow-hidden rounded-20 bg-white/5 shadow-float">
        <Picture src={novel.backgroundUrl} preview={novelCover(novel)} />
      </span>
      <h2 ref={titleRef} className="pt-20 text-center text-24 font-bold text-balance">
        {title}
      </h2>
      <p className="flex gap-16 pt-8 text-14 text-white/64">
        {chatMsgCount > 0 && (
          <span className="flex items-center gap-6">
            <Icon name="message-circle" size={16} />
            {shortCount(chatMsgCount)}
          </span>
        )}
        {characterCount > 0 && (
          <span className="flex items-center gap-6">
            <Icon name="users" size={16} />
            {characterCount}
          </span>
        )}
      </p>
      {genres.length > 0 && (
        <ul className="flex flex-wrap justify-center gap-8 pt-16">
          {genres.map(genre => (
            <li key={genre}>
              <span className="flex h-32 items-center rounded-full bg-white/10 px-12 text-14">{tagName(genre)}</span>
            </li>
          ))}
        </ul>
      )}
      {hook && <p className="pt-20 text-center text-18 font-medium text-balance">{hook}</p>}
      {synopsis && (
        <div className="w-full pt-16">
          <SummaryExtendView text={synopsis} lines={6} />
        </div>
      )}
    </header>
  )
})

/** Whom the reader plays. */
const Role = observer(({ logic }: Props) => {
  // Optional, as this may be read without a novel or for one that has no role.
  const role = logic.novel?.userRole
  // A name or a description is enough to show the section; a picture alone is not.
  if (!role?.name && !role?.description) return null
  // A missing name or description just leaves its line empty. The tap goes to the logic, which
  // opens the role only if it has both novel and bot.
  return (
    <section>
      <h2 className="pb-12 text-18 font-bold">{t('userRole')}</h2>
      <button
        type="button"
        onClick={logic.openRole}
        className="flex w-full items-center gap-12 rounded-16 bg-white/5 p-12 text-left transition active:scale-96"
      >
        <Avatar src={role.avatarUrl} size={64} />
        <span className="min-w-0 flex-1">
          <span className="block text-16 font-medium">{role.name}</span>
          <span className="line-clamp-3 pt-2 text-14 text-white/64">{role.description}</span>
        </span>
        <Icon name="chevron-right" size={20} className="text-white/50" />
      </button>
    </section>
  )
})
