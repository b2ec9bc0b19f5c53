/*
 * Shows the chat as a list of checkboxes and offers what can be done with the chosen messages.
 * ChatShareLogic holds the choice: a tap on a row calls toggle, and the buttons at the bottom
 * follow the number chosen. For a comic there is one button, which closes the page with the
 * messages; otherwise they are shared as a link or a picture.
 */
import { observer } from 'mobx-react-lite'
import { personas } from '../../../characters'
import { t } from '../../../i18n'
import { hueStyle } from '../../../media'
import { chatCoverUrl, type MessageModel } from '../../../models'
import { page } from '../../../navigation'
import { Button, Screen, Tick } from '../../../ui'
import { ChatBackground } from '../background/ChatBackground'
import { MsgCell } from '../cell/MsgCell'
import { ChatShareLogic } from './ChatShareLogic'

export default page(ChatShareLogic, ({ logic }) => {
  const { bot, messages, chosen, shareLink, sharePicture } = logic
  // Sharing needs at least one message, while the comic button below needs two.
  const hasNone = chosen.length === 0
  return (
    <div className="veil-hue relative h-full overflow-clip bg-(--veil)" style={hueStyle(chatCoverUrl(bot))}>
      <ChatBackground bot={bot} alone={false} />
      <div className="absolute inset-0">
        <Screen
          title={t(logic.isForComic ? 'selectMemories' : 'share')}
          className=""
          bottom={
            logic.isForComic ? (
              <Button disabled={chosen.length < 2} onClick={logic.finish}>
                {t('done')}
              </Button>
            ) : (
              <>
                <Button kind="quiet" icon="share-2" disabled={hasNone} onClick={shareLink}>
                  {t('link')}
                </Button>
                <Button icon="image" disabled={hasNone} onClick={sharePicture}>
                  {t('picture')}
                </Button>
              </>
            )
          }
        >
          <div className="flex min-h-[calc(var(--screen)*0.72)] flex-col justify-end gap-12">
            {messages.map(message => (
              <Row key={message.client_msg_id} logic={logic} message={message} />
            ))}
          </div>
        </Screen>
      </div>
    </div>
  )
})

/**
 * A message that can't be chosen hides its tick but keeps the space, so bubbles stay aligned. Its
 * row still takes taps, because toggle then tells the user why it is refused. The bubble is inert,
 * so links or buttons inside it can't take a tap meant for the row.
 */
const Row = observer(({ logic, message }: { logic: ChatShareLogic; message: MessageModel }) => {
  // Read here and not in the page, so a toggle redraws just the row whose id was added or removed.
  const isChosen = logic.isChosen(message)
  return (
    // biome-ignore lint/a11y/useSemanticElements: a message is more than a label
    <div
      ref={message.client_msg_id === logic.start ? showFirst : undefined}
      role="checkbox"
      aria-checked={isChosen}
      tabIndex={0}
      onClick={() => logic.toggle(message)}
      onKeyDown={event => [' ', 'Enter'].includes(event.key) && logic.toggle(message)}
      className="flex cursor-pointer items-center gap-12 px-16"
    >
      <span className={logic.canChoose(message) ? '' : 'invisible'}>
        <Tick on={isChosen} />
      </span>
      <div inert className="pointer-events-none min-w-0 flex-1">
        <MsgCell message={message} bot={logic.bot} userAvatarUrl={personas().avatarIn(logic.bot)} />
      </div>
    </div>
  )
})

/**
 * Defined once outside Row, because React calls a ref again whenever its function changes, and a
 * new one on each render would scroll the list back after a toggle. React passes null on removal.
 */
const showFirst = (row: HTMLElement | null) => row?.scrollIntoView({ block: 'center' })
