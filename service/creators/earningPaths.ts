/*
 * Tells authors what they have earned in Quors: the balance with sums for the week and the month,
 * the totals of each story, and the single days. All of it is derived from signed counts per day
 * and story, where a negative count is an exchange for gems. Lists go out in pages whose cursor
 * names the last item sent, and amounts are multiplied into the units of the contract on the way
 * out.
 */
import { getEarningRecords, getEarnings, getStoryEarnings, quorUnits } from '../../src/contract'
import { gemsForOne, leastQuors, type QuorDay } from '../accounts/Quors'
import type { Parts } from '../parts'
import type { Api } from '../requests/Api'
import { pageOf } from '../requests/pages'

const storiesOnPage = 20
const day = 86_400_000

/** Requests about what authors have earned: by period, by story and by day. */
export function earningPaths(api: Api, { characters, quors, clock }: Parts) {
  // Exchanges are left out here, as they would otherwise be subtracted from what was earned.
  const earnedBy = (userId: string, since: number) => quors.days(userId, since).filter(({ quors }) => quors > 0)

  /** An exchange takes what was earned first, so whatever is left was earned last. */
  const summary = (userId: string, since: number) => {
    // If 55 were earned since Monday and the balance is 35, then 35 of them are left and 20 were
    // exchanged. If the balance is larger than what the period brought, all of that is still
    // available.
    const earned = sum(earnedBy(userId, since))
    const left = Math.min(earned, quors.balance(userId))
    return {
      available_quor_unit: left * quorUnits,
      converted_quor_unit: (earned - left) * quorUnits,
      converted_gems: (earned - left) * gemsForOne,
    }
  }

  const nameOf = (userId: string, storyId: string) => {
    // A story that isn't found gets empty texts, so its earnings stay in the list.
    const [story] = characters.named(userId, [storyId])
    return { story_id: storyId, story_name: story?.name ?? '', cover_url: story?.backgroundThumbnailUrl ?? '' }
  }

  api.own(getEarnings, ({ userId }) => {
    const available = quors.balance(userId)
    return {
      available_quor_unit: available * quorUnits,
      // Each Quor is available at once.
      pending_quor_unit: 0,
      can_convert: available >= leastQuors,
      week: summary(userId, periodAt(clock(), 'week').start),
      month: summary(userId, periodAt(clock(), 'month').start),
    }
  })

  api.own(getStoryEarnings, ({ userId, input }) => {
    const { start, end } = periodAt(clock(), input.period)
    const earned = earnedBy(userId, start)
    const totals = [...new Set(earned.map(({ storyId }) => storyId))].map(storyId => ({
      storyId,
      total: sum(earned.filter(day => day.storyId === storyId)) * quorUnits,
    }))
    // The cursor is the total and the id of the last story sent, and what follows has a smaller
    // total, or the same total and a later id. The filter must match the sort, or stories would be
    // skipped or repeated. Totals are already in units here, as the cursor is. A cursor of 0 or
    // none starts at the top.
    const { cursor_quor_unit: last, cursor_story_id: lastId } = input
    const { list, hasMore } = pageOf(
      totals
        .sort((a, b) => b.total - a.total || (a.storyId < b.storyId ? -1 : 1))
        .filter(({ total, storyId }) => !last || total < last || (total === last && storyId > (lastId ?? ''))),
      { page: 1, pageSize: storiesOnPage },
    )
    return {
      has_more: hasMore,
      items: list.map(({ storyId, total }) => ({ ...nameOf(userId, storyId), total_available_quor_unit: total })),
      next_cursor_quor_unit: list.at(-1)?.total ?? 0,
      next_cursor_story_id: list.at(-1)?.storyId ?? '',
      end_at_ms: end,
    }
  })

  api.own(getEarningRecords, ({ userId, input }) => {
    const { start, end } = periodAt(clock(), input.period)
    const { type, limit, cursor_day_start_ms: last, cursor_story_id: lastId } = input
    // All takes everything, Exchanges takes the negative counts, and any other type takes the
    // rest.
    const isWanted = ({ quors }: QuorDay) => type === 'All' || (type === 'Exchanges') === quors < 0
    // Nothing is sorted here, so the cursor relies on days() giving the latest day first and,
    // within a day, the stories by id. The limit is kept between 1 and 100.
    const { list, hasMore } = pageOf(
      quors
        .days(userId, start)
        .filter(isWanted)
        .filter(({ day, storyId }) => !last || day < last || (day === last && storyId > (lastId ?? ''))),
      { page: 1, pageSize: Math.min(Math.max(limit, 1), 100) },
    )
    // One signed count is split into two amounts: -60 gives 0 available and 60 converted, and 5
    // gives 5 and 0.
    return {
      has_more: hasMore,
      items: list.map(({ day, storyId, quors }) => ({
        type: quors < 0 ? 'Exchanges' : 'Available',
        day_start_ms: day,
        ...nameOf(userId, storyId),
        available_quor_unit: Math.max(quors, 0) * quorUnits,
        converted_quor_unit: Math.max(-quors, 0) * quorUnits,
        converted_gems: Math.max(-quors, 0) * gemsForOne,
      })),
      next_cursor_day_start_ms: list.at(-1)?.day ?? 0,
      next_cursor_story_id: list.at(-1)?.storyId ?? '',
      end_at_ms: end,
    }
  })
}

const sum = (days: readonly QuorDay[]) => days.reduce((total, { quors }) => total + quors, 0)

/** The week since Monday, or the month, in UTC. */
function periodAt(now: number, period: string): { start: number; end: number } {
  if (period === 'month') {
    const date = new Date(now)
    const [year, month] = [date.getUTCFullYear(), date.getUTCMonth()]
    // In December the month after is 12, which Date.UTC turns into January of the next year.
    return { start: Date.UTC(year, month), end: Date.UTC(year, month + 1) }
  }
  // Day 0, a Thursday, gives (0 + 3) % 7 = 3, the days back to its Monday. A Monday gives 0 and is
  // its own start.
  const today = Math.floor(now / day)
  // The epoch began on a Thursday.
  const monday = (today - ((today + 3) % 7)) * day
  return { start: monday, end: monday + 7 * day }
}
