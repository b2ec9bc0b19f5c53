/*
 * Lists the user's chats with one character, above a button that starts another. The page keeps no
 * state of its own: the list, its count and its limit come from `ChatHistoryLogic`. Each row hands
 * its history back to that logic to switch to it, rename it or delete it.
 */
import { observer } from 'mobx-react-lite'
import { timeLabel } from '../../../common/timeLabel'
import { currentLocale, t } from '../../../i18n'
import { lastMessagePreview } from '../../../messaging'
import { displayName } from '../../../models'
import { page } from '../../../navigation'
import { ActionText, Button, IconButton, Screen, showMenu } from '../../../ui'
import { type ChatHistory, ChatHistoryLogic } from './ChatHistoryLogic'

/**
 * While `isFull` holds, the button is only dimmed, not disabled, so a tap still reaches
 * `logic.create`.
 */
export default page(ChatHistoryLogic, ({ logic }) => (
  <Screen
    title={t('history')}
    bottom={
      <Button icon="plus" onClick={logic.create} className={logic.isFull ? 'opacity-50' : ''}>
        {t('startNewChatWith', displayName(logic.bot))}
      </Button>
    }
  >
    <h2 className="pt-8 pb-12 text-12 text-white/50">
      {t('historyListCount', logic.histories.length, logic.mostHistories)}
    </h2>
    <ul className="flex flex-col gap-8">
      {logic.histories.map(history => (
        <Row key={history.id} logic={logic} history={history} />
      ))}
    </ul>
  </Screen>
))

const Row = observer(({ logic, history }: { logic: ChatHistoryLogic; history: ChatHistory }) => {
  const { title, isOriginal, isCurrent, lastMessage } = history
  // The menu button stands beside the row's button because buttons can't be nested. So a current
  // chat can't be applied again, but still has its menu unless it is the original, which also
  // keeps a fixed name whatever its `title`. `send_time` counts microseconds: 5,000,000 / 1000
  // gives `timeLabel` 5,000 milliseconds.
  return (
    <li className={`relative rounded-16 ${isCurrent ? 'bg-accent/20 edge-bright' : 'bg-white/5'}`}>
      <button type="button" disabled={isCurrent} onClick={() => logic.apply(history)} className="w-full p-16 text-left">
        <span className="flex items-center gap-8 pr-32 text-16 font-medium">
          <span className="truncate">{isOriginal ? t('originalHistory') : title || t('history')}</span>
          {isCurrent && <small className="text-12 text-bright">{t('currentLower')}</small>}
        </span>
        <span className="mt-4 block truncate text-14 text-white/64">
          {lastMessage && <ActionText text={lastMessagePreview(lastMessage)} inline />}
        </span>
        {lastMessage && (
          <time className="mt-4 block text-12 text-white/50">
            {timeLabel(lastMessage.send_time / 1000, currentLocale())}
          </time>
        )}
      </button>
      {!isOriginal && (
        <IconButton
          name="ellipsis"
          label={t('more')}
          className="absolute top-4 right-4"
          onClick={({ currentTarget }) =>
            showMenu('ChatHistoryMenu', currentTarget as HTMLElement, [
              { label: t('editTitle'), icon: 'pencil', run: () => logic.rename(history) },
              { label: t('delete'), icon: 'trash-2', run: () => logic.delete(history) },
            ])
          }
        />
      )}
    </li>
  )
})
