/*
 * Writes the missing texts of a character in the background. `begin` stores a task and returns its
 * id at once, and `result` is asked with that id until the texts are there. The writing tries the
 * language model first and falls back to `complete` if there is no model, or if it fails or leaves
 * a field empty. Tasks and the latest ideas of each user are kept in memory, so a restart forgets
 * both.
 */
import { characterLengths } from '../../src/contract'
import { Gender, nameOf } from '../../src/models'
import type { LanguageModel } from '../models/LanguageModel'
import { inEnglish } from '../requests/inLanguage'
import { complete, type Texts } from './complete'
import type { Idea } from './ideas'

export interface Wish {
  userId: string
  /** What is there already. */
  texts: Texts
  gender: number
  /** Describes the character's picture. */
  look: string
  picture: Uint8Array | undefined
  /** Of the app. */
  language: string
}

/**
 * `begin` and the map share this object, so setting `texts` on it is what delivers the result.
 */
interface Work {
  userId: string
  texts: Texts | null | undefined
}

/** In milliseconds: after that, nobody comes back for the result. */
const keptFor = 10 * 60_000
/**
 * With 12 remembered, a user's thirteenth idea pushes out the first, which may then be chosen
 * again.
 */
const mostRemembered = 12

/** Writes characters for users who don't want to write everything: with a language model, or from ideas of ours. */
export class Writer {
  readonly #model: LanguageModel | null
  readonly #works = new Map<string, Work>()
  /** The latest ideas of each user. */
  readonly #former = new Map<string, Idea[]>()

  constructor(model: LanguageModel | null) {
    this.#model = model
  }

  /** Returns the id of the task. */
  begin(wish: Wish): string {
    const id = crypto.randomUUID()
    const work: Work = { userId: wish.userId, texts: undefined }
    this.#works.set(id, work)
    // Counts from the start of the task, whether or not it was read, and `unref` lets the process
    // exit meanwhile.
    setTimeout(() => this.#works.delete(id), keptFor).unref()
    void this.#write(wish).then(texts => {
      work.texts = texts
    })
    return id
  }

  /** Undefined while it is being written, and null if there is no such task. */
  result(userId: string, id: string): Texts | null | undefined {
    const work = this.#works.get(id)
    // Somebody else's task looks just like one that doesn't exist.
    return work?.userId === userId ? work.texts : null
  }

  async #write(wish: Wish): Promise<Texts> {
    if (this.#model) {
      try {
        // Without `await`, a rejection would leave the method past this `catch`, and our ideas
        // would never step in.
        return await writtenBy(this.#model, wish)
      } catch (error) {
        console.warn(`The character is written from our ideas: ${error}`)
      }
    }
    const { userId, texts, look, gender, language } = wish
    const { identity } = texts
    const former = this.#former.get(userId) ?? []
    // Ideas are looked up by the English identity. The user's own wording is put back below,
    // unless it was blank.
    const written = complete({ ...texts, identity: inEnglish(identity, language) }, look, gender, former)
    this.#former.set(userId, [...former, written.idea].slice(-mostRemembered))
    return { ...written.texts, ...(identity.trim() && { identity }) }
  }
}

/**
 * Used to present the user's texts and to find the lines of the answer. The prompt spells the same
 * labels out, so both must change together.
 */
const labels: Record<keyof Texts, string> = {
  name: 'Name',
  identity: 'Identity',
  description: 'Description',
  hiddenSecret: 'Secret',
  greeting: 'Greeting',
}
const mostTokens = 900

async function writtenBy(model: LanguageModel, { texts, gender, look, picture }: Wish): Promise<Texts> {
  const fields = Object.keys(labels) as (keyof Texts)[]
  const there = fields.filter(field => texts[field].trim())
  const system = `You invent characters whom people chat with. Write one, warm and surprising, with concrete things in their life, and with a reason why they know the reader. Everybody is an adult, tenderness stays chaste, and there are no brands and nobody real.
Answer with exactly these lines, in the language of what is there already, or else in English:
Name: one or two words
Identity: at most ${characterLengths.identity} letters
Description: three to five sentences in the third person, with the reader as "you"
Secret: one sentence that only the character knows
Greeting: the character's first message, at most ${characterLengths.greeting} letters, with what they do between *asterisks* and a question at the end`
  const content = [
    gender === Gender.unknown ? '' : `The character is ${nameOf(Gender, gender)}.`,
    look && `This is who they are, and how they look: ${look}`,
    ...there.map(field => `${labels[field]}: ${texts[field]}`),
    there.length ? 'Keep these lines, and make the others fit.' : 'Invent everything.',
  ]
  let written = ''
  const message = { role: 'user' as const, content: content.filter(Boolean).join('\n'), picture }
  for await (const piece of model.answer([{ role: 'system', content: system }, message], mostTokens)) written += piece
  const read = (field: keyof Texts) => {
    // The lazy `\W*?` skips the space but keeps an asterisk that opens the text: "Greeting: *She
    // waves.* Hello?" yields "*She waves.* Hello?".
    const [, text = ''] = new RegExp(`^\\W*${labels[field]}\\W*:\\W*?(\\S.*)$`, 'im').exec(written) ?? []
    // What the user wrote wins over the answer and is not shortened.
    return texts[field].trim() ? texts[field] : text.trim().slice(0, characterLengths[field])
  }
  const result = Object.fromEntries(fields.map(field => [field, read(field)])) as unknown as Texts
  if (!fields.every(field => result[field])) throw new Error('The language model left something out')
  return result
}
