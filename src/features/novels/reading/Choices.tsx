/*
 * Shows the line told last, the answers on offer and the message bar, for both the 'choices' and
 * the 'sending' phase. An offered answer goes out through logic.choose and typed text through
 * logic.sayOwn, and both end in the same private method of the logic. The pencil sends nothing: it
 * puts the answer's text in the field, where the reader can change it first.
 */
import { observer } from 'mobx-react-lite'
import { t } from '../../../i18n'
import { FreeMessagesNote } from '../../../messaging'
import { userManager } from '../../../session'
import { ActionText, Icon, MessageBar } from '../../../ui'
import type { NovelChatLogic } from './NovelChatLogic'
import { HistoryButton, Name } from './TextBox'

/** What the reader can say or do now. They may also write something of their own. */
export const Choices = observer(({ logic }: { logic: NovelChatLogic }) => {
  // hasOptions turns false as soon as the field has focus, so the list makes room for typing, also
  // after logic.edit, which focuses the field. With the options switched off, it is false from the
  // start and the bar takes the focus at once.
  const { stage, field, freeMessages, hasOptions, speaker } = logic
  // Without a line, only the history button stands in the top row. A line without who is set in
  // italics.
  const { line, choices, phase } = stage
  // Locks both buttons of each choice and the whole bar until the answer is saved or refused.
  const isSending = phase === 'sending'
  return (
    <div className="mt-auto flex min-h-0 flex-col justify-end px-16 pb-[max(env(safe-area-inset-bottom),0.75rem)]">
      <div className="flex items-end gap-12 pb-12">
        {line && (
          <div className="min-w-0 flex-1 text-14 text-white/80 text-shadow-photo">
            {speaker && <Name className="mb-6">{speaker}</Name>}
            <div className={`line-clamp-4 ${line.who ? '' : 'italic'}`}>
              <ActionText text={line.text} inline />
            </div>
          </div>
        )}
        <HistoryButton logic={logic} />
      </div>
      {hasOptions && !freeMessages.hasRunOut && (
        <section
          aria-label={t('chooseAResponse')}
          className="pointer-events-auto flex min-h-0 flex-col gap-8 overflow-y-auto pb-12 [animation:rise_300ms_var(--ease-out)]"
        >
          {choices.map((choice, i) => (
            <div key={choice.msgId} className="flex min-h-56 shrink-0 items-stretch rounded-16 bg-theirs">
              <button
                type="button"
                disabled={isSending}
                onClick={() => logic.choose(choice, i)}
                className="min-w-0 flex-1 py-12 pl-16 text-left text-16 font-medium transition active:scale-96"
              >
                {choice.content}
              </button>
              <button
                type="button"
                aria-label={`${t('edit')}: ${choice.content}`}
                disabled={isSending}
                onClick={() => logic.edit(choice)}
                className="flex w-48 shrink-0 items-center justify-center text-white/50 transition active:scale-96"
              >
                <Icon name="pencil" size={16} />
              </button>
            </div>
          ))}
        </section>
      )}
      <div className="pointer-events-auto" inert={isSending}>
        <FreeMessagesNote messages={freeMessages} />
        <MessageBar
          controller={field}
          canSend={logic.canSend}
          onSend={logic.sayOwn}
          sendsByKey={userManager.user.chatConfig.keyboardReturnToSend}
          autoFocus={!hasOptions}
          ground="bg-theirs"
        />
      </div>
    </div>
  )
})
