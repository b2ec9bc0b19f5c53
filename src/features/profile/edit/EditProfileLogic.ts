/*
 * Lets users edit their own profile, one field at a time. Each edit method asks for a value in a
 * dialog and passes it to `#save`, or to its own request for interests. `#save` sends only the
 * changed field and, on success, hands the user from the answer to `userManager`, from which the
 * getters here read. The logic therefore keeps no copy of the profile, only the last refused bio.
 */
import { makeAutoObservable } from 'mobx'
import { ask } from '../../../api'
import { askForOwnPicture, changeShowMe, interestsManager, personas, userInterests } from '../../../characters'
import { birthdayAt, birthdayTime } from '../../../common/birthday'
import { saysAny } from '../../../common/saysAny'
import { track } from '../../../common/track'
import { type RequestInput, saveInterests, updateProfile } from '../../../contract'
import { type GenerateTask, generations, isTaskFinished, ownProfile, personaPicture } from '../../../generation'
import { t } from '../../../i18n'
import { Gender, PersonaModel, type UserModel } from '../../../models'
import { open } from '../../../navigation'
import { botInfoForbiddenWords, onReconnect, userManager } from '../../../session'
import { askForChoice, askForPicture, askForText, busy, toast } from '../../../ui'
import { askForBirthday } from './askForBirthday'
import { askForInterests } from './askForInterests'

declare module '../../../navigation' {
  interface Routes {
    '/editProfile': undefined
  }
}

/**
 * A field may be left out, but not sent as null or undefined.
 */
type Changes = { [K in keyof RequestInput<typeof updateProfile>]?: NonNullable<RequestInput<typeof updateProfile>[K]> }

/** The service's code for a text with words that are not allowed. */
const forbiddenWord = 3004

const from = 'user_profile_interest'

/** The user's own profile. Every change is saved at once. */
export class EditProfileLogic {
  /** The service refused this bio. */
  refusedBio: string | undefined = undefined

  constructor(_: undefined, gone: AbortSignal) {
    // `autoBind` lets `whyNotBio` and the edit methods be passed on without their object. It
    // doesn't reach private members, which is why `#saveBio` is an arrow function.
    makeAutoObservable(this, {}, { autoBind: true })
    void botInfoForbiddenWords().load()
    void interestsManager.load()
    // Loads the interests again after a lost connection, until the page is gone.
    onReconnect(() => void interestsManager.load(), gone)
    void personas().load()
  }

  get user(): UserModel {
    return userManager.user
  }

  /** Empty for somebody who hasn't said. */
  get birthday(): Date | undefined {
    return this.user.birthday ? birthdayAt(this.user.birthday) : undefined
  }

  get interestCount(): number {
    return userInterests.get().length
  }

  /** Pictures that are being drawn, or from which the user can still choose. */
  get drawing(): GenerateTask | undefined {
    return generations().of(personaPicture, ownProfile)
  }

  async editAvatar() {
    // With a drawing under way or waiting for a choice, the question is skipped and the user goes
    // straight to it.
    const way = this.drawing ? 'draw' : await askForOwnPicture('profile')
    if (!way) return
    const { name, gender } = userManager.user
    const persona = PersonaModel.read({ name, gender })
    const avatarUrl =
      way === 'upload' ? await askForPicture() : await open('/drawPersona', { draftId: ownProfile, persona })
    // Leaving either way without a picture ends here, before anything is sent.
    if (typeof avatarUrl !== 'string' || !avatarUrl) return
    await busy(this.#save({ avatarUrl }))
    // Read again, because the task may have changed during the waits above. One that is still
    // being drawn is kept.
    const { drawing } = this
    if (drawing && isTaskFinished(drawing)) generations().discard(drawing)
  }

  editName() {
    const question = { title: t('editName'), label: t('name'), value: this.user.name, maxLength: 40, required: true }
    return askForText('editNameDialog', question, name => this.#save({ name }))
  }

  editBirthday() {
    return askForBirthday(this.birthday, date => this.#save({ birthday: birthdayTime(date) }))
  }

  async editGender() {
    const options = [
      [Gender.female, t('female')],
      [Gender.male, t('male')],
      [Gender.unknown, t('nonBinary')],
    ] as const
    const gender = await askForChoice('editGenderDialog', t('gender'), options, this.user.gender as Gender)
    // Undefined means that the dialog was closed without a choice. The same gender again needs
    // neither event nor request.
    if (gender === undefined || gender === this.user.gender) return
    track('UserGenderConfirm', { from: 'profile' })
    await busy(this.#save({ gender }))
  }

  editShowMe() {
    return changeShowMe('user_profile_showme')
  }

  openPersonas() {
    track('PersonaClick', { from: 'mine_page' })
    void open('/persona')
  }

  editInterests() {
    track('InterestSelectPageShow', { from })
    return askForInterests(userInterests.get(), async interestIds => {
      interestsManager.trackChoice(from, interestIds)
      const { result, errorMsg } = await ask(saveInterests, { interestIds })
      // The local interests change only after the service has accepted them; the returned result
      // tells the dialog how it went.
      if (result) void userInterests.set(interestIds)
      else toast.refused(errorMsg, t('saveFailed'))
      return result
    })
  }

  editBio() {
    track('BioEditClick')
    const question = { title: t('editBio'), label: t('bio'), value: this.user.bio, maxLength: 200, lines: 8 }
    return askForText('editBioDialog', { ...question, check: this.whyNotBio }, this.#saveBio)
  }

  /** Says while the user types that a word is not allowed. */
  whyNotBio(text: string): string | undefined {
    // Besides the word list, the last bio that the service refused counts as forbidden, since it
    // may contain words that the list lacks.
    const isForbidden = text.trim() === this.refusedBio || saysAny(botInfoForbiddenWords().value, text)
    return isForbidden ? t('bioHasProhibitedWords') : undefined
  }

  refuseBio(text: string) {
    this.refusedBio = text
  }

  #saveBio = async (text: string): Promise<boolean> => {
    // A run of line breaks becomes one space, so "a", two breaks and "b" are saved as "a b".
    const bio = text.replace(/[\r\n\u0085\u2028\u2029]+/g, ' ')
    // An unchanged bio counts as saved, without a request or events.
    if (bio === this.user.bio) return true
    // Spreading counts code points: a simple emoji is 1 here, where `length` would say 2.
    track('BioEditSubmitClick', { bio_length: [...bio].length })
    // Remembers the text as typed and not the cleaned `bio`, because `whyNotBio` compares it with
    // what is in the field.
    const isSaved = await this.#save({ bio }, () => this.refuseBio(text))
    if (isSaved) track('BioEditSubmitSuccess', { bio_length: [...bio].length })
    return isSaved
  }

  async #save(changes: Changes, whenForbidden?: () => void): Promise<boolean> {
    const { result, data, errorCode, errorMsg } = await ask(updateProfile, changes)
    if (result) userManager.updateUser(data.user)
    else toast.refused(errorMsg, t('saveFailed'))
    // Only the code for forbidden words calls this; other failures just show the message.
    if (errorCode === forbiddenWord) whenForbidden?.()
    return result
  }
}
