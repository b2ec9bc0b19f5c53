// Days as they are where the service runs. Times are in milliseconds.

/** When the day began. */
export const midnight = (now: number): number => new Date(now).setHours(0, 0, 0, 0)

/** Days that the clock is changed are longer or shorter. */
export const dayBefore = (start: number): number => midnight(start - 1)

export const nextMidnight = (now: number): number => new Date(now).setHours(24, 0, 0, 0)

/** In years. Birthdays are days in UTC. */
export function ageAt(birthday: number, time: number): number {
  const [now, born] = [new Date(time), new Date(birthday)]
  const years = now.getUTCFullYear() - born.getUTCFullYear()
  return now.setUTCFullYear(born.getUTCFullYear()) < born.setUTCHours(0, 0, 0, 0) ? years - 1 : years
}
