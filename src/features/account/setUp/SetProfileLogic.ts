/*
 * Holds the answers of a new user and leads them through two to four steps, depending on the
 * experiment arms. Going forward or back ends in `show`, which changes the step; a reaction stores
 * the answers as a draft after each change, and the constructor resumes from it. The last step, or
 * skipping the interests, sends everything to the service. Only when that has succeeded as a whole
 * are the user updated, the draft removed and the next page shown.
 */
import { compareStructural, makeAutoObservable, observableShallow, reaction } from 'mobx'
import { arm } from '../../../analytics'
import { ask } from '../../../api'
import { interestsManager, type MatchPageType, matchPageType, userInterests } from '../../../characters'
import { birthdayAt, birthdayTime } from '../../../common/birthday'
import { code, list, maybe, type RecordOf, record, text, whole } from '../../../common/record'
import { track } from '../../../common/track'
import { type AnswerOf, saveInterests, setProfile } from '../../../contract'
import { t } from '../../../i18n'
import { Gender, ShowMeType } from '../../../models'
import { changeRootPage, undoByBack } from '../../../navigation'
import { haptic } from '../../../platform/haptic'
import { onReconnect, userManager } from '../../../session'
import { storedPerUser } from '../../../storage'
import { BirthdayInputController, busy, toast } from '../../../ui'
import { onboardingOffer, welcome } from '../onboarding/onboardingOffer'
import { loginMethod, logOut } from '../signIn'
import { prepareSetUp, randomName } from './setUpData'

const SetProfileStep = {
  name: 'name',
  birthdayAndGender: 'birthdayAndGender',
  showMe: 'showMe',
  interests: 'interests',
} as const
export type SetProfileStep = keyof typeof SetProfileStep

/**
 * The birthday is stored as a number: `birthdayTime` makes it from the date, and `birthdayAt`
 * turns it back.
 */
const Draft = record({
  step: code(SetProfileStep, SetProfileStep.name),
  name: text(),
  birthday: maybe(whole()),
  gender: maybe(code(Gender, Gender.unknown)),
  showMe: code(ShowMeType, ShowMeType.Everyone),
  interestIds: list(text()),
})
/** The answers so far, so that a reload loses nothing. */
const setUpDraft = storedPerUser('SET_PROFILE_DRAFT', Draft)

/**
 * The interests step is absent because `trackStep` reports it under another event.
 */
const shown = {
  name: 'SetProfilePage_SetName',
  birthdayAndGender: 'SetProfilePage_SetBirthday',
  showMe: 'SetProfilePage_SetShowMe',
} as const

/**
 * The step with birthday and gender sends two events: the first `if` doesn't return, and the
 * `else` below belongs to the second one.
 */
function trackStep(step: SetProfileStep) {
  if (step === 'birthdayAndGender') track('SetProfilePage_SetGender')
  if (step === 'interests') track('InterestSelectPageShow', { from: 'registration' })
  else track(shown[step])
}

/** Guides a new user through their profile, step by step. */
export class SetProfileLogic {
  /**
   * Must be one of `steps`, since moving on and back is done by its index there.
   */
  step: SetProfileStep
  isGoingBack = false
  /**
   * As typed, with any spaces; it is trimmed when it is sent.
   */
  name: string
  /** Used if the user doesn't enter a name. */
  placeholderName = randomName()
  readonly birthday: BirthdayInputController
  /**
   * Null until the user has chosen, which differs from the choice `Gender.unknown`.
   */
  gender: Gender | null
  showMe: ShowMeType
  interestIds: string[]
  /**
   * Fixed for the life of this object, in the order shown. Its first entry has to be the name,
   * where going back means logging out.
   */
  readonly steps: readonly SetProfileStep[]

  constructor(_: undefined, gone: AbortSignal) {
    const draft = setUpDraft.get()
    this.name = draft.name
    this.birthday = new BirthdayInputController(draft.birthday === null ? undefined : birthdayAt(draft.birthday))
    this.gender = draft.gender
    this.showMe = draft.showMe
    this.interestIds = draft.interestIds
    // The classic variant has no interests and no waiting page.
    const isNew = arm('ab_register_test_v5') === 'New'
    // Whoever then chooses topics sees everybody, and can change that later.
    const choosesTopics = arm('ab_onboarding_test_v2') === 'New'
    this.steps = [
      'name',
      'birthdayAndGender',
      ...(choosesTopics ? [] : (['showMe'] as const)),
      ...(isNew ? (['interests'] as const) : []),
    ]
    // A draft may come from another variant. If it stopped at the interests and this variant has
    // none, the user starts at the name again, with the other answers kept.
    this.step = this.steps.includes(draft.step) ? draft.step : 'name'
    // Binding has to come before `this.onTapBack` is handed over below, and the page passes
    // methods as bare handlers too.
    makeAutoObservable(this, { interestIds: observableShallow }, { autoBind: true })
    // The `draft` getter builds a new object each time, so a comparison by identity would store
    // even unchanged answers.
    reaction(
      () => this.draft,
      draft => void setUpDraft.set(draft),
      { equals: compareStructural, signal: gone },
    )
    undoByBack(() => this.steps.indexOf(this.step), this.onTapBack, gone)
    track('SetProfilePageShow', { page: isNew ? 'new' : 'classic' })
    trackStep(this.step)
    // Runs at once and again after each reconnect, so a start without network still gets its names
    // and interests.
    const prepare = () => void prepareSetUp().then(() => this.namesCame())
    prepare()
    onReconnect(prepare, gone)
  }

