import { makeAutoObservable, observableRef } from 'mobx'
import { ask } from '../../api'
import { isEmail } from '../../common/isEmail'
import { track } from '../../common/track'
import { sendEmailCode } from '../../contract'
import { t } from '../../i18n'
import { beforeBack, closePage } from '../../navigation'
import { busy, toast } from '../../ui'
import { isCodeAwaited, mailedCode, type Refusal, signIn } from './signIn'

/** What to do with an address and its code. By default, they sign the user in. */
interface EmailLoginPageArgs {
  connect: (email: string, code: string) => Promise<Refusal | null>
}
declare module '../../navigation' {
  interface Routes {
    '/emailLogin': EmailLoginPageArgs | undefined
  }
}

/** In seconds. */
const resendAfter = 60

export class EmailLoginLogic {
  email = ''
  code = ''
  /** Why the last code was refused. */
  codeError = ''
  isChecking = false
  /** The service didn't say whether the code is correct. */
  isUnanswered = false
  isCodeStep = false
  readonly #connect: EmailLoginPageArgs['connect'] | undefined
  readonly #gone: AbortSignal
  /** The last code that was sent. */
  sent = { email: '', sentAt: 0 }
  now = Date.now()

  constructor(args: EmailLoginPageArgs | undefined, gone: AbortSignal) {
    this.#connect = args?.connect
    this.#gone = gone
    if (!args && isCodeAwaited()) {
      this.sent = mailedCode.get()
      this.email = this.sent.email
      this.isCodeStep = true
    }
    makeAutoObservable(this, { sent: observableRef }, { autoBind: true })
    const timer = setInterval(this.tick, 1000)
    gone.addEventListener('abort', () => {
      clearInterval(timer)
      void mailedCode.remove()
    })
    // From the code, back leads to the address first.
    beforeBack(gone, () => {
      const leave = !this.isCodeStep
      if (!this.isChecking) this.showCodeStep(false)
      return leave
    })
  }

  get isValid(): boolean {
    return isEmail(this.email)
  }

  /** Seconds until another code can be requested. */
  get countdown(): number {
    return Math.max(0, resendAfter - Math.floor((this.now - this.sent.sentAt) / 1000))
  }

  onChangeEmail(email: string) {
    this.email = email
  }

  async onTapContinue() {
    if (!this.isValid) return
    track('EmailVerifyPageContinue')
    // The code that was just sent is still valid.
    if (this.countdown > 0 && this.email === this.sent.email) this.showCodeStep(true)
    else await this.#requestCode()
  }

  async resendCode() {
    if (this.countdown === 0 && (await this.#requestCode())) toast.success(t('verificationCodeSent'))
  }

  async onCodeChange(code: string) {
    if (this.isChecking) return
    this.code = code
    this.codeError = ''
    this.isUnanswered = false
    if (code.length === 6) await this.checkCode()
  }

  /** Without `busy`, which would close the keyboard that is needed again if the code is wrong. */
  async checkCode() {
    const { email, code } = this
    this.isChecking = true
    const check = this.#connect?.(email, code) ?? signIn('email', email, code)
    const refusal = await check.finally(this.checked)
    if (!refusal) return closePage(this.#gone)
    track('EmailVerificationFailed')
    this.refuse(refusal)
  }

  checked() {
    this.isChecking = false
  }

  refuse({ errorMsg, isNetworkError }: Refusal) {
    this.isUnanswered = isNetworkError
    if (isNetworkError) return toast.error(errorMsg)
    this.codeError = errorMsg
    this.code = ''
  }

  showCodeStep(shown: boolean) {
    this.isCodeStep = shown
    this.code = ''
    this.codeError = ''
    this.isUnanswered = false
    if (!this.#connect) void (shown ? mailedCode.set(this.sent) : mailedCode.remove())
  }

  tick() {
    this.now = Date.now()
  }

  async #requestCode(): Promise<boolean> {
    const { email } = this
    const source = this.#connect ? 1 : 0
    const { result, errorMsg } = await busy(ask(sendEmailCode, { email, source }, { signal: this.#gone }))
    if (result) this.codeSent(email)
    else toast.refused(errorMsg, t('sendCodeFailed'))
    return result
  }

  codeSent(email: string) {
    this.now = Date.now()
    this.sent = { email, sentAt: this.now }
    this.showCodeStep(true)
  }
}
