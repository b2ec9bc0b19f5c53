import { makeAutoObservable, observableRef } from 'mobx'
import { type BirthdayDateField, isAdult } from '../../common/birthday'

type BirthdayValidation = 'incomplete' | 'invalid' | 'underage' | 'valid'

type Texts = Record<BirthdayDateField, string>

/** A date of birth while it is typed. It starts empty: a date that is there already would pass the age check untouched. */
export class BirthdayInputController {
  texts: Texts
  /** Someone went on while fields were open; the next change takes their marks away. */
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

  /** Midnight of that day where the user is, once the fields make a date. */
  get date(): Date | null {
    const { year, month, day } = this.texts
    if (missing(this.texts).length || impossible(this.texts).length) return null
    return new Date(Number(year), Number(month) - 1, Number(day))
  }

  /** The fields to mark. An impossible value is marked as soon as it is typed. */
  get errorFields(): BirthdayDateField[] {
    if (this.validation === 'underage') return ['year', 'month', 'day']
    return [...impossible(this.texts), ...(this.missingShown ? missing(this.texts) : [])]
  }

  type(field: BirthdayDateField, text: string) {
    this.missingShown = false
    this.texts = { ...this.texts, [field]: text.replace(/\D/g, '').slice(0, fieldLength(field)) }
  }

  /** The user left the field: 4 becomes 04. */
  leave(field: BirthdayDateField) {
    const text = this.texts[field]
    if (field !== 'year' && text.length === 1) this.type(field, twoDigits(Number(text)))
  }

  /** True for the date of an adult; else the fields show what is wrong. */
  validate(): boolean {
    this.missingShown = true
    return this.validation === 'valid'
  }
}

export const fieldLength = (field: BirthdayDateField) => (field === 'year' ? 4 : 2)

const twoDigits = (value: number) => String(value).padStart(2, '0')

const missing = (texts: Texts): BirthdayDateField[] =>
  (['year', 'month', 'day'] as const).filter(field => texts[field].length < (field === 'year' ? 4 : 1))

/** Judges what is written in full; a single digit may still become another month or day. */
function impossible(texts: Texts): BirthdayDateField[] {
  const complete = missing(texts).length === 0
  const read = (field: BirthdayDateField) =>
    complete || texts[field].length === fieldLength(field) ? Number(texts[field]) : undefined
  const year = read('year')
  const month = read('month')
  const day = read('day')
  const isMonth = month !== undefined && month >= 1 && month <= 12
  // 2000 was a leap year: the 29th of February stands until the year is known.
  const longest = isMonth ? new Date(year ?? 2000, month, 0).getDate() : 31
  const wrong: BirthdayDateField[] = []
  if (year !== undefined && (year < 1900 || year > new Date().getFullYear())) wrong.push('year')
  if (month !== undefined && !isMonth) wrong.push('month')
  if (day !== undefined && (day < 1 || day > longest)) wrong.push('day')
  return wrong
}
