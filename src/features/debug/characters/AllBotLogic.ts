/*
 * Holds a stored list of characters, a search text and the choice of what a tap does. Creating the
 * logic starts a refresh without waiting for it, so `found` filters whatever was stored before
 * until the answer replaces it.
 */
import { makeAutoObservable } from 'mobx'
import { ask } from '../../../api'
import { openBot } from '../../../characters'
import { flag, list } from '../../../common/record'
import { listAllCharacters } from '../../../contract'
import { UserModel } from '../../../models'
import { boxes, stored, storedPerUser } from '../../../storage'

declare module '../../../navigation' {
  interface Routes {
    '/AllBot': undefined
  }
}

const kept = storedPerUser('ALL_BOT_LIST', list(UserModel), { box: boxes.data })
const previews = stored('ALL_BOT_PAGE_TAP_PREVIEW_VALUE', flag())

export class AllBotLogic {
  searchText = ''

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
    void this.refresh()
  }

  get found(): readonly UserModel[] {
    // An empty search text keeps the whole list, since every string includes the empty one.
    const text = this.searchText.trim().toLowerCase()
    return kept.get().filter(({ name }) => name.toLowerCase().includes(text))
  }

  get isPreview(): boolean {
    return previews.get()
  }

  /** What a tap on a character does. */
  choose(tap: 'chat' | 'preview') {
    void previews.set(tap === 'preview')
  }

  search(text: string) {
    this.searchText = text
  }

  async refresh(): Promise<boolean> {
    const { result, data } = await ask(listAllCharacters)
    // A failed request leaves the stored list as it was.
    if (result) await kept.set(data)
    return result
  }

  open(bot: UserModel) {
    // Clearing the search first brings the whole list back for whoever returns to this page.
    this.search('')
    return openBot(bot, 'debug_all_bot_page')
  }
}
