import { makeAutoObservable } from 'mobx'
import { ask } from '../../../api'
import { track } from '../../../common/track'
import { confirmWebLogin, findWebLogin } from '../../../contract'
import { t } from '../../../i18n'
import { closePage } from '../../../navigation'
import { busy, toast } from '../../../ui'
import { openSignedIn } from './openSignedIn'
import type { WebLink } from './webLink'

interface WebAuthLoginArgs extends Partial<WebLink> {
  /** In place of a code: the page of ours that wants to know who the user is. */
  url?: string
}
declare module '../../../navigation' {
  interface Routes {
    '/webAuthLoginPage': WebAuthLoginArgs
  }
}

/** Asks whether a browser may be signed in as the user. */
export class WebAuthLoginLogic {
  /** What wants to be signed in. Empty until the service has told. */
  device = ''
  readonly #link: { uuid: string; qrCode: string }
  readonly #url: string
  readonly #gone: AbortSignal

  constructor({ uuid = '', code: qrCode = '', url = '' }: WebAuthLoginArgs, gone: AbortSignal) {
    this.#link = { uuid, qrCode }
    this.#url = url
    this.#gone = gone
    makeAutoObservable(this, {}, { autoBind: true })
    if (url) this.show(new URL(url).host)
    else void this.#find()
  }

  show(device: string) {
    this.device = device || t('onlyWeb')
  }

  async onTapLogin() {
    if (this.#url) {
      await openSignedIn(this.#url)
      return closePage(this.#gone)
    }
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
