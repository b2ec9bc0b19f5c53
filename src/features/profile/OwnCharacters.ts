/*
 * Keeps the paged list of the user's own characters, with a cached copy to show until the service
 * has answered. Loading starts on construction. Afterwards, events about changed or deleted
 * characters edit the list in place, without a request, until the logic is gone.
 */
import { makeAutoObservable } from 'mobx'
import { ask } from '../../api'
import { botDrafts, characters, ownCharacterChanged, ownCharacterGone } from '../../characters'
import { listOwnCharacters } from '../../contract'
import { UserModel } from '../../models'
import { open } from '../../navigation'
import { storyDrafts } from '../../stories'
import { CustomPagingController } from '../../ui'

const pageSize = 20
const latestChangeFirst = 2

/** The characters that the user has made. */
export class OwnCharacters {
  readonly list: CustomPagingController<UserModel>

  constructor(gone: AbortSignal) {
    this.list = new CustomPagingController<UserModel>(
      async (page = 1, signal) => {
        const answer = await ask(listOwnCharacters, { page, pageSize, sortType: latestChangeFirst }, { signal })
        if (!answer.result) return answer
        const items = characters().receive(answer.data.list)
        // A short page is the last one: 20 items on page 1 make next 2, while 7 make it null. With
        // exactly 20 characters, one more request finds an empty page and ends the list.
        return { items, next: items.length < pageSize ? null : page + 1 }
      },
      gone,
      {
        id: bot => bot.userId,
        cacheKey: 'OWN_CHARACTERS',
        item: UserModel,
        // However old the copy is, it is shown until the list has come.
        onCacheExpired: () => {},
        afterInitFromCacheSuccess: () => this.list.refresh(),
      },
    )
    makeAutoObservable(this, {}, { autoBind: true })
    // The old entry is taken out before the new one goes first, so none appears twice: after a
    // change to b, [a, b, c] becomes [b, a, c]. This keeps the order that the request asks for.
    ownCharacterChanged.on(bot => this.list.change(bots => [bot, ...without(bots, bot.userId)]), gone)
    ownCharacterGone.on(botId => this.list.change(bots => without(bots, botId)), gone)
    void this.list.loadNext()
  }

  /**
   * Drafts count as well, so with a single draft and no characters, MineLogic still starts on the
   * characters tab.
   */
  get isEmpty(): boolean {
    return !this.list.items.length && !botDrafts().all.length && !storyDrafts().all.length
  }

  openDrafts() {
    void open('/editDraft', { from: 'mine_page' })
  }

  create() {
    void open('/createBot', { from: 'mine_page' })
  }

  edit(bot: UserModel) {
    void open('/editBotPage', { bot, from: 'mine_page' })
  }
}

const without = (bots: readonly UserModel[], botId: string) => bots.filter(bot => bot.userId !== botId)
