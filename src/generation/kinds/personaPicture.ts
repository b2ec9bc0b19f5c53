import { ask } from '../../api'
import { list, type RecordOf, record, text, whole } from '../../common/record'
import { generatePersonaPicture, getPersonaPictureProgress, getRedrawProgress, redrawPicture } from '../../contract'
import { t } from '../../i18n'
import { PersonaModel } from '../../models'
import { open } from '../../navigation'
import type { GenerateKind } from '../GenerateTask'
import { priceOfModel } from '../pictureModels'
import { missingIn } from './missingIn'
import { trackFirstPicture } from './trackTasks'

const PersonaPictureWish = record({
  botId: text(),
  from: text(),
  /** The id of the persona, or of the draft of a new one. See also `ownProfile`. */
  draftId: text(),
  /** As the user has last described them. New ones have no id. */
  persona: record({ ...PersonaModel.fields, personaId: text() }),
  prompt: text(),
  /** The `imageStyle` of each. */
  imageStyle: list(whole()),
  /** A photo of the user. If there is one, it takes the place of the description. */
  photoUrl: text(),
})
type PersonaPictureWish = RecordOf<typeof PersonaPictureWish>

/** In place of a persona's id, for the user's own picture. */
export const ownProfile = 'profile'

/** Pictures of somebody whom the user wants to be. */
export const personaPicture: GenerateKind<PersonaPictureWish> = {
  type: 'userProfile',
  wish: PersonaPictureWish,
  subject: ({ draftId }) => draftId,
  price: () => priceOfModel(null),
  unlockType: () => 'persona',
  trackFirst: trackFirstPicture,
  missing: ({ prompt, photoUrl }) => missingIn({ prompt: photoUrl ? '' : prompt }),
  start({ persona: { gender }, prompt, imageStyle: style, photoUrl: originalUrl, from }, operationID) {
    if (originalUrl)
      return ask(redrawPicture, { operationID, originalUrl, from, gender, style_id: String(style[0] ?? '') })
    const price = priceOfModel(null)
    return ask(generatePersonaPicture, { operationID, prompt, gender, style, price, from, unlockType: 'persona' })
  },
  progress: (taskId, { photoUrl }) => ask(photoUrl ? getRedrawProgress : getPersonaPictureProgress, { taskId }),
  tips: ['changePromptsHint'],
  readyText: () => t('yourImageIsReady'),
  show: ({ draftId }) => (draftId === ownProfile ? open('/editProfile') : open('/editPersona', { id: draftId })),
}
