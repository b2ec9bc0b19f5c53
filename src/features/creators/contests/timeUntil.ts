import { canWriteDates, currentLocale, dayOf } from '../../../i18n'

const units = [
  ['day', 86_400_000],
  ['hour', 3_600_000],
  ['minute', 60_000],
] as const

/** Such as "in 6 days", in the app's language, or the day if the browser doesn't know that. Times are in milliseconds. */
export function timeUntil(end: number, now: number): string {
  if (!canWriteDates()) return dayOf(end)
  const left = Math.max(end - now, 60_000)
  const [unit, length] = units.find(([, length]) => left >= length)!
  return new Intl.RelativeTimeFormat(currentLocale()).format(Math.round(left / length), unit)
}
