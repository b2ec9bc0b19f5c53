/*
 * Connects the page of a voice call to the `Call` it is given. The call exists before this object
 * and may go on after it: minimizing closes the page alone, while `leave` ends the call and may
 * ask for a rating. In the other direction, the page closes itself once the call is over.
 */
import { makeAutoObservable, reaction } from 'mobx'
import { ask } from '../../api'
import type { Call } from '../../calls'
import { track } from '../../common/track'
import { callRecordId, rateCall } from '../../contract'
import { t } from '../../i18n'
import { botEventParams } from '../../models'
import { beforeBack, closePage } from '../../navigation'
import { userManager } from '../../session'
import { askForText, showStarRating } from '../../ui'
import { CallPictures } from './CallPictures'

const longestLine = 300
/** In seconds: shorter calls leave nothing to judge. */
const fewSeconds = 10

/** The page of the call that is going on. */
export class CallLogic {
  readonly call: Call
  readonly pictures: CallPictures
  /**
   * Decided once, on opening: a page reopened after the call was answered doesn't show the tip
   * again.
   */
  isTipShown: boolean
  readonly #gone: AbortSignal

  constructor({ call }: { call: Call }, gone: AbortSignal) {
    this.call = call
    this.pictures = new CallPictures(call.bot, gone)
    this.#gone = gone
    this.isTipShown = userManager.quota.remaining.voiceCallMinutes > 0 && this.call.state === 'calling'
    if (this.isTipShown) track('FreeCallTipShow')
    // `call` and `pictures` are left out, so MobX doesn't convert these references. Binding lets
    // the page pass the methods as handlers.
    makeAutoObservable(this, { call: false, pictures: false }, { autoBind: true })
    // Nobody hangs up by accident.
    beforeBack(gone, () => false)
    // It may be over before the page is there.
    reaction(
      () => call.isOver,
      isOver => isOver && setTimeout(closePage, 0, gone),
      { signal: gone, fireImmediately: true },
    )
  }

  minimize() {
    track('CallPageZoomOutClick')
    closePage(this.#gone)
  }

  closeTip() {
    this.isTipShown = false
    track('FreeCallTipHideClick')
  }

  /** Lets the user type what was misunderstood. */
  async correct() {
    // Takes the caption as it is now, so speech that arrives during editing doesn't change the
    // text being corrected.
    const what = { title: t('whatYouSaid'), label: t('whatYouSaid'), value: this.call.ownCaption }
    await askForText(
      'CallText',
      { ...what, maxLength: longestLine, lines: 3, required: true, action: t('send') },
      async text => {
        this.call.write(text)
        return true
      },
    )
  }

  async leave() {
    const { call } = this
    // Keeps its own reference to the call, since the page may close in the meantime. A call of 9
    // seconds is not rated, one of 10 is.
    if ((await call.leave()) && call.seconds >= fewSeconds) await rate(call)
  }
}

async function rate({ bot, id, seconds }: Call) {
  track('VoiceCallFeedbackShow', botEventParams(bot))
  await showStarRating('CallEndRateBottomSheet', 'callEnd', (score, content, reasons) => {
    const feedback = { star: score, feedback: content !== '', call_run_seconds: seconds }
    track('VoiceCallFeedbackSuccess', { ...botEventParams(bot), ...feedback })
    return ask(rateCall, { botId: bot.userId, msgId: callRecordId(id), content, score, reasons })
  })
}
