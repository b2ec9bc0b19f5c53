import { factsIn, isLasting } from './factsIn'

/** How long the long-term memory may grow, in characters. */
const mostCharacters = 3900

/** A conversation as the app sends it: each message begins on a line of its own. */
const messagesIn = (conversation: string): { isUser: boolean; said: string }[] =>
  conversation
    .split(/^(?=(?:user|assistant): )/m)
    .filter(message => /^(user|assistant): /.test(message))
    .map(message => ({ isUser: message.startsWith('user'), said: message.replace(/^\w+: /, '').trim() }))

const toldIn = (conversation: string): string[] => [
  ...new Set(
    messagesIn(conversation).flatMap(({ isUser, said }) =>
      factsIn(said, isUser).map(fact => `[${isUser ? 'user' : 'assistant'}] ${fact}`),
    ),
  ),
]

/** Nothing to tell. */
const nothing = '.pi'

/** What is done without a language model, by the name of the model that the app asks for. */
export const rules: Record<string, (text: string) => string> = {
  /** Takes facts out of a conversation. */
  'XKDV-LLM-101': conversation => toldIn(conversation).join('\n') || nothing,

  /** Adds what lasts to the long-term memory; the oldest makes room for it. */
  'XKDV-LLM-102': text => {
    const [before = '', conversation = ''] = text.split('\n\nConversation messages:\n')
    const known = before.split('\n').filter(line => /^\[\w+\] /.test(line))
    const fresh = toldIn(conversation).filter(line => isLasting(line) && !known.includes(line))
    if (fresh.length === 0) return nothing
    const lines = [...known, ...fresh]
    while (lines.join('\n').length > mostCharacters) lines.shift()
    return lines.join('\n')
  },

  /** Where a story stands cannot be told by rules. */
  'XKDV-LLM-103': () => nothing,

  'XKDV-LLM-104': summary,
  'XKDV-LLM-105': summary,
}

/** A summary keeps what was told; the rest was talk. */
function summary(text: string): string {
  const [, before = ''] = /^Previous summary:\n([\s\S]*?)\n\nNew conversation:\n/.exec(text) ?? []
  return [before, ...toldIn(text)].filter(Boolean).join('\n') || 'Small talk.'
}
