import { makeAutoObservable } from 'mobx'
import { track } from '../../common/track'
import { open } from '../../navigation'
import { guestId } from '../../session'
import { lastLoginMethod, signIn } from './LoginManager'
import { prepareSetUp } from './setUpData'

export class LoginLogic {
  constructor() {
    makeAutoObservable(this)
    track('LoginPageShow')
    prepareSetUp()
  }

  get lastAuthChannel(): string {
    return lastLoginMethod.get()
  }

  async onTapGuestLogin() {
    track('LoginMethodClick', { value: 'guest' })
    await signIn('guest', await guestId())
  }

  onTapEmailLogin() {
    track('LoginMethodClick', { value: 'email' })
    return open('/emailLogin')
  }
}
