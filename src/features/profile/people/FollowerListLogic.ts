/*
 * Keeps two paged lists, the people the user follows and the user's followers, and the tab that is
 * open. Both load through `load`, which walks the service's cursor. Follow changes and blocks made
 * elsewhere are applied to both lists until `gone` ends the subscriptions.
 */
import { makeAutoObservable } from 'mobx'
import { ask, type NetResultData } from '../../../api'
import { creatorBlocked } from '../../../characters'
import { getFollowed, getFollowers } from '../../../contract'
import type { SimpleUserInfo } from '../../../models'
import { CustomPagingController, type PageOf } from '../../../ui'
import { followChanged } from './follows'

export type FollowerListType = 'following' | 'followers'

interface FollowerListArgs {
  type: FollowerListType
}
declare module '../../../navigation' {
  interface Routes {
    '/followerList': FollowerListArgs
  }
}

/** Whom the user follows, and who follows them. */
export class FollowerListLogic {
  type: FollowerListType
  readonly lists: Record<FollowerListType, CustomPagingController<SimpleUserInfo>>

  constructor({ type }: FollowerListArgs, gone: AbortSignal) {
    this.type = type
    const list = (request: typeof getFollowed) =>
      new CustomPagingController((cursor, signal) => load(request, cursor, signal), gone, { id: who => who.userId })
    this.lists = { following: list(getFollowed), followers: list(getFollowers) }
    makeAutoObservable(this, { lists: false }, { autoBind: true })
    followChanged.on(({ userId, followed }) => {
      // Someone no longer followed stays in the list with a changed button, and can be followed
      // again from there.
      this.change(people => people.map(who => (who.userId === userId ? { ...who, followed } : who)))
    }, gone)
    // A blocked creator, by contrast, leaves both lists.
    creatorBlocked.on(id => this.change(people => people.filter(({ userId }) => userId !== id)), gone)
  }

  /**
   * Edits both lists, as the same person can be in each.
   */
  change(edit: (people: readonly SimpleUserInfo[]) => readonly SimpleUserInfo[]) {
    for (const list of Object.values(this.lists)) list.change(edit)
  }

  show(type: FollowerListType) {
    this.type = type
  }
}

async function load(
  request: typeof getFollowed,
  cursor = 0,
  signal: AbortSignal,
): Promise<PageOf<SimpleUserInfo, number> | NetResultData> {
  const answer = await ask(request, { cursor, pageSize: 20 }, { signal })
  if (!answer.result) return answer
  // A cursor of 40 asks for more from 40; a missing one, 0 or -1 gives null and ends the list.
  const { list, nextCursor } = answer.data
  // Some services end a list with -1.
  return { items: list, next: nextCursor && nextCursor > 0 ? nextCursor : null }
}
