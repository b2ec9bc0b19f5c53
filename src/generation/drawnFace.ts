import { findFace } from '../platform/faces'
import { partFrom, partOf } from '../ui'

/** Where drawn faces are, if they can't be found: a little above the middle. */
const faceHeight = 0.39

/** How much wider the avatar is than what is found: the hair of drawn people belongs to them as much as their face. */
const wider = 1.6

/** The head in a drawn picture. The user can go on meanwhile. */
export const drawnFace = (url: string) =>
  partFrom(
    url,
    async picture => {
      const ratio = picture.naturalWidth / picture.naturalHeight
      const face = await findFace(picture)
      const width = Math.min(1, face ? face.width * wider : 1)
      const height = width * ratio
      const within = (middle: number, size: number) => Math.min(Math.max(0, middle - size / 2), 1 - size)
      const left = within(face ? face.left + face.width / 2 : 0.5, width)
      return partOf(
        picture,
        { left, top: within(face ? face.top + face.height / 2 : faceHeight, height), width, height },
        'face',
      )
    },
    work => work,
  )
