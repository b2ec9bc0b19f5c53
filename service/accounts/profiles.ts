/*
 * Shows users their own profile and lets them change it. Requests are read into records in which
 * absent fields are null, given drops those, and change checks age and words before it hands the
 * rest to Accounts. Answers are built anew by own after each change, so the app sees what was
 * stored.
 */
import { code, flag, list, maybe, record, text, whole } from '../../src/common/record'
import { ChatConfigModel, Gender, ShowMeType, type UserModel } from '../../src/models'
import type { Ties } from '../characters/Ties'
import type { Api } from '../requests/api'
import { Refusal, Refused } from '../requests/envelope'
import type { Accounts } from './accounts'
import { forbiddenWords, saysForbidden } from './forbiddenWords'

const adultAge = 18

/** A user as they see themselves. */
export class Profiles {
  readonly #accounts: Accounts
  readonly #ties: Ties
  readonly #clock: () => number

  constructor(accounts: Accounts, ties: Ties, clock: () => number) {
    this.#accounts = accounts
    this.#ties = ties
    this.#clock = clock
  }

  /**
   * The stored user with values worked out at each call: age, ties, channels and the key for
   * messages. Without a birthday the age is 0, and without followers the count is 0.
   */
  own(userId: string): Partial<UserModel> & { xmppToken: string } {
    const user = this.#accounts.get(userId)
    return {
      ...user,
      age: user.birthday === undefined ? 0 : this.#ageAt(user.birthday),
      followee: this.#ties.of(userId, 'follow').size,
      follower: this.#ties.counts('follow').get(userId) ?? 0,
      bindChannels: this.#accounts.channelsOf(userId),
      xmppToken: this.#accounts.messageKeyOf(userId),
    }
  }

  /**
   * Both checks come before the write, so a refused change stores nothing. A change without a
   * birthday isn't checked for age.
   */
  change(userId: string, values: Partial<UserModel>) {
    if (values.birthday !== undefined && this.#ageAt(values.birthday) < adultAge)
      throw new Refusal(Refused.unreadable, 'This app is for adults.')
    // The space keeps the last word of the name and the first of the bio apart, as whole words are
    // matched.
    if (saysForbidden(`${values.name ?? ''} ${values.bio ?? ''}`))
      throw new Refusal(Refused.forbiddenWord, 'This text holds a word that is not allowed here.')
    this.#accounts.change(userId, values)
  }

  /**
   * Moves today into the year of birth and compares it with the start of the birthday there, all
   * in UTC. Born on 15 June 2000, on 14 June 2024: 24 years, but the day is still to come, so 23;
   * from midnight on the 15th it is 24.
   */
  #ageAt(birthday: number): number {
    const [now, born] = [new Date(this.#clock()), new Date(birthday)]
    const years = now.getUTCFullYear() - born.getUTCFullYear()
    return now.setUTCFullYear(born.getUTCFullYear()) < born.setUTCHours(0, 0, 0, 0) ? years - 1 : years
  }
}

/** A record of which only some fields may be given. */
const Profile = record({
  name: maybe(text()),
  bio: maybe(text()),
  avatarUrl: maybe(text()),
  birthday: maybe(whole()),
  gender: maybe(code(Gender, Gender.unknown)),
  passions: maybe(list(whole())),
  showMeType: maybe(code(ShowMeType, ShowMeType.Everyone)),
})
const ChatConfig = record({
  audioNarration: maybe(flag()),
  autoPlayVoiceMsg: maybe(flag()),
  autoTextToVoice: maybe(flag()),
  autoSpeechToText: maybe(flag()),
  chatLanguage: maybe(text()),
  incomingCalls: maybe(flag()),
  keyboardReturnToSend: maybe(flag()),
  followeeFeatureNotify: maybe(flag()),
})

export function profilePaths(api: Api, accounts: Accounts, profiles: Profiles) {
  api.own('POST /user/me', ({ userId }) => ({ user: profiles.own(userId) }))

  api.own('POST /user/setProfile', ({ userId, input }) => {
    const profile = given(Profile.read(input))
    // change looks at the age only if a birthday is given, so the first profile has to bring one.
    if (profile.birthday === undefined) throw new Refusal(Refused.unreadable, 'Please tell when you were born.')
    profiles.change(userId, { ...profile, hasSetProfile: true })
    return { user: profiles.own(userId), initialTab: 'Explore' }
  })

  api.own('POST /user/updateProfile', ({ userId, input }) => {
    profiles.change(userId, given(Profile.read(input)))
    return { user: profiles.own(userId) }
  })

  api.own('POST /user/setChatConfig', ({ userId, input }) => {
    // The chatConfig is handed over as one value, so the settings that weren't sent must be in it
    // too. The new ones come last and win.
    const chatConfig = { ...ChatConfigModel.read(accounts.get(userId).chatConfig), ...given(ChatConfig.read(input)) }
    accounts.change(userId, { chatConfig })
    return { user: profiles.own(userId) }
  })

  api.open('GET /character/info/forbiddenWords', () => ({ forbiddenWords }))
}

type Given<T> = { [K in keyof T]?: NonNullable<T[K]> }
/**
 * Only null is dropped. An empty text, 0 or false stays, so a bio can be emptied and a setting
 * switched off.
 */
const given = <T extends object>(values: T) =>
  Object.fromEntries(Object.entries(values).filter(([, value]) => value !== null)) as Given<T>
