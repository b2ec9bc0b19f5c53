const week = 7 * 24 * 3_600_000
const midnight = (time: number) => new Date(time).setHours(0, 0, 0, 0)
const digits = '2-digit'

/** When something was said, as far as the reader needs to know: today the time is enough. Times in milliseconds. */
export function timeLabel(time: number, locale: string, now = Date.now()): string {
  const age = midnight(now) - midnight(time)
  return new Intl.DateTimeFormat(locale, {
    hour: digits,
    minute: digits,
    hourCycle: 'h23',
    ...(age !== 0 && (age <= week ? { weekday: 'short' } : { day: digits, month: digits, year: digits })),
  }).format(time)
}
