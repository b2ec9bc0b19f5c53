import { makeAutoObservable, observableRef } from 'mobx'
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { ask } from '../../api'
import { type Account, perAccount } from '../../common/account'
import { listComics } from '../../contract'
import { t } from '../../i18n'
import { Picture } from '../../media'
import type { ComicSeriesModel, UserModel } from '../../models'
import { open } from '../../navigation'
import { Icon } from '../../ui'
import { comicPageDrawn } from '../kinds/comicPage'

/** The user's comics with each character, the latest first. */
class ComicLists {
  readonly #account: Account
  /** By character. */
  lists: Readonly<Record<string, readonly ComicSeriesModel[]>> = {}

  constructor(account: Account) {
    this.#account = account
    makeAutoObservable(this, { lists: observableRef })
    comicPageDrawn.on(({ botId }) => void this.load(botId), account.gone)
  }

  async load(botId: string) {
    const all: ComicSeriesModel[] = []
    for (let cursors = { imgCursor: 0, comicCursor: 0 }; ; ) {
      const request = { botId, source: 'comic', ...cursors }
      const { result, data } = await ask(listComics, request, { signal: this.#account.gone })
      if (!result) return
      all.push(...data.comicSeries)
      const { imgCursor, comicCursor } = data
      const isSame = imgCursor === cursors.imgCursor && comicCursor === cursors.comicCursor
      if (isSame || (!imgCursor && !comicCursor)) return this.show(botId, all)
      cursors = { imgCursor, comicCursor }
    }
  }

  show(botId: string, list: readonly ComicSeriesModel[]) {
    this.lists = { ...this.lists, [botId]: list }
  }
}

const comicLists = perAccount(account => new ComicLists(account))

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
          onClick={() => void open('/comic', { bot, from })}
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
            onClick={() => void open('/comic', { bot, from, seriesId })}
            className={tile}
          >
            <Picture src={coverUrl} className="object-cover object-top" />
          </button>
        ))}
      </div>
    </section>
  )
})
