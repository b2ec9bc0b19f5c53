import { currentAddress } from '../../media'
import type { Media } from '../../models'
import { transitionTime } from '../../navigation'

type Box = Pick<DOMRect, 'left' | 'top' | 'width' | 'height'>

/** The small version of a picture on the page below, if it is in view. */
export function placeOf({ url, thumbnailUrl }: Media, viewer: Element): HTMLImageElement | undefined {
  const addresses = [url, thumbnailUrl].filter(Boolean).map(currentAddress)
  // The upper pages come last.
  return [...document.images].findLast(
    image => addresses.includes(image.src) && !viewer.contains(image) && image.checkVisibility() && isInView(image),
  )
}

function isInView(image: HTMLImageElement): boolean {
  const { top, bottom, left, right } = image.getBoundingClientRect()
  return image.naturalWidth > 0 && bottom > 0 && top < innerHeight && right > 0 && left < innerWidth
}

/** The part of a box that a picture takes if all of it is seen. */
export function fitted({ left, top, width, height }: Box, { naturalWidth, naturalHeight }: HTMLImageElement): Box {
  const scale = Math.min(width / naturalWidth, height / naturalHeight)
  const [across, down] = [naturalWidth * scale, naturalHeight * scale]
  return { left: left + (width - across) / 2, top: top + (height - down) / 2, width: across, height: down }
}

/** Lets the stage, with a picture in this frame, fly out of the picture's place on the page below, or back into it. */
export function fly(stage: HTMLElement, frame: Element, place: HTMLImageElement | undefined, isBack = false) {
  const now = getComputedStyle(stage).transform
  const isStill = matchMedia('(prefers-reduced-motion: reduce)').matches
  stage.style.transform = ''
  const away = place && !isStill ? onto(place, fitted(frame.getBoundingClientRect(), place), stage) : { opacity: 0 }
  const rest = { transform: 'none', clipPath: 'inset(0)', opacity: 1 }
  stage.animate(isBack ? [{ ...rest, transform: now }, away] : [away, rest], {
    duration: transitionTime,
    easing: getComputedStyle(stage).getPropertyValue('--ease-out'),
    fill: isBack ? 'forwards' : 'none',
  })
}

/** Moves the stage so that its picture lies exactly on the small one, and cuts it off in the same way. */
function onto(place: HTMLImageElement, picture: Box, { offsetWidth, offsetHeight }: HTMLElement): Keyframe {
  const frame = place.parentElement!.getBoundingClientRect()
  const { objectPosition } = getComputedStyle(place)
  const [x = 50, y = 50] = objectPosition.split(' ').map(Number.parseFloat)
  const { borderRadius } = getComputedStyle(place.parentElement!)
  const scale = Math.max(frame.width / picture.width, frame.height / picture.height)
  /** How far the stage moves in one direction, and what is cut off on both sides. */
  const along = (size: number, start: number, length: number, to: number, room: number, share: number) => {
    const move = to + (room - length * scale) * (share / 100) - size / 2 - scale * (start - size / 2)
    const before = (to - size / 2 - move) / scale + size / 2
    return { move, before, after: size - before - room / scale }
  }
  const level = along(offsetWidth, picture.left, picture.width, frame.left, frame.width, x)
  const upright = along(offsetHeight, picture.top, picture.height, frame.top, frame.height, y)
  const sides = [upright.before, level.after, upright.after, level.before].map(side => `${side}px`).join(' ')
  return {
    transform: `translate(${level.move}px, ${upright.move}px) scale(${scale})`,
    clipPath: `inset(${sides} round ${Number.parseFloat(borderRadius) / scale || 0}px)`,
    opacity: 1,
  }
}
