/*
 * Leads a new user through the steps of their profile and saves it at the end. Answers are kept
 * here while `saveChange` moves on through `steps`, and nothing is sent before the last one. Then
 * the profile and any interests go out together, and only if both succeed are the session's values
 * updated and the root page replaced.
 */
import { makeAutoObservable, observableShallow } from 'mobx'
import { arm } from '../../analytics'
import { type NetResultData, netRequest, newOperationId } from '../../api'
import { type RecordOf, record, text } from '../../common/record'
import { track } from '../../common/track'
import { t } from '../../i18n'
import { Gender, nameOf, ShowMeType, UserModel } from '../../models'
import { changeRootPage } from '../../navigation'
import {
  BotPreferenceParams,
  botPreference,
  type MatchPageType,
  matchPageType,
  userInterests,
  userManager,
} from '../../session'
import { BirthdayInputController, toast } from '../../ui'
import { type InterestsModel, interestsManager } from './InterestsManager'
import { loginMethod, logOut } from './LoginManager'
import { prepareSetUp, randomName } from './setUpData'

export type NewSetProfileType = 'name' | 'birthdayAndGender' | 'showMe' | 'interests'

export const mostInterests = 8

const shown = {
  name: 'SetProfilePage_SetName',
  birthdayAndGender: 'SetProfilePage_SetBirthday',
  showMe: 'SetProfilePage_SetShowMe',
  interests: 'InterestSelectPageShow',
}

/** A new user says who they are, one step after the other. */
export class NewSetProfileLogic {
  step: NewSetProfileType = 'name'
  name = ''
  /** Taken when the user thinks of no name. */
  placeholderName = randomName()
  readonly birthday = new BirthdayInputController()
  gender: Gender | null = null
  showMe: ShowMeType = ShowMeType.Everyone
  interestIds: string[] = []
  readonly steps: readonly NewSetProfileType[]

  constructor() {
    // The classic way has no interests and no waiting page.
    const isNew = arm('ab_register_test_v5') === 'New'
    // Fixed for the life of the page: moving forward and back, `isLastStep` and the page that
    // follows all depend on this list.
    this.steps = ['name', 'birthdayAndGender', 'showMe', ...(isNew ? (['interests'] as const) : [])]
    makeAutoObservable(this, { interestIds: observableShallow }, { autoBind: true })
    track('SetProfilePageShow', { page: isNew ? 'new' : 'classic' })
    track(shown.name)
    // Names may not be loaded yet, in which case the placeholder is still empty and gets filled
    // once they are.
    void prepareSetUp().then(() => this.namesCame())
  }

  get interests(): InterestsModel[] {
    return interestsManager.interests
  }

  get isLastStep(): boolean {
    return this.step === this.steps.at(-1)
  }

  /**
   * Guards `saveChange` as well, so later steps can rely on a valid birthday and a chosen gender.
   */
  get canContinue(): boolean {
    switch (this.step) {
      case 'name':
        // An empty field passes thanks to the placeholder, but one with only spaces doesn't,
        // because the spaces count as a name here.
        return (this.name || this.placeholderName).trim() !== ''
      case 'birthdayAndGender':
        return this.birthday.validation === 'valid' && this.gender !== null
      case 'interests':
        return this.interestIds.length > 0 && this.interestIds.length <= mostInterests
      default:
        return true
    }
  }

  namesCame() {
    // Fills only an empty placeholder, so a suggestion that the user has already seen doesn't
    // change.
    this.placeholderName ||= randomName()
  }

  onChangeName(name: string) {
    this.name = name
  }

  onRandomName() {
    track('RandomNameClick')
    // Without a name to offer, what was typed stays.
    this.name = randomName() || this.name
  }

  selectGender(gender: Gender) {
    this.gender = gender
  }

  selectShowMe(showMe: ShowMeType) {
    this.showMe = showMe
  }

  toggleInterest(id: string) {
    // Removal is checked first, so that a chosen interest can still be dropped at the limit. With
    // eight chosen, tapping a ninth only shows the warning.
    if (this.interestIds.includes(id)) this.interestIds = this.interestIds.filter(other => other !== id)
    else if (this.interestIds.length < mostInterests) this.interestIds = [...this.interestIds, id]
    else toast.warn(t('pickUpToTags', mostInterests))
  }

  onTapBack() {
    // There is no step before the name, so going back from it means leaving the account.
    if (this.step === 'name') return logOut()
    this.show(this.steps[this.steps.indexOf(this.step) - 1]!)
  }

  async saveChange() {
    if (!this.canContinue) return
    if (this.step === 'birthdayAndGender')
      track('UserGenderConfirm', { type: nameOf(Gender, this.gender!), from: 'registration' })
    if (this.step === 'showMe') track('ShowMeConfirm', { type: nameOf(ShowMeType, this.showMe), from: 'registration' })
    if (this.isLastStep) await this.#submit(this.interestIds)
    else this.show(this.steps[this.steps.indexOf(this.step) + 1]!)
  }

  async onTapSkip() {
    track('InterestSkip')
    await this.#submit([])
  }

  show(step: NewSetProfileType) {
    this.step = step
    track(shown[step], step === 'interests' ? { from: 'registration' } : {})
  }

  async #submit(interestIds: string[]) {
    // The profile must stay first, as `answers[0]` is read as its answer below. Interests are sent
    // only if there are some, so skipping makes a single request.
    const answers = await Promise.all([
      this.#saveProfile(),
      ...(interestIds.length ? [saveInterests(interestIds)] : []),
    ])
    // One failure is enough to stay on this step with nothing stored on the device. Another try
    // sends the profile again, too.
    const failed = answers.find(answer => !answer.result)
    if (failed) {
      toast.error(failed.errorMsg || t('saveFailed'))
      return
    }
    if (interestIds.length) void userInterests.set(interestIds)
    this.#finish(ProfileSaved.read(answers[0]!.data))
  }

  #saveProfile(): Promise<NetResultData> {
    return netRequest.post('/user/setProfile', {
      userId: userManager.user.userId,
      operationID: newOperationId(),
      name: this.name.trim() || this.placeholderName,
      birthday: this.birthday.date?.getTime(),
      gender: this.gender,
      passions: [],
      showMeType: this.showMe,
    })
  }

  /**
   * The user is updated before the root page changes, so the next page starts with the saved
   * profile.
   */
  #finish({ user, initialTab }: RecordOf<typeof ProfileSaved>) {
    userManager.updateUser(user)
    void userManager.quota.refresh()
    track('NewUserRegisteredSuccess', { method: loginMethod.get() })
    void botPreference.set(BotPreferenceParams.make({ type: this.showMe }))
    // Looks for the name anywhere within `initialTab`, and the first match in `tabs` wins: a text
    // with "Explore" selects "Waterfall". An empty or unknown one leaves the stored page as it
    // was.
    const tab = tabs.find(([name]) => initialTab.includes(name))
    if (tab) void matchPageType.set(tab[1])
    // The waiting page belongs to the way with interests, even if the user skipped choosing them.
    changeRootPage(this.steps.includes('interests') ? 'registerWaiting' : 'tab')
  }
}

const ProfileSaved = record({ user: UserModel, initialTab: text() })

/** What the service calls the pages of the home tab. */
const tabs: [name: string, page: MatchPageType][] = [
  ['Story', 'Stories'],
  ['Novel', 'Novel'],
  ['Explore', 'Waterfall'],
  ['Video', 'Swipecard'],
]

const saveInterests = (interestIds: string[]) =>
  netRequest.post('/user/interest/save', { operationId: newOperationId(), interestIds })
