/*
 * Serves the feeds of characters and stories, each with its own order. Most go through `page`,
 * which filters by what the user is welcome to, by gender and by tags, and then cuts out the part
 * that was asked for. Similar characters and stories have filters of their own. Characters are
 * turned into what this user sees at the very end, after choosing and sorting.
 */
import {
  findSimilar,
  listAllCharacters,
  listCharacters,
  listStories,
  listTags,
  recommend,
  swipeCharacters,
  usesRecommendations,
} from '../../src/contract'
import { Gender, ShowMeType } from '../../src/models'
import type { Character } from '../characters/Characters'
import type { Parts } from '../parts'
import type { Api } from '../requests/Api'
import { fromOffset } from '../requests/pages'

/**
 * What a feed is asked for. Without a `showMeType`, the one in the user's account applies; without
 * tags, none are required.
 */
interface Wish {
  offset: number
  pageSize: number
  showMeType: number | null
  tagList?: string[]
}

const shownAtOnce = 10

/**
 * Everyone has no entry here, so the lookup gives undefined, which `page` takes as no filter by
 * gender.
 */
const genders: Record<number, Gender> = {
  [ShowMeType.Women]: Gender.female,
  [ShowMeType.Men]: Gender.male,
  [ShowMeType.NonBinary]: Gender.unknown,
}

/** The feeds in which people discover characters. */
export function feedPaths(api: Api, { accounts, characters, settings }: Parts) {
  api.own(usesRecommendations, () => ({ useRecommend: true }))

  api.own(listTags, () => ({ list: characters.commonTags, showIndex: 0 }))

  api.own(recommend, ({ userId, input }) => {
    const interests = accounts.get(userId).interests ?? []
    const shared = ({ botTagList }: Character) => interests.filter(interest => botTagList.includes(interest)).length
    // Sorted into a new list, so the shared one keeps its order for other users. Characters with
    // equally many shared interests stay in the order they had.
    const best = characters.best.toSorted((a, b) => shared(b) - shared(a))
    // The rest is taken by position. Nobody is repeated or left out as long as `all` begins with
    // the same characters as `best`, in whatever order.
    const found = page(userId, [...best, ...characters.all.slice(best.length)], input)
    // An offset of -1 tells that there is nothing more to load.
    return { ...found, nextOffset: found.hasNewBot ? found.nextOffset : -1 }
  })

  api.own(listCharacters, ({ userId, input }) => page(userId, characters.all, input))

  if (settings.testControls) api.own(listAllCharacters, ({ userId }) => characters.all.map(characters.seenBy(userId)))

  api.own(listStories, ({ userId, input: { rolePlayCursor, pageSize } }) => {
    const all = characters.stories
    // Stories use the same paging as the other feeds, under different names for the cursor and the
    // list.
    const found = fromOffset(all, characters.welcomeTo(userId), { offset: rolePlayCursor, pageSize })
    return {
      rolePlayList: found.list.map(characters.seenBy(userId)),
      nextRolePlayCursor: found.nextOffset,
      hasMore: found.hasNewBot,
    }
  })

  // Starts in the middle, so that it shows other characters than the remaining feeds.
  api.own(swipeCharacters, ({ userId, input }) => {
    // With five characters the middle is 2, so the order is 2, 3, 4, 0, 1. Nobody is lost, and an
    // empty list stays empty.
    const middle = Math.floor(characters.all.length / 2)
    return page(userId, [...characters.all.slice(middle), ...characters.all.slice(0, middle)], input)
  })

  api.own(findSimilar, ({ userId, input: { botId } }) => {
    const { botTagList } = characters.open(userId, botId)
    // The number of tags in common. Those with none are left out, as is the character itself. The
    // sort works in place, but on the filtered copy, so `all` isn't disturbed.
    const shared = (other: Character) => other.botTagList.filter(tag => botTagList.includes(tag)).length
    return characters.all
      .filter(characters.welcomeTo(userId))
      .filter(other => other.userId !== botId && shared(other) > 0)
      .sort((a, b) => shared(b) - shared(a))
      .slice(0, shownAtOnce)
      .map(characters.seenBy(userId))
  })

  function page(userId: string, all: Character[], wish: Wish) {
    const { showMeType, tagList = [] } = wish
    // The wish comes first, then the account's setting, then Everyone. `??` passes over null and
    // undefined only.
    const gender = genders[showMeType ?? accounts.get(userId).showMeType ?? ShowMeType.Everyone]
    const isWelcome = characters.welcomeTo(userId)
    const found = fromOffset(
      all,
      character =>
        isWelcome(character) &&
        (gender === undefined || character.gender === gender) &&
        tagList.every(tag => character.botTagList.includes(tag)),
      wish,
    )
    return { ...found, list: found.list.map(characters.seenBy(userId)) }
  }
}
