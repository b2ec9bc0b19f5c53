import { makeAutoObservable, observableRef } from 'mobx'
import type { NetResultData } from '../../../api'
import { track } from '../../../common/track'
import { t, translated } from '../../../i18n'
import { beforeBack, closePage } from '../../../navigation'
import { busy, toast } from '../../../ui'
import { isCodeAwaited, noCode, type Refusal, sentCode, signIn } from '../signIn'

/** What to do with an address and its code, instead of signing the user in. */
export type Connect = (address: string, code: string) => Promise<Refusal | null>

interface Way {
  channel: 'email' | 'phone'
  /** What the user has typed, as the service knows it. Empty while it can't be right. */
  address: () => string
  /** `source` is 0 to sign in, 1 to connect. */
  send: (address: string, source: number) => Promise<NetResultData>
}

/** In seconds. */
const resendAfter = 60

/** Sends a code to an address or a number, and checks what the user types. */
export class CodeStep {
  isShown = false
  code = ''
  /** Why the last code was refused. */
  error = ''
  isChecking = false
  /** The service didn't say whether the code is correct. */
  isUnanswered = false
  /** The last code that was sent. */
  sent = noCode
  now = Date.now()
  readonly #way: Way
  readonly #connect: Connect | undefined
  readonly #gone: AbortSignal

  constructor(way: Way, gone: AbortSignal, connect?: Connect) {
    this.#way = way
    this.#connect = connect
    this.#gone = gone
    if (!connect && isCodeAwaited() === way.channel) {
      this.sent = sentCode.get()
      this.isShown = true
    }
    makeAutoObservable(this, { sent: observableRef }, { autoBind: true })
    const timer = setInterval(this.tick, 1000)
    gone.addEventListener('abort', () => {
      clearInterval(timer)
      void sentCode.remove()
    })
    // From the code, back leads to the address first.
    beforeBack(gone, () => {
      const leave = !this.isShown
      if (!this.isChecking) this.show(false)
      return leave
    })
  }

  /** Where the code went. */
  get address(): string {
    return this.sent.address
  }

  /** Seconds until another code can be requested. */
  get countdown(): number {
    const left = resendAfter - Math.floor((this.now - this.sent.sentAt) / 1000)
    // The clock may have been set back.
    return left > resendAfter ? 0 : Math.max(0, left)
  }

  async begin() {
    const address = this.#way.address()
    if (!address) return
    // The code that was just sent is still valid.
    if (this.countdown > 0 && address === this.address) this.show(true)
    else await this.#request(address)
  }

  async resend() {
    if (this.countdown === 0 && (await this.#request(this.address))) toast.success(t('verificationCodeSent'))
  }

  async onChange(code: string) {
    if (this.isChecking) return
    this.code = code
    this.error = ''
    this.isUnanswered = false
    if (code.length === 6) await this.check()
  }

  /** Without `busy`, which would close the keyboard that is needed again if the code is wrong. */
  async check() {
    const { address, code } = this
    const { channel } = this.#way
    this.isChecking = true
    const check = this.#connect?.(address, code) ?? signIn(channel, address, code)
    const refusal = await check.finally(this.checked)
    if (!refusal) return closePage(this.#gone)
    track(channel === 'email' ? 'EmailVerificationFailed' : 'PhoneVerificationFailed')
    this.refuse(refusal)
  }

  checked() {
    this.isChecking = false
  }

  refuse({ errorMsg, isNetworkError }: Refusal) {
    this.isUnanswered = isNetworkError
    if (isNetworkError) return toast.error(errorMsg)
    this.error = translated(errorMsg)
    this.code = ''
  }

  show(isShown: boolean) {
    this.isShown = isShown
    this.code = ''
    this.error = ''
    this.isUnanswered = false
    if (!this.#connect) void (isShown ? sentCode.set(this.sent) : sentCode.remove())
  }

  tick() {
    this.now = Date.now()
  }

  async #request(address: string): Promise<boolean> {
    const { result, errorMsg } = await busy(this.#way.send(address, this.#connect ? 1 : 0))
    if (result) this.wasSent(address)
    else toast.refused(errorMsg, t('sendCodeFailed'))
    return result
  }

  wasSent(address: string) {
    this.now = Date.now()
    this.sent = { channel: this.#way.channel, address, sentAt: this.now }
    this.show(true)
  }
}
