/*
 * Offers something to tap before anything is typed: former keywords as chips and topics as rows.
 * Each part observes its own list in the logic and vanishes while that is empty. A chip calls
 * `searchFor` and a topic `searchTopic`, which also marks the text as a topic. The results take
 * the place of this view when they arrive.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { tagName } from '../../../characters'
import { t } from '../../../i18n'
import { Picture } from '../../../media'
import { IconButton, ScrollArea, WordChip } from '../../../ui'
import { rankColours } from '../popular/rankColours'
import type { MatchSearchPageLogic } from './MatchSearchPageLogic'

type Props = { logic: MatchSearchPageLogic }

/** Suggestions while the search field is empty: former searches, and what people talk about. */
export const SearchInputView = ({ logic }: Props) => (
  <ScrollArea className="px-16 pb-24">
    <History logic={logic} />
    <SearchTrendingTags logic={logic} />
  </ScrollArea>
)

/** The others appear on request. */
const firstShown = 8

const History = observer(({ logic }: Props) => {
  // Lasts as long as the view is mounted, so the short form is back the next time. Of 11 keywords,
  // 8 show beside a "more" chip, and then all 11; with exactly 8 there is no such chip.
  const [isWhole, setWhole] = useState(false)
  const { history } = logic
  // Has to stay below `useState`: the history can be deleted while this is mounted, and React
  // needs the same hooks in each render.
  if (!history.length) return null
  return (
    <section className="pb-16">
      <header className="flex h-44 items-center">
        <h2 className="flex-1 text-14 font-medium text-white/64">{t('searchHistory')}</h2>
        <IconButton name="trash-2" size={20} label={t('delete')} onClick={logic.forgetHistory} className="-mr-12" />
      </header>
      <div className="flex flex-wrap gap-8">
        {history.slice(0, isWhole ? undefined : firstShown).map(keyword => (
          <WordChip key={keyword} label={keyword} onClick={() => logic.searchFor(keyword)} />
        ))}
        {!isWhole && history.length > firstShown && <WordChip label={t('more')} onClick={() => setWhole(true)} />}
      </div>
    </section>
  )
})

const SearchTrendingTags = observer(({ logic }: Props) => {
  const { topics } = logic
  if (!topics.length) return null
  // The first topic decides for the whole list. With a rank above 0, the rows show their numbers,
  // and 1 to 3 have colours of their own; with 0, the heading changes and the numbers are left
  // out. The check above guarantees that there is a first topic.
  const isRanked = topics[0]!.rank > 0
  return (
    <section>
      <h2 className="flex h-44 items-center text-14 font-medium text-white/64">
        {t(isRanked ? 'trendingTags' : 'tags')}
      </h2>
      {topics.map(topic => (
        <button
          key={topic.content}
          type="button"
          onClick={() => logic.searchTopic(topic)}
          className="flex h-56 w-full items-center gap-12 text-left text-16 transition active:scale-96"
        >
          {isRanked && <b className={`w-20 text-center ${rankColours[topic.rank] ?? 'text-white/50'}`}>{topic.rank}</b>}
          <span className="relative size-40 shrink-0 overflow-hidden rounded-12 bg-white/5">
            <Picture src={topic.avatar} />
          </span>
          <span className="truncate">#{tagName(topic.content)}</span>
        </button>
      ))}
    </section>
  )
})
