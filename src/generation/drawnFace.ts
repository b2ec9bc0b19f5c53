import { findFace } from '../platform/faces'
import { partFrom, partOf } from '../ui'

/** Where drawn faces are, if they can't be found: a little above the middle. */
const faceHeight = 0.39

/** The face in a drawn picture. The user can go on meanwhile. */
export const drawnFace = (url: string) =>
  partFrom(
    url,
    async picture => {
      const height = picture.naturalWidth / picture.naturalHeight
      const usual = { left: 0, top: Math.max(0, faceHeight - height / 2), width: 1, height }
      return partOf(picture, (await findFace(picture)) ?? usual, 'face')
    },
    work => work,
  )
