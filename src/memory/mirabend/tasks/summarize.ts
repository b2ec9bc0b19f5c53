import { rest } from '../../../common/rest'
import type { LlmClient, LlmTask } from '../clients/LlmClient'
import type { Said } from '../store/SessionStore'

const attempts = 3
/** In tokens. Longer messages may be too much for the language model. */
const longestMessage = 4000

/**
 * Summarizes messages. If the language model fails, long messages are only mentioned. If it still fails, this throws, so
 * that no messages are replaced without a summary.
 */
export async function summarize(llm: LlmClient, messages: Said[], task: LlmTask, former?: string): Promise<string> {
  const short = messages.filter(({ tokens }) => tokens <= longestMessage)
  try {
    return await ask(llm, messages, task, former)
  } catch (error) {
    if (short.length === messages.length || short.length === 0) throw error
  }
  const notes = messages
    .filter(({ tokens }) => tokens > longestMessage)
    .map(({ role, tokens }) => `[Large ${role} (~${Math.round(tokens / 1000)}K tokens) omitted from summary]`)
  return `${await ask(llm, short, task, former)}\n\n${notes.join('\n')}`
}

async function ask(llm: LlmClient, messages: Said[], task: LlmTask, former?: string): Promise<string> {
  const conversation = messages.map(({ role, content }) => `${role}: ${content}`).join('\n')
  const question = former
    ? `Previous summary:\n${former}\n\nNew conversation:\n${conversation}`
    : `Summarize the following conversation concisely:\n\n${conversation}`
  for (let attempt = 1; ; attempt++) {
    try {
      return await llm.complete(question, task)
    } catch (error) {
      if (attempt === attempts) throw error
      // Random delays keep many devices from retrying at once.
      await rest(1000 * 2 ** (attempt - 1) * (1 + 0.2 * Math.random()), llm.gone)
    }
  }
}
