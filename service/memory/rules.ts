import { factsIn, putRight } from './factsIn'

/** The maximum length of the long-term memory, in characters. */
const mostCharacters = 3900

/** Splits a conversation into messages, which each start on a new line. */
const messagesIn = (conversation: string): { isUser: boolean; said: string }[] =>
  conversation
    .split(/^(?=(?:user|assistant): )/m)
    .filter(message => /^(user|assistant): /.test(message))
    .map(message => ({ isUser: message.startsWith('user'), said: message.replace(/^\w+: /, '').trim() }))

function toldIn(conversation: string): string[] {
  const told: string[] = []
  /** What the user's last two messages told. */
  let recent: string[] = []
  for (const { isUser, said } of messagesIn(conversation)) {
    const wrong = isUser && recent.find(fact => putRight(fact, said))
    if (wrong) told[told.lastIndexOf(lineOf(wrong, isUser))] = lineOf(putRight(wrong, said)!, isUser)
    const facts = wrong ? [] : factsIn(said, isUser)
    told.push(...facts.map(fact => lineOf(fact, isUser)))
    if (isUser) recent = [facts.at(-1) ?? '', ...recent.slice(0, 1)]
  }
  return [...new Set(told)]
}

const lineOf = (fact: string, isUser: boolean): string => `[${isUser ? 'user' : 'assistant'}] ${fact}`

/** The reply that means "nothing found". */
const nothing = '.pi'

/** Rules for each task, used without a language model. */
export const rules: Record<string, (text: string) => string> = {
  /** Extracts facts from a conversation. */
  'XKDV-LLM-101': conversation => toldIn(conversation).join('\n') || nothing,

  /** Adds facts to the long-term memory and drops the oldest ones if it is full. */
  'XKDV-LLM-102': text => {
    const [before = '', conversation = ''] = text.split('\n\nConversation messages:\n')
    const known = before.split('\n').filter(line => /^\[\w+\] /.test(line))
    const fresh = toldIn(conversation).filter(line => !known.includes(line))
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
