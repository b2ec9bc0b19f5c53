/*
 * Shows a sheet with the newest messages of a backup and turns the user's answer into a boolean.
 * The speakers' names are looked up before the sheet opens, so it renders from two finished arrays
 * that share their indexes. Nothing is restored here: acting on the answer is up to the caller.
 */
import { characters } from '../../../characters'
import { timeLabel } from '../../../common/timeLabel'
import { track } from '../../../common/track'
import { currentLocale, t } from '../../../i18n'
import { hueStyle } from '../../../media'
import { type Backup, lastMessagePreview } from '../../../messaging'
import { compareNewestFirst, isFromUser, isValidMessage, type MessageModel, speakerOf } from '../../../models'
import { ActionText, Button, busy, Sheet, showAppBottomSheet } from '../../../ui'

const mostShown = 10

/** Shows the latest messages of a backup. Returns whether the user wants to restore it. */
export async function confirmRestore({ chats, messages }: Backup): Promise<boolean> {
  // Newest first for the cut, then reversed to read from old to new: of 25 valid messages the
  // newest 10 stay, oldest on top. filter makes a new array, so sorting in place doesn't reorder
  // the backup itself.
  const latest = messages.filter(isValidMessage).sort(compareNewestFirst).slice(0, mostShown).reverse()
  const characterIds = new Map(chats.map(({ id, characterId }) => [id, characterId]))
  const nameOf = async (message: MessageModel) => {
    if (isFromUser(message)) return t('you')
    // A bot_id that matches no chat in the backup is taken as the character's own id.
    const character = await characters().find(characterIds.get(message.bot_id) ?? message.bot_id)
    return character ? speakerOf(message, character)?.name || character.name : ''
  }
  // Promise.all keeps the order, so names[i] belongs to latest[i].
  const names = await busy(Promise.all(latest.map(nameOf)))
  track('RestoreDialogShow')
  const isSure = await showAppBottomSheet<boolean>('BackupConfirmBottomSheet', close => (
    <Sheet title={t('restoreQuestion')} close={close}>
      <p className="text-14 text-white/64">{t('restoreAddsMessages', messages.length)}</p>
      <h2 className="pt-20 pb-8 text-14 font-medium">{t('latestMessagesInBackup')}</h2>
      {/* Begins at its end, with the newest message. */}
      <div
        className="flex max-h-280 flex-col-reverse overflow-y-auto overscroll-contain rounded-16 bg-white/5"
        style={hueStyle('')}
      >
        <ul className="flex flex-col gap-12 p-12">
          {latest.map((message, i) => (
            <Said key={message.client_msg_id} message={message} name={names[i]!} />
          ))}
        </ul>
      </div>
      <Button onClick={() => close(true)} className="mt-24 w-full">
        {t('confirm')}
      </Button>
    </Sheet>
  ))
  // Any other way of ending the sheet than the confirm button counts as no.
  return isSure === true
}

const Said = ({ message, name }: { message: MessageModel; name: string }) => (
  <li className={`flex max-w-263 flex-col gap-4 ${isFromUser(message) ? 'items-end self-end' : 'items-start'}`}>
    <span className="line-clamp-2 text-12 text-white/64">{name}</span>
    <div
      className={`rounded-16 px-12 py-8 text-14 ${isFromUser(message) ? 'rounded-br-8 bg-mine' : 'rounded-bl-8 bg-theirs'}`}
    >
      <p className="line-clamp-6 wrap-anywhere">
        <ActionText text={lastMessagePreview(message).trim() || `[${t('message')}]`} inline />
      </p>
    </div>
    {message.send_time > 0 && (
      <time className="text-12 text-white/50">{timeLabel(message.send_time / 1000, currentLocale())}</time>
    )}
  </li>
)
