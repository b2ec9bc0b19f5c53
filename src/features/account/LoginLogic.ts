import { makeAutoObservable } from 'mobx'
import { log } from '../../common/log'
import { track } from '../../common/track'
import { t } from '../../i18n'
import { open } from '../../navigation'
import { guestId } from '../../session'
import { isDeviceFull } from '../../storage'
import { busy, toast } from '../../ui'
import { prepareSetUp } from './setUp/setUpData'
import { isCodeAwaited, lastLoginMethod, signIn } from './signIn'

const doubleTapTime = 300
const armedTime = 5000
/** In milliseconds. By then the page itself is complete. */
const prepareAfter = 1000

export class LoginLogic {
  /** For development: lets you sign in as any guest by typing their key. */
  showDebugRow = false
  /** Read once, so that the page doesn't change while the user signs in. */
  readonly lastAuthChannel = lastLoginMethod.get()
  #tappedAt = Number.NEGATIVE_INFINITY
  #armedAt = Number.NEGATIVE_INFINITY

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
    track('LoginPageShow')
    setTimeout(prepareSetUp, prepareAfter)
    const awaited = isCodeAwaited()
    if (awaited) void open(awaited === 'phone' ? '/phone_login' : '/emailLogin')
  }

  async onTapGuestLogin() {
    track('LoginMethodClick', { value: 'guest' })
    await this.#enter(guestId())
    track('GuestLogin')
  }

  onTapEmailLogin() {
    track('LoginMethodClick', { value: 'email' })
    track('EmailLogin')
    return open('/emailLogin')
  }

  onTapPhoneLogin() {
    track('LoginMethodClick', { value: 'phone' })
    return open('/phone_login')
  }

  onTapWebLogin() {
    track('LoginMethodClick', { value: 'web' })
    return open('/webLogin')
  }

  /** Two taps on the title and a long press soon afterwards show the debug row. */
  onTapTitle() {
    const now = performance.now()
    if (now - this.#tappedAt < doubleTapTime) this.#armedAt = now
    this.#tappedAt = now
  }

  onLongPressTitle() {
    if (performance.now() - this.#armedAt < armedTime) this.showDebugRow = true
  }

  async showDebugLoginDialog() {
    const { askLoginKey } = await import('./askLoginKey')
    const key = await askLoginKey()
    if (key) await this.#enter(Promise.resolve(key))
    else if (key === '') toast.error('Login key can not be null')
  }

  async #enter(key: Promise<string>) {
    const refusal = await busy(key.then(key => signIn('guest', key), keyFailed))
    if (refusal) toast.error(refusal.errorMsg)
  }
}

/** Without a stored key, the guest would be a stranger after the next start. */
function keyFailed(error: unknown) {
  log.error('the key of the guest could not be stored', 'LOGIN', error)
  return { errorMsg: t(isDeviceFull() ? 'deviceFull' : 'somethingWentWrongTryAgain') }
}
