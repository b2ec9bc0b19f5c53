/*
 * Lists the best creators, by ranking or by having reached the highest level. Each list is first
 * put in order for everybody, then matched with the people whom the asking user may see. Those who
 * are missing from that map drop out, and the order of the others stays.
 */
import { getCreatorRanks, getMaxLevelCreators, getTopCreators } from '../../src/contract'
import type { Parts } from '../parts'
import type { Api } from '../requests/Api'
import { pageOf } from '../requests/pages'
import { levels } from './levels'
import type { Ranking } from './Ranks'

/** So many creators a ranking shows. */
const mostShown = 99
const top = 3

/** Requests about who the best creators are. */
export function rankPaths(api: Api, { characters, creators, ranks, scores }: Parts) {
  /** Everybody keeps their place, but users don't see whom they have blocked, or who has blocked them. */
  const seen = (userId: string, creatorIds: string[]) =>
    new Map(
      creators
        .seenBy(userId, creatorIds)
        .filter(({ isBlockerUser, isBlockedByCreator }) => !isBlockerUser && !isBlockedByCreator)
        .map(({ userId: creator, name, avatar }) => [creator, { userId: creator, name, avatarUrl: avatar }]),
    )
  const list = (userId: string, type: Ranking) => {
    // Cut before anybody is hidden, so a user who has blocked two of these gets 97 entries, not
    // two from further down.
    const ranked = ranks.by(type).slice(0, mostShown)
    const people = seen(
      userId,
      ranked.map(({ creator }) => creator),
    )
    // Everything about the place except the creator's id is passed on as it was ranked, so places
    // aren't renumbered.
    return ranked.flatMap(({ creator, ...rank }) => {
      const person = people.get(creator)
      return person ? [{ ...person, ...rank, type }] : []
    })
  }

  api.own(getCreatorRanks, ({ userId }) => ({
    popularityList: list(userId, 'popularity'),
    gemsList: list(userId, 'gems'),
    likesList: list(userId, 'likes'),
  }))

  // Cut after hiding: if the second is blocked, the first, third and fourth are shown.
  api.own(getTopCreators, ({ userId }) => ({ list: list(userId, 'popularity').slice(0, top) }))

  api.own(getMaxLevelCreators, ({ userId, input }) => {
    // A creator appears once for each character in `all`, hence the set. Whoever has no character
    // there isn't considered.
    const best = [...new Set(characters.all.map(({ creator }) => creator))]
      .map(creator => ({ creator, ...scores.of(creator) }))
      .filter(({ level }) => level === levels.length)
      .toSorted((a, b) => b.score - a.score)
    const people = seen(
      userId,
      best.map(({ creator }) => creator),
    )
    const shown = best.flatMap(({ creator, level, score }) => {
      const person = people.get(creator)
      return person ? [{ ...person, level, score }] : []
    })
    // Paged after hiding, so that hidden creators take up no room on a page.
    return { maxLevelCreatorList: pageOf(shown, input).list }
  })
}
