// Rankings and levels begin their weeks and months at midnight in New York. Times are in milliseconds.

const day = 86_400_000
const format = new Intl.DateTimeFormat('en-US', {
  ...{ timeZone: 'America/New_York', hourCycle: 'h23' },
  ...{ year: 'numeric', month: 'numeric', day: 'numeric', hour: 'numeric', minute: 'numeric', second: 'numeric' },
})

/** The clock there, read as if it were in UTC. */
const clockThere = (time: number) => Date.parse(`${format.format(time)} UTC`)

export function lastMonday(now: number): number {
  // The epoch began on a Thursday.
  return now - ((clockThere(now) - 4 * day) % (7 * day))
}

/** When the month after this time begins. */
export function nextMonth(time: number): number {
  const second = time - (time % 1000)
  const there = new Date(clockThere(second))
  const first = Date.UTC(there.getUTCFullYear(), there.getUTCMonth() + 1)
  const about = second + first - there.getTime()
  // The clock may be changed until then.
  return about + first - clockThere(about)
}
