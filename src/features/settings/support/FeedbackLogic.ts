/*
 * Holds the state of a feedback form, from the choice of a subject to the sent report. The
 * constructor restores a stored draft, and a reaction writes each later change back, so text
 * survives a reload while attachments don't. Submitting checks the email, uploads the attachments,
 * sends the report and, only if that succeeded, removes the draft and closes the page.
 */
import { compareStructural, makeAutoObservable, reaction } from 'mobx'
import { ask } from '../../../api'
import { isEmail } from '../../../common/isEmail'
import { flag, type RecordOf, record, text } from '../../../common/record'
import { track } from '../../../common/track'
import { sendReport } from '../../../contract'
import { t } from '../../../i18n'
import { beforeBack, closePage } from '../../../navigation'
import { storedPerUser } from '../../../storage'
import { busy, toast } from '../../../ui'
import { Attachments } from './Attachments'

declare module '../../../navigation' {
  interface Routes {
    '/feedback': undefined
  }
}

/** What users write to us about, by the names that the service knows. */
export const subjects = {
  imageVideoGeneration: 'imageAndVideoGeneration',
  createCharacter: 'createCharacter',
  accountLogin: 'accountAndLogin',
  bugReport: 'bugReport',
  suggestions: 'suggestions',
  subscriptionPayment: 'subscriptionAndPayment',
} as const
export type Subject = keyof typeof subjects

/**
 * Stored text can be empty or an outdated name. hasOwn also turns down inherited names such as
 * toString, which the in operator would accept.
 */
const isSubject = (name: string): name is Subject => Object.hasOwn(subjects, name)

const lastEmail = storedPerUser('FEEDBACK_EMAIL', text())

/**
 * The stored form is flat: an empty subject stands for none chosen, and the flag for one of the
 * two values of paidFor.
 */
const Draft = record({
  subject: text(),
  isAboutGems: flag(),
  email: text(),
  content: text(),
  steps: text(),
  orderId: text(),
})
/** Phones may close the page while the user looks for a screenshot or an order. */
const feedbackDraft = storedPerUser('FEEDBACK_DRAFT', Draft)

/** First the user chooses a subject, then they write. */
export class FeedbackLogic {
  subject: Subject | null
  /** What was paid. */
  paidFor: 'subscription' | 'gems'
  email: string
  content: string
  /** How the fault comes about. */
  steps: string
  orderId: string
  isEmailWrong = false
  readonly attachments = new Attachments(6, { films: true })
  readonly #gone: AbortSignal

  constructor(_: undefined, gone: AbortSignal) {
    this.#gone = gone
    const { subject, isAboutGems, email, content, steps, orderId } = feedbackDraft.get()
    this.subject = isSubject(subject) ? subject : null
    this.paidFor = isAboutGems ? 'gems' : 'subscription'
    // An email in the draft wins over the one last submitted.
    this.email = email || lastEmail.get()
    this.content = content
    this.steps = steps
    this.orderId = orderId
    // Comes after the fields are filled, as makeAutoObservable only sees properties that exist.
    // Attachments observes itself and is left out.
    makeAutoObservable(this, { attachments: false }, { autoBind: true })
    // The draft getter builds a new object each time, so the values are compared, not the
    // references. The signal ends the saving when the page goes.
    reaction(
      () => this.draft,
      draft => void feedbackDraft.set(draft),
      { equals: compareStructural, signal: gone },
    )
    // From the form, going back returns to the list of subjects, with the text kept. From the list
    // it isn't held up.
    beforeBack(gone, () => {
      if (!this.subject) return true
      this.choose(null)
      return false
    })
  }

  get draft(): RecordOf<typeof Draft> {
    const { subject, paidFor, email, content, steps, orderId } = this
    return { subject: subject ?? '', isAboutGems: paidFor === 'gems', email, content, steps, orderId }
  }

  /**
   * Must ask for the same fields that the form shows for a subject, or the button would stay
   * disabled for no visible reason. The email's format is checked on submit.
   */
  get canSubmit(): boolean {
    const needed = [this.content, this.email]
    if (this.subject === 'bugReport') needed.push(this.steps)
    if (this.subject === 'subscriptionPayment') needed.push(this.orderId)
    return needed.every(text => text.trim() !== '')
  }

  choose(subject: Subject | null) {
    this.subject = subject
  }

  set(values: Partial<Pick<FeedbackLogic, 'email' | 'content' | 'steps' | 'orderId' | 'paidFor'>>) {
    Object.assign(this, values)
    // The mark goes as soon as the email is edited, and stays when other fields change.
    if (values.email !== undefined) this.isEmailWrong = false
  }

  async onTapSubmit() {
    const { subject, attachments } = this
    const email = this.email.trim()
    this.isEmailWrong = !isEmail(email)
    if (!subject || this.isEmailWrong) return
    void lastEmail.set(email)
    track('FeedbackConfirm', { hasEmail: true, hasFile: attachments.list.length > 0, source: subject })
    if (await busy(this.#send(subject, email))) {
      void feedbackDraft.remove()
      toast.success(t('thankYouForFeedback'))
      closePage(this.#gone)
    }
  }

  /**
   * Uploads come first, because the report carries their addresses. If one of three fails, nothing
   * is sent, and the next try uploads only that one.
   */
  async #send(source: Subject, email: string): Promise<boolean> {
    if (!(await this.attachments.upload())) return false
    const { result, errorMsg } = await ask(sendReport, {
      content: this.content.trim(),
      source,
      email,
      attachments: this.attachments.list.map(({ film, url }) => ({ type: film ? 'video' : 'photo', url })),
      ...(source === 'bugReport' && { process_description: this.steps.trim() }),
      ...(source === 'subscriptionPayment' && { sub_option: this.paidFor, order_id: this.orderId.trim() }),
    })
    if (!result) toast.refused(errorMsg, t('somethingWentWrongSubmitLater'))
    return result
  }
}
