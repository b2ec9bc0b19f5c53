import { CheckInStatus } from '../../src/contract'
import { dayBefore, midnight } from '../accounts/days'
import type { Gems } from '../accounts/Gems'
import { checkInGems } from './tasks'

const bookingOf = (day: number) => `check-in ${day}`

/** Gems for coming by, more on each day in a row. The bookings tell who came when. */
export class CheckIns {
  readonly #gems: Gems
  readonly #clock: () => number

  constructor(gems: Gems, clock: () => number) {
    this.#gems = gems
    this.#clock = clock
  }

  of(userId: string) {
    const today = midnight(this.#clock())
    const todayClaimed = this.#gems.has(userId, bookingOf(today))
    const before = this.#daysUpTo(userId, dayBefore(today)) % checkInGems.length
    const streak = before + Number(todayClaimed)
    return {
      streak,
      todayClaimed,
      days: checkInGems.map((gems, i) => ({
        ...{ day: i + 1, gems },
        status:
          i < streak ? CheckInStatus.done : i === streak && !todayClaimed ? CheckInStatus.today : CheckInStatus.ahead,
      })),
    }
  }

  /** Whoever asks again gets nothing more. */
  checkIn(userId: string) {
    const today = this.of(userId).days.find(({ status }) => status === CheckInStatus.today)
    if (today) this.#gems.give(userId, bookingOf(midnight(this.#clock())), today.gems, 'checkIn')
  }

  /** The days in a row that end with this one. */
  #daysUpTo(userId: string, day: number): number {
    let days = 0
    for (let one = day; this.#gems.has(userId, bookingOf(one)); one = dayBefore(one)) days++
    return days
  }
}
