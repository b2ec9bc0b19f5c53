import { flag, type RecordOf, record, text, whole } from '../common/record'

/** How far a film is. These codes differ from those of pictures. */
export const FilmStatus = { initializing: 0, successful: 1, running: 5, failed: 7, timeout: 8 } as const

/** What can happen in a film. */
export const VideoStyleModel = record({
  styleId: text(),
  name: text(),
  /** A short film as an example, and its first picture. */
  url: text(),
  thumbnailUrl: text(),
  /** The picture is one of the user beside one of the character. */
  needStitch: flag(),
  /** The group that it belongs to. */
  styleType: text(),
  /** Whom it suits: bit n stands for the gender or the style with the code n. */
  gender: whole(),
  style: whole(),
  logName: text(),
})
export type VideoStyleModel = RecordOf<typeof VideoStyleModel>
