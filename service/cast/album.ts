import { readdirSync, statSync } from 'node:fs'
import { MediaContentModel } from '../../src/models'
import { ownFile } from '../storage/ownFiles'

const folder = ownFile('cast/pictures')
const files = readdirSync(folder).sort()

/** More pictures of a character of the cast. */
export const castPhotos = (id: string): MediaContentModel[] =>
  files
    .filter(file => new RegExp(`^${id}-\\d+\\.webp$`).test(file))
    .map((file, seq) => {
      const url = `/pictures/${file}`
      return MediaContentModel.make({
        imageId: file,
        characterId: id,
        seq: seq + 1,
        url,
        thumbnailUrl: url,
        locked: false,
      })
    })

/** In milliseconds: when the film of a character came to this machine. */
export const castFilmTime = (id: string): number => Math.floor(statSync(`${folder}/${id}.mp4`).mtimeMs)

/** A short silent film of the character, if there is one. */
export const castFilm = (id: string): string => (files.includes(`${id}.mp4`) ? `/pictures/${id}.mp4` : '')
