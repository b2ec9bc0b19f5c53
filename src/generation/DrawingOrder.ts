import { makeAutoObservable, observableRef, reaction } from 'mobx'
import { t } from '../i18n'
import { confirm } from '../ui'
import { finishedResults, type GenerateKind, type GenerateTask, isTaskFinished, type Wish } from './GenerateTask'
import { generations } from './GenerateTaskManager'

interface Plan<W extends Wish> {
  kind: GenerateKind<W>
  /** What it is about, such as a character. See `GenerateKind.subject`. */
  subject: string
  /** What the user asks for. `null` while something is missing. */
  wish: () => W | null
  /** Prepares the wish before anything is paid. If it returns `false`, nothing is, and the user knows why. */
  before?: (wish: W) => unknown
}

/** In milliseconds, after the last change. */
const checkAfter = 600

/**
 * Something that a page has made for the user. What can't be made is told before it is paid, and what was made stays
 * until the user is done with it. `DrawingScreen` shows it.
 */
export class DrawingOrder<W extends Wish> {
  /** The addresses of the results that the user wants. */
  chosen: readonly string[] = []
  /** What the service says about a wish. */
  answer = { about: '', missing: '' }
  readonly plan: Plan<W>

  constructor(plan: Plan<W>, gone: AbortSignal) {
    this.plan = plan
    makeAutoObservable(this, { plan: false, chosen: observableRef, answer: observableRef }, { autoBind: true })
    generations().shownBy(plan.kind, plan.subject, gone)
    reaction(
      () => (this.task ? '' : this.#wording),
      wording => wording && void this.#check(),
      { delay: checkAfter, fireImmediately: true, signal: gone },
    )
  }

  /** What is being made, or waits for the user. */
  get task(): GenerateTask | undefined {
    return generations().of(this.plan.kind, this.plan.subject)
  }

  get isRunning(): boolean {
    return this.task !== undefined && !isTaskFinished(this.task)
  }

  /** The addresses of what is finished. */
  get made(): readonly string[] {
    return this.task ? finishedResults(this.task).map(({ url }) => url) : []
  }

  /** What will not be in the result. */
  get missing(): string {
    return this.answer.about === this.#wording ? this.answer.missing : ''
  }

  /** In gems. `null` while something is missing. */
  get price(): number | null {
    const wish = this.plan.wish()
    return wish && this.plan.kind.price(wish)
  }

  /** Returns `false` if nothing has begun: the user knows why, and may ask again. */
  async begin(): Promise<boolean> {
    const { kind, wish, before } = this.plan
    const first = wish()
    if (!first || (await before?.(first)) === false) return false
    const wanted = wish()
    if (!wanted || !generations().canPay(kind, wanted)) return false
    if (this.answer.about !== this.#wording) {
      await this.#check()
      if (this.missing) return false
    }
    this.choose([])
    return generations().start(kind, wanted)
  }

  toggle(url: string) {
    this.choose(this.chosen.includes(url) ? this.chosen.filter(other => other !== url) : [...this.chosen, url])
  }

  choose(chosen: readonly string[]) {
    this.chosen = chosen
  }

  /** Back to the wish. What was made was paid for, so the user is asked whether it may be lost. */
  async startOver() {
    const { task, plan } = this
    if (!task) return
    const question = { text: t('resultDiscardedGemsLost', task.price), confirm: t('discard') }
    if (plan.kind.areKept || (await confirm(question))) this.finish()
  }

  /** The user has what they want. */
  finish() {
    if (this.task) generations().discard(this.task)
  }

  hear(about: string, missing: string) {
    this.answer = { about, missing }
  }

  /** The same wish is only asked about once. */
  get #wording(): string {
    const wish = this.plan.wish()
    return wish && this.plan.kind.missing ? JSON.stringify(wish) : ''
  }

  async #check() {
    const about = this.#wording
    const wish = this.plan.wish()
    const missing = wish && (await this.plan.kind.missing?.(wish))
    if (typeof missing === 'string') this.hear(about, missing)
  }
}
