/*
 * Runs two steps on one page: choosing topics, then showing characters for them. The topics come
 * from the shared onboarding offer, while the choice and the step live here and are written back
 * into the page's arguments on each change, so that a reload can continue. Going back from the
 * characters leads to the topics, and only from there out of the page. Meeting a character,
 * skipping, or having no topics at all closes it.
 */
import { makeAutoObservable, reaction } from 'mobx'
import { ask } from '../../../api'
import { openBot } from '../../../characters'
import { track } from '../../../common/track'
import { type OnboardingBot, type OnboardingTag, saveOnboarding } from '../../../contract'
import { beforeBack, closePage, reopenWith } from '../../../navigation'
import { onboardingOffer } from './onboardingOffer'

interface OnboardingArgs {
  /** Topics that the user has already chosen. */
  chosen: readonly number[]
  /** Where a reload finds them. */
  step?: 'tags' | 'characters'
  isByHand?: boolean
}
declare module '../../../navigation' {
  interface Routes {
    '/onboarding': OnboardingArgs
  }
}

const mostTags = 10

/** Lets newcomers choose topics, and shows them whom they could talk to about these. */
export class OnboardingLogic {
  step: 'tags' | 'characters' = 'tags'
  /** The ids of the chosen topics, in the order in which they were chosen. */
  chosen: readonly number[]
  /** Which of the chosen topics is shown. */
  shownId = 0
  /** Otherwise, the app has chosen. */
  isByHand: boolean
  /**
   * True while a chat is being opened, so that a second tap doesn't open another.
   */
  #isOpening = false
  readonly #gone: AbortSignal

  constructor(args: OnboardingArgs, gone: AbortSignal) {
    // Without stored values, the choice decides: an empty one starts with the topics, and [3, 7]
    // starts with the characters and counts as made by hand.
    const { chosen, step = chosen.length ? 'characters' : 'tags', isByHand = chosen.length > 0 } = args
    this.#gone = gone
    this.chosen = chosen
    this.isByHand = isByHand
    makeAutoObservable(this, {}, { autoBind: true })
    if (step === 'characters') this.showCharacters(isByHand ? 'manual' : 'choose_for_me')
    else track('OnboardingTagSelectPageShow')
    if (!this.topics.length) void this.#load()
    // MobX runs the effect only when one of the three values changes, not at the start. It ends
    // with the page's signal.
    reaction(
      (): OnboardingArgs => ({ chosen: this.chosen, step: this.step, isByHand: this.isByHand }),
      args => reopenWith(gone, args),
      { signal: gone },
    )
    // The answer is taken before `showTags`, which sets the step to 'tags'. Computed afterwards,
    // it would be true and the page would be left as well.
    beforeBack(gone, () => {
      const leaves = this.step === 'tags'
      if (!leaves) this.showTags()
      return leaves
    })
  }

  /** All to choose from. They are there, except after a reload. */
  get topics(): readonly OnboardingTag[] {
    return onboardingOffer().data?.tags ?? []
  }

  get tags(): readonly OnboardingTag[] {
    // Keeps the order of choosing. An id without a topic is dropped, and if topics share an id,
    // the last one counts.
    return this.chosen.flatMap(id => this.topics.findLast(({ tagId }) => tagId === id) ?? [])
  }

  get shown(): OnboardingTag | undefined {
    // Falls back to the first chosen topic if `shownId` isn't among them, as with the initial 0.
    return this.tags.find(({ tagId }) => tagId === this.shownId) ?? this.tags[0]
  }

  toggle({ tagId, name }: OnboardingTag) {
    const others = this.chosen.filter(id => id !== tagId)
    // A shorter list means that the topic was chosen, so this tap removes it. Otherwise it is
    // added, unless ten are chosen already; then the choice stays as it is.
    if (others.length < this.chosen.length) this.chosen = others
    else if (others.length < mostTags) this.chosen = [...others, tagId]
    this.isByHand = true
    track('OnboardingTagSelectClick', {
      ...{ type: name, tag_name: name, tag_id: tagId },
      ...{ isSelected: this.chosen.includes(tagId), selected_count: this.chosen.length },
    })
  }

  chooseForMe() {
    const usual = onboardingOffer().data?.defaultTagId
    // If the service's default isn't among the topics, the first one is taken. Only an empty list
    // closes the page.
    const tag = this.topics.find(({ tagId }) => tagId === usual) ?? this.topics[0]
    track('OnboardingChooseForMeClick', { default_tag_id: tag?.tagId })
    if (!tag) return closePage(this.#gone)
    this.chosen = [tag.tagId]
    this.isByHand = false
    this.showCharacters('choose_for_me')
  }

  continue() {
    if (!this.chosen.length) return
    track('OnboardingContinueClick', {
      selected_tag_ids: this.chosen.map(String),
      selected_count: this.chosen.length,
    })
    this.showCharacters('manual')
  }

  showCharacters(selection_type: 'manual' | 'choose_for_me') {
    this.step = 'characters'
    this.shownId = this.chosen[0] ?? 0
    track('OnboardingRecommendationPageShow', { selection_type, selected_count: this.chosen.length })
  }

  showTags() {
    // A choice that the app made is dropped on the way back, so the user starts with nothing
    // marked. Their own choice stays.
    if (!this.isByHand) this.chosen = []
    this.step = 'tags'
    track('OnboardingTagSelectPageShow')
  }

  showTag(id: number) {
    this.shownId = id
  }

  skip() {
    track('OnboardingSkipClick', { selected_count: this.chosen.length })
    closePage(this.#gone)
  }

  async meet({ botId }: OnboardingBot) {
    if (this.#isOpening) return
    this.#isOpening = true
    // Only a choice made by hand is saved. It isn't awaited, so the chat doesn't have to wait for
    // it.
    if (this.isByHand) void ask(saveOnboarding, { tagIdList: this.chosen, botId })
    const isOpen = await openBot(botId, 'new_user_onboarding', { autoFocus: true })
    this.#isOpening = false
    // The way back from the chat leads to the main tabs.
    if (isOpen) closePage(this.#gone)
  }

  async #load() {
    // Needed after a reload, when the offer has no data yet. If there still are no topics, the
    // page has nothing to show.
    await onboardingOffer().prepare()
    if (!this.topics.length) closePage(this.#gone)
  }
}
