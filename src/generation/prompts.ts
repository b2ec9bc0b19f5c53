/*
 * Holds the user's kept descriptions for one account and mirrors each change that the service
 * accepts. `load` fetches the list once, and `add`, `update` and `delete` alter it only after a
 * successful answer. Requests end with the account, through its `gone` signal.
 */
import { makeAutoObservable, observableRef } from 'mobx'
import { ask, type NetResultData } from '../api'
import { type Account, perAccount } from '../common/account'
import { addPrompt, deletePrompt, listPrompts, updatePrompt } from '../contract'
import type { PromptModel } from '../models'

/** Descriptions that the user keeps for later pictures. Changes return the service's answer. */
class PromptService {
  /** The latest first. `null` until they are loaded. */
  all: readonly PromptModel[] | null = null
  readonly #gone: AbortSignal
  /**
   * The load that is under way or has succeeded. Callers share it, so the list is requested once;
   * an unsuccessful answer clears it, and the next call tries again.
   */
  #loading: Promise<boolean> | null = null

  constructor({ gone }: Account) {
    this.#gone = gone
    makeAutoObservable(this, { all: observableRef })
  }

  /** Returns `false` if that failed. */
  load(): Promise<boolean> {
    this.#loading ??= this.#load()
    return this.#loading
  }

  async add(prompt: string): Promise<NetResultData> {
    // Otherwise a list that arrives later could overwrite the new entry.
    await this.load()
    const answer = await ask(addPrompt, { prompt }, { signal: this.#gone })
    if (answer.result) this.show([{ prompt, ...answer.data }, ...(this.all ?? [])])
    return answer
  }

  async update(changed: PromptModel): Promise<NetResultData> {
    const answer = await ask(updatePrompt, changed, { signal: this.#gone })
    // A changed description moves to the front, as the latest comes first.
    if (answer.result) this.show([changed, ...this.#without(changed)])
    return answer
  }

  async delete(prompt: PromptModel): Promise<NetResultData> {
    const answer = await ask(deletePrompt, { promptId: prompt.promptId }, { signal: this.#gone })
    if (answer.result) this.show(this.#without(prompt))
    return answer
  }

  /**
   * Also serves as the MobX action for changes after an `await`, which are no longer part of the
   * action that began them. The array is replaced, never altered, because `all` is observed by
   * reference.
   */
  show(prompts: readonly PromptModel[]) {
    this.all = prompts
  }

  async #load(): Promise<boolean> {
    const { result, data } = await ask(listPrompts, {}, { signal: this.#gone })
    if (result) this.show(data.promptList)
    else this.#loading = null
    return result
  }

  #without({ promptId }: PromptModel): PromptModel[] {
    return (this.all ?? []).filter(prompt => prompt.promptId !== promptId)
  }
}

export const prompts = perAccount(account => new PromptService(account))
