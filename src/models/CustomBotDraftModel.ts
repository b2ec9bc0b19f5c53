import { flag, id, list, maybe, type RecordOf, record, text, whole } from '../common/record'
import { ThemeCreationConfigModel } from './contests'
import { UserModel } from './UserModel'

/** A character that the user is still making. */
export const CustomBotDraftModel = record({
  /** Also identifies the request that publishes it, so that it is only published once. */
  draftId: id(),
  character: UserModel,
  /** In milliseconds. */
  updateTime: whole(),
  /** The picture was drawn for the user. */
  isAiGenerate: flag(),
  /** The drawn pictures that the user has chosen. */
  photos: list(text()),
  promptReferenceUrl: text(),
  generatePhotoPrompts: list(text()),
  /** The description of the picture. */
  generatePhotoFieldText: text(),
  /** The last one that the app has written. */
  lastGenPrompt: text(),
  isNewUgcFlow: maybe(flag()),
  /** Otherwise, what is said about the character tells their gender. */
  isGenderChosen: flag(),
  /** The voice that the app has chosen. Another one is the user's choice. */
  suggestedVoiceId: text(),
  /** The app has written the character's texts. */
  isAiPrompt: flag(),
  uploadBgHash: maybe(text()),
  photoGenerateFailed: flag(),
  allImagesNotApproved: flag(),
  /** The contest that the character is made for. */
  themeCreationConfig: maybe(ThemeCreationConfigModel),
})
export type CustomBotDraftModel = RecordOf<typeof CustomBotDraftModel>
