/*
 * Answers the requests about contests: which are on show, who has entered the open one, which are
 * past, and who took part in a given one. Each list of characters starts from the entries as the
 * contest store ranks them, is joined with the characters that the asking user may see, and keeps
 * that order unless another sort applies. Nothing is stored here, so an answer is worked out anew
 * from the stores and the clock.
 */
import {
  ContestListType,
  ContestSortType,
  getContestEntries,
  getContests,
  getEventCharacters,
  getPastEvents,
} from '../../../src/contract'
import { en } from '../../../src/i18n/en'
import { filled } from '../../../src/i18n/filled'
import { CustomBotStatus } from '../../../src/models'
import type { Character } from '../../characters/Characters'
import { mostFirst } from '../../characters/mostFirst'
import { hashOf } from '../../chats/listening/words/TextIndex'
import type { Parts } from '../../parts'
import type { Api } from '../../requests/Api'
import { pageOf } from '../../requests/pages'
import { type Contest, prizes } from './Contests'

const charactersInSight = 10
const day = 86_400_000

/** Requests about contests, their entries and winners. */
export function contestPaths(api: Api, { characters, contests, popularity, clock }: Parts) {
  /** The characters of a contest as a user sees them: without those that are gone, hidden or blocked. */
  const entriesFor = (userId: string, contest: Contest) => {
    const entries = contests.entries(contest.id)
    const isAllowed = characters.allowedTo(userId)
    const found = new Map(
      characters
        .named(
          userId,
          entries.map(({ botId }) => botId),
        )
        .map(bot => [bot.userId, bot]),
    )
    // Going through the entries rather than the characters found keeps the order of the store,
    // winners first. An empty array drops an entry, so a user who has blocked a winner sees fewer
    // winners than were paid.
    return entries.flatMap(({ botId, place }) => {
      const bot = found.get(botId)
      if (!bot || bot.visibility !== CustomBotStatus.Public || !isAllowed(bot)) return []
      return { ...bot, theme: contest.id, isWinner: place > 0, awardName: place ? String(place) : '' }
    })
  }
  const isWinner = (entry: Character) => entry.isWinner === true

  /** The winners of the last contest, until the next one ends. */
  const celebrated = (userId: string) => {
    // Without arguments, past() gives a page of one, the contest that ended last. Before any has
    // ended the list is empty, and there is nobody to celebrate.
    const [last] = contests.past().list
    const winners = last ? entriesFor(userId, last).filter(isWinner) : []
    return { last: winners.length ? last : undefined, winners }
  }

  const told = ({ id, endsAt, isOver, subject }: Contest) => {
    const picture = `/pictures/contests/${subject.id}.webp`
    return {
      id,
      title: subject.title,
      subtitle: subject.subtitle,
      describeText: `${subject.about}\n\n${filled(en.contestRule, ...prizes)}`,
      bannerUrl: picture,
      detailTopUrl: picture,
      // What is over stays over, also if the clock was put back.
      createEndTime: new Date(isOver ? Math.min(endsAt, clock()) : endsAt).toISOString(),
    }
  }

  api.own(getContests, ({ userId }) => ({
    themeUgcConfigList: [contests.open, celebrated(userId).last].flatMap(contest => (contest ? told(contest) : [])),
  }))

  api.own(getContestEntries, ({ userId, input: { sortType, offset, pageSize } }) => {
    const { winners } = celebrated(userId)
    const entries = contests.open ? entriesFor(userId, contests.open) : []
    // Everybody stands at the top now and then.
    const today = Math.floor(clock() / day)
    // The fallback hashes the number of the UTC day with the id of the character, not of the
    // asking user. The order thus holds for a whole day, so that pages fit together, and changes
    // with the next.
    const sorted =
      sortType === ContestSortType.newest
        ? entries
        : mostFirst(
            entries,
            sortType === ContestSortType.popular ? popularity.likes() : ({ userId }) => hashOf(`${today} ${userId}`),
          )
    // The offset counts through the winners and the entries as one list. With 2 winners and 5
    // entries, offset 1 and page size 3 give the second winner and two entries, and more follow,
    // since 7 > 4.
    const all = [...winners, ...sorted]
    const start = Math.max(offset, 0)
    return {
      offset: start,
      list: all.slice(start, start + pageSize).map(characters.seenBy(userId)),
      type: winners.length ? ContestListType.winners : ContestListType.entries,
      hasMore: all.length > start + pageSize,
    }
  })

  api.own(getPastEvents, ({ userId, input }) => {
    const { list, total } = contests.past(input)
    return {
      total,
      themeUgcConfigList: list.map(contest => {
        // The count covers what this user may see, so it can differ between users, while at most
        // ten characters are sent along.
        const entries = entriesFor(userId, contest)
        const data = entries.slice(0, charactersInSight).map(characters.seenBy(userId))
        return { ...told(contest), botCount: entries.length, data }
      }),
    }
  })

  api.own(getEventCharacters, ({ userId, input: { configId, cursor: page, pageSize } }) => {
    const contest = contests.find(configId)
    const { list, hasMore } = pageOf(contest ? entriesFor(userId, contest) : [], { page, pageSize })
    // The cursor is a page number: page 1 answers 2 if more follows, and the last page answers 0.
    return { hasMore, list: list.map(characters.seenBy(userId)), nextCursor: hasMore ? page + 1 : 0 }
  })
}
