import { ask } from '../api'
import { type Account, currentAccount } from '../common/account'
import { record, text } from '../common/record'
import { type AnswerOf, finishCallOrder } from '../contract'
import { chatHistory } from '../messaging'
import { storedPerUser } from '../storage'

/** The call that is going on, so that it can be ended if the app is killed. */
const running = storedPerUser('CURRENT_CALL_INFO', record({ callId: text(), botId: text() }))
const alreadyFinished = 2800

interface Settled {
  id: string
  chatId: string
}

export const noteCall = ({ id, chatId }: Settled) => void running.set({ callId: id, botId: chatId })

/**
 * Ends a call, which pays for it and puts it into the chat. If the service can't be reached, it does that by itself.
 * Returns what was paid.
 */
export async function settleCall(
  { id, chatId }: Settled,
  { gone }: Account,
): Promise<AnswerOf<typeof finishCallOrder> | null> {
  const { result, errorCode, data } = await ask(finishCallOrder, { orderId: id }, { signal: gone })
  if (result || errorCode === alreadyFinished) void running.remove()
  // If the character called, their message has become the record of the call.
  await chatHistory()
    .refresh(chatId)
    .catch(() => {})
  return result ? data : null
}

/** Ends the call during which the app was killed. */
export async function settleLastCall() {
  const { callId, botId } = running.get()
  if (callId) await settleCall({ id: callId, chatId: botId }, currentAccount())
}
