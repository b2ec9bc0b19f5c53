import { reaction, when } from 'mobx'
import type { Account } from '../../common/account'
import { whole } from '../../common/record'
import { serviceTime } from '../../common/serviceTime'
import { t } from '../../i18n'
import { navigation, open, rootPage } from '../../navigation'
import { pause } from '../../platform/network'
import { userManager } from '../../session'
import { storedPerUser } from '../../storage'
import { toast } from '../../ui'
import { tasks } from './Tasks'

// In milliseconds.
const hour = 60 * 60_000
const day = 24 * hour
/** What the user does on the main pages comes first. */
const quietTime = 5000

const lastInvitation = storedPerUser('LAST_TASK_INVITATION', whole())

/**
 * Tells that gems can be claimed: once an hour at most, and only on the main pages while nothing else is said. Whoever
 * is new hears only of what they have done.
 */
export function inviteToClaim({ gone }: Account) {
  let isAsking = false
  const invite = async () => {
    // The clock may have been put back.
    if (isAsking || Math.abs(Date.now() - lastInvitation.get()) < hour) return
    isAsking = true
    try {
      await pause(quietTime, gone)
      if (!isFree()) return
      await tasks().load()
      const { list, claimable } = tasks()
      const isNew = serviceTime() - userManager.user.createTime < day
      const [first] = claimable.filter(id => !isNew || id !== 'check_in')
      if (!first || !list || list.isQuiet || !isFree()) return
      await lastInvitation.set(Date.now())
      const text = first === 'check_in' ? t('checkInWaiting') : t('taskCompleteClaimGems')
      toast.show({ kind: 'success', seconds: 6, text, onClick: () => open('/taskCenter', { from: 'notice' }) })
      // Whatever the user opens next comes first.
      await when(() => toast.message?.text !== text || !isOnMainPage(), { signal: gone })
      if (toast.message?.text === text) toast.hide()
    } finally {
      isAsking = false
    }
  }
  reaction(isFree, free => free && void invite(), { signal: gone, fireImmediately: true })
}

const isOnMainPage = () => rootPage() === 'tab' && !navigation.layers.length
const isFree = () => isOnMainPage() && !navigation.works && !toast.message
