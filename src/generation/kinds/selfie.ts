/*
 * Defines how photos taken by a character are checked, priced, ordered, followed and shown.
 * `start` turns the stored wish into the service's request, and `progress` then asks by the id of
 * the task. `price` and the payment inside `start` apply the same rule, so a change to one must be
 * made in the other.
 */
import { ask } from '../../api'
import { characters } from '../../characters'
import { flag, list, maybe, type RecordOf, record, text, whole } from '../../common/record'
import { generateSelfie, getSelfieProgress } from '../../contract'
import { t } from '../../i18n'
import { Gender, SelfieGenerateModel } from '../../models'
import { open } from '../../navigation'
import type { GenerateKind } from '../GenerateTask'
import { priceOfModel } from '../pictureModels'
import { missingIn } from './missingIn'
import { trackFirstPicture } from './trackTasks'

const SelfieWish = record({
  botId: text(),
  from: text(),
  prompt: text(),
  /** The `imageStyle` of each. */
  imageStyle: list(whole()),
  outfitId: maybe(text()),
  model: maybe(SelfieGenerateModel),
  /** It is one of those that cost nothing today. */
  isFree: flag(),
  /** They go into the character's album, not into the chat. */
  isForAlbum: flag(),
})
type SelfieWish = RecordOf<typeof SelfieWish>

/** Photos that a character takes for the user. Their subject is the character's id. */
export const selfie: GenerateKind<SelfieWish> = {
  type: 'selfie',
  wish: SelfieWish,
  subject: ({ botId }) => botId,
  // `isFree` outweighs the model: with a model at 30 gems, a free photo still costs 0.
  price: ({ model, isFree }) => (isFree ? 0 : priceOfModel(model)),
  unlockType: () => 'selfie',
  trackFirst: trackFirstPicture,
  missing: ({ prompt, botId, model }) => missingIn({ prompt, botId, model }),
  start({ botId, from, prompt, imageStyle: style, outfitId, model, isFree }, operationID) {
    const wish = { botId, from, prompt, style, outfitId, operationID, gender: Gender.unknown, url: null }
    // Without a model, the usual price is sent with a `modelId` of null. An empty id becomes null
    // too.
    const payment = { price: isFree ? 0 : priceOfModel(model), modelId: model?.modelId || null, unlockType: 'selfie' }
    return ask(generateSelfie, { ...wish, ...payment })
  },
  progress: taskId => ask(getSelfieProgress, { taskId, from: 'selfie' }),
  tips: ['changePromptsHint', 'turnStoryIntoComics'],
  readyText: () => t('yourImageIsReady'),
  // The character is looked up first, as the page takes the whole `bot`. If none is found, nothing
  // opens.
  async show({ botId }) {
    const bot = await characters().find(botId)
    if (bot) await open('/selfie', { bot, from: 'ready_notice' })
  },
}
