/*
 * Builds the view that users get of their own account and handles the requests that change it. own
 * gathers the stored user, ties, gem bookings and creator level into one object. Name, bio,
 * birthday and picture pass through two layers: the local change in profilePaths checks the
 * picture, then Profiles.change checks age and words before anything is stored. The chat settings
 * go straight to the accounts, merged with what is already there.
 */
import {
  getForbiddenWords,
  getMe,
  setChatConfig,
  setPermanentMemory,
  setProfile,
  updateProfile,
} from '../../src/contract'
import { en } from '../../src/i18n/en'
import { AuthChannel, ChatConfigModel, type CreatorLevelInfoModel, type UserModel } from '../../src/models'
import type { Parts } from '../parts'
import type { Api } from '../requests/Api'
import { Refusal, Refused } from '../requests/envelope'
import { given } from '../requests/given'
import { uploadAt } from '../uploads/uploadPaths'
import type { Accounts } from './Accounts'
import { ageAt } from './days'
import { forbiddenWords, refuseForbidden } from './forbiddenWords'
import type { Gems } from './Gems'
import type { Ties } from './Ties'

const adultAge = 18
/** In gems, for a guest who connects their account, so that they can't lose it. Once. */
const connectionReward = 50

/** Users as they see themselves. */
export class Profiles {
  readonly #accounts: Accounts
  readonly #gems: Gems
  readonly #ties: Ties
  readonly #clock: () => number
  readonly #levelOf: (userId: string) => CreatorLevelInfoModel

  constructor(
    accounts: Accounts,
    gems: Gems,
    ties: Ties,
    clock: () => number,
    levelOf: (userId: string) => CreatorLevelInfoModel,
  ) {
    this.#accounts = accounts
    this.#gems = gems
    this.#ties = ties
    this.#clock = clock
    this.#levelOf = levelOf
  }

  /**
   * Derived fields follow the spread of the stored user, so they replace stored values of the same
   * name.
   */
  own(userId: string): Partial<UserModel> {
    const user = this.#accounts.get(userId)
    const bindChannels = this.#accounts.channelsOf(userId)
    // Also true when there are no channels at all.
    const isGuest = bindChannels.every(channel => channel === AuthChannel.guest)
    return {
      ...user,
      // Words that are not allowed are marked while this user writes about a character.
      isInReview: true,
      age: user.birthday === undefined ? 0 : ageAt(user.birthday, this.#clock()),
      followee: this.#ties.of(userId, 'follow').size,
      follower: this.#ties.counts('follow').get(userId) ?? 0,
      gems: this.#gems.balance(userId),
      creatorLevel: this.#levelOf(userId),
      paidPersonaSlots: this.#gems.bought(userId, 'persona'),
      bindChannels,
      accountBindingReward: isGuest && !this.#gems.has(userId, 'connected') ? connectionReward : 0,
    }
  }

  connect(userId: string, channel: number, key: string) {
    // The reward has to be read before connecting, because afterwards the user may no longer count
    // as a guest and it would be 0. The 'connected' booking keeps it from being offered again.
    const { accountBindingReward = 0 } = this.own(userId)
    this.#accounts.connect(userId, channel, key)
    if (accountBindingReward) this.#gems.give(userId, 'connected', accountBindingReward, 'connected')
  }

  change(userId: string, values: Partial<UserModel>) {
    // Compared with undefined because 0 is a real birthday, 1 January 1970. On 1 June 2026,
    // somebody born on 2 June 2008 is 17 and refused.
    if (values.birthday !== undefined && ageAt(values.birthday, this.#clock()) < adultAge)
      throw new Refusal(Refused.unreadable, en.mustBe18)
    refuseForbidden(values.name ?? '', values.bio ?? '')
    this.#accounts.change(userId, values)
  }
}

export function profilePaths(api: Api, { accounts, profiles, uploads, clock }: Parts) {
  // Shared by setProfile and updateProfile, so that neither can store a picture the user hasn't
  // uploaded. An empty address skips the check.
  const change = (userId: string, values: Partial<UserModel>) => {
    // Others would load it from wherever it is.
    if (values.avatarUrl && !uploads.has(userId, uploadAt(values.avatarUrl)))
      throw new Refusal(Refused.unreadable, en.noLongerThere)
    profiles.change(userId, values)
  }

  api.own(getMe, ({ userId }) => ({ user: profiles.own(userId) }))

  // Drops styles from what is stored and marks the profile as set. The age check in
  // Profiles.change applies to the birthday here too.
  api.own(setProfile, ({ userId, input: { birthday, styles: _, ...profile } }) => {
    if (birthday === null) throw new Refusal(Refused.unreadable, en.enterValidDateOfBirth)
    change(userId, { ...profile, birthday, hasSetProfile: true })
    return { user: profiles.own(userId), initialTab: 'Explore' }
  })

  api.own(updateProfile, ({ userId, input }) => {
    change(userId, given(input))
    return { user: profiles.own(userId) }
  })

  api.own(setChatConfig, ({ userId, input }) => {
    // chatConfig is stored as one object, so the new values are laid over the old ones; storing
    // the input alone would lose the other settings.
    const chatConfig = { ...ChatConfigModel.read(accounts.get(userId).chatConfig), ...given(input) }
    accounts.change(userId, { chatConfig })
    return { user: profiles.own(userId) }
  })

  api.own(setPermanentMemory, ({ userId, input: { enabled: permanentMemory } }) => {
    const before = ChatConfigModel.read(accounts.get(userId).chatConfig)
    // The start time survives while memory stays on. Switched on at 1000 and again at 5000, it
    // remains 1000; switched off and then on at 9000, it becomes 9000.
    const permanentMemorySince = before.permanentMemory ? before.permanentMemorySince : clock()
    accounts.change(userId, { chatConfig: { ...before, permanentMemory, permanentMemorySince } })
  })

  api.open(getForbiddenWords, () => ({ forbiddenWords }))
}
