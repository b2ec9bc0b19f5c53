/*
 * Fills the page with a character's picture and lays a countdown, a short introduction and the
 * buttons over it. The logic counts the seconds; until they are over, the bottom offers only to
 * leave without the reward, and then chatting or continuing. Both ways of leaving call the same
 * `leave`, because the logic reports a fully seen notice when its clock reaches 0, not when the
 * page closes.
 */
import { t } from '../../../i18n'
import { hueStyle, Picture } from '../../../media'
import { briefOf, chatCoverUrl, displayName } from '../../../models'
import { page } from '../../../navigation'
import { Button, Icon, IconButton, ProgressRing } from '../../../ui'
import { NoticeLogic, noticeTime } from './NoticeLogic'

/**
 * The methods can be taken off the logic here because it binds them. The ring fills as the seconds
 * run down: of 15 seconds, 15 left give 0, 6 left give 0.6 and none left give 1.
 */
export default page(NoticeLogic, ({ logic: { bot, secondsLeft, isOver, leave, chat, showOptions } }) => (
  <article
    className="veil-hue relative flex size-full flex-col overflow-hidden bg-(--veil)"
    style={hueStyle(chatCoverUrl(bot))}
  >
    <div className="absolute inset-0">
      <Picture src={bot.backgroundUrl} preview={chatCoverUrl(bot)} className="object-cover object-top" />
    </div>
    <i className="veil-top absolute inset-x-0 top-0 h-120" />
    <i className="veil-bottom absolute inset-x-0 bottom-0 h-480 max-h-3/5" />
    <header className="relative flex items-center justify-between px-6 pt-[max(env(safe-area-inset-top),0.5rem)]">
      <IconButton name="ellipsis" label={t('moreOptions')} onClick={showOptions} />
      <ProgressRing
        progress={1 - secondsLeft / noticeTime}
        label={t('watchNotice')}
        className="mr-6 size-32 text-14 font-medium"
      >
        {isOver ? <Icon name="check" size={18} stroke={2.5} /> : <span className="tabular-nums">{secondsLeft}</span>}
      </ProgressRing>
    </header>
    <footer className="relative mt-auto flex flex-col px-24 pb-[max(env(safe-area-inset-bottom),1.5rem)]">
      <p className="text-12 font-medium text-white/80 text-shadow-photo">{t('someoneToMeet')}</p>
      <h1 className="text-24 font-bold text-shadow-photo">{displayName(bot)}</h1>
      <p className="line-clamp-3 pt-4 text-14 text-white/80 text-shadow-photo">{briefOf(bot)}</p>
      <div className="flex gap-12 pt-24 *:flex-1">
        {isOver ? (
          <>
            <Button kind="quiet" onClick={chat}>
              {t('chatNow')}
            </Button>
            <Button onClick={leave}>{t('continue')}</Button>
          </>
        ) : (
          <Button kind="quiet" onClick={leave}>
            {t('leaveWithoutReward')}
          </Button>
        )}
      </div>
    </footer>
  </article>
))
