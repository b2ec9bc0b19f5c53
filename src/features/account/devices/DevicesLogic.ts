/*
 * Keeps the list of devices and the last failure, which are set together through `show`. `load`
 * runs when the page opens, and again after a scan, a sign-out or, if there is a list, a
 * reconnect. The requests made here carry the page's signal, so they end with it.
 */
import { makeAutoObservable, observableRef } from 'mobx'
import { ask, type NetResultData } from '../../../api'
import { track } from '../../../common/track'
import { type Device, endDevice, getDevices } from '../../../contract'
import { t } from '../../../i18n'
import { open } from '../../../navigation'
import { onReconnect } from '../../../session'
import { busy, confirm, toast } from '../../../ui'
import { openSignedIn } from './openSignedIn'

declare module '../../../navigation' {
  interface Routes {
    '/devices': undefined
  }
}

/** Where the user is signed in. */
export class DevicesLogic {
  devices: readonly Device[] | undefined = undefined
  failure: NetResultData | undefined = undefined
  readonly #gone: AbortSignal

  constructor(_: undefined, gone: AbortSignal) {
    this.#gone = gone
    makeAutoObservable(this, { devices: observableRef, failure: observableRef }, { autoBind: true })
    void this.load()
    // Without a list, the notice in its place tries again.
    onReconnect(() => this.devices && void this.load(), gone)
  }

  async load(): Promise<boolean> {
    const answer = await ask(getDevices, {}, { signal: this.#gone })
    // A failed load keeps the list it had, so a refresh without a network doesn't empty the page.
    // A good one clears the failure.
    this.show(answer.result ? answer.data.devices : this.devices, answer.result ? undefined : answer)
    return answer.result
  }

  show(devices: readonly Device[] | undefined, failure?: NetResultData) {
    this.devices = devices
    this.failure = failure
  }

  async onTapToScan() {
    track('LinkQuorvelWebClick')
    await open('/scanQrCodePage')
    // Scanning may have signed in a browser, which only a fresh list shows.
    await this.load()
  }

  onTapToWeb() {
    track('QuorvelWebClick')
    return openSignedIn()
  }

  async signOut({ deviceId, name }: Device) {
    const question = { title: t('logOutOnDeviceQuestion', name), confirm: t('logOutCaps'), danger: true }
    if (!(await confirm({ name: 'LogOutDeviceDialog', ...question }))) return
    const { result, errorMsg } = await busy(ask(endDevice, { deviceId }, { signal: this.#gone }))
    if (!result) return toast.refused(errorMsg)
    // The row goes when the service's new list arrives; nothing is taken out here.
    await this.load()
  }
}
