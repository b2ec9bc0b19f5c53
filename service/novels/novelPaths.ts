import { applyNovelPersona, getNovelBanners, getNovelTabs, listNovels } from '../../src/contract'
import { en } from '../../src/i18n/en'
import type { NovelDetailModel } from '../../src/models'
import type { Parts } from '../parts'
import type { Api } from '../requests/Api'
import { Refusal, Refused } from '../requests/envelope'
import { bookOf, detailsOf, library, summaryOf } from './library'

const forYou = 'for_you'
/** The kinds by which people look for novels. */
const kinds = ['Love', 'Crime', 'Eerie', 'Adventure', 'Comedy', 'Quiet evening']
const featured = 4

type Sources = Pick<Parts, 'personas' | 'favors' | 'messages'>

/** A novel as its reader sees it. */
export function novelFor({ personas, favors, messages }: Sources, userId: string, botId: string) {
  const book = bookOf(botId)
  if (!book) return null
  const info: Partial<NovelDetailModel> = {
    ...summaryOf(book, messages.counts().get(botId)),
    ...detailsOf(book),
    ...favors.of(userId)(botId),
    novelPersonaId: personas.chosenBy(userId)(botId),
  }
  return info
}

/** Requests for finding novels, and for whom one plays in them. */
export function novelPaths(api: Api, parts: Parts) {
  const { messages, personas } = parts
  api.own(getNovelTabs, () => ({
    list: [{ code: forYou, name: 'For You' }, ...kinds.map(name => ({ code: name.toLowerCase(), name }))],
    defaultTab: forYou,
  }))

  api.own(getNovelBanners, () => ({
    list: library()
      .slice(0, featured)
      .map(book => {
        const { title: name, ...summary } = summaryOf(book)
        return { name, ...summary }
      }),
  }))

  api.own(listNovels, ({ input: { cursor, pageSize, tab, lead_filter: lead } }) => {
    const reads = messages.counts()
    const found = library().filter(
      ({ novel }) =>
        (tab === forYou || novel.tabs.some(kind => kind.toLowerCase() === tab)) &&
        (lead === 'all' || novel.lead === lead),
    )
    const end = cursor + pageSize
    const list = found.slice(cursor, end).map(book => summaryOf(book, reads.get(book.botId)))
    return { list, nextCursor: end < found.length ? end : 0, hasMore: end < found.length }
  })

  api.own(applyNovelPersona, ({ userId, input: { botId, personaId } }) => {
    if (!bookOf(botId)) throw new Refusal(Refused.notFound, en.noLongerThere)
    personas.choose(userId, botId, personaId)
    return { botId, novelPersonaId: personaId }
  })
}
