/*
 * Draws the form in which a user sets up a comic: its story, a look for both sides, the style and,
 * where there is more than one answer language, the language. The input lives in the `wish` that
 * is handed down; the components here keep no state of their own, but read it while rendering and
 * report back through its methods. Those that read it are wrapped in `observer`, so a change to
 * the wish redraws them. The wish's mode decides whether the story comes from chat messages or
 * from a written plot.
 */
import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { ComicShelf } from '../../../generation'
import { t, translated } from '../../../i18n'
import { Picture } from '../../../media'
import {
  ComicColourType,
  ComicMode,
  comicLimits,
  displayName,
  isFromUser,
  type MessageModel,
  messageText,
} from '../../../models'
import { answerLanguages } from '../../../session'
import { ActionText, Button, Dots, Entry, Icon, RowGroup, TextField, WordChip } from '../../../ui'
import { ComicMemoryTab, type ComicWish, type Side } from './ComicWish'
import { comicStyles } from './comicStyles'

type Props = { wish: ComicWish }

/** Asks what a comic shall tell, and how it shall look. */
export const ComicWishView = observer(({ wish }: Props) => (
  <div className="flex flex-col gap-24 pt-8">
    {wish.mode === ComicMode.memory ? <Memories wish={wish} /> : <Plot wish={wish} />}
    <Section title={t('appearanceReference')} note={t('optional')}>
      <div className="flex flex-col gap-8">
        <Look wish={wish} side="user" name={t('you')} />
        <Look wish={wish} side="bot" name={displayName(wish.bot)} />
      </div>
    </Section>
    <Styles wish={wish} />
    {answerLanguages().length > 1 && (
      <RowGroup>
        <Entry
          icon="languages"
          label={t('comicLanguage')}
          value={wish.language.languageI18n}
          onClick={wish.chooseLanguage}
        />
      </RowGroup>
    )}
    <ComicShelf bot={wish.bot} from="comic_page" />
  </div>
))

/**
 * As soon as `memories` has entries, the list is drawn, whichever tab is chosen. When it is empty,
 * the recent tab shows dots until `recent` is set, and the `comicNeedsChat` text from then on; the
 * other tab shows just its button, whose label depends on whether anything is selected yet.
 */
const Memories = observer(({ wish }: Props) => {
  const { isRecent, memories, recent } = wish
  return (
    <section className="flex flex-col gap-12">
      <div className="flex flex-wrap gap-8">
        <WordChip
          label={t('recentMemories')}
          chosen={isRecent}
          onClick={() => wish.chooseMemoryTab(ComicMemoryTab.recentMemories)}
        />
        <WordChip
          label={t('selectMemories')}
          chosen={!isRecent}
          onClick={() => wish.chooseMemoryTab(ComicMemoryTab.selectMemories)}
        />
      </div>
      {memories.length > 0 ? (
        <ol
          ref={showEnd}
          className="flex max-h-240 flex-col gap-12 overflow-y-auto overscroll-contain rounded-16 bg-white/5 p-16"
        >
          {memories.map(message => (
            <Memory key={message.client_msg_id} message={message} name={displayName(wish.bot)} />
          ))}
        </ol>
      ) : isRecent ? (
        <div className="rounded-16 bg-white/5 px-24 py-40 text-center text-14 text-balance text-white/64">
          {recent ? <p>{t('comicNeedsChat')}</p> : <Dots className="text-bright" />}
        </div>
      ) : null}
      {!isRecent && (
        <Button kind="quiet" icon="message-circle" onClick={wish.chooseMemories}>
          {t(memories.length ? 'changeSelection' : 'selectMemories')}
        </Button>
      )}
    </section>
  )
})

/** What was said last is what most people want to have drawn. */
const showEnd = (list: HTMLElement | null) => {
  // React calls this with the element when the list appears and with null when it goes, hence the
  // check. As the function lives outside the component, it stays the same between renders; written
  // inline, it would run on each render and undo the user's own scrolling. The browser clamps the
  // value: 600 px of content in a box of 240 px ends at 360.
  if (list) list.scrollTop = list.scrollHeight
}

/**
 * Not an observer itself: it is drawn again along with `Memories`, which also works out the name.
 */
const Memory = ({ message, name }: { message: MessageModel; name: string }) => {
  const isMine = isFromUser(message)
  return (
    <li className="text-14">
      <b className={`block text-12 font-medium ${isMine ? 'text-white/64' : 'text-bright'}`}>
        {isMine ? t('you') : name}
      </b>
      <span dir="auto" className="line-clamp-3">
        <ActionText text={messageText(message)} inline />
      </span>
    </li>
  )
}

