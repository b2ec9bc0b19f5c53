import { addPrompt, deletePrompt, listPrompts, updatePrompt } from '../../src/contract'
import { en } from '../../src/i18n/en'
import type { Parts } from '../parts'
import type { Api } from '../requests/Api'
import { Refusal, Refused } from '../requests/envelope'
import type { Storage } from '../storage'

/** Descriptions of pictures that users keep, the latest first. */
export class Prompts {
  readonly #storage: Storage

  constructor(storage: Storage) {
    this.#storage = storage
    storage.create(`
      create table prompt (
        number integer primary key, userId text not null references user on delete cascade, id text not null unique,
        prompt text not null
      );
      create index promptOfUser on prompt (userId);
    `)
  }

  of(userId: string): { promptId: string; prompt: string }[] {
    const rows = this.#storage.all('select id, prompt from prompt where userId = ? order by number desc', userId)
    return rows.map(({ id, prompt }) => ({ promptId: String(id), prompt: String(prompt) }))
  }

  keep(userId: string, prompt: string, id: string = crypto.randomUUID()): string {
    this.#storage.run('insert into prompt (userId, id, prompt) values (?, ?, ?)', userId, id, prompt)
    return id
  }

  /** Returns `false` if the user has no such prompt. */
  delete(userId: string, id: string): boolean {
    return this.#storage.run('delete from prompt where userId = ? and id = ?', userId, id) > 0
  }
}

export function promptPaths(api: Api, { prompts, storage }: Parts) {
  const isGone = () => new Refusal(Refused.notFound, en.noLongerThere)
  const check = (prompt: string) => {
    if (!prompt.trim()) throw new Refusal(Refused.unreadable, en.enterThePrompt)
  }

  api.own(listPrompts, ({ userId }) => ({ promptList: prompts.of(userId) }))

  api.own(addPrompt, ({ userId, input: { prompt } }) => {
    check(prompt)
    return { promptId: prompts.keep(userId, prompt) }
  })

  api.own(updatePrompt, ({ userId, input: { prompt, promptId } }) => {
    check(prompt)
    storage.transaction(() => {
      if (!prompts.delete(userId, promptId)) throw isGone()
      prompts.keep(userId, prompt, promptId)
    })
    return null
  })

  api.own(deletePrompt, ({ userId, input: { promptId } }) => {
    if (!prompts.delete(userId, promptId)) throw isGone()
    return null
  })
}
