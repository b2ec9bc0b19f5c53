/*
 * Tells how many earlier messages a reply request should carry. The first call for a chat asks the
 * service and keeps the promise, and later or concurrent calls read the same table. A table is
 * checked as a whole before use, and a failure reaches every waiting caller as a
 * `ChatStreamException`.
 */
import { ask } from '../api'
import { type Account, perAccount } from '../common/account'
import { type ChatContextLimits, getContextLimits } from '../contract'
import { isCount } from './ChatStreamAccumulator'
import { ChatStreamException } from './ChatStreamException'

/** How much of the conversation the service wants to receive, by chat and reply style. Subscribers send more. */
class ChatContextLimitsService {
  readonly #account: Account
  readonly #limits = new Map<string, Promise<ChatContextLimits>>()

  constructor(account: Account) {
    this.#account = account
  }

  async historyCount(chatId: string, messageMode: number): Promise<number> {
    let limits = this.#limits.get(chatId)
    if (!limits) {
      // The promise is stored before anything is awaited, so calls made meanwhile find it. A
      // failed one is removed, otherwise the chat would keep that error.
      limits = this.#ask(chatId)
      this.#limits.set(chatId, limits)
      limits.catch(() => this.#limits.delete(chatId))
    }
    const { modes, default_non_subscriber_history_count: usual } = await limits
    // `??` keeps a listed count of 0, which means that nothing is sent.
    return modes.find(({ mode }) => mode === messageMode)?.non_subscriber_history_count ?? usual
  }

  async #ask(botId: string): Promise<ChatContextLimits> {
    const { result, data, isNetworkError } = await ask(getContextLimits, { botId }, { signal: this.#account.gone })
    if (isNetworkError) throw new ChatStreamException('transport_error', '生成连接中断')
    if (!result) throw new ChatStreamException('context_limits_unavailable', '无法获取聊天上下文配置')
    if (!isSound(data)) throw new ChatStreamException('invalid_context_limits', '聊天上下文配置无效')
    return data
  }
}

/** Every mode is listed exactly once, and there is at least one. */
function isSound({ modes, ...usual }: ChatContextLimits): boolean {
  const names = new Set(modes.map(({ mode }) => mode))
  // `usual` holds the fields beside `modes`, so the defaults, the counts and the mode numbers all
  // have to pass `isCount`.
  const counts = [usual, ...modes].flatMap(limit => Object.values(limit))
  return modes.length > 0 && names.size === modes.length && counts.every(isCount)
}

export const contextLimits = perAccount(account => new ChatContextLimitsService(account))
