/*
 * Lists a comic's finished pages and puts the page being drawn below them, with its progress. All
 * state is in the `ComicSeries`, and as an observer the strip follows its `pages` and `task`. When
 * drawing begins, the strip scrolls to the new page, and a tap on a finished one opens the
 * previewer with all that are listed.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useRef } from 'react'
import { t } from '../../i18n'
import { Picture } from '../../media'
import { pictureAt, type UserModel } from '../../models'
import { open } from '../../navigation'
import { NetworkErrorView, ProgressBar } from '../../ui'
import type { ComicSeries } from './ComicSeries'

/** The pages of a comic from top to bottom, with the one that is being drawn. A tap shows a page in full. */
export const ComicStrip = observer(({ series, bot }: { series: ComicSeries; bot: UserModel }) => {
  const { pages, isReplacing, hasFailed, task } = series
  // The last page is left out while another takes its place: of three pages, two stay and the
  // task's item stands third.
  const kept = isReplacing ? pages.slice(0, -1) : pages
  const drawn = useRef<HTMLLIElement>(null)
  const isDrawing = task !== undefined
  useEffect(() => {
    // `drawn.current` is set here, because the item with this ref is rendered whenever there is a
    // task. With no page above it, there is nothing to scroll past. The effect depends on
    // `isDrawing` alone, so progress doesn't pull the user back down.
    if (isDrawing && kept.length) drawn.current!.scrollIntoView({ behavior: 'smooth', block: 'start' })
  }, [isDrawing])
  const show = (index: number) => {
    // Made from `kept`, not `pages`, so that `index` fits the list that was tapped.
    const pictures = kept.map(({ url, thumbnailUrl }) => pictureAt(url, { thumbnailUrl }))
    return open('/imagePreviewer', { pictures, index, bot, isComic: true })
  }
  // A failed load matters only while there is nothing to show. Pages or a running task take
  // precedence over the error.
  if (hasFailed && !pages.length && !task) return <NetworkErrorView onRetry={series.load} className="pt-96" />
  return (
    <ol className="flex flex-col gap-8">
      {kept.map(({ taskId, url, thumbnailUrl }, i) => (
        <li key={taskId}>
          <button type="button" onClick={() => void show(i)} className="block w-full">
            <Picture src={url} preview={thumbnailUrl} alt={t('comicPage', i + 1)} className={shape} />
          </button>
        </li>
      ))}
      {task && (
        <li ref={drawn} className="relative">
          {task.results[0] ? (
            <Picture src={task.results[0].thumbnailUrl} className={shape} />
          ) : (
            <i className="shimmer block aspect-3/4" />
          )}
          <div className="sticky bottom-0 bg-linear-to-t from-black/64 to-transparent px-24 pt-64 pb-24">
            <ProgressBar progress={task.progress} />
          </div>
        </li>
      )}
    </ol>
  )
})

/** Until it has loaded, a page is taken to be about twice as high as wide. */
const shape = 'h-auto aspect-[auto_1/2]'
