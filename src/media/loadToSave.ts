import { withMark } from './withMark'

/** Loads a picture or film as a file for the user. Pictures carry the app's name. */
export async function loadToSave(url: string, isVideo = false): Promise<Blob> {
  const answer = await fetch(url)
  if (!answer.ok) throw new Error(String(answer.status))
  return isVideo ? answer.blob() : withMark(await answer.blob())
}
