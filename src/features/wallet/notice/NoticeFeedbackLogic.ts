import { makeAutoObservable, observableRef } from 'mobx'
import { ask } from '../../../api'
import { sendFeedback } from '../../../contract'
import { type PlainTextKey, t } from '../../../i18n'
import { beforeBack, closePage, open } from '../../../navigation'
import { copy } from '../../../platform/clipboard'
import { busy, toast } from '../../../ui'
import { type Question, whyHide, whyReport } from './questions'

interface FeedbackArgs {
  /** Whom the notice is about. */
  botId: string
  wish: 'hide' | 'report'
  /** The user doesn't want to see it again. */
  onDone: () => unknown
}
declare module '../../../navigation' {
  interface Routes {
    '/reportAdSelection': FeedbackArgs
  }
}

interface Step {
  question: Question
  answer: PlainTextKey
  next: Question | undefined
}

/** Asks why the user doesn't want a notice. Their answers lead from one question to the next, and back undoes one. */
export class NoticeFeedbackLogic {
  steps: readonly Step[] = []
  isSent = false
  readonly args: FeedbackArgs
  readonly #gone: AbortSignal

  constructor(args: FeedbackArgs, gone: AbortSignal) {
    this.args = args
    this.#gone = gone
    gone.addEventListener('abort', () => this.isSent && args.onDone())
    makeAutoObservable(this, { args: false, steps: observableRef }, { autoBind: true })
    beforeBack(gone, () => {
      if (this.isSent || this.steps.length === 0) return true
      this.undo()
      return false
    })
  }

  /** Undefined once all is answered. */
  get question(): Question | undefined {
    const last = this.steps.at(-1)
    if (last) return last.next
    return this.args.wish === 'hide' ? whyHide : whyReport
  }

  /** Whoever owns what is shown has to prove it, so they write to us. */
  get isAboutRights(): boolean {
    return this.steps.at(-1)?.answer === 'intellectualProperty'
  }

  undo() {
    this.steps = this.steps.slice(0, -1)
  }

  /** Of whoever hides it, one answer is enough. */
  choose(answer: PlainTextKey, next?: Question) {
    const steps = [...this.steps, { question: this.question!, answer, next }]
    if (this.args.wish === 'hide') return this.#send(steps)
    this.steps = steps
  }

  submit() {
    return this.#send(this.steps)
  }

  async #send(steps: readonly Step[]) {
    const { botId, wish } = this.args
    const reasons = steps.map(({ answer }) => answer)
    const about = { content: reasons.join(', '), source: wish === 'hide' ? 'ads_hide' : 'ads_report', score: 0 }
    const { result, errorMsg } = await busy(ask(sendFeedback, { ...about, botId, reasons }))
    if (result) this.sent()
    else toast.refused(errorMsg)
  }

  sent() {
    this.isSent = true
  }

  async copyId() {
    if (await copy(this.args.botId)) toast.success(t('copied'))
  }

  writeToUs() {
    this.sent()
    this.finish()
    return open('/feedback')
  }

  finish() {
    closePage(this.#gone)
  }
}
