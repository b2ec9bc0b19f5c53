import { factsIn, isLasting } from './factsIn'

/** The maximum length of the long-term memory, in characters. */
const mostCharacters = 3900

/** Splits a conversation into messages, which each start on a new line. */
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

/** The reply that means "nothing found". */
const nothing = '.pi'

/** Rules for each task, used without a language model. */
export const rules: Record<string, (text: string) => string> = {
  /** Extracts facts from a conversation. */
  'XKDV-LLM-101': conversation => toldIn(conversation).join('\n') || nothing,

  /** Adds lasting facts to the long-term memory and drops the oldest ones if it is full. */
  'XKDV-LLM-102': text => {
    const [before = '', conversation = ''] = text.split('\n\nConversation messages:\n')
    const known = before.split('\n').filter(line => /^\[\w+\] /.test(line))
    const fresh = toldIn(conversation).filter(line => isLasting(line) && !known.includes(line))
    if (fresh.length === 0) return nothing
    const lines = [...known, ...fresh]
    while (lines.join('\n').length > mostCharacters) lines.shift()
    return lines.join('\n')
  },

  /** Rules can't follow a role play. */
  'XKDV-LLM-103': () => nothing,

  'XKDV-LLM-104': summary,
  'XKDV-LLM-105': summary,
}

/** Keeps the facts of a conversation. */
function summary(text: string): string {
  const [, before = ''] = /^Previous summary:\n([\s\S]*?)\n\nNew conversation:\n/.exec(text) ?? []
  return [before, ...toldIn(text)].filter(Boolean).join('\n') || 'Small talk.'
}
