/*
 * Draws one choice per option and, if asked to, a text field below them. It keeps no state of its
 * own: choices and words both live in the caller's `answer`, and each change hands `onChange` a
 * new object that the caller must pass back in.
 */
import { t } from '../../i18n'
import { Choice } from '../Chip'
import { TextField } from './TextField'

export interface Answer {
  /** In the order in which they were chosen. */
  reasons: readonly string[]
  /**
   * Stays in the answer when `asksForWords` turns false, since only the field goes away.
   */
  text: string
}

interface Props {
  options: readonly { id: string; text: string }[]
  answer: Answer
  onChange: (answer: Answer) => void
  /** Whether the user should also say it in words. */
  asksForWords: boolean
  lines: number
}

/** Lets the user choose reasons, and say more. */
export const ReasonList = ({ options, answer, onChange, asksForWords, lines }: Props) => {
  const { reasons, text } = answer
  // With ['a', 'b'], tapping 'a' gives ['b'], and tapping it again gives ['b', 'a'].
  const toggle = (id: string) =>
    onChange({ ...answer, reasons: reasons.includes(id) ? reasons.filter(reason => reason !== id) : [...reasons, id] })
  return (
    <div className="flex flex-col gap-8">
      {options.map(option => (
        <Choice
          key={option.id}
          label={option.text}
          chosen={reasons.includes(option.id)}
          onClick={() => toggle(option.id)}
        />
      ))}
      {asksForWords && (
        <TextField
          value={text}
          onChange={words => onChange({ ...answer, text: words })}
          label={t('canYouTellUsMore')}
          maxLength={300}
          counted
          lines={lines}
          autoFocus
          className="[animation:rise_300ms_var(--ease-out)]"
        />
      )}
    </div>
  )
}
