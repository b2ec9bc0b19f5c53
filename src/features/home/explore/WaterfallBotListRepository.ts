import { characters } from '../../../characters'
import { track } from '../../../common/track'
import { UserModel } from '../../../models'
import { onReconnect } from '../../../session'
import { CustomPagingController } from '../../../ui'
import { fetchStories, listCharacters, listsMadeFor, recommendCharacters } from '../characterPages'

/** Keys for the recommended characters, for all of them, and for stories. The other tabs are tags. */
export const recommended = '__recommend__'
export const everybody = '__all__'
export const storiesFeed = '__stories_feed__'

type Load = (offset: number | undefined, signal: AbortSignal) => ReturnType<typeof recommendCharacters>
const loaders: Record<string, Load> = {
  [recommended]: recommendCharacters,
  [everybody]: (offset, signal) => listCharacters([], offset, signal),
  [storiesFeed]: fetchStories,
}

/** The characters of one tab. The last list is stored on the device. */
export class WaterfallBotListRepository {
  readonly list: CustomPagingController<UserModel>
  #renewing = false
  /** The visible list could not be refreshed. */
  #isOld = false
  #refreshCount = 0

  constructor(tab: string, gone: AbortSignal) {
    const load = async (offset: number | undefined, signal: AbortSignal) => {
      if (offset === undefined) this.#trackRefresh()
      const page = await (loaders[tab]?.(offset, signal) ?? listCharacters([tab], offset, signal))
      const { items, next, left } = this.list
      // If the user has already scrolled in the stored copy, leave it as it is.
      return this.#renewing && left?.at ? { items, next: next! } : page
    }
    this.list = new CustomPagingController(load, gone, {
      id: bot => bot.userId,
      cacheKey: `home_page_controller_paging_controller_${tab}`,
      item: UserModel,
      madeFor: listsMadeFor,
      // Show expired copies too, as every copy is refreshed anyway.
      onCacheExpired() {},
      afterInitFromCacheSuccess: () => void this.#renew(),
    })
    onReconnect(() => this.#isOld && void this.#renew(), gone)
  }

  /** Returns `false` on failure; the list then stays as it is. */
  refresh = async (): Promise<boolean> => {
    this.#renewing = false
    const done = await this.list.refresh()
    this.#isOld = !done
    return done
  }

  /** A user who returns to a position further down stays there, and the same characters are updated. */
  async #renew() {
    const { items, left } = this.list
    if (left?.at) {
      this.#isOld = !(await characters().recall(items))
      return
    }
    characters().remember(items)
    this.#renewing = true
    this.#isOld = !(await this.list.refresh())
    this.#renewing = false
  }

  #trackRefresh() {
    this.#refreshCount++
    track('WaterfallRefresh', { type: this.#refreshCount === 1 ? 're_open' : 'pull_down', times: this.#refreshCount })
  }
}
