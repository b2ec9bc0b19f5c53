import { observer } from 'mobx-react-lite'
import { userManager } from '../../session'
import { MessageBar } from '../../ui'
import type { ChatInput } from './ChatInput'

export const ChatInputBar = observer(({ input }: { input: ChatInput }) => (
  <footer className="shrink-0 px-16 pt-10 pb-[max(env(safe-area-inset-bottom),0.75rem)]">
    <MessageBar
      controller={input.field}
      canSend={input.canSend}
      onSend={input.sendTextMessage}
      sendsByKey={userManager.user.chatConfig.keyboardReturnToSend}
    />
  </footer>
))
