import { storyLengths, storyLimits } from '../../contract'
import { isWorldBegun, isWorldWhole, type StoryUgcDraft, textOf } from '../../models'
import type { Faults } from './StoryForm'

/** By their names in events. */
export const storySteps = ['basic', 'plot', 'world', 'storytelling', 'intro', 'visuals', 'review'] as const
export type StoryStep = (typeof storySteps)[number]

/** What a story lacks, or what is wrong with it, in the order of the page. */
export const faultsIn = (step: StoryStep, draft: StoryUgcDraft): Faults => checks[step](draft)

const checks: Record<StoryStep, (draft: StoryUgcDraft) => Faults> = {
  basic: ({ title, brief, characters }) => ({
    ...missing({ title, brief }),
    ...Object.assign({}, ...characters.map(faultsOfPerson)),
  }),
  // A published story may be older than this field.
  plot: ({ plot, userRole, memory, serverContent }) =>
    missing({ plot, userRole, ...(serverContent?.memory !== '' && { memory }) }),
  world: ({ world }): Faults =>
    isWorldBegun(world) && !isWorldWhole(world) ? { world: 'worldDetailsIncomplete' } : {},
  storytelling: ({ style }): Faults =>
    style.genres.length > storyLimits.genres ? { genres: 'chooseUpToTwoGenres' } : {},
  intro({ intro, characters }): Faults {
    const ids = ['', ...characters.map(({ localId }) => localId)]
    const isUnknown = intro.some(
      ({ speakerType, characterLocalId }) => speakerType === 'character' && ids.indexOf(characterLocalId) < 1,
    )
    if (!intro.length) return { intro: 'addIntroSegment' }
    if (isUnknown) return { intro: 'chooseIntroSpeaker' }
    return [...intro.map(textOf).join('')].length > storyLengths.intro ? { intro: 'introMaxLength' } : {}
  },
  visuals: ({ coverUrl, avatarUrl }): Faults => (coverUrl && avatarUrl ? {} : { cover: 'chooseStoryCover' }),
  review: () => ({}),
}

/** Those of the cast alone have the id of somebody before the name of the field. */
export function faultsOfPerson({
  localId,
  name,
  brief,
  gender,
  age,
  images,
  avatarUrl,
}: StoryUgcDraft['characters'][number]): Faults {
  const isAdult = age >= storyLimits.leastAge && age <= storyLimits.mostAge
  return {
    ...(!images.length || !avatarUrl ? { [`${localId}.images`]: 'addCharacterImage' } : {}),
    ...missing({ [`${localId}.name`]: name }),
    ...(isAdult ? {} : { [`${localId}.age`]: age ? 'onlyAdultCharacters' : 'enterCharacterAge' }),
    ...missing({ [`${localId}.gender`]: gender, [`${localId}.brief`]: brief }),
  }
}

const missing = (texts: Record<string, string>): Faults =>
  Object.fromEntries(
    Object.entries(texts)
      .filter(([, text]) => !text.trim())
      .map(([field]) => [field, 'completeThisField']),
  )
