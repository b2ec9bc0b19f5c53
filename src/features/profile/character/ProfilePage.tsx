import { observer } from 'mobx-react-lite'
import type { RefCallback } from 'react'
import { LikeButton, openBot } from '../../../characters'
import { commentCounts } from '../../../comments'
import { t } from '../../../i18n'
import { hueStyle, MotionPicture } from '../../../media'
import { displayName, displayTags, shortCount } from '../../../models'
import { page } from '../../../navigation'
import { Button, Dots, Icon, IconButton, ScrollArea, SummaryExtendView, TopBar, useIsSeen, WordChip } from '../../../ui'
import { PhotoStrip } from '../albums/PhotoStrip'
import { Cast } from './Cast'
import { CommentPreview } from './CommentPreview'
import { introductionOf } from './details'
import { OwnerCard } from './OwnerCard'
import { ProfileLogic } from './ProfileLogic'
import { SimilarCharacters } from './SimilarCharacters'

type Props = { logic: ProfileLogic }

/** The picture fills the page, and everything else scrolls over it. */
export default page(ProfileLogic, ({ logic }) => {
  const { bot, isPictureAlone } = logic
  const [header, isHeaderSeen] = useIsSeen()
  return (
    <div className="veil-hue relative h-full bg-(--veil)" style={hueStyle(bot.backgroundThumbnailUrl)}>
      <MotionPicture
        film={bot.motionVideoUrl}
        src={bot.backgroundUrl}
        preview={bot.backgroundThumbnailUrl}
        className="absolute inset-0 bg-cover bg-top object-cover object-top"
      />
      {isPictureAlone && (
        <button
          type="button"
          aria-label={t('back')}
          onClick={() => logic.showPictureAlone(false)}
          className="absolute inset-0"
        />
      )}
      <div
        inert={isPictureAlone}
        className={`absolute inset-0 transition-opacity duration-300 ${isPictureAlone ? 'opacity-0' : ''}`}
      >
        <i className="veil-top absolute inset-x-0 top-0 h-120" />
        <div className="relative flex h-full flex-col pt-[max(env(safe-area-inset-top),0.5rem)]">
          <TopBar
            title={
              <span className={`block truncate transition ${isHeaderSeen ? 'opacity-0' : ''}`}>{displayName(bot)}</span>
            }
            actions={<IconButton name="ellipsis" label={t('more')} onClick={logic.onTapMore} />}
          />
          <main className="fade-top min-h-0 flex-1 [container-type:size]">
            <ScrollArea onRefresh={logic.refresh} className="flex min-h-full flex-col">
              <button
                type="button"
                aria-label={t('photo')}
                onClick={() => logic.showPictureAlone(true)}
                className="h-[52cqh] shrink-0"
              />
              <Header logic={logic} nameRef={header} />
              <div className="-mt-px flex-1 space-y-24 bg-(--veil) px-16 pt-16 pb-112">
                <Introduction logic={logic} />
                <Figures logic={logic} />
                <OwnerCard bot={bot} />
                <PhotoStrip album={logic.album} isGoal={logic.toPhotos} />
                <Texts logic={logic} />
                <Cast story={bot} />
                <CommentPreview comments={logic.comments} onOpen={logic.openComments} />
                <SimilarCharacters bots={logic.similar} />
              </div>
            </ScrollArea>
          </main>
          <footer className="pointer-events-none absolute inset-x-0 bottom-0 flex items-center gap-12 bg-linear-to-t from-(--veil) from-40% to-transparent px-16 pt-40 pb-[max(env(safe-area-inset-bottom),1.5rem)] *:pointer-events-auto">
            <IconButton
              name="messages-square"
              size={22}
              label={t('comments')}
              onClick={logic.openComments}
              className="size-48! bg-white/10 backdrop-blur-md"
            />
            <Button
              icon="message-circle"
              onClick={() => openBot(bot, 'chatnow_profile', { autoFocus: true })}
              className="flex-1"
            >
              {t('chat')}
            </Button>
          </footer>
        </div>
      </div>
    </div>
  )
})

const Header = observer(({ logic, nameRef }: Props & { nameRef: RefCallback<HTMLElement> }) => {
  const { bot } = logic
  return (
    <header className="veil-bottom pointer-events-none flex items-end gap-16 px-16 pt-96 text-shadow-photo *:pointer-events-auto">
      <div className="min-w-0 flex-1">
        <h2 ref={nameRef} className="text-24 font-bold">
          {displayName(bot)}
          <button
            type="button"
            aria-label={t('setNickname')}
            onClick={logic.onTapEditNickname}
            className="tap relative ml-8 align-middle text-white/80"
          >
            <Icon name="pencil" size={16} />
          </button>
        </h2>
        {bot.nickname && <p className="truncate text-14 text-white/80">{bot.name}</p>}
        {bot.creatorName && (
          <button
            type="button"
            onClick={logic.onTapCreatorName}
            className="tap relative flex max-w-full items-center gap-2 text-14 text-white/80 text-shadow-photo transition active:scale-96"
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

/** The character in a sentence or two, which they can also say. */
const Introduction = observer(({ logic }: Props) => {
  const { bot, voice, canSpeak } = logic
  const text = introductionOf(bot)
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

const Figures = observer(({ logic: { bot } }: Props) => {
  const figures = [
    { label: t('messages'), value: shortCount(bot.chatMsgCount) },
    { label: t('comments'), value: commentCounts().of(bot) },
    { label: t('level'), value: bot.favorLevel },
    ...(bot.characters.length > 0 ? [{ label: t('characters'), value: bot.characters.length }] : []),
    ...(bot.age > 0 ? [{ label: t('age'), value: bot.age }] : []),
  ]
  return (
    <dl className="flex rounded-16 bg-white/5 py-12">
      {figures.map(({ label, value }) => (
        <div key={label} className="flex flex-1 flex-col-reverse items-center border-white/10 not-first:border-l">
          <dt className="text-12 text-white/50">{label}</dt>
          <dd className="text-18 font-bold">{value}</dd>
        </div>
      ))}
    </dl>
  )
})

const Texts = observer(({ logic }: Props) => {
  const { bot, sections } = logic
  const tags = displayTags(bot)
  return (
    <>
      {tags.length > 0 && (
        <div className="flex flex-wrap gap-8">
          {tags.map(tag => (
            <WordChip key={tag} label={tag} onClick={() => logic.onTapTag(tag)} />
          ))}
        </div>
      )}
      {sections.map(({ title, texts }) => (
        <section key={title}>
          <h2 className="pb-8 text-16 font-medium">{title}</h2>
          {texts.map(({ label, text }) => (
            <div key={text} className="not-first-of-type:pt-12">
              {label && <h3 className="pb-4 text-14 font-medium">{label}</h3>}
              <SummaryExtendView text={text} lines={8} />
            </div>
          ))}
        </section>
      ))}
    </>
  )
})
