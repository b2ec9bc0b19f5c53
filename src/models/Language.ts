import { type RecordOf, record, text } from '../common/record'

export const Language = record({
  /** Its English name: characters are told this one. */
  language: text(),
  languageCode: text(),
  languageLocalCode: text(),
  /** Its name in that language itself. */
  localTranslation: text(),
  /** Its name in the language that the app shows. */
  languageI18n: text(),
})
export type Language = RecordOf<typeof Language>
