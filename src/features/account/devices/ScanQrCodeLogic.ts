import { makeAutoObservable } from 'mobx'
import { t } from '../../../i18n'
import { closePage, open } from '../../../navigation'
import { readQrCodes } from '../../../platform/qrCodes'
import { confirm, toast } from '../../../ui'
import { webLinkIn } from './webLink'

declare module '../../../navigation' {
  interface Routes {
    '/scanQrCodePage': undefined
  }
}

/** In milliseconds: the camera goes on seeing a wrong code. */
const restAfterWrong = 3000

/** Reads the code with which a browser wants to be signed in. */
export class ScanQrCodeLogic {
  #isBusy = false
  readonly #gone: AbortSignal

  constructor(_: undefined, gone: AbortSignal) {
    this.#gone = gone
    makeAutoObservable(this, {}, { autoBind: true })
  }

  /** For the element that shows what the camera sees. */
  watch(video: HTMLVideoElement | null) {
    if (video) void this.#watch(video)
  }

  async #watch(video: HTMLVideoElement) {
    try {
      await readQrCodes(video, this.read, this.#gone)
    } catch {
      const text = t('scanNeedsCameraPermission')
      await confirm({ name: 'RequestPermissionDialog', text, confirm: t('gotIt'), cancel: null })
      closePage(this.#gone)
    }
  }

  async read(text: string) {
    if (this.#isBusy) return
    this.#isBusy = true
    const link = webLinkIn(text)
    if (link) {
      await open('/webAuthLoginPage', link)
      return closePage(this.#gone)
    }
    toast.error(t('invalidQrCode'))
    setTimeout(this.goOn, restAfterWrong)
  }

  goOn() {
    this.#isBusy = false
  }
}
