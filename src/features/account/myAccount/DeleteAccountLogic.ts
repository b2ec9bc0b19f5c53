/*
 * Holds what the user has chosen as reasons for leaving and, once they confirm, passes it on as
 * text with the deletion of the account. The order of the reasons is fixed when the logic is
 * constructed, and both the text and the tracked result number the reasons by that order. The page
 * reads `canDelete` to decide whether the button can be tapped.
 */
import { makeAutoObservable } from 'mobx'
import { track } from '../../../common/track'
import { t } from '../../../i18n'
import { userManager } from '../../../session'
import { busy, confirm } from '../../../ui'
import { deleteAccount } from '../signIn'

declare module '../../../navigation' {
  interface Routes {
    '/deleteAccount': undefined
  }
}

const reasons = [
  'foundOtherAlternatives',
  'technicalIssues',
  'lessAttractiveImages',
  'poorChatExperience',
  'rarelyUsed',
  'tooExpensive',
  'privacyConcern',
] as const
export type Reason = (typeof reasons)[number] | 'other'

/** Asks why the user is leaving, then deletes their account. */
export class DeleteAccountLogic {
  /**
   * "other" is added after the ordering, so it is last, number 8, for everybody.
   */
  readonly reasons: readonly Reason[] = [...inOrderFor(userManager.user.userId), 'other']
  selectedReasons: readonly Reason[] = []
  /** The explanation for "other". */
  otherReason = ''

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
    track('DeleteAccountPageShow')
  }

  get canDelete(): boolean {
    // At least one reason is needed. If "other" is among them, it also needs text that isn't just
    // white space.
    return this.selectedReasons.length > 0 && !(this.isSelected('other') && !this.otherReason.trim())
  }

  /** For people to read: "1: Rarely used, 8: Other_I am going to sea". */
  get reasonText(): string {
    // Numbers are given before the filter, so they tell the place on the screen: choosing only the
    // fourth reason gives "4: …", not "1: …".
    return this.reasons
      .map((reason, i) => `${i + 1}: ${t(reason)}${reason === 'other' ? `_${this.otherReason}` : ''}`)
      .filter((_, i) => this.isSelected(this.reasons[i]!))
      .join(', ')
  }

  isSelected(reason: Reason): boolean {
    return this.selectedReasons.includes(reason)
  }

  toggleReason(reason: Reason) {
    const others = this.selectedReasons.filter(other => other !== reason)
    this.selectedReasons = this.isSelected(reason) ? others : [...others, reason]
  }

  onChangeOtherReason(text: string) {
    this.otherReason = text
  }

  async onTapDeleteAccount() {
    const isSure = await confirm({
      name: 'DeleteAccountConfirmDialog',
      title: t('deleteAccountQuestion'),
      text: t('cannotBeRestored'),
      confirm: t('delete'),
      danger: true,
    })
    // A cancelled dialog or a falsy result of the deletion ends here, so success is tracked only
    // after a deletion that worked.
    if (!isSure || !(await busy(deleteAccount(this.reasonText)))) return
    track(
      'DeleteAccountSuccess',
      Object.fromEntries(this.reasons.map((reason, i) => [`reason${i + 1}`, this.isSelected(reason)])),
    )
  }
}

/** Half of the users see the reasons in reverse, so that none is chosen for its position. */
function inOrderFor(userId: string): Reason[] {
  // Takes the last digit even if other characters follow: "a12b7c" gives 7, which is odd and keeps
  // the listed order. An id without digits counts as 0 and gets the reverse.
  const lastDigit = Number(userId.match(/\d(?=\D*$)/)?.[0] ?? 0)
  return lastDigit % 2 ? [...reasons] : reasons.toReversed()
}
