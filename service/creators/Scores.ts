import { CreatorScoreType } from '../../src/contract'
import { ReviewStatus } from '../../src/models'
import type { Character, Characters } from '../characters/Characters'
import { nextMonth } from '../discovery/newYork'
import type { Storage } from '../storage'
import { Store } from '../storage/Store'
import { highestWithoutStory, levels, mostFeatured, mostPublished, rules } from './levels'
import type { Reception } from './Reception'
import { type Entry, type Standing, standing } from './standing'

interface Earned extends Entry {
  scoreType: CreatorScoreType
  /** Empty if it came from no character. */
  botId: string
}

/** What earns score with a character, and for how many in a month. */
const kinds = [
  { scoreType: CreatorScoreType.publicCharacter, ...rules.publicCharacter, mostInMonth: mostPublished },
  { scoreType: CreatorScoreType.featureCharacter, ...rules.featureCharacter, mostInMonth: mostFeatured },
  { scoreType: CreatorScoreType.featureCharMsg, ...rules.featureCharMsg, mostInMonth: Infinity },
  { scoreType: CreatorScoreType.featureCharLike, ...rules.featureCharLike, mostInMonth: Infinity },
]

/** Whether a character stands before everybody. The cast has from the beginning. */
export const isFeatured = ({ reviewStatus, createTime }: Character): boolean =>
  reviewStatus === ReviewStatus.featureAccepted || !createTime

/** What creators have earned with their characters, and the levels that follow from it. */
export class Scores extends Store {
  readonly #characters: Characters
  readonly #reception: Reception

  constructor(storage: Storage, characters: Characters, reception: Reception, clock: () => number) {
    super(storage, clock)
    this.#characters = characters
    this.#reception = reception
    storage.create(`
      create table creatorScore (
        creator text not null, botId text not null, scoreType integer not null, step integer not null,
        score integer not null, time integer not null, primary key (creator, botId, scoreType, step)
      ) without rowid;
      create trigger scoreGone after delete on user begin delete from creatorScore where creator = old.userId; end;
    `)
  }

  /** 0 for whoever has no level yet. */
  levelOf(creator: string): number {
    return this.of(creator).level
  }

  of(creator: string): Standing {
    return this.#standing(creator, this.#counted(creator))
  }

  /** The newest first. Each month begins with what was carried over, so the score is the sum of all since then. */
  records(creator: string): Earned[] {
    const earned = this.#counted(creator)
    const { carried } = this.#standing(creator, earned)
    const months = carried.map(entry => ({ ...entry, scoreType: CreatorScoreType.baseScore, botId: '' }))
    return [...earned, ...months].toSorted((a, b) => b.time - a.time)
  }

  /** Only for tests, which can't wait for thousands of messages. */
  add(creator: string, score: number, scoreType: CreatorScoreType) {
    const sql = `insert into creatorScore select ?, '', ?, count(*), ?, ? from creatorScore where creator = ? and botId = ''`
    this.storage.run(sql, creator, scoreType, score, this.clock(), creator)
  }

  #standing(creator: string, earned: Earned[]): Standing {
    const isAuthor = this.#characters.stories.some(story => story.creator === creator)
    return standing(earned, this.clock(), isAuthor ? levels.length : highestWithoutStory)
  }

  /** Whoever is no longer public takes along what they have earned, and brings it back when they return. */
  #counted(creator: string): Earned[] {
    const open = this.#characters.madeBy(creator)
    const known = this.#booked(creator)
    if (!open.length && !known.length) return []
    const earned = [...known, ...this.#bookNew(creator, open, known)]
    const botIds = new Set(['', ...open.map(({ userId }) => userId)])
    return earned.filter(({ botId, score }) => score && botIds.has(botId)).toSorted((a, b) => a.time - b.time)
  }

  #booked(creator: string): Earned[] {
    const rows = this.storage.all('select * from creatorScore where creator = ?', creator)
    return rows.map(({ botId, scoreType, score, time }) => ({
      botId: String(botId),
      scoreType: Number(scoreType) as CreatorScoreType,
      score: Number(score),
      time: Number(time),
    }))
  }

  /** Books what has happened since the last time. */
  #bookNew(creator: string, open: Character[], known: readonly Earned[]): Earned[] {
    const time = this.clock()
    const featured = open.filter(isFeatured).map(({ userId }) => userId)
    const [messages, likes] = (['messages', 'likes'] as const).map(deed =>
      this.#reception.count(deed, creator, featured),
    )
    const done = (scoreType: CreatorScoreType, botId: string): number => {
      if (scoreType === CreatorScoreType.publicCharacter) return 1
      if (scoreType === CreatorScoreType.featureCharacter) return featured.includes(botId) ? 1 : 0
      return (scoreType === CreatorScoreType.featureCharMsg ? messages : likes)?.get(botId) ?? 0
    }
    const month = nextMonth(time)
    const isOfMonth = (entry: Earned) => entry.score > 0 && nextMonth(entry.time) === month

    const booked: Earned[] = []
    this.storage.transaction(() => {
      for (const { userId: botId } of open)
        for (const { scoreType, per, score: worth, mostInMonth } of kinds) {
          const steps = known.filter(entry => entry.botId === botId && entry.scoreType === scoreType).length
          for (let step = steps + 1; step <= Math.floor(done(scoreType, botId) / per); step++) {
            const all = [...known, ...booked]
            const isOver = all.filter(entry => entry.scoreType === scoreType && isOfMonth(entry)).length >= mostInMonth
            const ofBot = all.reduce((sum, entry) => sum + (entry.botId === botId ? entry.score : 0), 0)
            // Whoever comes too late in a month is noted as well, so that the next month doesn't count them.
            const score = isOver ? 0 : Math.min(worth, rules.singleCharMaxScore - ofBot)
            if (score <= 0 && mostInMonth === Infinity) break
            booked.push({ botId, scoreType, score, time })
            this.storage.run(
              'insert or ignore into creatorScore values (?, ?, ?, ?, ?, ?)',
              ...[creator, botId, scoreType, step, score, time],
            )
          }
        }
    })
    return booked
  }
}
