import { makeAutoObservable, observableRef } from 'mobx'
import { type BirthdayDateField, isAdult } from '../../common/birthday'

type BirthdayValidation = 'incomplete' | 'invalid' | 'underage' | 'valid'

type Texts = Record<BirthdayDateField, string>

/** A date of birth as it is typed. It starts empty, because a preset date would pass the age check untouched. */
export class BirthdayInputController {
  texts: Texts
  /** The user tried to continue with empty fields. The next change removes the marks. */
  missingShown = false

  constructor(date?: Date) {
    this.texts = date
      ? { year: String(date.getFullYear()), month: twoDigits(date.getMonth() + 1), day: twoDigits(date.getDate()) }
      : { year: '', month: '', day: '' }
    makeAutoObservable(this, { texts: observableRef })
  }

  get validation(): BirthdayValidation {
    if (impossible(this.texts).length) return 'invalid'
    if (!this.date) return 'incomplete'
    return isAdult(this.date) ? 'valid' : 'underage'
  }

  /** Midnight of that day in the user's time zone, once the fields form a date. */
  get date(): Date | null {
    const { year, month, day } = this.texts
    if (missing(this.texts).length || impossible(this.texts).length) return null
    return new Date(Number(year), Number(month) - 1, Number(day))
  }

  /** The fields to mark. Impossible values are marked as soon as they are typed. */
  get errorFields(): BirthdayDateField[] {
    if (this.validation === 'underage') return ['year', 'month', 'day']
    return [...impossible(this.texts), ...(this.missingShown ? missing(this.texts) : [])]
  }

  type(field: BirthdayDateField, text: string) {
    this.missingShown = false
    this.texts = { ...this.texts, [field]: text.normalize('NFKC').replace(/\D/g, '').slice(0, fieldLength(field)) }
  }

  /** The user left the field: 4 becomes 04. */
  leave(field: BirthdayDateField) {
    const text = this.texts[field]
    if (field !== 'year' && text.length === 1) this.type(field, twoDigits(Number(text)))
  }

  /** Returns whether the date belongs to an adult. If not, the fields show why. */
  validate(): boolean {
    this.missingShown = true
    return this.validation === 'valid'
  }
}

export const fieldLength = (field: BirthdayDateField) => (field === 'year' ? 4 : 2)

const twoDigits = (value: number) => String(value).padStart(2, '0')

const missing = (texts: Texts): BirthdayDateField[] =>
  (['year', 'month', 'day'] as const).filter(field => texts[field].length < (field === 'year' ? 4 : 1))

/** Only checks complete values; a single digit may still become another month or day. */
function impossible(texts: Texts): BirthdayDateField[] {
  const complete = missing(texts).length === 0
  const read = (field: BirthdayDateField) =>
    complete || texts[field].length === fieldLength(field) ? Number(texts[field]) : undefined
  const year = read('year')
  const month = read('month')
  const day = read('day')
  const isMonth = month !== undefined && month >= 1 && month <= 12
  // 2000 was a leap year, so 29 February is valid until the year is known.
  const longest = isMonth ? new Date(year ?? 2000, month, 0).getDate() : 31
  const wrong: BirthdayDateField[] = []
  if (year !== undefined && (year < 1900 || year > new Date().getFullYear())) wrong.push('year')
  if (month !== undefined && !isMonth) wrong.push('month')
  if (day !== undefined && (day < 1 || day > longest)) wrong.push('day')
  return wrong
}
