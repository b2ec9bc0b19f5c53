/*
 * Shows a refresh button and then a chip for each word. It keeps no list of its own: a tap on a
 * chip hands its word to the parent, which also has to supply other `words` when the button is
 * tapped.
 */
import { t } from '../i18n'
import { WordChip } from './Chip'
import { Icon } from './Icon'

interface Props {
  label: string
  /**
   * Must not repeat a word, as each is its chip's React key.
   */
  words: readonly string[]
  onChoose: (word: string) => unknown
  /** Shows others instead. */
  onChange: () => unknown
}

/** Suggestions below a field, in a row that scrolls to the side. */
export const WordChips = ({ label, words, onChoose, onChange }: Props) => (
  <fieldset aria-label={label} className="-mx-16 flex min-w-0 gap-8 overflow-x-auto px-16">
    <button
      type="button"
      aria-label={t('refresh')}
      onClick={onChange}
      className="tap relative flex size-32 shrink-0 items-center justify-center rounded-full bg-white/5 text-white/80 transition active:scale-96"
    >
      <Icon name="refresh-cw" size={16} />
    </button>
    {words.map(word => (
      <WordChip key={word} label={word} onClick={() => onChoose(word)} />
    ))}
  </fieldset>
)
