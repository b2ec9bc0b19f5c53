/*
 * Keeps the script of one comic page in a stored draft, has it written by the service and applies
 * the user's changes to it. `draft` and `panels` read that one draft, and each change replaces
 * parts of it through `#keep`. Writing sends one request and then polls until the script is ready
 * or has failed. Beside the draft, the class notes which fields were edited, so that they can be
 * told together when the user turns to another panel or confirms the script.
 */
import { makeAutoObservable } from 'mobx'
import { ask, type NetResultData } from '../../../api'
import { flag } from '../../../common/record'
import { rest } from '../../../common/rest'
import { trackWith } from '../../../common/track'
import { type AnswerOf, getComicScript, writeComicScript } from '../../../contract'
import { type ComicScriptLocalDraftModel, comicDraft } from '../../../generation'
import { t } from '../../../i18n'
import {
  botEventParams,
  type ComicPanelCharacterModel,
  ComicPanelModel,
  type ComicRequestModel,
  ComicScriptStage,
  displayName,
  type UserModel,
} from '../../../models'
import { userManager } from '../../../session'
import { storedPerUser } from '../../../storage'
import { confirm, toast } from '../../../ui'

const asksNoMore = storedPerUser('COMIC_SCRIPT_DELETE_PANEL_REMINDER_DISABLED_', flag())

/**
 * These names are also sent as `field_name` in events, so renaming one changes what is tracked.
 */
type PanelField = 'character' | 'narration' | 'dialogue' | 'action' | 'setting' | 'description'

/** The script of a page, which the user reads and changes before it is drawn. It is kept on the device until then. */
export class ComicScript {
  readonly #bot: UserModel
  /**
   * Ends the requests and the pauses between polls when the page goes.
   */
  readonly #gone: AbortSignal
  readonly #kept: ReturnType<typeof comicDraft>
  readonly #track
  /** What has changed in the open panel. */
  readonly #edited = new Set<PanelField>()

  constructor(bot: UserModel, seriesId: string, gone: AbortSignal) {
    this.#bot = bot
    this.#gone = gone
    this.#track = trackWith(() => botEventParams(bot))
    this.#kept = comicDraft(bot.userId, seriesId)
    makeAutoObservable(this, {}, { autoBind: true })
  }

  get draft(): ComicScriptLocalDraftModel {
    return this.#kept.get()
  }

  get panels(): readonly ComicPanelModel[] {
    return this.draft.panels
  }

