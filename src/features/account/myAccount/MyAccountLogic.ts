/*
 * Connects and disconnects ways to sign in, logs out, and leads to the deletion of chats or of the
 * account. What is connected and what reward is left are read from the session's user, so a change
 * shows once the server's answer has been passed to `updateUser`. Steps that take something away
 * ask first and stop if the user declines. Deleting the account itself happens on a page of its
 * own, which is opened from here.
 */
import { makeAutoObservable } from 'mobx'
import { ask } from '../../../api'
import { track } from '../../../common/track'
import { bindAccount, unbindAccount } from '../../../contract'
import { t } from '../../../i18n'
import { chatDeletion, conversations } from '../../../messaging'
import { AuthChannel } from '../../../models'
import { open } from '../../../navigation'
import { userManager } from '../../../session'
import { busy, confirm, toast, waitsForCall } from '../../../ui'
import { type ChannelName, logOut, type Refusal } from '../signIn'
import { askWhatToDelete } from './askWhatToDelete'

declare module '../../../navigation' {
  interface Routes {
    '/myAccount': undefined
  }
}

/** The address belongs to another account. */
const alreadyConnected = 2016

/** The user's ways to sign in, and out. */
export class MyAccountLogic {
  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
    // Not awaited: the page shows the user as known so far and follows when fresh data arrives.
    void userManager.refreshUser()
  }

  /** Only an e-mail address can be connected here. Other channels can only be disconnected. */
  get channels() {
    // An unconnected Google or phone entry is left out, so its switch can only be turned off.
    // E-mail stays in the list either way.
    return (['google', 'phone', 'email'] as const).filter(channel => channel === 'email' || this.isConnected(channel))
  }

  /** In gems, for connecting the account. */
  get reward(): number {
    return userManager.user.accountBindingReward
  }

  isConnected(channel: ChannelName): boolean {
    return userManager.user.bindChannels.includes(AuthChannel[channel])
  }

  async onToggle(channel: ChannelName, connect: boolean) {
    if (!connect) return this.disconnect(channel)
    // Remembered before the page opens, because connecting replaces the user's data, and the
    // reward with it.
    const { reward } = this
    await open('/emailLogin', { connect: this.connect })
    // With a reward of 50 before and 0 now, the dialog tells of 50 gems. If nothing was connected
    // the reward is still 50, and no dialog appears.
    if (reward > 0 && this.reward < 1) this.celebrate(reward)
  }

  /**
   * Passed to the e-mail page as its `connect` argument. Null means that there is nothing left to
   * try with this address; a refusal carries the message and whether the network was at fault.
   */
  async connect(email: string, code: string): Promise<Refusal | null> {
    const { result, data, errorCode, errorMsg, isNetworkError } = await ask(bindAccount, {
      authChannel: AuthChannel.email,
      appKey: email,
      appleId: '',
      code,
    })
    if (result) {
      track('AccountConnect', { account_type: 'email' })
      userManager.updateUser(data)
      toast.success(t('addedSuccessfully'))
      return null
    }
    // The known case is tracked by a word, the others by their number.
    track('AccountConnectFail', { reason: errorCode === alreadyConnected ? 'connected' : String(errorCode) })
    if (errorCode !== alreadyConnected) return { errorMsg: errorMsg || t('verificationFailed'), isNetworkError }
    // Another code would not help.
    toast.error(t('accountAlreadyConnected'))
    return null
  }

  celebrate(gems: number) {
    track('AccountConnectRewardSuccess')
    void confirm({
      name: 'ConnectAccountGetGemsDialog',
      title: t('congratulations'),
      text: t('gemsAddedChatNow', gems),
      confirm: t('gotIt'),
      cancel: null,
    })
  }

  async disconnect(channel: ChannelName) {
    // A guest's way in leads only through this device.
    const isWayBack = (other: number) => other !== AuthChannel.guest && other !== AuthChannel[channel]
    // Something other than a guest access must remain. With guest and Google connected,
    // disconnecting Google is refused, since only guest would be left; with Google and e-mail it
    // may go on.
    if (!userManager.user.bindChannels.some(isWayBack)) {
      await confirm({ name: 'UnableUnbindAccountDialog', text: t('oneAccountNeeded'), cancel: null })
      return
    }
    if (!(await confirm({ name: 'unbindAccountTipsDialog', text: t('disconnectAccountQuestion'), danger: true })))
      return
    const { result, data, errorMsg } = await ask(unbindAccount, { unBindChannel: AuthChannel[channel] })
    // The user's data is left alone here, so the channel still counts as connected.
    if (!result) return toast.refused(errorMsg)
    track('AccountDisconnect', { account_type: channel })
    userManager.updateUser(data)
    toast.success(t('removedSuccessfully'))
  }

  async onTapLogOut() {
    track('LogOutDialogShow')
    if (await confirm({ name: 'LogOutConfirmDialog', text: t('logOutQuestion') })) {
      await busy(logOut())
      track('LogOutSuccess')
    } else {
      track('LogOutCanceled')
    }
  }

  /** Offers to delete only the chats instead. */
  async onTapDeleteAccount() {
    // Without any chat that has a history there is nothing to offer, so the way leads straight to
    // the account's deletion.
    if (!conversations().all.some(({ hasHistory }) => hasHistory)) return open('/deleteAccount')
    track('DeleteChatDialogShow', has())
    const choice = await askWhatToDelete()
    if (choice === 'chats') return this.deleteChats()
    // Closing the sheet without a choice ends here, before the click is tracked.
    if (choice !== 'account') return
    track('DeleteAccountEntryClick', has())
    return open('/deleteAccount')
  }

  async deleteChats() {
    track('DeleteAllChatsClick', has())
    // Stands before the question, so that nobody confirms a deletion that can't begin now.
    if (waitsForCall()) return
    const isSure = await confirm({
      name: 'DeleteAllChatsDialog',
      title: t('deleteAllChatsQuestion'),
      text: t('allChatsWillBeDeleted'),
      confirm: t('delete'),
      danger: true,
    })
    track(isSure ? 'DeleteChatConfirmDeleteClick' : 'DeleteChatConfirmCancelClick', has())
    // Not awaited: the deletion goes on by itself, and its progress is shown from the shared
    // `chatDeletion` state.
    if (isSure) void chatDeletion().start()
  }
}

/**
 * A function, so that each event gets the balance of its own moment.
 */
const has = () => ({ has_diamond: userManager.user.gems > 0 })
