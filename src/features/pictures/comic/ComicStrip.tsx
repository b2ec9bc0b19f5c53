/*
 * Lays out the pages in one scrolling list and reports back to the logic which of them is in view.
 * A page that is being drawn takes its slot in the list, either after the others or in place of an
 * old one. The slot in view is marked `aria-current`, which the viewer looks for when the picture
 * flies. Scrolling also decides whether the controls are shown.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useRef } from 'react'
import { DrawingTips } from '../../../generation'
import { t } from '../../../i18n'
import { Picture } from '../../../media'
import type { ComicSeriesPageModel } from '../../../models'
import { NetworkErrorView, ProgressBar } from '../../../ui'
import type { ComicPreviewerLogic } from './ComicPreviewerLogic'
import { spread } from './spread'

/** The pages of a comic from top to bottom, with the one that is being drawn. Two fingers make them larger. */
export const ComicStrip = observer(({ logic }: { logic: ComicPreviewerLogic }) => {
  const { series, number } = logic
  // `place` is the index of the page being drawn. With three pages, a `place` of 3 makes four
  // slots, while 1 keeps three and replaces the second. Without a `place` there are as many slots
  // as pages.
  const { pages, place, hasFailed } = series
  const area = useRef<HTMLDivElement>(null)
  const list = useRef<HTMLOListElement>(null)
  useEffect(() => spread(area.current!, list.current!), [])
  useEffect(() => {
    // Index 0 is skipped along with a missing place, so drawing the first page doesn't scroll.
    if (place) list.current!.children[place]?.scrollIntoView({ behavior: 'smooth', block: 'start' })
  }, [place])

  const read = () => {
    const { scrollTop, clientHeight, scrollHeight } = area.current!
    const middle = scrollTop + clientHeight / 2
    const all = [...list.current!.children] as HTMLElement[]
    // Counts the pages that begin above the middle of the screen: with tops at 60, 900 and 1740
    // and the middle at 1000, it is page 2. The minimum of 1 covers a middle above the first page.
    // `offsetTop` fits `scrollTop` here because the list is positioned and begins where the
    // scrolling content does.
    logic.turnTo(Math.max(1, all.filter(({ offsetTop }) => offsetTop <= middle).length))
    const isAtEdge = scrollTop < near || scrollTop + clientHeight > scrollHeight - near
    // Set on each scroll event, so controls that a tap brought up in the middle of a comic go
    // again as soon as it scrolls.
    logic.showControls(isAtEdge)
  }
  // A failure replaces the strip only when there is nothing to show; pages that are already there
  // stay readable.
  if (hasFailed && !pages.length) return <NetworkErrorView onRetry={series.load} className="pt-96" />
  return (
    <div ref={area} onScroll={read} className="size-full overflow-auto overscroll-contain">
      <ol
        ref={list}
        className="relative flex min-h-full flex-col justify-center gap-8 pt-[calc(env(safe-area-inset-top)+3.75rem)] pb-[calc(env(safe-area-inset-bottom)+5.5rem)]"
      >
        {Array.from({ length: Math.max(pages.length, (place ?? -1) + 1) }, (_, i) => (
          <li key={i} aria-current={i === number - 1}>
            {i === place ? <DrawnPage logic={logic} /> : <ComicPage {...pages[i]!} number={i + 1} />}
          </li>
        ))}
      </ol>
    </div>
  )
})

/** In pixels from the first and last line, where the controls come back. */
const near = 160

const ComicPage = observer(({ url, thumbnailUrl, number }: ComicSeriesPageModel & { number: number }) => (
  <Picture src={url} preview={thumbnailUrl} alt={t('comicPage', number)} className={shape} />
))

/** As far as it is. */
const DrawnPage = observer(({ logic }: { logic: ComicPreviewerLogic }) => {
  const { task } = logic.series
  // The defaults cover a moment without a task, when the slot is still there: the bar stands at 0
  // and the shimmer shows.
  const { progress = 0, results = [] } = task ?? {}
  const sketch = results[0]?.thumbnailUrl
  return (
    <div className="relative">
      {sketch ? <Picture src={sketch} className={shape} /> : <i className="shimmer block aspect-3/4" />}
      <div className="absolute inset-0 flex flex-col justify-end">
        <div className="sticky bottom-0 bg-linear-to-t from-black/64 to-transparent px-24 pt-64 pb-24">
          {task && <DrawingTips task={task} className="pb-12 text-white/80 text-shadow-photo" />}
          <ProgressBar progress={progress} />
        </div>
      </div>
    </div>
  )
})

/** Until it has loaded, a page is taken to be about twice as high as wide. */
const shape = 'h-auto aspect-[auto_1/2]'
