/*
 * Shows the pictures of a task in a grid of two columns, with a progress bar while they are drawn.
 * Results and placeholders are first brought into one shape, and an empty `url` then marks a tile
 * that can't be chosen or enlarged. The choice belongs to the caller: taps are only reported
 * through `onChoose`, and `chosen` comes back as a prop.
 */
import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { t } from '../i18n'
import { Picture } from '../media'
import { GenerateResultModel, pictureAt } from '../models'
import { open } from '../navigation'
import { Icon, NotApproved, ProgressBar } from '../ui'
import { finishedResults, type GenerateTask, isRefused, isTaskFinished } from './GenerateTask'

interface Props {
  task: GenerateTask | undefined
  /** The addresses of the chosen ones. */
  chosen?: readonly string[]
  /**
   * Without it the tiles are disabled, as on `DrawingScreen` while a task runs, though finished
   * ones can still be enlarged.
   */
  onChoose?: (url: string) => unknown
  /** A control over each of the others. */
  children?: (url: string) => ReactNode
  /** Beneath each that is finished. */
  below?: (url: string) => ReactNode
  /** How many there will be. */
  count?: number
}

/** The pictures of a task, from which the user chooses, and how far they are. */
export const DrawnPictures = observer(({ task, chosen = [], onChoose, children, below, count = 4 }: Props) => {
  const isDrawing = task !== undefined && !isTaskFinished(task)
  // With a `count` of 4 and one result begun, three placeholders follow. A task that is finished,
  // or missing, gets none.
  const begun = task?.results ?? []
  // Those that the service hasn't begun yet have their places, too.
  const expected = Array.from({ length: Math.max(0, isDrawing ? count - begun.length : 0) }, () =>
    GenerateResultModel.make(),
  )
  // A refused picture gives up its `url`, which also keeps `children` and `below` from it, and
  // shows its blurred copy. Others prefer the thumbnail to the full picture, and shimmer while
  // they have neither.
  const pictures = [...begun, ...expected].map(result =>
    isRefused(result)
      ? { url: '', preview: result.blurUrl, isRefused: true }
      : { ...result, preview: result.thumbnailUrl || result.url, isRefused: false },
  )
  // Called only from tiles with a `url`, so there is a task. The index is looked up anew because
  // the previewer gets finished pictures only: if the first of three tiles is refused, the third
  // has index 1 there.
  const show = (url: string) => {
    const pictures = finishedResults(task!).map(({ url }) => pictureAt(url))
    return open('/imagePreviewer', { pictures, index: pictures.findIndex(picture => picture.url === url) })
  }
  return (
    <>
      <div className="grid grid-cols-2 gap-8">
        {pictures.map(({ url, preview, isRefused }, i) => (
          <div key={i} className="relative">
            <button
              type="button"
              aria-label={`${t('photo')} ${i + 1}`}
              aria-pressed={chosen.includes(url)}
              disabled={!url || !onChoose}
              onClick={() => onChoose?.(url)}
              className="relative block aspect-3/4 max-h-[28dvh] w-full overflow-hidden rounded-16 bg-white/5 transition active:scale-96"
            >
              {preview ? (
                <Picture src={preview} className="object-cover object-top" />
              ) : (
                <i className="shimmer block size-full" />
              )}
              {isRefused && <NotApproved />}
              {chosen.includes(url) && (
                <span className="absolute inset-0 flex justify-end rounded-16 p-8 edge-bright">
                  <Icon name="circle-check" stroke={2} className="fill-accent" />
                </span>
              )}
            </button>
            {url !== '' && (
              <button
                type="button"
                aria-label={t('viewInFull')}
                onClick={() => void show(url)}
                className="glass tap absolute top-8 left-8 flex size-32 items-center justify-center rounded-full transition active:scale-96"
              >
                <Icon name="maximize-2" size={16} />
              </button>
            )}
            {url !== '' && !chosen.includes(url) && children?.(url)}
            {url !== '' && below?.(url)}
          </div>
        ))}
      </div>
      {isDrawing && <ProgressBar progress={task.progress} className="mt-16" />}
    </>
  )
})
