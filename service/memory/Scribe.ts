/*
 * Answers memory tasks at once by rules, or through a language model in the background. With a
 * model, `begin` stores a running task and returns its id, and the finished reply later replaces
 * the state that `state` hands out for that id. The tasks are kept in a map of this process, so
 * they don't outlive it.
 */
import type { LanguageModel } from '../models/LanguageModel'
import { prompts } from './prompts'

type State = { status: 'running' } | { status: 'succeeded'; result: object }

const mostTokens = 2000
/** In milliseconds. The app doesn't ask for longer. */
const longestKept = 600_000

/** Extracts and summarizes memories, with a language model or by rules. */
export class Scribe {
  /**
   * If null, `begin` returns the finished completion itself and no task is created.
   */
  readonly #model: LanguageModel | null
  readonly #tasks = new Map<string, { userId: string; state: State }>()

  constructor(model: LanguageModel | null) {
    this.#model = model
  }

  /** Returns a task to poll if a language model is used. */
  async begin(userId: string, task: string, text: string, language: string): Promise<object | null> {
    const { rules } = await import('./rules')
    const byRules = rules[task]
    // An unknown task ends here before anything is stored. `memoryPaths` turns the null into a
    // 404.
    if (!byRules) return null
    if (!this.#model) return completion(byRules(text))
    const id = crypto.randomUUID()
    this.#tasks.set(id, { userId, state: { status: 'running' } })
    // `unref` lets the process exit without waiting for this timer.
    setTimeout(() => this.#tasks.delete(id), longestKept).unref()
    // Not awaited, so that the caller gets the id while the model is still writing.
    void this.#ask(this.#model, task, text, language)
      .catch(error => {
        console.warn(`The memory is written by rules: ${error}`)
        // An empty reply makes the next step fall back on the rules, just as when the model itself
        // answers with nothing.
        return ''
      })
      .then(reply => {
        const result = completion(reply || byRules(text))
        this.#tasks.set(id, { userId, state: { status: 'succeeded', result } })
      })
    return { task_id: id, status: 'running' }
  }

  state(userId: string, id: string): State | null {
    const task = this.#tasks.get(id)
    // The id of another user's task gives the same null as an unknown id.
    return task?.userId === userId ? task.state : null
  }

  async #ask(model: LanguageModel, task: string, text: string, language: string): Promise<string> {
    // `begin` has only checked that `rules` knows the task, so `prompts` must have the same keys.
    const inLanguage = language ? `${prompts[task]} Write in the language with the code "${language}".` : prompts[task]!
    const messages = [
      { role: 'system', content: inLanguage },
      { role: 'user', content: text },
    ] as const
    let reply = ''
    for await (const piece of model.answer([...messages], mostTokens)) reply += piece
    return reply
  }
}

const completion = (content: string) => ({ choices: [{ message: { role: 'assistant', content } }] })
