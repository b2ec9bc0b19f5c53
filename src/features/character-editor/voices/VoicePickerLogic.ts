/*
 * Supplies the voices to choose from, and plays and records the choice. There is one paged list
 * for each tab and another for search results; `list` picks between them by `search` and `tab`.
 * `choose` writes the voice into the form it was given and plays its preview on one shared player.
 * The lists and the player get the signal `gone` from whoever creates the logic.
 */
import { makeAutoObservable } from 'mobx'
import { ask, type NetResultData } from '../../../api'
import { track } from '../../../common/track'
import { findVoices, listVoices } from '../../../contract'
import { t, translated } from '../../../i18n'
import { SoundPlayer } from '../../../media'
import { VoiceGender, VoiceModel } from '../../../models'
import { CustomPagingController, toast } from '../../../ui'
import type { CharacterForm } from '../CharacterForm'
import { voices } from './voices'

const pageSize = 20

/** The lists of voices, with the genders that the service filters by. */
const tabs = {
  All: { gender: null, cacheKey: 'cache_all_voice_key' },
  Feminine: { gender: VoiceGender.feminine, cacheKey: 'cache_f_voice_key' },
  Masculine: { gender: VoiceGender.masculine, cacheKey: 'cache_m_voice_key' },
} as const
type Tab = keyof typeof tabs

export class VoicePickerLogic {
  tab: Tab
  search = ''
  /** The voice that was tapped last. */
  heard = ''
  readonly player: SoundPlayer
  readonly #lists: Record<Tab, CustomPagingController<VoiceModel>>
  readonly #found: CustomPagingController<VoiceModel>
  readonly #form: CharacterForm

  constructor(form: CharacterForm, gone: AbortSignal) {
    this.#form = form
    this.player = new SoundPlayer(gone)
    const gender = voices().get(form.bot.voiceId)?.gender
    // Opens on the tab where the current voice belongs. While that voice isn't known yet, its
    // gender is undefined and the tab is 'All'.
    this.tab = gender === undefined ? 'All' : gender === VoiceGender.feminine ? 'Feminine' : 'Masculine'
    const listOf = ({ gender, cacheKey }: (typeof tabs)[Tab]) =>
      new CustomPagingController<VoiceModel>(
        async (page = 1, signal) => pageOf(page, await ask(listVoices, { page, pageSize, gender }, { signal })),
        gone,
        { id: ({ voiceId }) => voiceId, cacheKey, item: VoiceModel },
      )
    // The three controllers exist side by side, so going back to a tab finds the same one again.
    this.#lists = { All: listOf(tabs.All), Feminine: listOf(tabs.Feminine), Masculine: listOf(tabs.Masculine) }
    this.#found = new CustomPagingController<VoiceModel>(
      async (page = 1, signal) => {
        const found = pageOf(page, await ask(findVoices, { page, pageSize, search: this.search }, { signal }))
        // A refused answer has no `items` and is passed on as it is. Matches by translated name go
        // before the first page only, or they would come again with page 2.
        if (!('items' in found) || page > 1) return found
        return { ...found, items: [...(await this.#named(this.search, signal)), ...found.items] }
      },
      gone,
      { id: ({ voiceId }) => voiceId },
    )
    makeAutoObservable(this, { player: false }, { autoBind: true })
  }

  get list(): CustomPagingController<VoiceModel> {
    return this.search ? this.#found : this.#lists[this.tab]
  }

  showTab(tab: Tab) {
    this.tab = tab
  }

  find(search: string) {
    this.search = search
    // An empty search needs no request, since `list` then returns to that of the tab.
    if (search) void this.#found.restart()
  }

  /** The service only knows the English names of its voices. */
  async #named(search: string, signal: AbortSignal): Promise<VoiceModel[]> {
    const wanted = search.toLowerCase()
    // Compares with the first 100 voices at most, whatever their gender. Either the name or one
    // tag has to contain the text, regardless of case.
    const { data } = await ask(listVoices, { page: 1, pageSize: 100, gender: null }, { signal })
    return data.filter(({ name, tag }) => [name, ...tag].some(word => translated(word).toLowerCase().includes(wanted)))
  }

  /** Chooses a voice and lets the user hear it. Another tap stops it. */
  async choose(voice: VoiceModel) {
    const { voiceId, previewUrl } = voice
    // Has to be read before `heard` changes: otherwise a tap on B while A plays would look like a
    // second tap on B and stop the sound instead of playing B.
    const isHeard = this.heard === voiceId && this.player.state !== 'silent'
    this.heard = voiceId
    voices().keep([voice])
    this.#form.change({ voiceId })
    // The voice stays chosen when its sound is stopped. One without a preview also silences the
    // voice before it.
    if (isHeard || !previewUrl) return this.player.stop()
    track('CreateBotVoiceAudition', { page_type: this.#form.bot.creator ? 'modify' : 'create', voice_id: voiceId })
    await this.player.play(previewUrl).catch(() => toast.error(t('playVoiceFailed')))
  }
}

/**
 * A full page means that there may be another: 20 voices on page 1 give `next` 2, but 7 give null.
 * A refusal is returned unchanged.
 */
const pageOf = (page: number, answer: NetResultData<VoiceModel[]>) =>
  answer.result ? { items: answer.data, next: answer.data.length < pageSize ? null : page + 1 } : answer
