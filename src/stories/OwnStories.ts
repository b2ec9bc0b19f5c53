/*
 * Pages through the user's published stories and offers what can be done with them. Rows from the
 * service become characters in the shared store before the list holds them, so other views work
 * with the same ones. The list refreshes whenever `ownStoriesChanged` fires, and the constructor's
 * signal goes to both the list and that subscription.
 */
import { makeAutoObservable } from 'mobx'
import { ask } from '../api'
import { canShareBot, characters, shareBot } from '../characters'
import { listOwnStories, type StorySummary } from '../contract'
import { storyKind, type UserModel } from '../models'
import { open } from '../navigation'
import { userManager } from '../session'
import { CustomPagingController, showMoreOptions } from '../ui'
import { deleteStory } from './deleteStory'
import { editStory, writeStory } from './editStory'
import { ownStoriesChanged } from './ownStoriesChanged'

const pageSize = 20

/** The stories that the user has published. */
export class OwnStories {
  readonly list: CustomPagingController<UserModel>

  constructor(gone: AbortSignal) {
    this.list = new CustomPagingController<UserModel>(
      async (offset = 0, signal) => {
        const answer = await ask(listOwnStories, { offset, limit: pageSize }, { signal })
        if (!answer.result) return answer
        const items = characters().receive(answer.data.map(storyIn))
        // A full page at offset 40 leads on to 60, while one of 7 items ends the list. If the
        // total is a multiple of 20, one more request comes back empty and ends it.
        return { items, next: items.length < pageSize ? null : offset + items.length }
      },
      gone,
      { id: bot => bot.userId },
    )
    // Views pass these methods on without their object, which `autoBind` allows.
    makeAutoObservable(this, {}, { autoBind: true })
    ownStoriesChanged.on(() => void this.list.refresh(), gone)
  }

  openDrafts() {
    void open('/editDraft', { from: 'mine_page' })
  }

  create() {
    void writeStory('mine_story_empty')
  }

  async onTapMore(story: UserModel) {
    await showMoreOptions({
      // Spreading `false` adds nothing, so the entry for sharing is missing where it isn't
      // possible.
      edit: () => editStory(story, 'mine_story'),
      ...(canShareBot(story) && { share: () => shareBot(story, 'mine_page') }),
      delete: () => deleteStory(story),
    })
  }
}

/** A story of the user as a character, whom one can open. */
const storyIn = ({ botId: userId, title, ...story }: StorySummary): Partial<UserModel> => ({
  ...{ ...story, userId, botId: userId, title, name: title, kind: storyKind, creator: userManager.user.userId },
})
