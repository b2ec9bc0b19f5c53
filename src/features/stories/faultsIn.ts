/*
 * Finds what is missing or wrong in a draft and returns it as a map from field name to message
 * key; an empty map means that nothing was found. One path checks a whole step, the other only
 * what a drawing needs, and both share the rules for age and blank text. Nothing is stored here:
 * the logic hands the result to the form, which drops a fault when a change names the same field.
 */
import { storyLengths, storyLimits } from '../../contract'
import { isWorldBegun, isWorldWhole, type StoryUgcCharacter, type StoryUgcDraft, textOf } from '../../models'
import type { Faults } from './StoryForm'

/** By their names in events. */
export const storySteps = ['basic', 'plot', 'world', 'storytelling', 'intro', 'visuals', 'review'] as const
/**
 * The position in the list is saved as `draft.step`, so another order would open saved drafts at a
 * different step.
 */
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
  // A world is optional: an untouched one passes, and only one that was begun and left incomplete
  // is a fault.
  world: ({ world }): Faults =>
    isWorldBegun(world) && !isWorldWhole(world) ? { world: 'worldDetailsIncomplete' } : {},
  storytelling: ({ style }): Faults =>
    style.genres.length > storyLimits.genres ? { genres: 'chooseUpToTwoGenres' } : {},
  intro({ intro, characters }): Faults {
    // Only a position of 1 or more is a known speaker, as the first entry belongs to nobody. With
    // ada and tom in the cast, tom gives 2 and passes; somebody since removed gives -1.
    const ids = ['', ...characters.map(({ localId }) => localId)]
    const isUnknown = intro.some(
      ({ speakerType, characterLocalId }) => speakerType === 'character' && ids.indexOf(characterLocalId) < 1,
    )
    if (!intro.length) return { intro: 'addIntroSegment' }
    if (isUnknown) return { intro: 'chooseIntroSpeaker' }
    // Spreading counts code points, so a simple emoji counts as 1 where `.length` gives 2. The
    // composer measures its remaining room the same way, and the two must agree.
    return [...intro.map(textOf).join('')].length > storyLengths.intro ? { intro: 'introMaxLength' } : {}
  },
  visuals: ({ coverUrl, avatarUrl }): Faults => (coverUrl && avatarUrl ? {} : { cover: 'chooseStoryCover' }),
  review: () => ({}),
}

/** Those of the cast alone have the id of somebody before the name of the field. */
export function faultsOfPerson({ localId, name, brief, gender, age, images, avatarUrl }: StoryUgcCharacter): Faults {
  // The order of the spreads is the order of the keys, and the first key is reported in events.
  // That is why `missing` is called twice, with the age in between.
  return {
    ...(!images.length || !avatarUrl ? { [`${localId}.images`]: 'addCharacterImage' } : {}),
    ...missing({ [`${localId}.name`]: name }),
    ...faultOfAge(localId, age),
    ...missing({ [`${localId}.gender`]: gender, [`${localId}.brief`]: brief }),
  }
}

/** What must be known before the cover or somebody of the cast is drawn. */
export function faultsBeforeDrawing(target: string, draft: StoryUgcDraft): Faults {
  const { title, characters, imageSettings } = draft
  const isCover = target === 'cover'
  // A cover without settings stands for the first of the cast. If the cast is empty, nobody
  // matches and only the title is checked.
  const chosen = isCover ? (imageSettings.cover?.characterLocalIds ?? [characters[0]?.localId]) : [target]
  const people = characters.filter(({ localId }) => chosen.includes(localId))
  return Object.assign(isCover ? missing({ title }) : {}, ...people.map(faultsOfSitter))
}

/**
 * Images aren't asked for here, or nobody could get a first one drawn.
 */
const faultsOfSitter = ({ localId, name, gender, age }: StoryUgcCharacter): Faults => ({
  ...missing({ [`${localId}.name`]: name }),
  ...faultOfAge(localId, age),
  ...missing({ [`${localId}.gender`]: gender }),
})

function faultOfAge(localId: string, age: number): Faults {
  // Both limits are included. Outside them, 0 counts as not entered, while 17 gets the message
  // about adults.
  const isAdult = age >= storyLimits.leastAge && age <= storyLimits.mostAge
  return isAdult ? {} : { [`${localId}.age`]: age ? 'onlyAdultCharacters' : 'enterCharacterAge' }
}

/**
 * Text of spaces alone counts as missing: a title of two spaces and a filled brief give a fault
 * for `title` only.
 */
const missing = (texts: Record<string, string>): Faults =>
  Object.fromEntries(
    Object.entries(texts)
      .filter(([, text]) => !text.trim())
      .map(([field]) => [field, 'completeThisField']),
  )
