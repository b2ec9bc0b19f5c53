/*
 * Two bars that stand in for the chat's own while its messages are searched, both driven by the
 * controller's search object: one edits or cancels the keyword, the other shows the position and
 * steps to older or newer matches. The second also paints the matches through the CSS Custom
 * Highlight API, so marks last only as long as it is mounted. The marks are ranges registered in
 * the document's highlight registry.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { escaped } from '../../common/escaped'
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
      onClear={search.onClearSearch}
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
  // The rows are passed only to run the effect again when the list changes; useMarks never reads
  // them. Without a current match the id is undefined, and every mark counts as found.
  useMarks(keyword.trim(), found?.[index]?.client_msg_id, list.rows)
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

/** Highlights a word in the visible messages without changing their elements, most clearly in the current one. */
function useMarks(keyword: string, current: string | undefined, rows: unknown) {
  useEffect(() => {
    // Older browsers don't support it.
    if (!keyword || !('highlights' in CSS)) return
    const found = new Highlight()
    const here = new Highlight()
    CSS.highlights.set('found', found).set('current', here)
    // matchAll throws without the g flag.
    const word = new RegExp(escaped(keyword), 'giu')
    for (const message of document.querySelectorAll<HTMLElement>('[data-message]')) {
      const marks = message.dataset.message === current ? here : found
      for (const bubble of message.querySelectorAll('article')) {
        const texts = document.createTreeWalker(bubble, NodeFilter.SHOW_TEXT)
        for (let node = texts.nextNode(); node; node = texts.nextNode()) {
          // The index counts UTF-16 units within this one text node, as range offsets do: "hi" in
          // "oh hi" gives 3 to 5.
          for (const match of node.textContent!.matchAll(word)) {
            const range = new Range()
            range.setStart(node, match.index)
            range.setEnd(node, match.index + match[0].length)
            marks.add(range)
          }
        }
      }
    }
    // Runs before each new pass too, so ranges of a former keyword don't stay painted.
    return () => {
      CSS.highlights.delete('found')
      CSS.highlights.delete('current')
    }
  }, [keyword, current, rows])
}
