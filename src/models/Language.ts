import { type RecordOf, record, text } from '../common/record'

export const Language = record({
  /** The English name, as told to characters. */
  language: text(),
  languageCode: text(),
  languageLocalCode: text(),
  /** The name in the language itself. */
  localTranslation: text(),
  /** The name in the app's current language. */
  languageI18n: text(),
})
export type Language = RecordOf<typeof Language>
