import { makeAutoObservable, observableRef } from 'mobx'
import { flag } from '../common/record'
import { track } from '../common/track'
import { t } from '../i18n'
import { userManager } from '../session'
import { storedPerUser } from '../storage'
import { confirm } from '../ui'
import { finishedResults, type GenerateKind, type GenerateTask, isTaskFinished, type Wish } from './GenerateTask'
import { generations } from './GenerateTaskManager'
import { WishCheck } from './WishCheck'

const asksNoMore = storedPerUser('REGENERATE_REMINDER_DISABLED', flag())

interface Plan<W extends Wish> {
  kind: GenerateKind<W>
  /** What it is about, such as a character. See `GenerateKind.subject`. */
  subject: string
  /** What the user asks for. `null` while something is missing. */
  wish: () => W | null
  /** Prepares the wish before anything is paid. If it returns `false`, nothing is, and the user knows why. */
  before?: (wish: W) => unknown
}

/**
 * Something that a page has made for the user. What can't be made is told before it is paid, and what was made stays
 * until the user is done with it. `DrawingScreen` shows it.
 */
export class DrawingOrder<W extends Wish> {
  /** The addresses of the results that the user wants. */
  chosen: readonly string[] = []
  readonly plan: Plan<W>
  readonly #check: WishCheck<W>

  constructor(plan: Plan<W>, gone: AbortSignal) {
    this.plan = plan
    this.#check = new WishCheck({ ...plan, isOpen: () => !this.task }, gone)
    makeAutoObservable(this, { plan: false, chosen: observableRef }, { autoBind: true })
    generations().shownBy(plan.kind, plan.subject, gone)
  }

  /** What is made, by its name in events. */
  get type(): string {
    return this.plan.kind.type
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
    return this.#check.missing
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
    if (!(await this.#check.isTold())) return false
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
    const { selfieCount } = userManager.quota.remaining
    const text = task.price ? t('resultDiscardedGemsLost', task.price) : t('resultDiscardedFreeAttempts', selfieCount)
    const question = { name: 'RegenerateDialog', text, confirm: t('discard'), skip: asksNoMore }
    track('AIRegenerateClick', { type: plan.kind.type })
    if (!plan.kind.areKept && !(await confirm(question))) return
    track('AIRegenerateConfirm', { type: plan.kind.type })
    this.finish()
  }

  /** The user has what they want. */
  finish() {
    if (this.task) generations().discard(this.task)
  }
}
