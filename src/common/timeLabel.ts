const day = 24 * 3_600_000
const midnight = (time: number) => new Date(time).setHours(0, 0, 0, 0)
const digits = '2-digit'

/** Describes when something was said, as briefly as possible: for today, only the time. Times are in milliseconds. */
export function timeLabel(time: number, locale: string, now = Date.now()): string {
  // Rounded, as some days have 23 or 25 hours.
  const days = Math.round((midnight(now) - midnight(time)) / day)
  // Browsers that don't know the language would name the day in another.
  const isKnown = Intl.DateTimeFormat.supportedLocalesOf(locale).length > 0
  return new Intl.DateTimeFormat(isKnown ? locale : 'en-GB', {
    hour: digits,
    minute: digits,
    hourCycle: 'h23',
    numberingSystem: 'latn',
    ...(days !== 0 && (isKnown && days <= 7 ? { weekday: 'short' } : { day: digits, month: digits, year: digits })),
  }).format(time)
}
