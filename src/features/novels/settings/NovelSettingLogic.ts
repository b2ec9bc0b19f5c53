/*
 * Holds the actions and values behind a novel's settings page. It keeps only the character's id
 * and looks up the novel and the character through it whenever they are needed, so changes in
 * those stores show here. Most actions hand over to helpers of other features, and those that end
 * the reading then close pages according to the answer.
 */
import { makeAutoObservable } from 'mobx'
import { characters, novels, reportBot } from '../../../characters'
import { track } from '../../../common/track'
import { askToDelete, askToExport, askToRestart, giveFeedback } from '../../../messaging'
import { botEventParams, botOfNovel, type NovelDetailModel, UserModel } from '../../../models'
import { closePage, navigation, open } from '../../../navigation'
import { openRole, roleIn } from '../openRole'

declare module '../../../navigation' {
  interface Routes {
    /** `botId` is the character that stands for the novel. */
    '/novelSetting': { botId: string }
  }
}

const from = 'novel_setting'

/** All that can be done with a novel that one reads. */
export class NovelSettingLogic {
  readonly #botId: string
  readonly #gone: AbortSignal

  constructor({ botId }: { botId: string }, gone: AbortSignal) {
    this.#botId = botId
    this.#gone = gone
    // Binding lets the page pass methods such as `logic.restart` as bare handlers.
    makeAutoObservable(this, {}, { autoBind: true })
    track('NovelSettingPageShow', { novel_id: this.novel?.novelId ?? '', ...botEventParams(this.bot) })
  }

  get novel(): NovelDetailModel | undefined {
    return novels().get(characters().get(this.#botId)?.novelId ?? '')
  }

  get bot(): UserModel {
    const known = characters().get(this.#botId)
    // There is always something to show: the known character, else one made from the novel, else
    // one with nothing but the id.
    return known ?? (this.novel ? botOfNovel(this.novel) : UserModel.make({ userId: this.#botId }))
  }

  openInfo() {
    void open('/novelDetail', { botId: this.#botId, from })
  }

  get roleName(): string {
    return (this.novel && roleIn(this.novel)?.name) ?? ''
  }

  openRole() {
    if (this.novel) openRole(this.novel, this.bot)
  }

  openWidget() {
    void open('/addChatWidget', { bot: this.bot })
  }

  /** Begins the story anew, and shows it. */
  async restart() {
    // Closes nothing if the answer is falsy, so the reader stays on the settings. `delete` goes
    // further and closes all pages.
    if (await askToRestart(this.bot, from)) closePage(this.#gone)
  }

  export() {
    return askToExport(this.bot, from)
  }

  backUp() {
    void open('/chatBackup')
  }

  giveFeedback() {
    return giveFeedback(this.bot)
  }

  async delete() {
    if (await askToDelete(this.bot, from)) navigation.closeAll()
  }

  report() {
    return reportBot(this.bot, from)
  }
}
