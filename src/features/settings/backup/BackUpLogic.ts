/*
 * Leads the user through saving and restoring chats. The chosen place supplies both ways, save for
 * a finished file and open for an earlier one, while chatBackUp does the sealing and unsealing
 * with the password. Each step can end the path quietly when the user gives up, and errors from
 * all of them meet in one catch, which ends in #failed.
 */
import { makeAutoObservable } from 'mobx'
import { SessionEnded } from '../../../common/account'
import { log } from '../../../common/log'
import { track } from '../../../common/track'
import { t } from '../../../i18n'
import { chatBackUp, recognizeBackup, SealError } from '../../../messaging'
import { userManager } from '../../../session'
import { busy, toast } from '../../../ui'
import { askForPassword } from './askForPassword'
import { backupPlaces } from './backupPlaces'
import { confirmRestore } from './confirmRestore'

declare module '../../../navigation' {
  interface Routes {
    '/chatBackup': undefined
  }
}

/** Saves all chats to an encrypted file and restores them. */
export class BackUpLogic {
  place: keyof typeof backupPlaces = 'device'

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
    track('BackupPageShow')
  }

  choosePlace(place: keyof typeof backupPlaces) {
    this.place = place
  }

  async onTapBackup() {
    track('BackupButtonClick')
    const password = await askForPassword('new')
    if (!password) return
    try {
      const backup = await busy(chatBackUp().save(password))
      // Nothing was there to save, so no file reaches the chosen place.
      if (!backup) return toast.warn(t('backupFailedNoHistory'))
      await backupPlaces[this.place].save(backup.file)
      track('BackupSuccess', { msg_count: backup.count })
      toast.success(t('backupSuccess'))
    } catch (error) {
      this.#failed(error, orOffline(t('backupFailedTryAgain')))
    }
  }

  async onTapRestore() {
    try {
      const file = await backupPlaces[this.place].open()
      // In the cloud, no file means that no backup exists. On the device it passes on without a
      // message and ends two lines below.
      if (!file && this.place === 'cloud') return toast.warn(t('restoreFailedNoHistory'))
      const backup = file && (await this.#unlock(file))
      if (!backup) return
      // The backup is already unlocked here, so the user can be asked about its content before
      // restore changes anything.
      if (!(await confirmRestore(backup))) return
      if (!(await chatBackUp().restore(backup))) return toast.error(orOffline(t('restoreFailedRetry')))
      track('RestoreSuccess', { msg_count: backup.messages.length })
      toast.success(t('restoreSuccess'))
    } catch (error) {
      this.#failed(error, error instanceof SealError ? t(reasons[error.problem]) : orOffline(t('restoreFailedRetry')))
    }
  }

  /** Asks for the password until it is the right one, or the user gives up. */
  async #unlock(file: Blob) {
    // Stands before the loop, so that a file it rejects ends the attempt before a password is
    // asked for.
    await recognizeBackup(file)
    for (;;) {
      const password = await askForPassword('known')
      if (!password) return null
      try {
        return await busy(chatBackUp().open(file, password))
      } catch (error) {
        // Only a wrong password earns another try. Damage, for example, goes up to onTapRestore,
        // which names the reason.
        if (!(error instanceof SealError) || error.problem !== 'wrongPassword') throw error
        toast.error(t(reasons.wrongPassword))
      }
    }
  }

  #failed(error: unknown, text: string) {
    // The end of the session is not a failed backup: it goes on to the caller, unlogged and
    // without a message.
    if (error instanceof SessionEnded) throw error
    log.warning('a backup was not made or not opened', 'CHAT_BACK_UP', error)
    toast.error(text)
  }
}

/** Why something failed, if that is known. */
const orOffline = (text: string) => (userManager.isOffline ? t('noInternetConnectionRetry') : text)

/**
 * Leads from the problem of a SealError to the name of its text for t.
 */
const reasons = { foreign: 'notABackup', wrongPassword: 'wrongPassword', damaged: 'backupDamaged' } as const
