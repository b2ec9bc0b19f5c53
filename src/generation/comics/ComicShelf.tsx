import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { t } from '../../i18n'
import { Picture } from '../../media'
import type { UserModel } from '../../models'
import { open } from '../../navigation'
import { Icon } from '../../ui'
import { comicLists } from './comicLists'
import { makeComic } from './openComic'

const tile = 'flex w-112 shrink-0 aspect-3/4 overflow-hidden rounded-16 bg-white/5 transition active:scale-96'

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
  useEffect(() => void comicLists().load(botId), [botId])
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
        {comics.map(({ comicSeriesId: seriesId, coverUrl }, i) => (
          <button
            key={seriesId}
            type="button"
            aria-label={`${t('comic')} ${i + 1}`}
            onClick={() => void open('/comicPreviewer', { bot, from, seriesId })}
            className={tile}
          >
            <Picture src={coverUrl} className="object-cover object-top" />
          </button>
        ))}
      </div>
    </section>
  )
})
