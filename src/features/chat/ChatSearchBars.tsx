import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { t } from '../../i18n'
import { IconButton, SearchField } from '../../ui'
import type { ChatController } from './ChatController'

interface Props {
  logic: ChatController
}

/** Replaces the chat's top bar. */
export const ChatSearchBar = observer(({ logic: { search } }: Props) => (
  <header className="flex h-44 shrink-0 items-center pl-16">
    <SearchField
      value={search.keyword}
      onChange={search.change}
      label={t('searchChat')}
      autoFocus
      className="min-w-0 flex-1 backdrop-blur-md"
    />
    <button type="button" onClick={search.cancel} className="h-44 px-16 text-14 text-shadow-photo">
      {t('cancel')}
    </button>
  </header>
))

/** Replaces the input: the number of matches, and buttons to step through them. */
export const ChatSearchResult = observer(({ logic: { search, list } }: Props) => {
  const { found, index, keyword } = search
  useMarks(keyword.trim(), list.rows)
  return (
    <footer className="shrink-0 px-16 pt-10 pb-[max(env(safe-area-inset-bottom),0.75rem)]">
      <div role="status" className="flex h-48 items-center rounded-full bg-theirs pl-20 text-14 font-medium">
        <span className="flex-1">
          {found && (found.length > 0 ? `${index + 1}/${found.length}` : t('noResultsFound'))}
        </span>
        <IconButton name="arrow-up" label={t('older')} onClick={search.older} disabled={!search.hasOlder} />
        <IconButton name="arrow-down" label={t('newer')} onClick={search.newer} disabled={!search.hasNewer} />
      </div>
    </footer>
  )
})

/** Highlights a word in the visible messages without changing their elements. */
function useMarks(keyword: string, rows: unknown) {
  useEffect(() => {
    // Older browsers don't support it.
    if (!keyword || !('highlights' in CSS)) return
    const marks = new Highlight()
    CSS.highlights.set('found', marks)
    const word = keyword.toLowerCase()
    for (const message of document.querySelectorAll('[data-message] article')) {
      const texts = document.createTreeWalker(message, NodeFilter.SHOW_TEXT)
      for (let node = texts.nextNode(); node; node = texts.nextNode()) {
        const text = node.textContent!.toLowerCase()
        for (let at = text.indexOf(word); at >= 0; at = text.indexOf(word, at + word.length)) {
          const range = new Range()
          range.setStart(node, at)
          range.setEnd(node, at + word.length)
          marks.add(range)
        }
      }
    }
    return () => void CSS.highlights.delete('found')
  }, [keyword, rows])
}
