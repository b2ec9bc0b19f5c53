export type BirthdayDateField = 'year' | 'month' | 'day'

interface BirthdayDateFormat {
  format(date: Date): string
  /** In the order in which the date is written. */
  fields: BirthdayDateField[]
}

/** The date format of the first of these languages that the browser supports. Digits are always 0 to 9. */
export function birthdayDateFormat(...locales: string[]): BirthdayDateFormat {
  const [locale = 'en-US'] = Intl.DateTimeFormat.supportedLocalesOf(locales)
  const formatter = new Intl.DateTimeFormat(locale, {
    calendar: 'gregory',
    numberingSystem: 'latn',
    year: 'numeric',
    month: 'numeric',
    day: 'numeric',
  })
  const fields = formatter.formatToParts().flatMap(({ type }) => (isField(type) ? [type] : []))
  return { format: date => formatter.format(date), fields }
}

const isField = (type: string): type is BirthdayDateField => type === 'year' || type === 'month' || type === 'day'

const day = 24 * 60 * 60_000

/** A birthday is the same day in every time zone, so it is kept as the beginning of that day in UTC. */
export const birthdayTime = (date: Date): number => Date.UTC(date.getFullYear(), date.getMonth(), date.getDate())

/** Earlier versions have kept the beginning of the day in the user's time zone. */
export function birthdayAt(time: number): Date {
  const date = new Date(Math.round(time / day) * day)
  return new Date(date.getUTCFullYear(), date.getUTCMonth(), date.getUTCDate())
}

export function isAdult(birthday: Date, today = new Date()): boolean {
  const eighteenth = new Date(birthday.getFullYear() + 18, birthday.getMonth(), birthday.getDate())
  return eighteenth <= today
}
