/*
 * Shows what is popular: lists of characters, rankings and the tags to search for. Everything is
 * worked out anew for each request from a score, either overall or since Monday. Lists and tags
 * are put in order by what everybody does, and characters that the user isn't welcome to are taken
 * out afterwards. As long as too little has happened, lists and topics are still shown, but not
 * called popular.
 */
import { getPopular, getPopularDetails, getRanking, getTopSearches } from '../../src/contract'
import type { Character } from '../characters/Characters'
import { mostFirst, type Score } from '../characters/mostFirst'
import type { Parts } from '../parts'
import type { Api } from '../requests/Api'
import { pageOf } from '../requests/pages'

/** The number of characters or tags that must have been liked or written to before any are called popular. */
const fewestPopular = 5

const charactersInSight = 10
const mostTopics = 10
const mostRanked = 50

/** Requests for what is popular. */
export function popularPaths(api: Api, { characters, popularity }: Parts) {
  api.own(getPopular, ({ userId, input }) => {
    const { list, hasMore } = pageOf(lists(), input)
    const seen = characters.seenBy(userId)
    const isWelcome = characters.welcomeTo(userId)
    return {
      list: list.map(({ members, ...names }) => {
        // Filtered before the cut, so that others move up in place of those left out. The image is
        // the background of the first one shown, and is undefined if nobody is left.
        const data = members.filter(isWelcome).slice(0, charactersInSight).map(seen)
        return { ...names, data, image: data[0]?.backgroundUrl }
      }),
      hasMore,
      leaderboard: ranking(popularity.overall())
        .filter(isWelcome)
        .slice(0, 2)
        .flatMap(({ avatarUrl }) => avatarUrl ?? []),
    }
  })

  api.own(getPopularDetails, ({ userId, input }) => {
    // An id that belongs to no list gives an empty page, not an error.
    const members = lists().find(list => list.titleId === input.titleId)?.members ?? []
    return { list: pageOf(members.filter(characters.welcomeTo(userId)), input).list.map(characters.seenBy(userId)) }
  })

  api.own(getRanking, ({ userId, input }) => ({
    list: ranking(input.rankType === 'weekly' ? popularity.thisWeek() : popularity.overall())
      .filter(characters.welcomeTo(userId))
      .slice(0, mostRanked)
      .map(characters.seenBy(userId)),
  }))

  api.own(getTopSearches, ({ userId }) => {
    const week = popularity.thisWeek()
    // Whether a tag is discussed depends on all its members, including those this user doesn't get
    // to see. Ranks are thus the same for everybody.
    const topics = tagLists(week).map(({ title, members }) => ({
      title,
      members: members.filter(characters.welcomeTo(userId)),
      isDiscussed: members.some(member => week(member) > 0),
    }))
    const discussed = topics.filter(({ isDiscussed }) => isDiscussed)
    // With four discussed tags, the topics are drawn from all tags and have rank 0. With five,
    // only the discussed ones are shown, ranked from 1.
    const isKnown = discussed.length >= fewestPopular
    const shown = new Set<Character>()
    return {
      list: (isKnown ? discussed : topics).slice(0, mostTopics).map(({ title, members }, i) => {
        // Characters have several tags, but each face appears once.
        const first = members.find(member => !shown.has(member)) ?? members[0]
        // If every member already stands for an earlier topic, the first one is used again. A
        // topic without members for this user keeps its title, but has no face.
        if (first) shown.add(first)
        return { botId: first?.userId, avatar: first?.avatarUrl, content: title, rank: isKnown ? i + 1 : 0 }
      }),
    }
  })

  /** Everybody, the stories, then a list for each common tag. */
  function lists() {
    const score = popularity.overall()
    // Counts the characters with a score above 0, whether or not this user is welcome to them.
    const name = ranking(score).length < fewestPopular ? 'new' : 'popular'
    const everybody = { titleId: 0, title: name, logName: name, members: mostFirst(characters.all, score) }
    const stories = { titleId: -1, title: 'stories', logName: 'stories', members: mostFirst(characters.stories, score) }
    return [everybody, stories, ...tagLists(score)]
  }

  // Ids are given before sorting, so they follow a tag's place among the common tags and not its
  // popularity. The third common tag has id 3 even when it comes first, and the details can be
  // found by it after the order has changed. Ids 0 and -1 belong to everybody and the stories.
  const tagLists = (score: Score) =>
    characters.commonTags
      .map((tag, i) => ({
        titleId: i + 1,
        title: tag,
        logName: tag,
        tag,
        members: mostFirst(characters.withTag(tag), score),
      }))
      .sort((a, b) => sum(b.members, score) - sum(a.members, score))

  // Unlike the lists, a ranking leaves out whoever has a score of 0, so it is empty until
  // something happens.
  const ranking = (score: Score) =>
    mostFirst(
      characters.all.filter(character => score(character) > 0),
      score,
    )
}

/**
 * A tag weighs as much as its members together, so many characters with small scores can outdo a
 * single favourite. Without members it is 0.
 */
const sum = (members: Character[], score: Score) => members.reduce((total, member) => total + score(member), 0)
