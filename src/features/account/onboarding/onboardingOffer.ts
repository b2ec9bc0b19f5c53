import { makeAutoObservable, observableRef } from 'mobx'
import { arm } from '../../../analytics'
import { ask } from '../../../api'
import { type Account, perAccount } from '../../../common/account'
import { getOnboarding, type OnboardingData } from '../../../contract'
import { changeRootPage, open } from '../../../navigation'
import { languageChanged, userManager } from '../../../session'

/** What the service proposes to somebody new: topics, each with characters to begin with. */
class OnboardingOffer {
  data: OnboardingData | undefined = undefined
  readonly #account: Account
  #isAsked = false

  constructor(account: Account) {
    this.#account = account
    makeAutoObservable(this, { data: observableRef })
    languageChanged.on(() => void (this.#isAsked && this.#load()), account.gone)
  }

  /** Loads while something else is shown. Without it, newcomers go straight to the main tabs. */
  async prepare() {
    if (this.#isAsked || arm('ab_onboarding_test_v2') !== 'New') return
    this.#isAsked = true
    await this.#load()
  }

  async #load() {
    const { gender } = userManager.user
    const { result, data } = await ask(getOnboarding, { gender }, { signal: this.#account.gone })
    if (result) this.show(data)
  }

  show(data: OnboardingData | undefined) {
    this.data = data
  }
}

export const onboardingOffer = perAccount(account => new OnboardingOffer(account))

/** Ends the set-up of a profile. `interests` are the names of those that were chosen, or undefined if nobody asked. */
export function welcome(interests: readonly string[] | undefined) {
  changeRootPage('tab')
  const tags = onboardingOffer().data?.tags ?? []
  const chosen = tags.filter(({ name }) => interests?.includes(name)).map(({ tagId }) => tagId)
  // Whoever has skipped the question isn't asked again.
  if (tags.length && (!interests || chosen.length)) void open('/onboarding', { chosen })
}
