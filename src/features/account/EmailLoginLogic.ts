import { makeAutoObservable } from 'mobx'
import { ask } from '../../api'
import { track } from '../../common/track'
import { sendEmailCode } from '../../contract'
import { t } from '../../i18n'
import { beforeBack, closePage } from '../../navigation'
import { busy, toast } from '../../ui'
import { signIn } from './LoginManager'

/** What happens with an address and the code that was sent there; without it, they sign in. */
export interface EmailLoginPageArgs {
  /** `false`: the code is refused, and the user can try again. */
  connect: (email: string, code: string) => Promise<boolean>
}
declare module '../../navigation' {
  interface Routes {
    '/emailLogin': EmailLoginPageArgs | undefined
  }
}

const resendAfter = 60

export class EmailLoginLogic {
  email = ''
  code = ''
  codeError = false
  isCodeStep = false
  /** Seconds until another code can be asked for. */
  countdown = 0
  readonly #connect: EmailLoginPageArgs['connect'] | undefined
  readonly #gone: AbortSignal
  #lastRequestedEmail = ''
  #timer: ReturnType<typeof setInterval> | undefined

  constructor(args: EmailLoginPageArgs | undefined, gone: AbortSignal) {
    this.#connect = args?.connect
    this.#gone = gone
    makeAutoObservable(this, {}, { autoBind: true })
    gone.addEventListener('abort', () => clearInterval(this.#timer))
    // Back leads from the code to the address first.
    beforeBack(gone, () => {
      const leave = !this.isCodeStep
      this.showCodeStep(false)
      return leave
    })
  }

  get isValid(): boolean {
    return isEmail(this.email)
  }

  onChangeEmail(email: string) {
    this.email = email
  }

  async onTapContinue() {
    if (!this.isValid) return
    track('EmailVerifyPageContinue')
    // The code that was sent a moment ago is still good.
    if (this.countdown > 0 && this.email === this.#lastRequestedEmail) this.showCodeStep(true)
    else await this.#requestCode()
  }

  async resendCode() {
    if (this.countdown === 0 && (await this.#requestCode())) toast.success(t('verificationCodeSent'))
  }

  async onCodeChange(code: string) {
    this.code = code
    this.codeError = false
    if (code.length < 6) return
    const accepted = await busy(this.#connect?.(this.email, code) ?? signIn('email', this.email, code))
    if (accepted) return closePage(this.#gone)
    track('EmailVerificationFailed')
    this.refuseCode()
  }

  refuseCode() {
    this.codeError = true
  }

  showCodeStep(shown: boolean) {
    this.isCodeStep = shown
    this.code = ''
    this.codeError = false
  }

  tick() {
    this.countdown--
    if (this.countdown === 0) clearInterval(this.#timer)
  }

  async #requestCode(): Promise<boolean> {
    const { email } = this
    const answer = await ask(sendEmailCode, { email, source: this.#connect ? 1 : 0 }, { signal: this.#gone })
    if (answer.result) this.codeSent(email)
    else toast.error(answer.errorMsg || t('sendCodeFailed'))
    return answer.result
  }

  codeSent(email: string) {
    this.#lastRequestedEmail = email
    this.countdown = resendAfter
    clearInterval(this.#timer)
    this.#timer = setInterval(this.tick, 1000)
    this.showCodeStep(true)
  }
}

/** An address that can receive mail; blanks around it are not taken away. */
export const isEmail = (text: string) =>
  /^(([^<>()[\]\\.,;:\s@"]+(\.[^<>()[\]\\.,;:\s@"]+)*)|(".+"))@((\[[0-9]{1,3}\.[0-9]{1,3}\.[0-9]{1,3}\.[0-9]{1,3}\])|(([a-zA-Z\-0-9]+\.)+[a-zA-Z]{2,}))$/.test(
    text,
  )
