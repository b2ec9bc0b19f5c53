import { makeAutoObservable } from 'mobx'
import { ask } from '../../../api'
import { track } from '../../../common/track'
import { confirmWebLogin, findWebLogin } from '../../../contract'
import { t } from '../../../i18n'
import { closePage } from '../../../navigation'
import { busy, toast } from '../../../ui'
import type { WebLink } from './webLink'

declare module '../../../navigation' {
  interface Routes {
    '/webAuthLoginPage': WebLink
  }
}

/** Asks whether a browser may be signed in as the user. */
export class WebAuthLoginLogic {
  /** What wants to be signed in. Empty until the service has told. */
  device = ''
  readonly #link: { uuid: string; qrCode: string }
  readonly #gone: AbortSignal

  constructor({ uuid, code: qrCode }: WebLink, gone: AbortSignal) {
    this.#link = { uuid, qrCode }
    this.#gone = gone
    makeAutoObservable(this, {}, { autoBind: true })
    void this.#find()
  }

  show(device: string) {
    this.device = device || t('onlyWeb')
  }

  async onTapLogin() {
    const { result, errorMsg } = await busy(ask(confirmWebLogin, this.#link, { signal: this.#gone }))
    if (!result) return this.#fail(errorMsg)
    track('ScanLoginSuccess')
    toast.success(t('loggedInThere'))
    closePage(this.#gone)
  }

  onTapCancel() {
    closePage(this.#gone)
  }

  async #find() {
    const { result, data, errorMsg } = await ask(findWebLogin, this.#link, { signal: this.#gone })
    if (result) this.show(data.device)
    else this.#fail(errorMsg)
  }

  #fail(reason: string) {
    track('ScanFailed')
    toast.refused(reason, t('invalidQrCode'), 5)
    closePage(this.#gone)
  }
}
