/*
 * Shows one of two layouts, depending on whether a reply is being edited. During an edit there are
 * only the length note and the buttons to cancel or save. Otherwise the message bar appears with
 * its extras above it, fed by the chat's input and recorder. As an observer it switches by itself
 * when the edit begins or ends, and what was typed survives that, because the text lives in the
 * input's controller and not in this component.
 */
import { observer } from 'mobx-react-lite'
import { t } from '../../i18n'
import { FreeMessagesNote } from '../../messaging'
import { userManager } from '../../session'
import { Button, IconButton, LengthNote, MessageBar } from '../../ui'
import { ChatBottomIcons } from './ChatBottomIcons'
import type { ChatController } from './ChatController'
import { StoryNote } from './story/StoryNote'
import { RecordButton } from './voice/RecordButton'
import { RecorderBar } from './voice/RecorderBar'

/** The bar below the messages, for writing or for finishing the edit of a reply. */
export const ChatInputBar = observer(({ logic }: { logic: ChatController }) => {
  // Methods of `input` go to the bar as bare callbacks, which works because ChatInput binds its
  // actions. The record button needs a character with a voice, and the recorder's bar covers the
  // field just while recording is on.
  const { chat, input, edit, recorder, freeMessages, featureTip } = logic
  return (
    <footer className="shrink-0 px-16 pt-10 pb-[max(env(safe-area-inset-bottom),0.75rem)]">
      {!edit.message && <ChatBottomIcons logic={logic} />}
      {!edit.message && <FreeMessagesNote messages={freeMessages} />}
      {!edit.message && <StoryNote bot={chat.bot} />}
      {edit.message && <LengthNote controller={edit.field} className="pb-10 text-center" />}
      {edit.message ? (
        <div className="flex gap-12 *:flex-1 [animation:appear_300ms]">
          <Button kind="quiet" disabled={edit.isSaving} onClick={edit.cancel}>
            {t('cancel')}
          </Button>
          <Button disabled={!edit.canSave} onClick={edit.save}>
            {t('save')}
          </Button>
        </div>
      ) : (
        <MessageBar
          controller={input.field}
          canSend={input.canSend}
          autoFocus
          onSend={input.sendTextMessage}
          sendsByKey={userManager.user.chatConfig.keyboardReturnToSend}
          end={
            <IconButton
              name="lightbulb"
              label={t('chatStarter')}
              onClick={input.onTapShortcut}
              className="-mx-8 my-2"
            />
          }
          picture={input.pendingImage}
          onRemovePicture={input.removePendingImage}
          onPickPicture={input.pickImage}
          idle={chat.bot.voiceId && <RecordButton recorder={recorder} isMeant={featureTip.shown === 'record'} />}
          cover={recorder.isOn ? <RecorderBar recorder={recorder} /> : undefined}
        />
      )}
    </footer>
  )
})
