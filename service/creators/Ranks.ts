import type { Character, Characters } from '../characters/Characters'
import type { Deed, Reception } from './Reception'
import { isFeatured } from './Scores'

const week = 7 * 86_400_000

/** What each ranking counts. The names are those of the figures that the app shows. */
const rankings = {
  popularity: { deed: 'newChats', score: 'total_new_chat_events', characters: 'active_roles_count' },
  gems: { deed: 'gems', score: 'total_gems_cost', characters: 'active_roles_with_spend' },
  likes: { deed: 'likes', score: 'weekly_new_likes', characters: 'active_roles_with_likes' },
} as const satisfies Record<string, { deed: Deed; score: string; characters: string }>
export type Ranking = keyof typeof rankings

interface Ranked {
  creator: string
  rankSeq: number
  rankData: Record<string, number>
}

/** How creators compare, by what people have done with their featured characters in the last seven days. */
export class Ranks {
  readonly #characters: Characters
  readonly #reception: Reception
  readonly #clock: () => number

  constructor(characters: Characters, reception: Reception, clock: () => number) {
    this.#characters = characters
    this.#reception = reception
    this.#clock = clock
  }

  /** The best first. Whoever has nothing isn't there. */
  by(ranking: Ranking): Ranked[] {
    const { deed, score, characters } = rankings[ranking]
    const since = this.#clock() - week
    return [...this.#featured()]
      .map(([creator, botIds]) => {
        const counts = [...this.#reception.count(deed, creator, botIds, since).values()]
        return { creator, total: counts.reduce((sum, count) => sum + count, 0), active: counts.length }
      })
      .filter(({ total }) => total > 0)
      .toSorted((a, b) => b.total - a.total)
      .map(({ creator, total, active }, i) => ({
        creator,
        rankSeq: i + 1,
        rankData: { [score]: total, [characters]: active },
      }))
  }

  /** 0 for whoever isn't there. */
  of(creator: string, ranking: Ranking): number {
    return this.by(ranking).find(ranked => ranked.creator === creator)?.rankSeq ?? 0
  }

  #featured(): Map<string, string[]> {
    const featured = new Map<string, string[]>()
    const add = ({ creator, userId }: Character) => featured.set(creator, [...(featured.get(creator) ?? []), userId])
    this.#characters.all.filter(isFeatured).forEach(add)
    return featured
  }
}
