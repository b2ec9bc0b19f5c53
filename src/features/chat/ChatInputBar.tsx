import { observer } from 'mobx-react-lite'
import type { MouseEvent } from 'react'
import { t } from '../../i18n'
import { userManager } from '../../session'
import { ActionField, Icon, IconButton } from '../../ui'
import type { ChatInput } from './ChatInput'

/** Taps beside the field leave the keyboard open. */
const keepKeyboard = (event: MouseEvent) => event.target instanceof HTMLTextAreaElement || event.preventDefault()

export const ChatInputBar = observer(({ input }: { input: ChatInput }) => (
  <footer
    role="toolbar"
    onMouseDown={keepKeyboard}
    className="flex shrink-0 items-end gap-8 px-16 pt-10 pb-[max(env(safe-area-inset-bottom),0.75rem)]"
  >
    <div className="flex min-h-48 min-w-0 flex-1 items-end rounded-24 bg-white/10">
      <ActionField
        controller={input.field}
        label={t('typeHere')}
        sendsByKey={userManager.user.chatConfig.keyboardReturnToSend}
        onSubmit={input.sendTextMessage}
        className="my-13 ml-16 max-h-132 flex-1"
      />
      <IconButton name="asterisk" label={t('action')} onClick={input.field.onTapAsterisk} className="m-2" />
    </div>
    <button
      type="button"
      aria-label={t('send')}
      disabled={!input.canSend}
      onClick={input.sendTextMessage}
      className="flex size-48 shrink-0 items-center justify-center rounded-full bg-white text-ink transition active:scale-96 disabled:bg-white/10 disabled:text-white/50"
    >
      <Icon name="arrow-up" stroke={2.25} />
    </button>
  </footer>
))
