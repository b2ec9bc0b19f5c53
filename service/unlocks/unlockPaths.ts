import { getPhotoStatus, getVideoStatus, unlockMedium } from '../../src/contract'
import { en } from '../../src/i18n/en'
import { quotaOf } from '../accounts/quotaPaths'
import type { Parts } from '../parts'
import type { Api } from '../requests/Api'
import { Refusal, Refused } from '../requests/envelope'

export function unlockPaths(api: Api, parts: Parts) {
  const { storage, unlocks, messages, profiles } = parts
  api.own(unlockMedium, ({ userId, input: { botId, url, clientMsgId, payByGems } }) => {
    if (!url) throw new Refusal(Refused.unreadable, 'There is nothing to unlock.')
    storage.transaction(() => {
      const found = clientMsgId ? messages.unlock(userId, clientMsgId, url) : { isVideo: url.endsWith('.mp4') }
      if (!found) throw new Refusal(Refused.notFound, en.noLongerThere)
      unlocks.unlock(userId, url, found.isVideo ? 'video' : 'photo', { gems: payByGems }, botId)
    })
    return { user: profiles.own(userId), remainingQuota: quotaOf(parts, userId) }
  })

  for (const request of [getPhotoStatus, getVideoStatus])
    api.own(request, ({ userId, input: { url } }) => ({ isUnlock: unlocks.has(userId, url) }))
}
