import { changed, code, flag, list, type RecordOf, record, text, whole } from '../common/record'
import { NovelListItemModel } from '../models'
import { cursor } from './pages'
import { get, post } from './request'

/** Whether the leading role is a woman or a man. */
export const NovelLeadFilter = { all: 'all', male: 'male', female: 'female' } as const
export type NovelLeadFilter = keyof typeof NovelLeadFilter

const NovelTabItemModel = record({ code: text(), name: text() })
export const NovelTabList = record({
  list: changed(list(NovelTabItemModel), tabs =>
    tabs.filter(
      ({ code, name }, i) => code.trim() && name.trim() && tabs.findIndex(other => other.code === code) === i,
    ),
  ),
  defaultTab: text('for_you'),
})
export type NovelTabList = RecordOf<typeof NovelTabList>
export const getNovelTabs = get('/novel/v1/tab/list', {}, NovelTabList)

export const NovelBannerItemModel = record({
  novelId: text(),
  botId: text(),
  name: text(),
  hook: text(),
  backgroundUrl: text(),
  backgroundThumbnailUrl: text(),
})
export type NovelBannerItemModel = RecordOf<typeof NovelBannerItemModel>
/** Those that the home page shows first. */
export const getNovelBanners = get(
  '/novel/v1/banner/list',
  {},
  record({ list: changed(list(NovelBannerItemModel), onceEach) }),
)

export const NovelPage = record({
  list: changed(list(NovelListItemModel), onceEach),
  nextCursor: whole(),
  hasMore: flag(),
})
export const listNovels = post(
  '/novel/v1/list',
  { ...cursor, tab: text(), lead_filter: code(NovelLeadFilter, NovelLeadFilter.all) },
  NovelPage,
)

/** Whom the reader plays in a novel. An empty persona is the novel's own role. */
export const applyNovelPersona = post(
  '/novel/persona/apply',
  { botId: text(), personaId: text() },
  record({ botId: text(), novelPersonaId: text() }),
)

/** The first of each, without those that can't be opened. */
function onceEach<N extends { novelId: string; botId: string }>(novels: N[]): N[] {
  const known = new Map(novels.toReversed().map(novel => [novel.novelId, novel]))
  return novels.filter(novel => novel.novelId && novel.botId && known.get(novel.novelId) === novel)
}
