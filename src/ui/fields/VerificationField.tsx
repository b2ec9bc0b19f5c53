import { useId, useState } from 'react'
import { t } from '../../i18n'
import { Reason } from './Reason'

const length = 6

interface Props {
  value: string
  /** Called with the digits entered so far. */
  onChange: (code: string) => void
  /** Why the last code was refused. Shown until the user types again. */
  error?: string
  autoFocus?: boolean
}

/** Six boxes over one invisible field, so that pasting and the phone's code suggestions work. */
export function VerificationField({ value, onChange, error = '', autoFocus }: Props) {
  const [focused, setFocused] = useState(false)
  const reason = useId()
  const active = Math.min(value.length, length - 1)
  const change = (text: string) => {
    const code = text.normalize('NFKC').replace(/\D/g, '').slice(0, length)
    if (code !== value) onChange(code)
  }
  const edge = (i: number) => {
    if (error) return 'edge-danger'
    return focused && i === active ? 'edge-bright' : ''
  }
  return (
    <div>
      <div className="relative flex h-56 justify-between" dir="ltr">
        {Array.from({ length }, (_, i) => (
          <span
            key={i}
            aria-hidden
            className={`flex w-49 items-center justify-center rounded-16 bg-white/5 text-20 font-medium transition ${edge(i)}`}
          >
            {value[i]}
            {focused && i === value.length && (
              <i className="h-24 w-2 rounded-full bg-bright [animation:blink_1040ms_infinite]" />
            )}
          </span>
        ))}
        <input
          value={value}
          onChange={event => change(event.target.value)}
          onFocus={() => setFocused(true)}
          onBlur={() => setFocused(false)}
          // Digits can only be added and removed at the end.
          onSelect={({ currentTarget: field }) => field.setSelectionRange(field.value.length, field.value.length)}
          aria-label={t('enterSixDigitCode')}
          aria-invalid={!!error}
          aria-describedby={error && reason}
          inputMode="numeric"
          autoComplete="one-time-code"
          // biome-ignore lint/a11y/noAutofocus: a page that asks for a code is there for nothing else
          autoFocus={autoFocus}
          className="absolute inset-0 size-full cursor-pointer bg-transparent text-transparent caret-transparent outline-none selection:bg-transparent"
        />
      </div>
      {/* Always takes up room, so that nothing below moves. */}
      <div className="min-h-28">{error && <Reason id={reason}>{error}</Reason>}</div>
    </div>
  )
}
