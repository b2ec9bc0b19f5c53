/*
 * Draws the results of one search: tabs for the type, a button for the filter sheet, a row of tags
 * for characters, and the list itself. Type and filter come from the logic, while keyword, tags
 * and lists come from the results, so a tap changes one of these two and the observer draws anew.
 * The list to show is asked for while drawing, and that is also what creates it the first time.
 */
import { observer } from 'mobx-react-lite'
import { tagName } from '../../../characters'
import { rich, t } from '../../../i18n'
import { CustomPagedListView, IconButton, Notice, ScrollArea, Tabs, WordChip } from '../../../ui'
import { CharacterRows } from '../CharacterRows'
import type { MatchSearchPageLogic } from './MatchSearchPageLogic'
import { SearchCreatorInfoCard } from './SearchCreatorInfoCard'
import type { SearchResults } from './SearchResults'
import { isFiltered, showSearchFilters } from './showSearchFilters'

interface Props {
  logic: MatchSearchPageLogic
  results: SearchResults
}

export const SearchResultView = observer(({ logic, results }: Props) => {
  const { resultType, filter } = logic
  const { keyword, isHybrid, tags, tag } = results
  // The line about similar results needs both the flag and at least one item. With the flag set
  // but an empty list it stays away, and the list is left to its empty notice.
  const isNear = isHybrid[resultType] && results.listOf(resultType, filter).items.length > 0
  const word = <span className="wrap-anywhere text-bright">{keyword}</span>
  // The hint about filters is for characters alone; for stories and creators the text is false,
  // even if another order is chosen.
  const empty = (
    <Notice
      icon="search-x"
      title={rich('noResultFor', word)}
      text={resultType === 'bot' && isFiltered(resultType, filter) && t('changeFiltersHint')}
      className="py-80"
    />
  )
  // The key of the scroll area holds whatever decides on the list, so another keyword, type,
  // filter or tag mounts a new area instead of keeping the old scroll position. The tags are
  // hidden while the characters are merely similar ones.
  return (
    <div
      aria-busy={logic.isSearching}
      className="flex h-full flex-col transition aria-busy:opacity-50 aria-busy:delay-300"
    >
      <header className="flex shrink-0 items-center px-16">
        <Tabs
          labels={{ story: t('stories'), bot: t('characters'), creator: t('creators') }}
          selected={resultType}
          onSelect={logic.select}
          className="flex-1"
        />
        {resultType !== 'creator' && (
          <IconButton
            name="list-filter"
            label={t('filters')}
            onClick={() => showSearchFilters(logic)}
            chosen={isFiltered(resultType, filter)}
            className="-mr-10"
          />
        )}
      </header>
      {resultType === 'bot' && !isHybrid.bot && tags.length > 0 && (
        <div className="flex shrink-0 gap-8 overflow-x-auto overscroll-x-contain px-16 py-6">
          <WordChip label={t('all')} chosen={tag === null} onClick={() => results.select(null)} />
          {tags.map(each => (
            <WordChip key={each} label={tagName(each)} chosen={each === tag} onClick={() => results.select(each)} />
          ))}
        </div>
      )}
      <div className="min-h-0 flex-1">
        <ScrollArea key={JSON.stringify([keyword, resultType, filter, tag])} className="px-16 pt-4 pb-24">
          {isNear && <p className="my-8 line-clamp-4 text-14 text-white/64">{rich('noResultMaybeSearch', word)}</p>}
          {resultType !== 'creator' ? (
            <CharacterRows
              list={results[resultType === 'story' ? 'stories' : 'bots'](filter)}
              place={logic.isTopic ? { from: 'trending_tag', tag_name: keyword } : { from: 'bot_card_search' }}
              keyword={keyword}
              onOpen={logic.remember}
              empty={empty}
              end={resultType === 'bot' ? undefined : null}
            />
          ) : (
            <CustomPagedListView
              list={results.creators}
              row={creator => <SearchCreatorInfoCard creator={creator} keyword={keyword} onOpen={logic.remember} />}
              empty={empty}
            />
          )}
        </ScrollArea>
      </div>
    </div>
  )
})
