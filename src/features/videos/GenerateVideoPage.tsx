/*
 * Draws the page on which a picture becomes a film. `DrawingScreen` gets the order together with
 * the parts for its stages: the form, a sketch with progress, and the finished film with its stars
 * and buttons. `Wish` is the form, and `Pictures` its upper part, where the picture and perhaps a
 * photo of the user are chosen. Choices go straight to the logic, and the components are
 * observers, so they draw again when it changes. What they keep themselves are references to
 * elements for scrolling.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useRef } from 'react'
import { DrawingScreen, forbiddenWords, LevelNeeded, PictureChoice, refusalOf } from '../../generation'
import { inSeconds, t, translated } from '../../i18n'
import { Picture } from '../../media'
import { page } from '../../navigation'
import {
  Button,
  Chip,
  centreInRow,
  FilmPlayer,
  Icon,
  IconButton,
  NetworkErrorView,
  ProgressBar,
  Stars,
  TextField,
  whenSeen,
} from '../../ui'
import { GenerateVideoLogic } from './GenerateVideoLogic'

/**
 * The thumbnail of the first result serves twice, in the sketch and as the poster of the player.
 * As long as there is none, the sketch shimmers. While the film is being sent, both buttons at the
 * bottom reflect it, and making another one is disabled.
 */
export default page(GenerateVideoLogic, ({ logic }) => {
  const { order, made, isSending, rating } = logic
  const { task } = order
  const poster = task?.results[0]?.thumbnailUrl ?? ''
  return (
    <DrawingScreen
      order={order}
      title={t('createVideo')}
      sketch={
        <div className="mx-auto w-208">
          <div className="aspect-2/3 overflow-hidden rounded-16 bg-white/5">
            {poster ? <Picture src={poster} /> : <i className="shimmer block size-full" />}
          </div>
          <ProgressBar progress={task?.progress ?? 0} className="mt-16" />
        </div>
      }
      resultsTitle={t('video')}
      actions={<IconButton name="ellipsis" label={t('more')} onClick={logic.showMore} />}
      results={
        <>
          <FilmPlayer
            url={made}
            poster={poster}
            className="mx-auto h-[min(64dvh,32rem)] w-fit overflow-hidden rounded-16 bg-white/5"
          />
          <Stars count={rating?.stars ?? 0} onChange={logic.rate} size={24} className="pt-12" />
        </>
      }
      bottom={
        <>
          <Button kind="quiet" disabled={isSending} onClick={logic.startOver}>
            {t('regenerate')}
          </Button>
          <Button working={isSending} onClick={logic.send}>
            {t('send')}
          </Button>
        </>
      }
    >
      <Wish logic={logic} />
    </DrawingScreen>
  )
})

type Props = { logic: GenerateVideoLogic }

/**
 * The style and the text exclude each other, which the logic sees to: a tap on a style empties the
 * field, and typing takes the mark off the style. Both controls therefore show just what the logic
 * holds.
 */
const Wish = observer(({ logic }: Props) => {
  const { styles, hasFailed, styleId, prompt, length } = logic
  // Searched for the pressed style whenever the list is replaced, but not on a tap, so the row
  // stays where it is while the user chooses. While the list is empty, nothing is found.
  const row = useRef<HTMLDivElement>(null)
  // The last style may be far down the row.
  useEffect(() => centreInRow(row.current!.querySelector('[aria-pressed=true]')), [styles])
  // Lengths are shown if there is more than one. The mark goes by the offer in force, not by the
  // remembered duration, which may not be on offer: with 8 remembered, 5 and 10 offered and 5 the
  // default, 5 is marked. The sound chip depends on that offer too, so it can vanish when another
  // length is chosen, though the wish for sound is kept.
  return (
    <div className="flex flex-col gap-20 pt-8">
      <LevelNeeded bot={logic.bot} favour="video_generate" />
      <Pictures logic={logic} />
      <section>
        <h2 className="pb-12 text-16 font-medium">{t('chooseAStyle')}</h2>
        {hasFailed && <NetworkErrorView onRetry={logic.findStyles} />}
        <div ref={row} className="relative -mx-16 flex gap-8 overflow-x-auto px-16 py-2">
          {styles.map(one => (
            <PictureChoice
              key={one.styleId}
              name={translated(one.name)}
              url={one.thumbnailUrl}
              film={one.url}
              chosen={one.styleId === styleId}
              shape="aspect-3/4"
              onClick={() => logic.toggleStyle(one)}
              ref={whenSeen(() => logic.noteSeen(one))}
              className="w-100"
            />
          ))}
        </div>
      </section>
      <TextField
        value={prompt}
        onChange={logic.write}
        label={t('enterVideoPrompts')}
        placeholder={t('orSayWhatHappens')}
        error={refusalOf(prompt)}
        marked={forbiddenWords()}
        maxLength={700}
        lines={4}
      />
      <div className="flex flex-wrap gap-8">
        {length.offers.length > 1 &&
          length.offers.map(({ duration }) => (
            <Chip
              key={duration}
              label={inSeconds(duration)}
              icon={<Icon name="clock" size={18} />}
              chosen={duration === length.offer?.duration}
              onClick={() => length.choose(duration)}
            />
          ))}
        {length.canSound && (
          <Chip
            label={t('audio')}
            icon={<Icon name="volume-2" size={18} />}
            chosen={length.isWanted}
            onClick={length.toggleSound}
          />
        )}
      </div>
      {length.chosen.withAudio && <p className="-mt-8 text-12 text-white/64">{t('quotesAreSpoken')}</p>}
    </div>
  )
})

