import { ask } from '../api'
import { type Account, currentAccount } from '../common/account'
import { record, text } from '../common/record'
import { type AnswerOf, finishCallOrder } from '../contract'
import { chatHistory } from '../messaging'
import { onReconnect } from '../session'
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
 * Ends a call, which pays for it and puts it into the chat. If the service can't be reached, it does that by itself, and
 * the chat shows it later. Returns what was paid.
 */
export async function settleCall(call: Settled, account: Account): Promise<AnswerOf<typeof finishCallOrder> | null> {
  const { id, chatId } = call
  const { result, errorCode, data } = await ask(finishCallOrder, { orderId: id }, { signal: account.gone })
  if (!result && errorCode !== alreadyFinished) settleLater(call, account)
  // The next call may have begun.
  else if (running.get().callId === id) void running.remove()
  // If the character called, their message has become the record of the call.
  await chatHistory()
    .refresh(chatId)
    .catch(() => {})
  return result ? data : null
}

function settleLater(call: Settled, account: Account) {
  const done = new AbortController()
  const settle = () => {
    done.abort()
    void settleCall(call, account)
  }
  onReconnect(settle, AbortSignal.any([account.gone, done.signal]))
}

/** Ends the call during which the app was killed. */
export async function settleLastCall() {
  const { callId, botId } = running.get()
  if (callId) await settleCall({ id: callId, chatId: botId }, currentAccount())
}
