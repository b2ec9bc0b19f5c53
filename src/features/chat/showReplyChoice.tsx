/*
 * Offers the replies held in one message and sends the user's pick to pickReply. A tap only marks
 * a reply; the confirm button sends it, reports the comparison to tracking and closes the sheet.
 * While chatFilter hides the message, each reply shows a request to verify age in place of its
 * text.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { t } from '../../i18n'
import { chatFilter, pickReply } from '../../messaging'
import { type MessageModel, multiTextChoicesContent } from '../../models'
import { open } from '../../navigation'
import { ActionText, Button, busy, Sheet, showAppBottomSheet, toast } from '../../ui'
import type { Chat } from './Chat'

/** Lets the user pick one of the replies that the character offers. */
export const showReplyChoice = (chat: Chat, message: MessageModel) =>
  showAppBottomSheet('MultiTextChooseBottomSheet', close => <ReplyChoice chat={chat} message={message} close={close} />)

interface Props {
  chat: Chat
  message: MessageModel
  close: () => void
}

const ReplyChoice = observer(({ chat, message, close }: Props) => {
  // An empty string means that nothing is chosen yet and keeps the confirm button disabled.
  const [chosen, choose] = useState('')
  const { choices } = multiTextChoicesContent(message)
  const confirm = async () => {
    // On failure the sheet stays open with the reply still marked, and nothing is tracked.
    if (!(await busy(pickReply(message, chosen)))) return toast.failed()
    const rank = choices.findIndex(choice => choice.msgId === chosen)
    // Sorting makes ab_test independent of the order on screen. With types 3 and 1 and the first
    // reply picked, the event says chosen 3, not chosen 1, ab_test 1_3 and rank 1. A single reply
    // of type 3 gives null for the other and 3_3.
    const types = choices.map(choice => choice.gptType).toSorted((a, b) => a - b)
    chat.track('MultiReplyChoose', {
      message_id: chosen,
      model_chosen: choices[rank]!.gptType,
      model_not_chosen: choices.find(choice => choice.msgId !== chosen)?.gptType ?? null,
      ab_test: `${types[0]}_${types.at(-1)}`,
      rank: rank + 1,
      chooseByUser: true,
    })
    close()
  }
  return (
    <Sheet title={t('chooseAResponse')} close={close}>
      <div className="flex flex-col gap-12">
        {choices.map(({ msgId, content }) => (
          <button
            key={msgId}
            type="button"
            aria-pressed={msgId === chosen}
            onClick={() => choose(msgId)}
            className={`rounded-16 px-16 py-12 text-left text-16 transition active:scale-96 ${msgId === chosen ? 'bg-accent/20 edge-bright' : 'bg-white/5'}`}
          >
            <ActionText text={chatFilter.hides(message) ? t('verifyAgeForExplicitContent') : content} />
          </button>
        ))}
      </div>
      {chatFilter.hides(message) && chatFilter.canBeOff && (
        <Button
          kind="quiet"
          onClick={() => open('/chatFilters', { bot: chat.bot, messageId: message.client_msg_id })}
          className="mt-12 w-full"
        >
          {t('updateFilters')}
        </Button>
      )}
      <Button disabled={!chosen} onClick={confirm} className="mt-24 w-full">
        {t('confirm')}
      </Button>
    </Sheet>
  )
})
