import { makeAutoObservable } from 'mobx'
import { interestsManager, userInterests } from '../../../characters'
import { crossFade } from '../../../common/crossFade'
import type { InterestsModel } from '../../../contract'
import { onboardingOffer, welcome } from '../onboarding/onboardingOffer'

const steps = ['scanning', 'matching', 'ready'] as const
export type WaitingStep = (typeof steps)[number]

/** The duration of each step, in milliseconds. */
const times: Record<WaitingStep, number> = { scanning: 2500, matching: 2900, ready: 2700 }

/** A short show between the profile set-up and the main tabs, which load in the meantime. */
export class RegisterWaitingLogic {
  step: WaitingStep = 'scanning'
  readonly #gone: AbortSignal

  constructor(_: undefined, gone: AbortSignal) {
    this.#gone = gone
    makeAutoObservable(this)
    void onboardingOffer().prepare()
    this.#goOn()
  }

  get stats() {
    return interestsManager.waitingPageStats
  }

  /** The icons of the user's interests, without duplicates. */
  get icons(): string[] {
    return [...new Set(this.#chosen.map(({ icon_url }) => icon_url))].filter(Boolean)
  }

  get #chosen(): InterestsModel[] {
    const chosen = userInterests.get()
    return interestsManager.interests.filter(({ interest_id }) => chosen.includes(interest_id))
  }

  show(step: WaitingStep) {
    this.step = step
    this.#goOn()
  }

  #goOn() {
    const next = steps[steps.indexOf(this.step) + 1]
    const timer = setTimeout(
      () => (next ? void crossFade(() => this.show(next)) : welcome(this.#chosen.map(({ interest }) => interest))),
      times[this.step],
    )
    this.#gone.addEventListener('abort', () => clearTimeout(timer))
  }
}
