/*
 * Shows the pictures of an `ImagePreviewerLogic` in a row that scrolls sideways, with controls
 * above it that fit the current one. The scroll position leads: swipes and arrow keys move the
 * row, and its scroll handler tells the logic which picture is shown. The logic then updates the
 * index and the places near it, and only the frames concerned change what they hold. Controls and
 * gestures read the same index, so they follow without the row being rendered.
 */
import { observer } from 'mobx-react-lite'
import { type KeyboardEvent, type MouseEvent, memo, useLayoutEffect, useRef } from 'react'
import { t } from '../../i18n'
import { Picture } from '../../media'
import { navigation, page } from '../../navigation'
import { Button, FilmPlayer, IconButton, PictureFrame } from '../../ui'
import { fitted } from './flight'
import { ImagePreviewerLogic } from './ImagePreviewerLogic'
import { Opinions, SceneOpinions } from './Opinions'
import { Refusal } from './Refusal'
import { Viewer, ViewerBar } from './Viewer'

export default page(
  ImagePreviewerLogic,
  ({ logic }) => {
    const { bot, picture, refusal, gone, save, more } = logic
    const { isAlbum } = logic.args
    // Going back by a tap and pulling the picture away both need it to be whole. The crop is
    // looked up when the gesture happens, so the answer fits the zoom of that moment.
    return (
      <Viewer
        picture={picture}
        gone={gone}
        onTap={event => isBeside(event) && logic.crops[logic.index]!.isWhole && navigation.back()}
        onHold={logic.hasMore ? more : undefined}
        mayPull={() => logic.crops[logic.index]!.isWhole}
        controls={
          <>
            {refusal && <Refusal key={picture.url} reason={refusal} />}
            <ViewerBar {...(bot && isAlbum && picture.isVideo ? { bot } : { places: logic.places })}>
              <IconButton name="download" label={t('savePhoto')} onClick={save} className="glass" />
              {logic.hasMore && <IconButton name="ellipsis" label={t('more')} onClick={more} className="glass" />}
            </ViewerBar>
            {bot && isAlbum && !picture.isVideo && !refusal && <Opinions opinions={logic.opinionsOf(bot, picture)} />}
            {picture.sceneId ? (
              <SceneOpinions id={picture.sceneId} onRedraw={logic.redraw} />
            ) : (
              logic.mayGoOn && <GoOn logic={logic} />
            )}
          </>
        }
      >
        <Row logic={logic} />
      </Viewer>
    )
  },
  { isClear: true },
)

/** All pictures, side by side. It isn't rendered again while the user goes through them. */
const Row = memo(({ logic }: { logic: ImagePreviewerLogic }) => {
  const row = useRef<HTMLDivElement>(null)
  const goTo = (next: number, behavior: ScrollBehavior) => {
    // Every frame is as wide as the row, so in a row of 390 pixels, the picture at 2 begins at
    // 780.
    row.current!.scrollTo({ left: next * row.current!.clientWidth, behavior })
  }
  // Runs once and before the browser paints, so the first picture doesn't flash up when another is
  // the one to begin with.
  useLayoutEffect(() => goTo(logic.index, 'instant'), [])
  const step = (event: KeyboardEvent) => {
    // Undefined for other keys, which then pass through untouched.
    const by = { ArrowLeft: -1, ArrowRight: 1 }[event.key]
    // In a picture that is zoomed in, the keys move it.
    if (!by || logic.crops[logic.index]!.zoom > 1) return
    // Caught on the way down, so that nothing inside the slide handles the same key as well.
    event.stopPropagation()
    // Leaves the index alone, as `onScroll` sets it once the row has moved more than halfway.
    // Beyond either end, the browser limits the scrolling, so no check is needed.
    goTo(logic.index + by, 'smooth')
  }
  return (
    <div
      ref={row}
      onKeyDownCapture={step}
      onScroll={({ currentTarget: { scrollLeft, clientWidth } }) => logic.show(Math.round(scrollLeft / clientWidth))}
      className="flex size-full snap-x snap-mandatory overflow-x-auto overscroll-contain"
    >
      {logic.pictures.map((_, i) => (
        <Frame key={i} logic={logic} at={i} />
      ))}
    </div>
  )
})

interface SlideProps {
  logic: ImagePreviewerLogic
  /**
   * The place in `pictures`, which is also the place in `crops` and the key in `near`.
   */
  at: number
}

/**
 * Keeps its full width even when empty, or the scroll positions of all later pictures would shift.
 * With the picture at 5 shown, only 4, 5 and 6 hold a slide.
 */
const Frame = observer(({ logic, at }: SlideProps) => {
  // True if it is shown, false if it is beside that one, undefined if it is further off. So false
  // still needs a slide, and the check below must not be for truth.
  const isShown = logic.near.get(at)
  return (
    <div aria-current={isShown} className="size-full shrink-0 snap-center snap-always">
      {isShown !== undefined && <Slide logic={logic} at={at} />}
    </div>
  )
})

/** Whether a tap is on the ground beside the picture. */
function isBeside({ target, currentTarget, clientX, clientY }: MouseEvent): boolean {
  const slide = currentTarget.querySelector('[aria-current=true]')
  const image = slide?.querySelector('img')
  // Until the image has loaded, its natural width is 0 and its edges can't be told, so no tap
  // counts as beside it. Nor does one on the controls, which lie outside the slide.
  if (!image?.naturalWidth || !slide!.contains(target as Node)) return false
  // The image element can be larger than the picture drawn in it, so the tap is compared with the
  // fitted area instead.
  const { left, top, width, height } = fitted(slide!.getBoundingClientRect(), image)
  return clientX < left || clientX > left + width || clientY < top || clientY > top + height
}

/** Ways to another picture of the character. */
const GoOn = ({ logic }: { logic: ImagePreviewerLogic }) => (
  <footer className="absolute inset-x-16 bottom-[max(env(safe-area-inset-bottom),1.5rem)] flex justify-center gap-12">
    {!logic.bot!.storyId && (
      <Button kind="quiet" icon="shirt" onClick={logic.changeOutfit} className="glass px-16! text-14! font-medium!">
        {t('changeOutfit')}
      </Button>
    )}
    <Button kind="quiet" icon="clapperboard" onClick={logic.createVideo} className="glass px-16! text-14! font-medium!">
      {t('createVideo')}
    </Button>
  </footer>
)

const Slide = observer(({ logic, at }: SlideProps) => {
  const { url, thumbnailUrl, isVideo } = logic.pictures[at]!
  // Belongs to the logic and not to the slide, so it is still there when the slide is removed and
  // made again.
  const crop = logic.crops[at]!
  if (isVideo)
    return (
      <FilmPlayer
        url={url}
        poster={thumbnailUrl}
        isShown={at === logic.index}
        timeline="absolute inset-x-16 bottom-[max(env(safe-area-inset-bottom),0.75rem)]"
        className="size-full"
      />
    )
  return (
    <PictureFrame
      crop={crop}
      label={t('photo')}
      // A finger moves on to the next picture, or moves this one if it is zoomed in.
      style={{ touchAction: crop.zoom > 1 ? 'none' : 'pan-x' }}
      className="size-full"
    >
      <Picture src={url} preview={thumbnailUrl} className="bg-contain! bg-center bg-no-repeat object-contain" />
    </PictureFrame>
  )
})
