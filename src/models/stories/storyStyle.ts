/*
 * Defines the fields of a story's style, each limited to a fixed list of names. Input is first
 * brought to one spelling, then looked up among the current names and after that among the field's
 * former ones, so genres are compared for duplicates only in their final form.
 */
import { changed, type Field, list, type RecordOf, record } from '../../common/record'

/** One of these, in any spelling. `former` has the names that some of them had before. */
const oneOf = <const V extends string>(
  values: readonly V[],
  usual: NoInfer<V>,
  former: Record<string, NoInfer<V>> = {},
): Field<V> => ({
  parse(value) {
    // "slow-burn" and " Slow burn " both become SLOW_BURN; null becomes NULL, which no list here
    // contains.
    const name = String(value)
      .trim()
      .toUpperCase()
      .replaceAll(/[\s-]+/g, '_')
    // For `pacing`, "gradual" isn't a current name, so `former` turns it into NATURAL. An unknown
    // name gives undefined.
    return values.find(known => known === name) ?? former[name]
  },
  fallback: () => usual,
})

/**
 * Splitting yields plain strings, so the compiler can't catch a misspelt default for genres or
 * tones.
 */
const genres = 'ROMANCE SLICE_OF_LIFE ANGST YANDERE FANTASY ACTION MYSTERY HORROR'.split(' ')
const tones =
  'CINEMATIC TENDER_ROMANCE LIGHTHEARTED TENSE_MYSTERY HIGH_SOCIETY NOIR AFTER_DARK NOSTALGIA BLOCKBUSTER ARCANE MANGA_STYLE IMPENDING_DOOM NA'

/** How a story is told. */
export const StoryStyle = record({
  genres: changed(list(oneOf(genres, 'ROMANCE')), all => [...new Set(all)]),
  storytellingStyle: oneOf(tones.split(' '), 'NA'),
  worldDifficulty: oneOf(['EASY', 'AVERAGE', 'DIFFICULT', 'NIGHTMARE'], 'AVERAGE', {
    BALANCED: 'AVERAGE',
    COMPLEX: 'DIFFICULT',
  }),
  pacing: oneOf(['FAST', 'NATURAL', 'SLOW_BURN'], 'NATURAL', { SLOW: 'SLOW_BURN', GRADUAL: 'NATURAL' }),
  pointOfView: oneOf(['FIRST_PERSON', 'SECOND_PERSON', 'THIRD_PERSON'], 'SECOND_PERSON'),
  chatTense: oneOf(['PAST', 'PRESENT'], 'PRESENT'),
  replyLength: oneOf(['SHORT', 'MEDIUM', 'LONG', 'AUTOMATIC'], 'MEDIUM', { DETAILED: 'LONG' }),
  narrativeDelivery: oneOf(['MORE_DIALOGUE', 'NORMAL', 'MORE_ACTIONS'], 'NORMAL', {
    BALANCED: 'NORMAL',
    DIALOGUE: 'MORE_DIALOGUE',
    SCENE: 'MORE_ACTIONS',
  }),
})
export type StoryStyle = RecordOf<typeof StoryStyle>
