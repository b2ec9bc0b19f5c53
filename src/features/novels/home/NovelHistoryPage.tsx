/*
 * Shows the novels that a reader has begun as a column of buttons. The logic keeps no state of its
 * own: its getter asks novelsBegun, which puts the last one first. Each button reports through
 * whenNovelSeen that it appeared and goes on with the novel through readOn, and both get the same
 * place, so the two events carry the same source and position.
 */
import { t } from '../../../i18n'
import { Picture } from '../../../media'
import { coverUrl } from '../../../models'
import { page } from '../../../navigation'
import { Notice, Screen } from '../../../ui'
import { readOn, whenNovelSeen } from './cardEvents'
import { novelsBegun } from './novelsBegun'

declare module '../../../navigation' {
  interface Routes {
    '/novelHistory': undefined
    '/novelHome': undefined
  }
}

class NovelHistoryLogic {
  get novels() {
    return novelsBegun()
  }
}

/** All novels that the reader has begun. */
export default page(NovelHistoryLogic, ({ logic }) => (
  <Screen title={t('continueReading')}>
    {!logic.novels.length && <Notice icon="book-open" text={t('nothingHere')} className="py-80" />}
    <ul className="flex flex-col gap-8 pt-8">
      {logic.novels.map((novel, position) => {
        // The position counts from 0 and is part of the key by which appearances are remembered,
        // so a novel that has moved counts as unseen at its new position.
        const place = { source: 'novel_history', position } as const
        const { novelId, userId: botId, title, brief } = novel
        return (
          <li key={botId}>
            <button
              ref={whenNovelSeen({ novelId, botId }, place)}
              type="button"
              onClick={() => void readOn({ novelId, botId }, place)}
              className="flex w-full gap-12 rounded-16 bg-white/5 p-12 text-left transition active:scale-96"
            >
              <span className="block h-128 w-96 shrink-0 overflow-hidden rounded-12 bg-white/5">
                <Picture src={coverUrl(novel)} />
              </span>
              <span className="min-w-0 flex-1 pt-4">
                <span className="line-clamp-2 text-16 font-bold">{title}</span>
                <span className="line-clamp-4 pt-4 text-14 text-white/64">{brief}</span>
              </span>
            </button>
          </li>
        )
      })}
    </ul>
  </Screen>
))