/**
 * `wish.write` is handed over without its object, as are `chooseLanguage` and `chooseMemories`
 * elsewhere, so these methods have to stay bound to the wish.
 */
const Plot = observer(({ wish }: Props) => (
  <TextField
    value={wish.plot}
    onChange={wish.write}
    label={t('plot')}
    placeholder={t('comicPlotHint')}
    maxLength={comicLimits.plot}
    counted
    lines={8}
  />
))

/** How somebody looks: in words, or as in a picture. */
const Look = observer(({ wish, side, name }: Props & { side: Side; name: string }) => {
  // With a picture, the large button stays in place and can bring another one, while the cross
  // appears beside it. The two are siblings on purpose: a button within a button is invalid HTML,
  // and a click on the cross would bubble up and ask for a picture as well.
  const url = wish.pictureOf(side)
  return (
    <div className="flex items-start gap-8">
      <span className="relative size-56 shrink-0">
        <button
          type="button"
          aria-label={`${t('uploadReferenceImage')}: ${name}`}
          onClick={() => void wish.bringPicture(side)}
          className="flex size-full items-center justify-center overflow-hidden rounded-16 bg-white/5 text-white/64 transition active:scale-96"
        >
          {url ? <Picture src={url} /> : <Icon name="image-plus" size={22} />}
        </button>
        {url && (
          <button
            type="button"
            aria-label={`${t('remove')}: ${name}`}
            onClick={() => wish.removePicture(side)}
            className="tap absolute -top-6 -right-6 flex size-20 items-center justify-center rounded-full bg-white text-ink"
          >
            <Icon name="x" size={12} stroke={2.5} />
          </button>
        )}
      </span>
      <TextField
        value={wish.personas[side]}
        onChange={text => wish.describe(side, text)}
        label={name}
        placeholder={side === 'user' ? t('comicOwnLookHint') : t('comicLookHint', name)}
        maxLength={comicLimits.persona}
        lines={4}
        className="min-w-0 flex-1"
      />
    </div>
  )
})

/**
 * The row of styles is as long as `comicStyles().all` and stays empty until that has been filled.
 * The negative margin lets it scroll to the edges of the page, and its small vertical padding
 * keeps the ring of the chosen style from being cut off.
 */
const Styles = observer(({ wish }: Props) => {
  // The previews have no grey version of their own: the same picture is turned grey by CSS
  // filters, so switching the colour needs no other image.
  const isGrey = wish.colour === ComicColourType.blackWhite
  return (
    <Section title={t('style')}>
      <div className="-mx-16 flex gap-8 overflow-x-auto px-16 py-2">
        {comicStyles().all.map(style => {
          // Compared by id, so the choice still shows if the list is replaced by new objects. With
          // no style in the wish the right side is undefined, and no style that has an id is
          // marked.
          const isChosen = style.styleId === wish.style?.styleId
          return (
            <button
              key={style.styleId}
              type="button"
              aria-pressed={isChosen}
              onClick={() => wish.chooseStyle(style)}
              className="w-112 shrink-0 transition active:scale-96"
            >
              <span className={`block aspect-3/4 rounded-16 ${isChosen ? 'ring-2 ring-bright' : ''}`}>
                <span className="block size-full overflow-hidden rounded-16 bg-white/5">
                  <Picture src={style.url} className={`object-cover ${isGrey ? 'contrast-150 grayscale' : ''}`} />
                </span>
              </span>
              <span className={`mt-8 line-clamp-2 text-center text-12 ${isChosen ? '' : 'text-white/64'}`}>
                {translated(style.name)}
              </span>
            </button>
          )
        })}
      </div>
      <div className="flex flex-wrap gap-8 pt-12">
        <WordChip label={t('colorful')} chosen={!isGrey} onClick={() => wish.chooseColour(ComicColourType.colorful)} />
        <WordChip
          label={t('blackAndWhite')}
          chosen={isGrey}
          onClick={() => wish.chooseColour(ComicColourType.blackWhite)}
        />
      </div>
    </Section>
  )
})

const Section = ({ title, note, children }: { title: string; note?: string; children: ReactNode }) => (
  <section>
    <h2 className="pb-12 text-16 font-medium">
      {title}
      {note && <span className="px-8 text-12 font-normal text-white/50">{note}</span>}
    </h2>
    {children}
  </section>
)
