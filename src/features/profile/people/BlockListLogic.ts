/*
 * Keeps the lists of blocked creators and blocked characters and unblocks entries from either.
 * Both lists hold `UserModel` entries, so one page can draw them and one path can handle them. An
 * unblock asks the user first, sends the request for the current tab, then removes the entry and
 * refreshes the shared block state. A character whose creator is blocked takes a detour through
 * unblocking the creator.
 */
import { makeAutoObservable } from 'mobx'
import { ask } from '../../../api'
import { blocked } from '../../../characters'
import { track } from '../../../common/track'
import { getBlockedCharacters, getBlockedCreators, unblockCharacter, unblockCreator } from '../../../contract'
import { t } from '../../../i18n'
import { creatorEventParams, UserModel } from '../../../models'
import { busy, CustomPagingController, confirm, toast } from '../../../ui'

declare module '../../../navigation' {
  interface Routes {
    '/blockList': undefined
  }
}

export type BlockListType = 'creator' | 'character'

/** The service's code for a character whose creator is blocked, too. */
const creatorIsBlocked = 2600
/**
 * A shorter page of creators ends the list: 50 entries lead to a request for page 2, 49 do not.
 */
const pageSize = 50

/** Whom the user has blocked. */
export class BlockListLogic {
  type: BlockListType = 'creator'
  readonly lists: Record<BlockListType, CustomPagingController<UserModel>>

  constructor(_: undefined, gone: AbortSignal) {
    const creators = new CustomPagingController<UserModel>(async (page = 1, signal) => {
      const answer = await ask(getBlockedCreators, { page, pageSize }, { signal })
      const { list } = answer.data
      return answer.result ? { items: list, next: list.length < pageSize ? null : page + 1 } : answer
    }, gone)
    // This request takes no page number, so its one answer is the whole list. Each character
    // becomes a `UserModel`, whose `userId` is later sent as `botId`.
    const characters = new CustomPagingController<UserModel>(async (_, signal) => {
      const answer = await ask(getBlockedCharacters, {}, { signal })
      return answer.result ? { items: answer.data.map(bot => UserModel.make(bot)), next: null } : answer
    }, gone)
    this.lists = { creator: creators, character: characters }
    makeAutoObservable(this, { lists: false }, { autoBind: true })
    track('BlockListShow')
  }

  show(type: BlockListType) {
    this.type = type
  }

  async unblock(who: UserModel) {
    const title = t('unblockQuestion', who.name)
    track('UnblockDialogShow', creatorEventParams(who, this.type))
    if (!(await confirm({ name: 'UnblockConfirm', title, confirm: t('unblock') }))) return
    if (this.type === 'creator') await this.#unblockCreator(who)
    else await this.#unblockCharacter(who)
  }

  /**
   * Returns the outcome, so that the character's unblocking goes on only after a success here.
   */
  async #unblockCreator(creator: UserModel): Promise<boolean> {
    const { result, errorMsg } = await busy(ask(unblockCreator, { creatorId: creator.userId }))
    this.#unblocked('creator', creator, result, errorMsg)
    return result
  }

  /** If their creator is blocked, too, both are unblocked after another question. */
  async #unblockCharacter(bot: UserModel): Promise<void> {
    const { result, errorCode, errorMsg, data } = await busy(ask(unblockCharacter, { botId: bot.userId }))
    // Other outcomes, and this code without a creator's id, are handled as a plain success or
    // failure.
    if (errorCode !== creatorIsBlocked || !data.user?.userId) return this.#unblocked('character', bot, result, errorMsg)
    const question = { title: t('unblockCreatorQuestion'), text: t('unblockCreatorFirst'), confirm: t('unblock') }
    track('UnblockDialogShow', creatorEventParams(bot, 'character'))
    // The creator has to go first, then the character is tried again. Should the service give the
    // same code once more, the user is asked again, so this does not repeat without a yes.
    if ((await confirm(question)) && (await this.#unblockCreator(UserModel.make(data.user))))
      await this.#unblockCharacter(bot)
  }

  #unblocked(type: BlockListType, who: UserModel, result: boolean, errorMsg: string) {
    if (!result) return toast.refused(errorMsg)
    track('UnblockSuccess', creatorEventParams(who, type))
    // Uses the type passed in, not the open tab, since a creator can be unblocked from the
    // characters tab.
    this.lists[type].change(people => people.filter(({ userId }) => userId !== who.userId))
    void blocked().refresh()
  }
}
