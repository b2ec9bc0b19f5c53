/*
 * Shows 500 rows of very different heights in the app's paged list, on a page of its own. The
 * heights come from a formula, so every load gives the same rows.
 */
import './style.css'
import { createRoot } from 'react-dom/client'
import { CustomPagedListView, CustomPagingController, ScrollArea } from '../../src/ui'

/** Between 40 and 340 pixels, in random order. */
const heights = Array.from({ length: 500 }, (_, i) => 40 + 300 * Math.abs(Math.sin(i * i)))
/**
 * One page holds all the heights, and `next: null` says that none follows.
 */
const list = new CustomPagingController(async () => ({ items: heights, next: null }), new AbortController().signal)

/**
 * `repeat` drops the fraction: a height of 40 gives 3 sentences. What doesn't fit is cut off.
 */
const Comment = ({ height }: { height: number }) => (
  <button type="button" style={{ height }} className="block overflow-hidden p-8 text-left">
    {'The harbour was quiet that night. '.repeat(height / 12)}
  </button>
)

createRoot(document.getElementById('app')!).render(
  <div className="fixed inset-0">
    <ScrollArea>
      <CustomPagedListView list={list} row={height => <Comment height={height} />} />
    </ScrollArea>
  </div>,
)
