import { flag } from '../common/record'
import { isFilteredForUser, type MessageModel } from '../models'
import { userManager } from '../session'
import { storedPerUser } from '../storage'

const noFilter = storedPerUser('NO_FILTER', flag())

/** Hides explicit messages, unless the user may see them and wants to. Observable. */
export const chatFilter = {
  get isOn(): boolean {
    return !(this.canBeOff && noFilter.get())
  },
  get canBeOff(): boolean {
    return userManager.quota.remaining.noChatFilter
  },
  toggle(isOn: boolean) {
    void noFilter.set(!isOn)
  },
  hides(message: MessageModel): boolean {
    return isFilteredForUser(message) && this.isOn
  },
}
