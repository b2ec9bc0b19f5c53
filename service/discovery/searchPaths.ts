import { whileSame } from '../../src/common/whileSame'
import { SortType, searchByTag, searchCharacters, searchCreators, searchStories } from '../../src/contract'
import { type Character, tagsOf } from '../characters/Characters'
import { mostFirst } from '../characters/mostFirst'
import type { Parts } from '../parts'
import type { Api } from '../requests/Api'
import { fromOffset } from '../requests/pages'
import { isCalled, SearchIndex } from './SearchIndex'

/** Requests for searching characters and creators. */
export function searchPaths(api: Api, { storage, characters, creators, popularity }: Parts) {
  const everybody = () => characters.all
  const characterEntries = whileSame(everybody, all =>
    all.map(({ userId, name, botTagList, creatorName, career = '', shortBio = '', longBio = '', promptInfo }) => ({
      id: userId,
      name,
      tags: botTagList,
      texts: [creatorName, career, shortBio, longBio, promptInfo?.description ?? ''],
    })),
  )
  const creatorEntries = whileSame(everybody, all =>
    [...new Map(all.map(({ creator, creatorName }) => [creator, creatorName]))].map(([id, name]) => ({ id, name })),
  )
  const characterIndex = new SearchIndex(storage, 'characterWords', characterEntries)
  const storyEntries = whileSame(
    () => characters.stories,
    all =>
      all.map(({ userId, name, botTagList, creatorName, brief = '', overview = '', characters = [] }) => ({
        id: userId,
        name,
        tags: botTagList,
        texts: [creatorName, brief, overview, ...characters.map(({ name }) => name)],
      })),
  )
  const storyIndex = new SearchIndex(storage, 'storyWords', storyEntries)
  const creatorIndex = new SearchIndex(storage, 'creatorWords', creatorEntries)

  api.own(searchCharacters, ({ userId, input }) => {
    const { search, sortType, gender, tag } = input
    const nicknamed = [...characters.givenBy(userId, 'nickname')].filter(([, nickname]) => isCalled(nickname, search))
    const { ids, isExact } = characterIndex.find(search)
    const found = characters.named(userId, new Set([...nicknamed.map(([botId]) => botId), ...ids]))
    const isAllowed = characters.allowedTo(userId)
    const isMeant = (character: Character) => isAllowed(character) && (gender === null || character.gender === gender)
    const hasTag = ({ botTagList }: Character) => tag === null || botTagList.includes(tag)
    const { list, ...more } = fromOffset(
      sorted(found, sortType),
      character => isMeant(character) && hasTag(character),
      input,
    )
    const meant = found.filter(isMeant)
    return {
      ...more,
      list: list.map(characters.seenBy(userId)),
      isHybrid: !isExact && !nicknamed.length,
      allTagList: tagsOf(meant)
        .filter(({ count }) => count < meant.length)
        .map(({ tag }) => tag),
    }
  })

  api.own(searchStories, ({ userId, input }) => {
    const { ids, isExact } = storyIndex.find(input.search)
    const found = sorted(characters.named(userId, ids), input.sortType)
    const { list, hasNewBot, nextOffset } = fromOffset(found, characters.allowedTo(userId), input)
    return { list: list.map(characters.seenBy(userId)), hasMore: hasNewBot, nextOffset, isHybrid: !isExact }
  })

  api.own(searchCreators, ({ userId, input }) => {
    const { ids, isExact } = creatorIndex.find(input.search)
    const { list, ...more } = fromOffset(ids, () => true, input)
    return {
      ...more,
      isHybrid: !isExact,
      list: creators.seenBy(userId, list).map(user => ({
        user,
        bot: characters.madeBy(user.userId).filter(characters.allowedTo(userId)).map(characters.seenBy(userId)),
      })),
    }
  })

  api.own(searchByTag, ({ userId, input }) => {
    const { list, ...more } = fromOffset(
      mostFirst(characters.withTag(input.tag), popularity.overall()),
      characters.welcomeTo(userId),
      input,
    )
    return { ...more, list: list.map(characters.seenBy(userId)) }
  })

  function sorted(found: Character[], sortType: number): Character[] {
    switch (sortType) {
      case SortType.messages:
        return mostFirst(found, popularity.messages())
      case SortType.liked:
        return mostFirst(found, popularity.likes())
      case SortType.newest:
        return mostFirst(found, ({ createTime = 0 }) => createTime)
      default:
        return found
    }
  }
}
