import { makeAutoObservable } from 'mobx'
import { characters, featureProgress, openProfile } from '../../../characters'
import type { UserModel } from '../../../models'
import { open } from '../../../navigation'

declare module '../../../navigation' {
  interface Routes {
    '/featuredProgress': { bot: UserModel }
  }
}

const from = 'featured_progress'

/** What one of the user's characters still lacks to be featured. */
export class FeaturedProgressLogic {
  readonly #bot: UserModel

  constructor({ bot }: { bot: UserModel }) {
    this.#bot = bot
    makeAutoObservable(this, {}, { autoBind: true })
  }

  /** As it is now, after a change on another page. */
  get bot(): UserModel {
    return characters().get(this.#bot.userId) ?? this.#bot
  }

  get progress() {
    return featureProgress(this.bot)
  }

  /** From 0 to 1. Two of the four requirements are for people to judge. */
  get part(): number {
    return (2 + Number(this.progress.hasPhotos) + Number(this.progress.hasTexts)) / 4
  }

  addPhotos() {
    openProfile(this.bot, from, true)
  }

  writeMore() {
    void open('/editBotPage', { bot: this.bot, from })
  }
}
