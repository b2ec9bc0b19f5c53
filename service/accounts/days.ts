// Days as they are where the service runs. Times are in milliseconds.

/** When the day began. */
export const midnight = (now: number): number => new Date(now).setHours(0, 0, 0, 0)

/** Days that the clock is changed are longer or shorter. */
export const dayBefore = (start: number): number => midnight(start - 1)

export const nextMidnight = (now: number): number => new Date(now).setHours(24, 0, 0, 0)
