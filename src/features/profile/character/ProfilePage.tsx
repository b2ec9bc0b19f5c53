/*
 * Draws the page of a character or story from its `ProfileLogic`, and sends taps back to that
 * object's methods. The cover lies at the back, a scrolling column passes over it, and a bar with
 * the main buttons floats at the bottom. Stories leave out the photos, the comics and the camera
 * button. The header, figures, introduction and tags are observers of their own, so each follows
 * the values it reads.
 */
import { observer } from 'mobx-react-lite'
import type { RefCallback } from 'react'
import { LikeButton, SocialAccounts, tagName } from '../../../characters'
import { commentCounts } from '../../../comments'
import { ComicShelf } from '../../../generation'
import { t } from '../../../i18n'
import { hueStyle } from '../../../media'
import { displayName, displayTags, type UserModel } from '../../../models'
import { page } from '../../../navigation'
import {
  Button,
  Dots,
  Icon,
  IconButton,
  ScrollArea,
  SummaryExtendView,
  Surroundings,
  TopBar,
  useIsSeen,
  WordChip,
} from '../../../ui'
import { PhotoMosaic } from '../albums/PhotoMosaic'
import { Count } from '../Count'
import { Cast } from './Cast'
import { CommentPreview } from './CommentPreview'
import { Cover } from './Cover'
import { introductionOf } from './details'
import { Opening } from './Opening'
import { OwnerCard } from './OwnerCard'
import { ProfileLogic } from './ProfileLogic'
import { SimilarCharacters } from './SimilarCharacters'

type Props = { logic: ProfileLogic }

/** The picture fills the page, and everything else scrolls over it. */
export default page(ProfileLogic, ({ logic }) => {
  const { bot, album } = logic
  // The ref travels down to the name in `Header`, while the flag is used up here: the title in the
  // top bar stays transparent as long as the large name is in view, so that the name is not shown
  // twice.
  const [header, isHeaderSeen] = useIsSeen()
  const [cover] = logic.covers
  // Colours and surroundings make do with a small picture when there is one. If the cover is the
  // background picture, its thumbnail is taken; any other cover, such as a story's banner, is used
  // as it is. With no cover at all this is an empty string.
  const preview = cover === bot.backgroundUrl ? bot.backgroundThumbnailUrl : (cover ?? '')
  // Later siblings are painted over earlier ones, so the cover must come before the column. The
  // column then lies on top of the picture, which is why an empty button at its start takes the
  // taps meant for the cover. That button grows to fill the first screen and pushes the header
  // down. The heights in cqh are measured against `main`, which has to stay a size container for
  // them to work. The large padding at the end lets the last section scroll clear of the floating
  // footer.
  return (
    <div className="veil-hue relative h-full bg-(--veil)" style={hueStyle(preview)}>
      <Surroundings src={preview} />
      <Cover bot={bot} pictures={logic.covers} />
      <i className="veil-top absolute inset-x-0 top-0 h-120" />
      <div className="relative flex h-full flex-col pt-[max(env(safe-area-inset-top),0.5rem)]">
        <TopBar
          title={
            <span className={`block truncate transition ${isHeaderSeen ? 'opacity-0' : ''}`}>{displayName(bot)}</span>
          }
          actions={<IconButton name="ellipsis" label={t('more')} onClick={logic.onTapMore} />}
        />
        <main className="fade-top min-h-0 flex-1 [container-type:size]">
          <ScrollArea onRefresh={logic.refresh}>
            {/* On every screen, who they are stands right above the buttons. On a flat one, that is just their name. */}
            <div className="flex min-h-[calc(100cqh-6.5rem)] flex-col">
              <button
                type="button"
                aria-label={t('photo')}
                onClick={logic.openCover}
                className="min-h-64 flex-1 flat:min-h-[calc(100cqh-14rem)]"
              />
              <Header logic={logic} nameRef={header} />
              <div className="-mt-px space-y-16 bg-(--veil) px-16 pt-12 pb-24">
                <Introduction logic={logic} />
                <Tags logic={logic} />
              </div>
            </div>
            <div className="-mt-px space-y-32 bg-(--veil) px-16 pb-128">
              {!bot.storyId && <PhotoMosaic album={album} isGoal={logic.toPhotos} />}
              {!bot.storyId && <ComicShelf bot={bot} from="bot_profile" offersNew />}
              <OwnerCard bot={bot} refusal={album.refusalOf({ url: bot.backgroundUrl })} />
              <Texts logic={logic} />
              <SocialAccounts bot={bot} from="bot_profile" />
              <Cast story={bot} />
              <Opening story={bot} />
              <CommentPreview comments={logic.comments} onOpen={logic.openComments} />
              {logic.similar && <SimilarCharacters bots={logic.similar} />}
            </div>
          </ScrollArea>
        </main>
        <footer className="pointer-events-none absolute inset-x-0 bottom-0 flex items-center gap-12 bg-linear-to-t from-(--veil) from-60% to-transparent px-16 pt-32 pb-[max(env(safe-area-inset-bottom),1.5rem)] *:pointer-events-auto">
          <IconButton
            name="messages-square"
            size={22}
            label={t('comments')}
            onClick={logic.openComments}
            className="size-48! bg-white/10 backdrop-blur-md"
          />
          {!bot.storyId && (
            <IconButton
              name="camera"
              size={22}
              label={t('selfie')}
              onClick={logic.askForPhoto}
              className="size-48! bg-white/10 backdrop-blur-md"
            />
          )}
          <Button icon="message-circle" onClick={logic.onTapChat} className="flex-1">
            {t('chat')}
          </Button>
        </footer>
      </div>
    </div>
  )
})

