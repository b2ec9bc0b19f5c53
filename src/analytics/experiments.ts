import { appConfig } from '../session'

/** Experiments and their arms. The first arm is the default. */
const experiments = {
  ab_reply_chose: ['Hide', 'Show'],
  ab_go_on_test: ['Old', 'New'],
  ab_story_image: ['Old', 'New'],
  ab_explore_search_test: ['Old', 'New'],
  ab_native_ad_v2_test: ['Old', 'New'],
  ab_swipe_rank_test: ['Old', 'New'],
  ab_upload_test: ['Old', 'New'],
  ab_register_test_v5: ['Old', 'New'],
  ab_inter_test_v5: ['Old', 'New'],
  story_personalize_fix: ['Unable', 'Old', 'No_Personalize', 'Price_Personalize'],
  ab_mirabend_vs_self_mem0_ab_test: ['Selfmem0', 'Mirabend'],
  ab_test_mirabend_vs_selfmem0_four_round: ['Selfmem0', 'Mirabend'],
  ab_task_test_v3: ['Old', 'New'],
  ab_comic_model_test: ['Old', 'New'],
  ab_profile_persona_model_test: ['Old', 'New'],
  comic_nextpage_test: ['Old', 'New'],
  comic_script_test: ['Old', 'New'],
  ab_onboarding_test_v2: ['Old', 'New'],
  ab_history_chat_test: ['Old', 'New'],
  feed_card_ui: ['Old', 'New'],
  character_chat_mode: ['Old', 'New'],
  ab_voice_call_unlock_test: ['Old', 'New_Unlock'],
  /** In the new arm, the memory of facts is part of the story modes, and always on. */
  ab_platinum_benefit_test: ['Old', 'New'],
} as const
type Experiments = typeof experiments

const variantOf = (name: string) => appConfig().flagrTests.findLast(test => test.flagrTestName === name)?.variantKey

/** The user's arm of an experiment. Observable. */
export function arm<E extends keyof Experiments>(name: E): Experiments[E][number] {
  const arms: readonly Experiments[E][number][] = experiments[name]
  const variant = variantOf(name)
  return arms.find(arm => arm === variant) ?? arms[0]!
}

/** The maximum length of a message unless something else limits it. The variant's name ends with the number. */
export const messageWordsLimit = (): number =>
  Number(/\d+$/.exec(variantOf('ab_msg_extend') ?? '')?.[0] ?? appConfig().sendMessageWordsLimit)
