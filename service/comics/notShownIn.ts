import type { ComicPanelModel } from '../../src/models'
import { unknownIn } from '../drawing/words/leftOut'
import type { Company } from './script/frame'
import { thingsIn } from './things'

const mostThings = 3
/** Nobody expects to see these. */
const unseen =
  /\b(song|tune|joke|story|tale|idea|plan|secret|dream|promise|noise|sound|voice|names?|question|answer|words?|mind|trick|mistake|chance|breath|nap|sleep|party|trip|adventure|problem|lesson|bet|race|dance|kiss|hug|laugh|scream|sigh|smile)$/i

/** Things that the captions of a page name and its panels can't show. What is done there, people read. */
export function notShownIn(panels: readonly ComicPanelModel[], { bot, user }: Company): string[] {
  const told = panels.map(({ narration }) => narration).join(' ')
  const things = unknownIn(told, `${bot.name} ${user.name}`).flatMap(words => {
    const named = new RegExp(
      `\\b(an?|my|your|his|her|our|their|some) (?:\\p{L}+ )?${words}\\b(?: \\p{L}+)?`,
      'iu',
    ).exec(told)
    // "A giant teapot" can be drawn.
    if (!named || thingsIn(named[0]).length || unseen.test(words)) return []
    // "A unicycle falls" is about one thing, and ends with what it does.
    return /^an?$/i.test(named[1]!) ? words.replace(/(?<=\p{L}) \p{L}+(?<!s)s$/u, '') : words
  })
  return [...new Set(things)].slice(0, mostThings)
}
