/*
 * Holds what one keyword finds, as paged lists which are created on demand and then kept. The view
 * asks for a list by type and filter, the list's controller calls the matching loader for each
 * page, and the loader reports through learned whether the results are inexact and which tags
 * exist. The selected tag is shared state: it goes into the request for characters and into the
 * key of their list. Aborting either the caller's signal or the one behind end reaches the
 * controllers through a single combined signal.
 */
import { makeAutoObservable, observableRef } from 'mobx'
import { ask, type NetResultData } from '../../../api'
import { characters } from '../../../characters'
import { track } from '../../../common/track'
import { SortType, searchCharacters, searchCreators, searchStories } from '../../../contract'
import { Gender, nameOf, ShowMeType, type SimpleUserInfo, type UserModel } from '../../../models'
import { CustomPagingController, type PageOf } from '../../../ui'
import { nextIfAny, pageIn } from '../characterPages'

export type SearchResultType = 'story' | 'bot' | 'creator'

/** Which characters are shown, and in which order. */
export interface Filter {
  sortType: SortType
  showMeType: ShowMeType
}

export interface FoundCreator {
  user: SimpleUserInfo
  bots: UserModel[]
}

/**
 * Null stands for no wish about gender and is sent like that, as part of the request.
 */
const genders = {
  [ShowMeType.Everyone]: null,
  [ShowMeType.Women]: Gender.female,
  [ShowMeType.Men]: Gender.male,
  [ShowMeType.NonBinary]: Gender.unknown,
}

/**
 * What tells one list of characters from another. The same object serves as key and as part of the
 * request, so a new field here separates the lists and reaches the server at once.
 */
interface Wish {
  sortType: SortType
  gender: Gender | null
  tag: string | null
}

const pageSize = 10

/** The stories, characters and creators found for a keyword. Every filter has a list of its own, which loads when it is shown. */
export class SearchResults {
  readonly keyword: string
  readonly creators: CustomPagingController<FoundCreator>
  /** The tags to filter by. */
  tags: readonly string[] = []
  /** The selected one, if any. */
  tag: string | null = null
  /** Nobody fits exactly, so similar ones are shown. */
  isHybrid: Record<SearchResultType, boolean> = { story: false, bot: false, creator: false }
  readonly #bots = new Map<string, CustomPagingController<UserModel>>()
  /**
   * The sort type is enough as a key, because neither the gender nor the tag is sent when
   * searching for stories.
   */
  readonly #stories = new Map<SortType, CustomPagingController<UserModel>>()
  readonly #end = new AbortController()
  readonly #gone: AbortSignal

  constructor(keyword: string, gone: AbortSignal) {
    this.keyword = keyword
    // Aborts as soon as one of the two does, so lists stop when the owner goes away as well as
    // when newer results replace these.
    this.#gone = AbortSignal.any([gone, this.#end.signal])
    this.creators = new CustomPagingController((offset, signal) => this.#loadCreators(offset, signal), this.#gone, {
      id: ({ user }) => user.userId,
    })
    // Tags are compared by reference, so they have to be replaced and not changed in place. The
    // creators' controller is left out and keeps its own state.
    makeAutoObservable(this, { tags: observableRef, creators: false })
  }

  /** Stops loading, as there are newer results. */
  end() {
    this.#end.abort()
  }

  listOf(
    type: SearchResultType,
    filter: Filter,
  ): CustomPagingController<FoundCreator> | CustomPagingController<UserModel> {
    return type === 'creator' ? this.creators : type === 'story' ? this.stories(filter) : this.bots(filter)
  }

  bots({ sortType, showMeType }: Filter): CustomPagingController<UserModel> {
    // The fields are written in a fixed order, so equal wishes give equal strings and find the
    // same list. Selecting a tag gives another string and so another list, and going back to the
    // former tag finds the former list with its pages.
    const wish = { sortType, gender: genders[showMeType], tag: this.tag }
    const key = JSON.stringify(wish)
    let list = this.#bots.get(key)
    if (!list) {
      list = new CustomPagingController((offset, signal) => this.#loadBots(wish, offset, signal), this.#gone, {
        id: bot => bot.userId,
      })
      this.#bots.set(key, list)
    }
    return list
  }

  stories({ sortType }: Filter): CustomPagingController<UserModel> {
    let list = this.#stories.get(sortType)
    if (!list) {
      list = new CustomPagingController((offset, signal) => this.#loadStories(sortType, offset, signal), this.#gone, {
        id: bot => bot.userId,
      })
      this.#stories.set(sortType, list)
    }
    return list
  }

  select(tag: string | null) {
    this.tag = tag
  }

  /**
   * Stories and creators pass no tags, which keeps the present ones. For example, if "a" is
   * selected and an answer brings "b" and "c", the tags become "a", "b", "c", so the user can
   * still see the choice. With nothing selected they become just "b" and "c".
   */
  learned(type: SearchResultType, isHybrid: boolean, tags = this.tags) {
    this.isHybrid = { ...this.isHybrid, [type]: isHybrid }
    // With another filter, the selected tag may not be among them.
    this.tags = this.tag === null || tags.includes(this.tag) ? tags : [this.tag, ...tags]
  }

  /**
   * Without an offset, the first page is asked for with -1, whereas stories and creators begin at
   * 0. The event gets the same number as its page.
   */
  async #loadBots(wish: Wish, offset = -1, signal: AbortSignal) {
    const answer = await ask(searchCharacters, { search: this.keyword, offset, pageSize, ...wish }, { signal })
    const page = pageIn(answer, nextIfAny)
    // An answer without items goes back to the controller as it is, and changes neither flag nor
    // tags.
    if ('items' in page) {
      const { isHybrid, allTagList } = answer.data
      this.learned('bot', isHybrid, allTagList)
      track('SearchResultShow', {
        type: nameOf(SortType, wish.sortType),
        result_count: page.items.length,
        page: offset,
        isHybrid,
      })
    }
    return page
  }

  async #loadStories(sortType: SortType, offset = 0, signal: AbortSignal) {
    const answer = await ask(searchStories, { search: this.keyword, offset, pageSize, sortType }, { signal })
    const { list, hasMore: hasNewBot, nextOffset, isHybrid } = answer.data
    // Stories name their flag hasMore, while pageIn is given hasNewBot, so the data is wrapped
    // again under that name.
    const page = pageIn({ ...answer, data: { list, hasNewBot, nextOffset } }, nextIfAny)
    if ('items' in page) this.learned('story', isHybrid)
    return page
  }

  /**
   * The next offset counts only together with hasNewBot: if that is true and nextOffset is 10,
   * next is 10, and if it is false, next is null whatever nextOffset says.
   */
  async #loadCreators(offset = 0, signal: AbortSignal): Promise<PageOf<FoundCreator, number> | NetResultData> {
    const answer = await ask(searchCreators, { search: this.keyword, offset, pageSize }, { signal })
    if (!answer.result) return answer
    const { list, hasNewBot, nextOffset, isHybrid } = answer.data
    this.learned('creator', isHybrid)
    return {
      items: list.map(({ user, bot }) => ({ user, bots: characters().receive(bot) })),
      next: hasNewBot ? nextOffset : null,
    }
  }
}
