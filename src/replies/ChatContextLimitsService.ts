import * as v from 'valibot'
import { netRequest } from '../api'
import { type Account, perAccount } from '../common/account'
import { ChatStreamException } from './ChatStreamException'

const count = v.pipe(v.number(), v.integer(), v.minValue(0))
const ChatContextLimits = v.object({
  default_subscriber_history_count: count,
  modes: v.pipe(
    v.array(v.object({ mode: count, subscriber_history_count: count })),
    v.nonEmpty(),
    v.check(modes => new Set(modes.map(({ mode }) => mode)).size === modes.length),
  ),
})
type ChatContextLimits = v.InferOutput<typeof ChatContextLimits>

/** How much of what was said before the service wants to see, by chat and style of reply. */
class ChatContextLimitsService {
  readonly #account: Account
  readonly #limits = new Map<string, Promise<ChatContextLimits>>()

  constructor(account: Account) {
    this.#account = account
  }

  async historyCount(chatId: string, messageMode: number): Promise<number> {
    let limits = this.#limits.get(chatId)
    if (!limits) {
      limits = this.#ask(chatId)
      this.#limits.set(chatId, limits)
      limits.catch(() => this.#limits.delete(chatId))
    }
    const { modes, default_subscriber_history_count: usual } = await limits
    return modes.find(({ mode }) => mode === messageMode)?.subscriber_history_count ?? usual
  }

  async #ask(botId: string): Promise<ChatContextLimits> {
    const { result, data } = await netRequest.get('/chat/v2/context/limits', { botId }, { signal: this.#account.gone })
    if (!result) throw new ChatStreamException('context_limits_unavailable', '无法获取聊天上下文配置')
    const limits = v.safeParse(ChatContextLimits, data)
    if (!limits.success) throw new ChatStreamException('invalid_context_limits', '聊天上下文配置无效')
    return limits.output
  }
}

export const contextLimits = perAccount(account => new ChatContextLimitsService(account))
