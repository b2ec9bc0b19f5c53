import { withMark } from './withMark'

/** Loads a picture or film as a file for the user. Pictures carry the app's name, unless `isMarked` is false. */
export async function loadToSave(url: string, { isVideo = false, isMarked = true } = {}): Promise<Blob> {
  const answer = await fetch(url)
  if (!answer.ok) throw new Error(String(answer.status))
  const file = await answer.blob()
  return isVideo || !isMarked ? file : withMark(file)
}
