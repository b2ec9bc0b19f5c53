/*
 * Holds the email being typed and leaves the rest to a `CodeStep`, which gets two functions from
 * here: one reads the address, the other requests a code. Continuing calls `begin`, which decides
 * whether a new code is needed.
 */
import { makeAutoObservable } from 'mobx'
import { ask } from '../../../api'
import { isEmail } from '../../../common/isEmail'
import { track } from '../../../common/track'
import { sendEmailCode } from '../../../contract'
import { CodeStep, type Connect } from './CodeStep'

declare module '../../../navigation' {
  interface Routes {
    '/emailLogin': { connect: Connect } | undefined
  }
}

export class EmailLoginLogic {
  email: string
  readonly codes: CodeStep

  constructor(args: { connect: Connect } | undefined, gone: AbortSignal) {
    const address = () => (this.isValid ? this.email : '')
    const send = (email: string, source: number) => ask(sendEmailCode, { email, source }, { signal: gone })
    this.codes = new CodeStep({ channel: 'email', address, send }, gone, args?.connect)
    // If `CodeStep` has taken up a code that is still awaited, going back shows the address it
    // went to.
    this.email = this.codes.address
    makeAutoObservable(this, { codes: false }, { autoBind: true })
  }

  get isValid(): boolean {
    return isEmail(this.email)
  }

  onChangeEmail(email: string) {
    this.email = email
  }

  onTapContinue() {
    if (this.isValid) track('EmailVerifyPageContinue')
    return this.codes.begin()
  }
}
