/*
 * Collects a complaint about a character and sends it as feedback with the source bot_report. The
 * user needs one target and at least one problem; the description and the single picture are
 * optional. Submitting uploads the picture, then sends the report, and isSent turns true only when
 * the service has accepted it. On a failure the input stays, so the user can try again.
 */
import { makeAutoObservable } from 'mobx'
import { ask } from '../../../api'
import { track } from '../../../common/track'
import { sendFeedback } from '../../../contract'
import { t } from '../../../i18n'
import { botEventParams, type UserModel } from '../../../models'
import { busy, toast } from '../../../ui'
import { Attachments } from './Attachments'

interface ReportArgs {
  bot: UserModel
  /** The place from which it is opened, by its name in events. */
  from: string
}
declare module '../../../navigation' {
  interface Routes {
    '/report': ReportArgs
  }
}

/** What is wrong, by the names that the service knows. */
export const targets = {
  image: 'image',
  message: 'message',
  profile: 'profile',
  creator: 'creator',
  other: 'other',
} as const
/**
 * The keys are sent as reasons, while the values are text keys for the page. Renaming a key
 * changes what the service receives.
 */
export const problems = {
  violent_content: 'violentContent',
  explicit_or_adult_content: 'explicitOrAdultContent',
  hate_speech: 'hateSpeech',
  infringement_of_rights: 'infringementOfRights',
  self_harm: 'selfHarm',
  other_inappropriate_content: 'otherInappropriateContent',
} as const
export type Target = keyof typeof targets
export type Problem = keyof typeof problems

/** A complaint about a character. */
export class ReportLogic {
  target: Target | null = null
  /** In the order in which they were chosen. */
  problems: readonly Problem[] = []
  description = ''
  isSent = false
  readonly attachments = new Attachments(1)
  readonly #args: ReportArgs

  constructor(args: ReportArgs) {
    this.#args = args
    makeAutoObservable(this, { attachments: false }, { autoBind: true })
    track('ReportPageShow', { from: args.from })
  }

  get canSubmit(): boolean {
    return this.target !== null && this.problems.length > 0
  }

  chooseTarget(target: Target) {
    this.target = target
  }

  toggleProblem(problem: Problem) {
    const others = this.problems.filter(other => other !== problem)
    // If filtering removed nothing, the problem wasn't chosen yet and goes to the end. With a and
    // b chosen, toggling a leaves b, and toggling it again gives b, a.
    this.problems = others.length < this.problems.length ? others : [...others, problem]
  }

  describe(description: string) {
    this.description = description
  }

  async submit() {
    // The target is passed on as an argument, so a choice made during the upload doesn't alter
    // this report.
    if (this.target && (await busy(this.#send(this.target)))) this.sent()
  }

  sent() {
    this.isSent = true
  }

  async #send(target: Target): Promise<boolean> {
    const { bot, from } = this.#args
    const imageUrls = await this.attachments.upload()
    // Null means a failed upload, of which the user has been told. An empty list is truthy and
    // goes on without pictures.
    if (!imageUrls) return false
    const description = this.description.trim()
    // The target has no field of its own, so it leads the content: image with the description
    // blurry becomes "image: blurry", and without a description just "image".
    const { result, errorMsg } = await ask(sendFeedback, {
      content: description ? `${target}: ${description}` : target,
      source: 'bot_report',
      score: 0,
      botId: bot.userId,
      botKind: bot.kind,
      reasons: this.problems,
      ...(imageUrls.length > 0 && { imageUrls }),
    })
    if (!result) toast.refused(errorMsg, t('somethingWentWrongSubmitLater'))
    else
      track('ReportSuccess', {
        ...botEventParams(bot),
        reason: this.problems.join(', '),
        category: target,
        has_image: imageUrls.length > 0,
        has_desc: description !== '',
        from,
      })
    return result
  }
}
