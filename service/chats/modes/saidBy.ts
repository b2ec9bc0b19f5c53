import { needsOurWords } from '../../talks/talkFor'
import { answer, type Talk } from '../listening/answer'
import { afterDeed, inMeeting } from './playAlong'
import { tellOn } from './tellOn'

/** What a character answers in their own lines, and whether the mode has made a difference. */
export function saidBy(talk: Talk): { texts: string[]; isInMode: boolean } {
  const isPlayed = !talk.isPicture && !talk.sendsSelfie && !talk.calls && !needsOurWords(talk)
  const scene = isPlayed ? inMeeting(talk, () => answer(talk)) : undefined
  if (scene) return { texts: scene, isInMode: !!talk.manner?.steps }
  const deed = isPlayed ? afterDeed(talk) : undefined
  const texts = deed ?? answer(talk)
  const tale = tellOn(texts, talk, !!deed)
  return tale === null ? { texts, isInMode: false } : { texts: [tale], isInMode: true }
}
