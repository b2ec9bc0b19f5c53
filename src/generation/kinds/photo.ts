/*
 * Describes how pictures of a character are ordered, followed and shown when ready. A `PhotoWish`
 * carries all that an order needs: `missing` has its description checked, `price` and `start` work
 * out the cost from its model, and `progress` asks by the task's id. When the pictures are ready,
 * `show` leads to the place where the character is being made or edited.
 */
import { ask } from '../../api'
import { botDrafts, characters } from '../../characters'
import { code, flag, list, maybe, type RecordOf, record, text, whole } from '../../common/record'
import { generatePhoto, getPhotoProgress } from '../../contract'
import { t } from '../../i18n'
import { Gender, SelfieGenerateModel } from '../../models'
import { navigation, open } from '../../navigation'
import type { GenerateKind } from '../GenerateTask'
import { priceOfModel } from '../pictureModels'
import { missingIn } from './missingIn'
import { trackFirstPicture } from './trackTasks'

export const PhotoWish = record({
  botId: text(),
  from: text(),
  prompt: text(),
  gender: code(Gender, Gender.unknown),
  /** The `imageStyle` of each. */
  imageStyle: list(whole()),
  outfitId: maybe(text()),
  /** A picture to follow. */
  url: maybe(text()),
  model: maybe(SelfieGenerateModel),
  /** The app has written the description. */
  useAutoPrompt: flag(),
})
export type PhotoWish = RecordOf<typeof PhotoWish>

/** Pictures of a character, from a description. Their subject is the character's id. */
export const photo: GenerateKind<PhotoWish> = {
  type: 'photo',
  wish: PhotoWish,
  subject: ({ botId }) => botId,
  price: ({ model }) => priceOfModel(model),
  unlockType: () => 'selfie',
  trackFirst: trackFirstPicture,
  missing: ({ prompt, model }) => missingIn({ prompt, model }),
  // `useAutoPrompt` is taken out so that it isn't sent, and `imageStyle` goes out as `style`. The
  // rest of the wish is passed on as it is.
  start({ imageStyle, model, useAutoPrompt: _, ...wish }, operationID) {
    const price = priceOfModel(model)
    // `||` rather than `??`, so that an empty id becomes `null`, too.
    const modelId = model?.modelId || null
    return ask(generatePhoto, { ...wish, operationID, style: imageStyle, price, modelId, unlockType: 'selfie' })
  },
  progress: taskId => ask(getPhotoProgress, { taskId }),
  tips: ['changePromptsHint'],
  readyText: () => t('yourImageIsReady'),
  show({ botId }) {
    // A draft goes first: a character that is still being made belongs in `/createBot`.
    const draft = botDrafts().all.find(({ character }) => character.userId === botId)
    if (draft) return open('/createBot', { from: 'ready_notice', draftId: draft.draftId })
    const bot = characters().get(botId)
    // This call comes before the check of `bot`, so an edit page of this character can be returned
    // to even if `characters` doesn't have them. A new page opens only if that fails and the
    // character is known.
    const isOpen = navigation.returnTo('/editBotPage', args => args.bot.userId === botId)
    if (bot && !isOpen) return open('/editBotPage', { bot, from: 'ready_notice', toPhotos: true })
  },
}
