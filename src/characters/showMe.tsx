/*
 * Asks whom the user wants to meet and saves the answer. The local user changes after the service
 * has accepted, and takes over what it sent back, not the choice itself.
 */
import { ask } from '../api'
import { track } from '../common/track'
import { updateProfile } from '../contract'
import { t } from '../i18n'
import { ShowMeType } from '../models'
import { userManager } from '../session'
import { askForChoice, busy, toast } from '../ui'

/**
 * These are keys, which `showMeLabel` translates on each call.
 */
const labels = {
  [ShowMeType.Everyone]: 'everyone',
  [ShowMeType.Women]: 'women',
  [ShowMeType.Men]: 'men',
  [ShowMeType.NonBinary]: 'nonBinary',
} as const

export const showMeLabel = (type: ShowMeType) => t(labels[type])

/** Asks the user whom they want to meet. `from` is the place where it happens, by its name in events. */
export async function changeShowMe(from: string): Promise<void> {
  track('FilterDialogShow', { from })
  const { showMeType: former } = userManager.user
  const options = Object.values(ShowMeType).map(type => [type, showMeLabel(type)] as const)
  const showMeType = await askForChoice('editShowMeDialog', t('showMe'), options, former)
  // Without a choice, or with the former one again, nothing is sent.
  if (showMeType === undefined || showMeType === former) return
  const { result, data, errorMsg } = await busy(ask(updateProfile, { showMeType }))
  if (!result) return toast.refused(errorMsg, t('saveFailed'))
  userManager.updateUser(data.user)
}
