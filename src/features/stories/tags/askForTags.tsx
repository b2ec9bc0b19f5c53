/*
 * Opens a sheet in which tags are searched, added and removed. `TagSearch` turns typing into a
 * search after a short pause, `FoundTags` loads the tags page by page and filters them here, and
 * `TagRow` switches a single one. Every choice goes directly into the form's draft, so closing the
 * sheet needs no confirmation step and the chosen tags above the list stay in step with the rows.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useMemo, useState } from 'react'
import { ask } from '../../../api'
import { tagName } from '../../../characters'
import { type StoryTag, searchStoryTags, storyLimits } from '../../../contract'
import { t } from '../../../i18n'
import {
  CustomPagedListView,
  CustomPagingController,
  Icon,
  ScrollArea,
  SearchField,
  Sheet,
  showAppBottomSheet,
  toast,
} from '../../../ui'
import type { StoryForm } from '../StoryForm'
import { ChosenTags } from './ChosenTags'

const pageSize = 100
/** In milliseconds. A search begins when the user stops typing for so long. */
const pauseInTyping = 200

/** Lets the user choose tags for a story. Each choice counts at once. */
export const askForTags = (form: StoryForm) =>
  showAppBottomSheet('StoryTagPicker', close => (
    <Sheet title={t('storyTags')} close={close}>
      <TagSearch form={form} />
    </Sheet>
  ))

const TagSearch = observer(({ form }: { form: StoryForm }) => {
  const [text, setText] = useState('')
  // Trails behind `text`, which follows each key. Only this one reaches the list.
  const [search, setSearch] = useState('')
  useEffect(() => {
    const pause = setTimeout(() => setSearch(text.trim()), pauseInTyping)
    // Each key cancels the pause before it. Typing three letters 100 ms apart therefore starts one
    // search, 200 ms after the last. The cleanup also runs when the sheet closes, so no timer
    // outlives it.
    return () => clearTimeout(pause)
  }, [text])
  return (
    <div className="flex h-[60dvh] flex-col gap-12">
      <SearchField value={text} onChange={setText} />
      {form.draft.tags.length > 0 && (
        <div className="-mx-16 flex shrink-0 gap-8 overflow-x-auto px-16">
          <ChosenTags form={form} />
        </div>
      )}
      <FoundTags key={search} form={form} search={search} />
    </div>
  )
})

/**
 * Holds the list for exactly one search. The parent passes the search as `key`, so a new one
 * mounts this afresh with its own signal and list, and the old signal is aborted on the way out.
 * Late answers to an earlier search thus belong to a list that is gone.
 */
const FoundTags = ({ form, search }: { form: StoryForm; search: string }) => {
  // Made in a state initializer so that it stays the same one through all renders.
  const [end] = useState(() => new AbortController())
  useEffect(() => () => end.abort(), [end])
  const list = useMemo(
    () =>
      new CustomPagingController<StoryTag>(
        async (page = 1, signal) => {
          // The service only knows their English names.
          const answer = await ask(searchStoryTags, { search: '', page, pageSize }, { signal })
          if (!answer.result) return answer
          // Compares with the name the user sees, ignoring case. An empty search matches
          // everything, since every string includes the empty one.
          const items = answer.data.list.filter(({ label }) =>
            tagName(label).toLowerCase().includes(search.toLowerCase()),
          )
          // Going on depends on `hasMore`, not on how many tags matched: a page of 100 may leave 3
          // rows and still lead to the next page.
          return { items, next: answer.data.hasMore ? page + 1 : null }
        },
        end.signal,
        { id: ({ id }) => `${id}` },
      ),
    [search, end],
  )
  return (
    <div className="-mx-16 min-h-0 flex-1">
      <ScrollArea className="px-16">
        <CustomPagedListView
          list={list}
          row={tag => <TagRow form={form} tag={tag} />}
          shape={<i className="shimmer mb-8 block h-40 rounded-12" />}
          empty={<p className="py-40 text-center text-14 text-white/64">{t('noResultsFound')}</p>}
        />
      </ScrollArea>
    </div>
  )
}

const TagRow = observer(({ form, tag: { id, label } }: { form: StoryForm; tag: StoryTag }) => {
  const { tags, tagIds } = form.draft
  // The id decides, not the label. `indexOf` gives -1 for a tag that isn't chosen, otherwise the
  // place at which both lists have to be cut.
  const place = tagIds.indexOf(id)
  const isChosen = place >= 0
  const toggle = () => {
    if (isChosen) return form.change({ tags: tags.toSpliced(place, 1), tagIds: tagIds.toSpliced(place, 1) })
    // Checked after the removal, so a chosen tag can still be taken off when the limit is reached.
    if (tagIds.length >= storyLimits.tags) return toast.warn(t('pickUpToTags', storyLimits.tags))
    // Label and id are appended together, which keeps both lists the same length and in the same
    // order.
    form.change({ tags: [...tags, label], tagIds: [...tagIds, id] })
  }
  return (
    <button
      type="button"
      aria-pressed={isChosen}
      onClick={toggle}
      className="flex h-48 w-full items-center gap-12 text-left text-16 transition active:scale-96"
    >
      <span className="flex-1">{tagName(label)}</span>
      <Icon name={isChosen ? 'check' : 'plus'} size={20} className={isChosen ? 'text-bright' : 'text-white/50'} />
    </button>
  )
})
