/*
 * Defines two separate records for making pictures, an idea and an outfit. The idea's gender is a
 * Gender code that falls back to unknown, while the outfit's is a plain whole number.
 */
import { code, type RecordOf, record, text, whole } from '../common/record'
import { Gender } from './enumerations'

/** A suggested idea for a picture. */
export const SelfiePromptModel = record({ metricId: text(), prompt: text(), gender: code(Gender, Gender.unknown) })
export type SelfiePromptModel = RecordOf<typeof SelfiePromptModel>

/** An outfit for pictures. */
export const OutfitModel = record({
  gender: whole(),
  name: text(),
  outfitId: text(),
  style: whole(),
  url: text(),
  styleType: text(),
  logName: text(),
})
export type OutfitModel = RecordOf<typeof OutfitModel>
