/*
 * Answers the app's requests about story modes: which modes there are for a user, the mode kept
 * for one character, how stories are told, and a gift of gems where that can't be chosen. Each
 * path hands its work to the shared parts. The gift is looked up and given under the same
 * compensation id, so status and claim speak of one entry.
 */
import {
  claimCompensation,
  compensationId,
  getCompensation,
  getMessageModes,
  getStoryModeSettings,
  setMessageMode,
  setStoryModeSettings,
} from '../../../src/contract'
import { en } from '../../../src/i18n/en'
import type { Parts } from '../../parts'
import type { Api } from '../../requests/Api'
import { Refusal, Refused } from '../../requests/envelope'

const kindsOfChats = [0, 1]
/** Novels are told as they are written. */
const novels = 2

/** What users get once where they can't choose how stories are told. */
const compensation = 30

/** How characters talk, and what it costs. */
export function modePaths(api: Api, { modes, characters, gems, settings }: Parts) {
  // A mode is listed once per kind of chat. Three modes with one default give 2 × 3 + 1 = 7
  // entries.
  api.own(getMessageModes, ({ userId }) => ({
    supportedModes: [
      ...kindsOfChats.flatMap(type => modes.of(userId).map(mode => ({ ...mode, type }))),
      ...modes.of(userId).flatMap(mode => (mode.isDefaultMode ? { ...mode, type: novels } : [])),
    ],
  }))

  // A mode that this user doesn't have is refused before anything is stored.
  api.own(setMessageMode, ({ userId, input: { botId, mode } }) => {
    if (!modes.of(userId).some(known => known.mode === mode)) throw new Refusal(Refused.notFound, en.noLongerThere)
    characters.give(userId, botId, 'messageMode', mode ? String(mode) : '')
  })

  api.own(getStoryModeSettings, ({ userId }) => ({ tabs: modes.storySettings(userId) }))
  api.own(setStoryModeSettings, ({ userId, input: { format, preference } }) =>
    modes.choose(userId, { ...format, ...preference }),
  )

  // Read once, when the paths are set up, not at each request.
  const isOwed = settings.experiments.story_personalize_fix === 'No_Personalize'
  api.own(getCompensation, ({ userId }) => {
    const claimed = gems.has(userId, compensationId)
    return { claimed, claimableGems: isOwed && !claimed ? compensation : 0 }
  })
  // Repeated claims aren't stopped here: the fixed id has to make the second one add nothing.
  api.own(claimCompensation, ({ userId }) => {
    if (!isOwed) throw new Refusal(Refused.notFound, en.noLongerThere)
    gems.give(userId, compensationId, compensation, 'compensation')
  })
}