  /** Who can be in a panel: the character, the user, and those whom the user has added elsewhere. */
  get everybody(): readonly ComicPanelCharacterModel[] {
    const { userId: botId } = this.#bot
    const { userId, name } = userManager.user
    const both = [
      { characterId: botId, role: 'bot', name: displayName(this.#bot) },
      { characterId: userId, role: 'user', name: name || t('you') },
    ]
    // People from the panels come first and the filter keeps the first of those who are the same,
    // so the name in the script wins over the one in the profile. The character and the user are
    // appended so that they can be chosen even when no panel has them. Blank names are left out.
    const all = [...this.panels.flatMap(({ characters }) => characters), ...both]
    return all.filter((one, i) => one.name.trim() && all.findIndex(other => isSame(one, other)) === i)
  }

  /**
   * The comparison is of JSON text, so the order of the keys counts as well as their values. A
   * draft without panels fits no request.
   */
  isFor(request: ComicRequestModel): boolean {
    return this.panels.length > 0 && JSON.stringify(this.draft.requestSnapshot) === JSON.stringify(request)
  }

  /**
   * Has a script written. Whoever only wants another look keeps the words that they have changed. Returns `false` if there is
   * none; the user then knows why.
   */
  write(requestSnapshot: ComicRequestModel): Promise<boolean> {
    const { panels, requestSnapshot: before } = this.draft
    // If only the colour differs, both stories are equal and the present panels are kept. If the
    // prompt differs, this is `false`, and spreading `false` below adds nothing, so the new panels
    // stay.
    const kept = panels.length > 0 && storyOf(before) === storyOf(requestSnapshot) && { panels }
    const begun = ask(writeComicScript, { prepareRequestId: crypto.randomUUID(), ...requestSnapshot }, this.#options)
    // `kept` goes last so that its panels win. The empty series makes `ComicLogic` take the task
    // id of the script as the series instead.
    return this.#receive(begun, { requestSnapshot, comicSeriesId: '', ...kept })
  }

  /**
   * An empty id closes the open panel. The click has to be tracked before `#open`, because
   * `#trackClick` compares the id with the panel that is open until then.
   */
  expand(panelId: string) {
    if (panelId) this.#trackClick(panelId, 'edit')
    this.#open(panelId)
  }

  /**
   * `field` is only the name for events, while `values` may touch more: removing a character
   * changes the dialogues too. An unknown id leaves the panels as they are.
   */
  change(panelId: string, field: PanelField, values: Partial<ComicPanelModel>) {
    this.#edited.add(field)
    this.#keep({ panels: this.panels.map(panel => (panel.panelId === panelId ? { ...panel, ...values } : panel)) })
  }

  insertAfter(panelId: string) {
    this.#trackClick(panelId, 'add')
    // After the third panel, with index 2, this is 3, the place of the new one. An unknown id
    // gives -1 + 1 = 0, and the panel then goes to the end.
    const at = this.panels.findIndex(panel => panel.panelId === panelId) + 1
    const panel = ComicPanelModel.make({ panelId: `panel_${crypto.randomUUID()}` })
    this.#keep({ panels: this.panels.toSpliced(at || this.panels.length, 0, panel) })
    this.#open(panel.panelId)
  }

  async delete(panelId: string) {
    this.#trackClick(panelId, 'delete')
    // Counted from 1, as on the card.
    const number = this.panels.findIndex(panel => panel.panelId === panelId) + 1
    const question = { name: 'DeletePanel', title: t('deletePanelQuestion', number), confirm: t('delete') }
    if (!(await confirm({ ...question, danger: true, skip: asksNoMore }))) return
    this.#edited.clear()
    // The panels are read only after the question is answered, so the filter works on the draft as
    // it is by then.
    this.#keep({ panels: this.panels.filter(panel => panel.panelId !== panelId), expandedPanelId: '' })
  }

  addCharacter(panelId: string, person: ComicPanelCharacterModel) {
    const { characters } = this.#find(panelId)
    // Compares by `isSame` and not just by id, because a person typed in again has a new id but
    // the same name.
    if (!characters.some(other => isSame(other, person)))
      this.change(panelId, 'character', { characters: [...characters, person] })
  }

  /** Their lines go with them. */
  removeCharacter(panelId: string, id: string) {
    const { characters, dialogues } = this.#find(panelId)
    // Both lists change in one step, so the form is not drawn with lines whose speaker has just
    // left the panel.
    this.change(panelId, 'character', {
      characters: characters.filter(({ characterId }) => characterId !== id),
      dialogues: dialogues.filter(({ characterId }) => characterId !== id),
    })
  }

  addLine(panelId: string) {
    const { characters, dialogues } = this.#find(panelId)
    // The first character speaks until the user picks another. There must be one: the form offers
    // a new line only if the panel has characters.
    const characterId = characters[0]!.characterId
    const line = { dialogueId: `dialogue_${crypto.randomUUID()}`, characterId, text: '' }
    this.change(panelId, 'dialogue', { dialogues: [...dialogues, line] })
  }

  /**
   * An unknown id gives a blank panel instead of `undefined`, so callers can read its lists; the
   * `change` that follows then matches no panel.
   */
  #find(panelId: string): ComicPanelModel {
    return this.panels.find(panel => panel.panelId === panelId) ?? ComicPanelModel.make({ panelId })
  }

  /** Waits while a language model writes it. */
  async #receive(asked: Promise<NetResultData<Script>>, about: Partial<ComicScriptLocalDraftModel>): Promise<boolean> {
    // Each poll overwrites these three. The loop ends when a request fails or when the status is
    // no longer one of `isBeingWritten`.
    let { result, errorMsg, data } = await asked
    while (result && isBeingWritten.includes(data.status)) {
      // The service sets the pace, but a poll waits a second at least: 200 becomes 1000, while
      // 3000 stays.
      await rest(Math.max(1000, data.pollAfterMs), this.#gone)
      ;({ result, errorMsg, data } = await ask(getComicScript, { taskId: data.taskId }, this.#options))
    }
    const { taskId, panels } = data
    // On failure the earlier draft is left untouched. On success `about` is spread last, so panels
    // that the user had changed replace those just received.
    if (!result || !panels.length) toast.refused(errorMsg, t('generationFailedTryAgain'))
    else this.#keep({ taskId, panels, expandedPanelId: '', ...about })
    return result && panels.length > 0
  }

  get #options() {
    return { signal: this.#gone }
  }

  /**
   * Lays the values over the present draft and does not wait for the storage. `insertAfter` calls
   * this twice in a row, so `get` has to return the new panels at once, or the second call would
   * lose them.
   */
  #keep(values: Partial<ComicScriptLocalDraftModel>) {
    void this.#kept.set({ ...this.draft, ...values })
  }

  /**
   * The edits belong to the panel that was open until now, so they are told before the id changes.
   */
  #open(panelId: string) {
    this.tellEdits()
    this.#keep({ expandedPanelId: panelId })
    if (panelId) this.#track('ComicPanelEditCardShow')
  }

  /** Only of panels that are closed. */
  #trackClick(panelId: string, click_type: 'edit' | 'add' | 'delete') {
    if (panelId !== this.draft.expandedPanelId) this.#track('ComicPanelCardClick', { click_type })
  }

  /** The user is done with the open panel. */
  tellEdits() {
    // Being a set, it gives one event per field, however many keystrokes there were. Clearing it
    // keeps the next panel from telling them again.
    for (const field_name of this.#edited) this.#track('ComicPanelFieldEdit', { field_name })
    this.#edited.clear()
  }
}

/** What a comic tells, however it is drawn. */
const storyOf = ({ botId, mode, prompt, chatContent, lang }: ComicRequestModel): string =>
  JSON.stringify([botId, mode, prompt, chatContent, lang])

type Script = AnswerOf<typeof getComicScript>
/**
 * Typed as plain strings so that `includes` takes any status that the service sends.
 */
const isBeingWritten: readonly string[] = [ComicScriptStage.scriptPending, ComicScriptStage.scriptGenerating]

/** Names only tell those apart whom the user has added. */
const isSame = (one: ComicPanelCharacterModel, other: ComicPanelCharacterModel): boolean =>
  one.characterId === other.characterId ||
  (one.role === other.role && one.name.trim().toLowerCase() === other.name.trim().toLowerCase())
