/*
 * Tests the two special cases of `periodList`: a period that ends between two pages, and a cursor
 * that doesn't move on. A fake loader hands out prepared pages in order and notes each cursor it
 * was asked for. Storage is opened before the tests run.
 */
import { beforeAll, expect, it } from 'vitest'
import { boxes } from '../../../storage'
import { periodList } from './periodList'

/**
 * The first three fields are those `periodList` reads itself. `next` is the tests' own, and
 * becomes the cursor through `cursorAfter`.
 */
interface Page {
  items: string[]
  has_more: boolean
  end_at_ms: number
  next: string
}
/**
 * What surrounds the data of a successful answer. Without `result: true`, `periodList` would hand
 * the answer back before looking at its page.
 */
const accepted = { result: true, errorCode: 0, errorMsg: '', title: '', timestamp: null, isNetworkError: false }

/** A list that gets these pages, one after the other. */
function listOf(...pages: Page[]) {
  const asked: object[] = []
  const list = periodList<string, { after: string }, Page>(
    async cursor => {
      asked.push(cursor)
      // Takes the pages off one by one, so a test has to give as many as will be asked for,
      // including those after a restart.
      return { ...accepted, data: pages.shift()! }
    },
    ({ next: after }) => ({ after }),
    new AbortController().signal,
  )
  return { list, asked }
}

beforeAll(() => boxes.open())

// The second answer ends at 2 instead of 1, so the list restarts and asks for its first page
// again. That takes three pages in all, and only the last may remain.
it('begins anew when the week has ended between two pages', async () => {
  const { list, asked } = listOf(
    { items: ['old'], has_more: true, end_at_ms: 1, next: 'old' },
    { items: ['of the new week'], has_more: false, end_at_ms: 2, next: '' },
    { items: ['new'], has_more: false, end_at_ms: 2, next: '' },
  )
  await list.loadNext()
  await list.loadNext()
  // `periodList` doesn't wait for the restart, so the second `loadNext` may be done before the new
  // page is there. Hence the polling.
  await expect.poll(() => list.items).toEqual(['new'])
  // The empty cursors are the first request and the one after the restart. `next` is null because
  // the last page has no more after it.
  expect([asked, list.next]).toEqual([[{}, { after: 'old' }, {}], null])
})

// The first page leads to the cursor `{ after: 'a' }`, and the second, asked for with it, leads to
// the same one again. That counts as a failure, and its items aren't added, so 'a' is there once.
it('fails rather than asking for the same page for ever', async () => {
  const page = { items: ['a'], has_more: true, end_at_ms: 1, next: 'a' }
  const { list } = listOf(page, page)
  await list.loadNext()
  await list.loadNext()
  expect([list.items, list.failure === null]).toEqual([['a'], false])
})
