/*
 * Offers the choices of how a story is told as rows of chips, one row for the genres and one for
 * each entry of `groups`. The tables map the stored values to translation keys. A tap goes from
 * `Chips` to `change`, which puts a new `style` into the draft, and the observer then marks the
 * chosen chips anew. Genres may be several up to a limit, while each other group holds a single
 * value.
 */
import { observer } from 'mobx-react-lite'
import { storyLimits } from '../../../contract'
import { type PlainTextKey, t } from '../../../i18n'
import type { StoryStyle } from '../../../models'
import { toast, WordChip } from '../../../ui'
import type { StoryForm } from '../StoryForm'
import { Labelled } from './StoryField'

/** What one can choose, with its names. */
const groups = {
  worldDifficulty: { title: 'storyDifficulty', options: { EASY: 'easy', AVERAGE: 'balanced', DIFFICULT: 'complex' } },
  pacing: { title: 'pacing', options: { SLOW_BURN: 'slow', NATURAL: 'gradual', FAST: 'fast' } },
  pointOfView: {
    title: 'pointOfView',
    options: { FIRST_PERSON: 'firstPerson', SECOND_PERSON: 'secondPerson', THIRD_PERSON: 'thirdPerson' },
  },
  chatTense: { title: 'tense', options: { PRESENT: 'present', PAST: 'past' } },
  replyLength: { title: 'responseLength', options: { SHORT: 'short', MEDIUM: 'medium', LONG: 'detailed' } },
  narrativeDelivery: {
    title: 'contentBalance',
    options: { NORMAL: 'balanced', MORE_DIALOGUE: 'dialogueFocused', MORE_ACTIONS: 'sceneFocused' },
  },
  storytellingStyle: {
    title: 'narrativeTone',
    options: {
      NA: 'default',
      CINEMATIC: 'cinematic',
      TENDER_ROMANCE: 'tenderRomance',
      LIGHTHEARTED: 'lighthearted',
      TENSE_MYSTERY: 'tenseMystery',
    },
  },
} satisfies Partial<Record<keyof StoryStyle, { title: PlainTextKey; options: Record<string, PlainTextKey> }>>

/**
 * Kept apart from `groups` because `style.genres` is a list: a tap adds or removes, where a tap in
 * a group replaces.
 */
const genres = {
  ROMANCE: 'romance',
  MYSTERY: 'mystery',
  FANTASY: 'fantasy',
  SLICE_OF_LIFE: 'sliceOfLife',
  ANGST: 'angst',
  ACTION: 'actionGenre',
  HORROR: 'horror',
} satisfies Record<string, PlainTextKey>

/** How the story is told. Whoever changes nothing gets what suits most. */
export const StyleStep = observer(({ form }: { form: StoryForm }) => {
  const { style } = form.draft
  // `style` is replaced as a whole, so the present values are spread in first. Otherwise choosing
  // a pace would lose the genres and everything else.
  const change = (values: Partial<StoryStyle>) => form.change({ style: { ...style, ...values } }, 'genres')
  const toggle = (genre: string) => {
    // Comparing lengths tells whether the genre was chosen before: if filtering took nothing out,
    // it is new.
    const others = style.genres.filter(other => other !== genre)
    // The limit only stops additions. With a limit of 2 and `['ROMANCE', 'ANGST']`, a tap on
    // `HORROR` leaves both in `others` and warns, while a tap on `ANGST` leaves one and goes on to
    // remove it.
    if (others.length === style.genres.length && others.length >= storyLimits.genres)
      return toast.warn(t('chooseUpToTwoGenres'))
    // A new genre goes to the end, so the list keeps the order of choosing.
    change({ genres: others.length === style.genres.length ? [...others, genre] : others })
  }
  return (
    <div className="flex flex-col gap-24">
      <p className="text-14 text-white/64">{t('chooseHowStoryUnfolds')}</p>
      <Labelled label={t('genresUpToTwo')} fault={form.faults.genres}>
        <Chips labels={genres} isChosen={genre => style.genres.includes(genre)} onChoose={toggle} />
      </Labelled>
      {Object.entries(groups).map(([key, { title, options }]) => (
        <Labelled key={key} label={t(title)}>
          <Chips
            labels={options}
            isChosen={value => style[key as keyof StoryStyle] === value}
            onChoose={value => change({ [key]: value })}
          />
        </Labelled>
      ))}
    </div>
  )
})

interface ChipsProps {
  labels: Record<string, PlainTextKey>
  /**
   * Decides for each value by itself, so the same chips serve a single choice and a choice of
   * several.
   */
  isChosen: (value: string) => boolean
  onChoose: (value: string) => unknown
}

/**
 * Holds no state of its own. Chips stand in the order in which the table lists them.
 */
const Chips = ({ labels, isChosen, onChoose }: ChipsProps) => (
  <div className="flex flex-wrap gap-8">
    {Object.entries(labels).map(([value, label]) => (
      <WordChip key={value} label={t(label)} chosen={isChosen(value)} onClick={() => onChoose(value)} />
    ))}
  </div>
)
