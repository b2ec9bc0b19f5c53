import type { StoryContent, StoryUgcDraft } from '../models'
import { contentOf, isSame, withContent } from './content'

/**
 * Brings a changed story together with what another device has made of it. What the user has changed here stays as they
 * wrote it, and everything else becomes as it is at the service now.
 */
export function withNews(draft: StoryUgcDraft, theirs: StoryContent): StoryUgcDraft {
  const mine = contentOf(draft)
  const base = draft.serverContent ?? mine
  const content: StoryContent = {
    ...merged(mine, base, theirs),
    style: merged(mine.style, base.style, theirs.style),
    characters: mergedCast(mine.characters, base.characters, theirs.characters),
  }
  return { ...withContent(draft, content), serverContent: theirs }
}

/** Each value that is still as it was before is taken from `theirs`. */
export function merged<T extends object>(mine: T, base: T, theirs: T): T {
  const isMine = ([key, value]: [string, unknown]) => !isSame(value, base[key as keyof T])
  return { ...theirs, ...Object.fromEntries(Object.entries(mine).filter(isMine)) }
}

type Cast = StoryContent['characters']

function mergedCast(mine: Cast, base: Cast, theirs: Cast): Cast {
  const [myOrder, before, theirOrder] = [mine, base, theirs].map(cast => cast.map(({ characterId }) => characterId))
  const order = isSame(myOrder, before) ? [...theirOrder!, ...myOrder!] : [...myOrder!, ...theirOrder!]
  return [...new Set(order)].flatMap(id => {
    const [own, former, now] = [mine, base, theirs].map(cast => cast.find(({ characterId }) => characterId === id))
    if (own && now) return merged(own, former ?? now, now)
    // Added by the other device, unless it was removed here.
    if (now) return former ? [] : now
    // Removed by the other device, unless it was changed here.
    return own && !isSame(own, former) ? own : []
  })
}
