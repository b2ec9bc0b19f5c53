import { code, list, type RecordOf, record, text } from '../common/record'

export const VoiceGender = { feminine: 0, masculine: 1 } as const

/** A voice that a character can have. */
export const VoiceModel = record({
  voiceId: text(),
  name: text(),
  gender: code(VoiceGender, VoiceGender.feminine),
  /** The address of a sample. */
  previewUrl: text(),
  tag: list(text()),
})
export type VoiceModel = RecordOf<typeof VoiceModel>