/** What comes alive: one picture, or one of the user beside it. */
const Pictures = observer(({ logic }: Props) => {
  // While the styles load, `style` is undefined, so there is one stage and no photo is asked for,
  // even if the remembered style will need one.
  const { url, pictures, style, ownUrl } = logic
  const top = useRef<HTMLDivElement>(null)
  // Turns true when a style that needs two pictures is chosen without a photo, and that is when
  // the page scrolls up. Choosing another such style doesn't scroll again, because the value stays
  // the same.
  const lacksPhoto = style?.needStitch === true && !ownUrl
  // Whoever has just chosen the style is further down.
  useEffect(() => {
    if (lacksPhoto) top.current!.scrollIntoView({ block: 'center', behavior: 'smooth' })
  }, [lacksPhoto])
  // The user's photo stands on the left, as in the joined picture, where it comes first. Addresses
  // can serve as keys because `offer` lets none in twice.
  return (
    <>
      <div ref={top} className="flex justify-center gap-2">
        {style?.needStitch && (
          <button type="button" aria-label={t('uploadPhoto')} onClick={logic.bringOwnPhoto} className={stage}>
            {ownUrl ? <Picture src={ownUrl} className="object-cover object-top" /> : <Bring />}
          </button>
        )}
        <div className={stage}>
          <Picture src={url} className="object-cover object-top" />
        </div>
      </div>
      {lacksPhoto && <p className="-mt-8 text-center text-14 text-white/64">{t('uploadFaceAndBodyPhoto')}</p>}
      <fieldset aria-label={t('whichPicture')} className="-mx-16 flex min-w-0 gap-8 overflow-x-auto px-16 py-2">
        <button type="button" aria-label={t('uploadPhoto')} onClick={logic.bringPicture} className={thumbnail}>
          <Icon name="image-plus" size={22} className="mx-auto text-white/64" />
        </button>
        {pictures.map((picture, i) => (
          <button
            key={picture}
            type="button"
            aria-label={`${t('photo')} ${i + 1}`}
            aria-pressed={picture === url}
            onClick={() => logic.choosePicture(picture)}
            className={`${thumbnail} ${picture === url ? 'ring-2 ring-bright' : ''}`}
          >
            <Picture src={picture} className="object-cover object-top" />
          </button>
        ))}
      </fieldset>
    </>
  )
})

/**
 * Two by three, the shape that `joinPictures` gives each half. As the pictures also fill it from
 * the top, the stages show about what will be cut out.
 */
const stage = 'aspect-2/3 w-168 overflow-hidden rounded-16 bg-white/5'
const thumbnail = 'h-72 w-54 shrink-0 overflow-hidden rounded-12 bg-white/5 transition active:scale-96'

/**
 * Fills the user's stage until there is a photo. The button around it takes the tap.
 */
const Bring = () => (
  <span className="flex flex-col items-center gap-8 px-12 text-14 text-white/64">
    <Icon name="image-plus" size={28} className="text-bright" />
    {t('uploadPhoto')}
  </span>
)
