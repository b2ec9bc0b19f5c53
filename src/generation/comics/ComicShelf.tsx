/*
 * Shows a character's comics as a row of covers that scrolls sideways. The covers come from the
 * lists in `comicLists`, which the shelf asks to load when it mounts or its character changes.
 * Both components are observers, so a reloaded list or progress on a page redraws them without any
 * state here. A cover opens the previewer, while the button for a new comic goes through
 * `makeComic`, which leads to a running one instead if there is any.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { t } from '../../i18n'
import { Picture } from '../../media'
import type { UserModel } from '../../models'
import { open } from '../../navigation'
import { Icon, ProgressRing } from '../../ui'
import { isTaskFinished } from '../GenerateTask'
import { generations } from '../GenerateTaskManager'
import { comicPage } from '../kinds/comicPage'
import { comicLists } from './comicLists'
import { makeComic } from './openComic'

const tile = 'relative flex w-112 shrink-0 aspect-3/4 overflow-hidden rounded-16 bg-white/5 transition active:scale-96'

interface Props {
  bot: UserModel
  from: string
  /** Leads to a new one, too. */
  offersNew?: boolean
}

/** The user's comics with a character. */
export const ComicShelf = observer(({ bot, from, offersNew = false }: Props) => {
  const { userId: botId } = bot
  const comics = comicLists().lists[botId] ?? []
  // `void` keeps the promise from being returned, as React would take it for a cleanup function.
  // The hook stands before the early return so that it runs in every render.
  useEffect(() => void comicLists().load(botId), [botId])
  // A list that hasn't loaded counts as empty. A shelf without the button thus stays hidden until
  // a comic arrives.
  if (!offersNew && !comics.length) return null
  return (
    <section>
      <h2 className="pb-12 text-16 font-medium">{t('comics')}</h2>
      <div className="-mx-16 flex gap-8 overflow-x-auto px-16">
        {offersNew && (
          <button
            type="button"
            onClick={() => void makeComic(bot, from)}
            className={`${tile} flex-col items-center justify-center gap-8 text-12 text-white/64`}
          >
            <Icon name="plus" size={22} />
            {t('newComic')}
          </button>
        )}
        {comics.map(({ comicSeriesId: seriesId, coverUrl, pageCount }, i) => (
          <button
            key={seriesId}
            type="button"
            aria-label={`${t('comic')} ${i + 1}`}
            onClick={() => void open('/comicPreviewer', { bot, from, seriesId })}
            className={tile}
          >
            <Picture src={coverUrl} className="object-cover object-top" />
            <Pages seriesId={seriesId} count={pageCount} />
          </button>
        ))}
      </div>
    </section>
  )
})

/** How many pages a comic has, or how far the next one is. */
const Pages = observer(({ seriesId, count }: { seriesId: string; count: number }) => {
  // The subject of a `comicPage` task is the comic's id, so this finds the page being drawn for
  // this very comic.
  const task = generations().of(comicPage, seriesId)
  const place = 'absolute top-8 left-8 h-24 rounded-full'
  if (task && !isTaskFinished(task))
    return (
      <span className={`${place} w-24 bg-black/64`}>
        <ProgressRing progress={task.progress} className="size-full text-bright" />
      </span>
    )
  // A count of 0 or 1 gets no badge, 2 is the first to show one.
  if (count < 2) return null
  return (
    <span className={`${place} flex items-center gap-4 bg-black/64 px-8 text-12 font-medium`}>
      <Icon name="book-open" size={12} />
      {count}
    </span>
  )
})
