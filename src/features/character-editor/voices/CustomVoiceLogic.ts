/*
 * Holds a pending choice of voice for one character and saves it. The picker on the page writes
 * into `form`, and `isChanged` compares that with the character the page was opened with. `save`
 * sends the choice, and once it is accepted changes the character in the shared store and closes
 * the page.
 */
import { makeAutoObservable } from 'mobx'
import { ask } from '../../../api'
import { characters } from '../../../characters'
import { track } from '../../../common/track'
import { giveVoice } from '../../../contract'
import { t } from '../../../i18n'
import { botEventParams, isOfficial, type UserModel } from '../../../models'
import { closePage } from '../../../navigation'
import { toast } from '../../../ui'
import { CharacterForm } from '../CharacterForm'

interface CustomVoiceArgs {
  bot: UserModel
}
declare module '../../../navigation' {
  interface Routes {
    '/customVoice': CustomVoiceArgs
  }
}

/** Lets the user choose how somebody else's character sounds to them. */
export class CustomVoiceLogic {
  readonly form: CharacterForm
  readonly #bot: UserModel
  readonly #gone: AbortSignal

  constructor({ bot }: CustomVoiceArgs, gone: AbortSignal) {
    this.#bot = bot
    this.#gone = gone
    this.form = new CharacterForm(bot)
    makeAutoObservable(this, {}, { autoBind: true })
    track('CustomizeVoiceShow', { from: isOfficial(bot) ? 'official_bot' : 'custom_bot', ...botEventParams(bot) })
  }

  get isChanged(): boolean {
    return this.form.bot.voiceId !== this.#bot.voiceId
  }

  async save() {
    const { userId: botId, voiceId } = this.form.bot
    const { result, errorMsg } = await ask(giveVoice, { botId, voiceId }, { signal: this.#gone })
    // A refusal ends here: the page stays open with the choice still in the form, and the store
    // keeps the old voice.
    if (!result) return toast.refused(errorMsg, t('saveFailed'))
    track('CustomizeVoiceApply', botEventParams(this.form.bot))
    characters().change(botId, { voiceId })
    toast.success(t('savedSuccessfully'))
    closePage(this.#gone)
  }
}
