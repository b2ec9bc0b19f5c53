import {
  findSimilar,
  getPopular,
  getPopularDetails,
  getRanking,
  getTopSearches,
  listOwnCharacters,
  searchByTag,
  searchCharacters,
  searchCreators,
} from '../../src/contract'
import type { Parts } from '../parts'
import type { Api } from '../requests/Api'
import { fromOffset, pageOf } from '../requests/pages'
import type { Character } from './Characters'

const sortByLikes = 2
const sortByAge = 3
const shownAtOnce = 10

interface Offset {
  offset: number
  pageSize: number
}

/** Requests for searching and browsing characters. */
export function discoveryPaths(api: Api, { characters, creators, ties }: Parts) {
  api.own(findSimilar, ({ userId, input: { botId } }) => {
    const { botTagList } = characters.get(botId)
    const shared = (other: Character) => other.botTagList.filter(tag => botTagList.includes(tag)).length
    return characters.all
      .filter(characters.welcomeTo(userId))
      .filter(other => other.userId !== botId && shared(other) > 0)
      .sort((a, b) => shared(b) - shared(a))
      .slice(0, shownAtOnce)
      .map(characters.seenBy(userId))
  })

  api.own(searchByTag, ({ userId, input }) =>
    found(userId, characters.all, ({ botTagList }) => botTagList.includes(input.tag), input),
  )

  api.own(searchCharacters, ({ userId, input }) => {
    const { search, sortType, gender } = input
    const matches = matching(search).filter(character => gender === null || character.gender === gender)
    const sorted = sortType === sortByLikes ? mostLiked(matches) : sortType === sortByAge ? matches.reverse() : matches
    return { ...found(userId, sorted, () => true, input), allTagList: [...new Set(sorted.flatMap(c => c.botTagList))] }
  })

  api.own(searchCreators, ({ userId, input }) => {
    const { search } = input
    const ids = [...new Set(characters.all.map(character => character.creator))].filter(name => says(name, search))
    const { list, ...more } = fromOffset(ids, () => true, input)
    return {
      ...more,
      list: creators.seenBy(userId, list).map(user => ({
        user,
        bot: characters.madeBy(user.userId).map(characters.seenBy(userId)),
      })),
    }
  })

  api.own(getRanking, ({ userId }) => ({ list: mostLiked(characters.all).map(characters.seenBy(userId)) }))

  api.own(getTopSearches, () =>
    lists().map(({ tag, members }, i) => ({
      botId: members[0]?.userId,
      avatar: members[0]?.avatarUrl,
      content: tag,
      rank: i + 1,
    })),
  )

  api.own(getPopular, ({ userId, input }) => {
    const { list, hasMore } = pageOf(lists(), input)
    const seen = characters.seenBy(userId)
    const isWelcome = characters.welcomeTo(userId)
    return {
      list: list.map(({ tag, titleId, members }) => ({
        title: tag,
        titleId,
        tag,
        logName: tag,
        image: members[0]?.backgroundUrl,
        data: members.filter(isWelcome).slice(0, shownAtOnce).map(seen),
      })),
      hasMore,
      leaderboard: mostLiked(characters.all)
        .slice(0, 2)
        .flatMap(character => character.avatarUrl ?? []),
    }
  })

  api.own(getPopularDetails, ({ userId, input }) => {
    const members = lists().find(list => list.titleId === input.titleId)?.members ?? []
    return { list: pageOf(members.filter(characters.welcomeTo(userId)), input).list.map(characters.seenBy(userId)) }
  })

  api.own(listOwnCharacters, ({ userId, input }) => ({
    list: pageOf(characters.madeBy(userId), input).list.map(characters.seenBy(userId)),
  }))

  /** One list for each common tag. */
  const lists = () =>
    characters.commonTags.map((tag, i) => ({
      tag,
      titleId: i + 1,
      members: characters.all.filter(({ botTagList }) => botTagList.includes(tag)),
    }))

  function mostLiked(of: Character[]): Character[] {
    const likes = ties.counts('like')
    return of.toSorted((a, b) => (likes.get(b.userId) ?? 0) - (likes.get(a.userId) ?? 0))
  }

  function found(userId: string, all: Character[], isMeant: (character: Character) => boolean, input: Offset) {
    const isWelcome = characters.welcomeTo(userId)
    const { list, ...more } = fromOffset(all, character => isMeant(character) && isWelcome(character), input)
    return { ...more, list: list.map(characters.seenBy(userId)) }
  }

  /** Matches by name come first, then matches in the description. */
  function matching(search: string): Character[] {
    const named = characters.all.filter(({ name }) => says(name, search))
    const told = characters.all.filter(
      character =>
        !named.includes(character) &&
        says([character.creatorName, character.shortBio, character.longBio, ...character.botTagList].join(' '), search),
    )
    return [...named, ...told]
  }
}

const plain = (text: string) => text.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase()
const says = (text: string, search: string) => plain(text).includes(plain(search.trim()))
