import { findFace } from '../platform/faces'
import { partFrom, partOf } from '../ui'

/** Where drawn faces are, if they can't be found: a little above the middle. */
const usual = { left: 0, top: 0.29, width: 1, height: 0.2 }
/** The part of a picture's width that somebody's head takes with all their hair. */
const width = 0.8

/** The head in a drawn picture. The user can go on meanwhile. */
export const drawnFace = (url: string) =>
  partFrom(
    url,
    async picture => {
      const height = (width * picture.naturalWidth) / picture.naturalHeight
      const face = (await findFace(picture)) ?? usual
      const within = (middle: number, size: number) => Math.min(Math.max(0, middle - size / 2), 1 - size)
      const left = within(face.left + face.width / 2, width)
      return partOf(picture, { left, top: within(face.top + face.height / 2, height), width, height }, 'face')
    },
    work => work,
  )