/**
 * The header itself ignores touches and its direct children accept them again, so its wide padding
 * does not catch taps. An age of 0 or less is not shown. With a nickname set, the character's own
 * name stands on a second line.
 */
const Header = observer(({ logic, nameRef }: Props & { nameRef: RefCallback<HTMLElement> }) => {
  const { bot } = logic
  return (
    <header className="veil-bottom pointer-events-none flex items-end gap-16 px-16 pt-96 text-shadow-photo flat:pt-40 *:pointer-events-auto">
      <div className="min-w-0 flex-1">
        <h2 ref={nameRef} className="text-24 font-bold">
          {displayName(bot)}
          {bot.age > 0 && <span className="text-20 font-normal text-white/80"> {bot.age}</span>}
          <button
            type="button"
            aria-label={t('setNickname')}
            onClick={logic.onTapEditNickname}
            className="tap relative mx-8 align-middle text-white/80"
          >
            <Icon name="pencil" size={16} />
          </button>
        </h2>
        {bot.nickname && <p className="truncate text-14 text-white/80">{bot.name}</p>}
        <Figures bot={bot} />
        {bot.creatorName && (
          <button
            type="button"
            onClick={logic.onTapCreatorName}
            className="tap relative flex max-w-full items-center gap-2 pt-2 text-14 text-white/80 text-shadow-photo transition active:scale-96"
          >
            <span className="truncate">@{bot.creatorName}</span>
            <Icon name="chevron-right" size={16} />
          </button>
        )}
      </div>
      <LikeButton bot={bot} from="bot_profile" />
    </header>
  )
})

/** How well the user knows them, and how many others do. */
const Figures = observer(({ bot }: { bot: UserModel }) => {
  // Read from the shared counts, which `ProfileLogic` refreshes together with the character. The
  // comparisons with 0 below matter: a bare 0 before `&&` would be printed by React as text.
  const commentCount = commentCounts().of(bot)
  return (
    <p className="flex flex-wrap items-center gap-x-16 pt-2 text-14 text-white/80">
      <span className="flex items-center gap-4">
        <Icon name="heart" size={14} fill />
        {t('levelShort', bot.favorLevel)}
      </span>
      {bot.chatMsgCount > 0 && <Count value={bot.chatMsgCount} label={t('messages')} />}
      {bot.characters.length > 0 && <Count value={bot.characters.length} label={t('characters')} />}
      {commentCount > 0 && <Count value={commentCount} label={t('comments')} />}
    </p>
  )
})

/** The character in a sentence or two, which they can also say. */
const Introduction = observer(({ logic }: Props) => {
  // The button follows the player's three states: bars when silent, dots while loading, and
  // pulsing bars while playing. It counts as pressed from loading on, since a tap then stops the
  // voice.
  const { bot, voice, canSpeak } = logic
  const text = introductionOf(bot)
  // Without a text nothing is drawn, and that includes the voice button.
  if (!text) return null
  return (
    <div className="flex items-start gap-12">
      {canSpeak && (
        <button
          type="button"
          aria-label={t('voice')}
          aria-pressed={voice.state !== 'silent'}
          onClick={logic.onTapVoice}
          className="flex size-44 shrink-0 items-center justify-center rounded-full bg-voice transition active:scale-96"
        >
          {voice.state === 'loading' ? (
            <Dots />
          ) : (
            <Icon name="audio-lines" size={22} className={voice.state === 'playing' ? 'animate-pulse' : ''} />
          )}
        </button>
      )}
      <p dir="auto" className="min-w-0 self-center text-16 whitespace-pre-line">
        {text}
      </p>
    </div>
  )
})

const Tags = observer(({ logic }: Props) => {
  // The tag itself serves as key and goes to the search; `tagName` only provides the label that is
  // shown.
  const tags = displayTags(logic.bot)
  if (!tags.length) return null
  return (
    <div className="flex flex-wrap gap-8">
      {tags.map(tag => (
        <WordChip key={tag} label={tagName(tag)} onClick={() => logic.onTapTag(tag)} />
      ))}
    </div>
  )
})

/**
 * Titles and texts are themselves the keys, so neither should repeat among its siblings.
 * `detailsOf` has already removed empty texts and sections, which is why no check is needed here.
 */
const Texts = ({ logic: { sections } }: Props) =>
  sections.map(({ title, texts }) => (
    <section key={title}>
      <h2 className="pb-8 text-16 font-medium">{title}</h2>
      {texts.map(({ label, text }) => (
        <div key={text} className="not-first-of-type:pt-12">
          {label && <h3 className="pb-4 text-14 font-medium">{label}</h3>}
          <SummaryExtendView text={text} lines={8} />
        </div>
      ))}
    </section>
  ))
