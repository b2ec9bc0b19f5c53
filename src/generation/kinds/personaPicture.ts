import { ask } from '../../api'
import { list, type RecordOf, record, text, whole } from '../../common/record'
import { generatePersonaPicture, getPersonaPictureProgress } from '../../contract'
import { t } from '../../i18n'
import { PersonaModel } from '../../models'
import { open } from '../../navigation'
import type { GenerateKind } from '../GenerateTask'
import { priceOfModel } from '../pictureModels'
import { missingIn } from './missingIn'

const PersonaPictureWish = record({
  botId: text(),
  from: text(),
  /** The id of the persona, or of the draft of a new one. */
  draftId: text(),
  /** As the user has last described them. New ones have no id. */
  persona: record({ ...PersonaModel.fields, personaId: text() }),
  prompt: text(),
  /** The `imageStyle` of each. */
  imageStyle: list(whole()),
})
type PersonaPictureWish = RecordOf<typeof PersonaPictureWish>

/** Pictures of somebody whom the user wants to be. */
export const personaPicture: GenerateKind<PersonaPictureWish> = {
  type: 'userProfile',
  wish: PersonaPictureWish,
  subject: ({ draftId }) => draftId,
  price: () => priceOfModel(null),
  unlockType: 'persona',
  missing: ({ prompt }) => missingIn({ prompt }),
  start({ persona: { gender }, prompt, imageStyle: style, from }, operationID) {
    const price = priceOfModel(null)
    return ask(generatePersonaPicture, { operationID, prompt, gender, style, price, from, unlockType: 'persona' })
  },
  progress: taskId => ask(getPersonaPictureProgress, { taskId }),
  readyText: () => t('yourImageIsReady'),
  show: ({ draftId }) => open('/editPersona', { id: draftId }),
}
