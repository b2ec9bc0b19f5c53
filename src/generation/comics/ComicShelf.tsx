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

/** The user's comics with a character, beside a way to a new one. */
export const ComicShelf = observer(({ bot, from }: { bot: UserModel; from: string }) => {
  const { userId: botId } = bot
  useEffect(() => void comicLists().load(botId), [botId])
  return (
    <section>
      <h2 className="pb-12 text-16 font-medium">{t('comics')}</h2>
      <div className="-mx-16 flex gap-8 overflow-x-auto px-16">
        <button
          type="button"
          onClick={() => void makeComic(bot, from)}
          className={`${tile} flex-col items-center justify-center gap-8 text-12 text-white/64`}
        >
          <Icon name="plus" size={22} />
          {t('newComic')}
        </button>
        {comicLists().lists[botId]?.map(({ comicSeriesId: seriesId, coverUrl }, i) => (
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