  /**
   * Reads each stored field, which makes the reaction above depend on all of them. A field added
   * to `Draft` must be added here.
   */
  get draft(): RecordOf<typeof Draft> {
    const { step, name, gender, showMe, interestIds } = this
    return {
      step,
      name,
      gender,
      showMe,
      interestIds: [...interestIds],
      birthday: this.birthday.date && birthdayTime(this.birthday.date),
    }
  }

  get isLastStep(): boolean {
    return this.step === this.steps.at(-1)
  }

  get canContinue(): boolean {
    switch (this.step) {
      case 'name':
        // An empty name falls back to the placeholder, but one of spaces doesn't: `'  '` is truthy
        // and trims to nothing, so the user can't go on.
        return (this.name || this.placeholderName).trim() !== ''
      case 'birthdayAndGender':
        return this.birthday.validation === 'valid' && this.gender !== null
      case 'interests':
        return this.interestIds.length > 0
      default:
        return true
    }
  }

  namesCame() {
    // Fills in a placeholder only if there was none, so a suggestion already on screen stays when
    // this runs again after a reconnect.
    this.placeholderName ||= randomName()
  }

  onChangeName(name: string) {
    this.name = name
  }

  onRandomName() {
    track('RandomNameClick')
    // With no names to suggest, what the user typed stays.
    this.name = randomName() || this.name
  }

  selectGender(gender: Gender) {
    this.gender = gender
  }

  selectShowMe(showMe: ShowMeType) {
    this.showMe = showMe
  }

  chooseInterests(ids: string[]) {
    this.interestIds = ids
  }

  onTapBack() {
    // There is no step before the name, so going back leaves the set-up by logging out.
    if (this.step === 'name') return busy(logOut())
    this.show(this.steps[this.steps.indexOf(this.step) - 1]!)
  }

  async saveChange() {
    // The text field's `onSubmit` calls this as well, so a disabled button alone wouldn't keep an
    // incomplete step from passing.
    if (!this.canContinue) return
    haptic.light()
    if (this.step === 'birthdayAndGender') track('UserGenderConfirm', { from: 'registration' })
    if (this.step === 'showMe') track('ShowMeConfirm', { from: 'registration' })
    if (this.step === 'interests') interestsManager.trackChoice('registration', this.interestIds)
    if (this.isLastStep) await this.#submit([...this.interestIds])
    else this.show(this.steps[this.steps.indexOf(this.step) + 1]!)
  }

  async onTapSkip() {
    track('InterestSkip')
    // Sends no interests but leaves `interestIds` alone, so the choice is still there if saving
    // fails.
    await this.#submit([])
  }

  show(step: SetProfileStep) {
    // Has to be worked out before `step` changes. From index 2 to index 1, it is 1 < 2, hence
    // true.
    this.isGoingBack = this.steps.indexOf(step) < this.steps.indexOf(this.step)
    this.step = step
    trackStep(step)
  }

  async #submit(interestIds: string[]) {
    // Both requests run side by side. Without interests, null takes the place of the second
    // answer, and the search for a failure passes over it.
    const [profile, interests] = await busy(
      Promise.all([this.#saveProfile(), interestIds.length ? ask(saveInterests, { interestIds }) : null]),
    )
    const failed = [profile, interests].find(answer => answer?.result === false)
    // An answer without a user ID counts as a failure even if its result is good. The user stays
    // on the step with the draft intact, and another try sends both requests again.
    if (failed || !profile.data.user.userId) return toast.refused(failed?.errorMsg ?? '', t('saveFailed'))
    // Kept locally only once both requests have succeeded, and before the waiting page opens,
    // which reads its icons from here.
    if (interestIds.length) void userInterests.set(interestIds)
    this.#finish(profile.data)
  }

  #saveProfile() {
    return ask(setProfile, {
      name: this.name.trim() || this.placeholderName,
      birthday: this.birthday.date?.getTime(),
      gender: this.gender!,
      passions: [],
      showMeType: this.steps.includes('showMe') ? this.showMe : ShowMeType.Everyone,
    })
  }

  /**
   * The first entry of `tabs` whose name `initialTab` includes decides the home page: `Video`
   * gives `Swipecard`. With no match, the setting stays as it is. The waiting page prepares the
   * onboarding offer itself, so that is done here only when the set-up has no interests step.
   */
  #finish({ user, initialTab }: AnswerOf<typeof setProfile>) {
    userManager.updateUser(user)
    void setUpDraft.remove()
    void userManager.quota.refresh()
    track('NewUserRegisteredSuccess', { method: loginMethod.get() })
    const tab = tabs.find(([name]) => initialTab.includes(name))
    if (tab) void matchPageType.set(tab[1])
    if (this.steps.includes('interests')) changeRootPage('registerWaiting')
    else void busy(onboardingOffer().prepare()).then(() => welcome(undefined))
  }
}

/** The service's names for the pages of the home tab. */
const tabs: [name: string, page: MatchPageType][] = [
  ['Story', 'Stories'],
  ['Novel', 'Novel'],
  ['Explore', 'Waterfall'],
  ['Video', 'Swipecard'],
]
