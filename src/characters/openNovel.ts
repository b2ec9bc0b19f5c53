import { flag, whole } from '../common/record'
import { serviceTime } from '../common/serviceTime'
import { t } from '../i18n'
import { hueOf } from '../media'
import { sceneUrl } from '../models'
import { navigation, open } from '../navigation'
import { boxes, storedPerUser } from '../storage'
import { busy, toast } from '../ui'
import { characters } from './CharacterStore'
import { novels } from './NovelStore'

/** When the user last opened a novel, in microseconds. */
export const lastReadAt = (novelId: string) =>
  storedPerUser(`NOVEL_LAST_READ_AT_${novelId}`, whole(), { box: boxes.data })

/** The user has gone on from the opening of a novel. */
export const openingRead = (novelId: string) =>
  storedPerUser(`NOVEL_OPENING_COMPLETED_${novelId}`, flag(), { box: boxes.data })

const detailOf = (botId: string) => novels().get(characters().get(botId)?.novelId ?? '')

/** Opens a novel where the user left it. `from` names the place in events. Returns `false` if it can't be loaded. */
export async function openNovel(botId: string, from: string): Promise<boolean> {
  if (!detailOf(botId)) await busy(characters().find(botId))
  const detail = detailOf(botId)
  if (!detail) {
    toast.refused(characters().failureOf(botId), t('loadNovelFailed'))
    return false
  }
  // Computes the colours in advance.
  hueOf(sceneUrl(detail))
  void lastReadAt(detail.novelId).set(serviceTime() * 1000)
  if (!navigation.returnTo('/novelChat', args => args.botId === botId)) void open('/novelChat', { botId, from })
  return true
}
