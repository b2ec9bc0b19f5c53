import { makeAutoObservable } from 'mobx'
import { ask } from '../../../api'
import { rest } from '../../../common/rest'
import { beginWebLogin, collectWebLogin } from '../../../contract'
import { deviceName } from '../../../platform/deviceName'
import { enter } from '../signIn'
import { webAddress } from './webLink'

declare module '../../../navigation' {
  interface Routes {
    '/webLogin': undefined
  }
}

/** In milliseconds: the service answers after 20 seconds at the latest. */
const patience = 30_000
const pause = 3000

/** Shows a code that a phone reads, and signs in as soon as it has. */
export class WebLoginLogic {
  /** What the code says. Empty until there is one. */
  address = ''
  hasFailed = false
  readonly #gone: AbortSignal

  constructor(_: undefined, gone: AbortSignal) {
    this.#gone = gone
    makeAutoObservable(this, {}, { autoBind: true })
    void this.#run()
  }

  show(address: string, hasFailed = false) {
    this.address = address
    this.hasFailed = hasFailed
  }

  /** A code lives for some minutes. Then there is another one. */
  async #run() {
    const options = { signal: this.#gone, timeout: patience }
    while (!this.#gone.aborted) {
      const { result, data } = await ask(beginWebLogin, { deviceModel: deviceName() }, options)
      this.show(result ? webAddress({ uuid: data.uuid, code: data.qrCode }) : '', !result)
      if (!result) await rest(pause, this.#gone)
      const { uuid, key } = data
      while (this.address) {
        const answer = await ask(collectWebLogin, { uuid, key }, options)
        if (answer.data.user.userId) return void (await enter(answer.data, 'web'))
        if (answer.isNetworkError) await rest(pause, this.#gone)
        else if (!answer.result) this.show('')
      }
    }
  }
}
