import { useRef, useState } from 'react'
import { t } from '../../i18n'

const length = 6

interface Props {
  value: string
  /** Called with the digits so far; the keyboard closes with the last one. */
  onChange: (code: string) => void
  /** The code was refused: the boxes are red until the user goes on typing. */
  hasError?: boolean
  autoFocus?: boolean
}

/** Six boxes over one invisible field, so that pasting and the phone's own suggestion of a code work. */
export function VerificationField({ value, onChange, hasError = false, autoFocus }: Props) {
  const [focused, setFocused] = useState(false)
  const input = useRef<HTMLInputElement>(null)
  const active = Math.min(value.length, length - 1)
  const change = (text: string) => {
    const code = text.replace(/\D/g, '').slice(0, length)
    if (code.length === length) input.current?.blur()
    if (code !== value) onChange(code)
  }
  const edge = (i: number) => {
    if (focused) return i === active ? 'edge-bright' : ''
    return hasError ? 'edge-danger' : ''
  }
  return (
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
        ref={input}
        value={value}
        onChange={event => change(event.target.value)}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        // Digits are only added and taken away at the end.
        onSelect={({ currentTarget: field }) => field.setSelectionRange(field.value.length, field.value.length)}
        aria-label={t('enterSixDigitCode')}
        aria-invalid={hasError}
        inputMode="numeric"
        autoComplete="one-time-code"
        // biome-ignore lint/a11y/noAutofocus: a page that asks for a code is there for nothing else
        autoFocus={autoFocus}
        className="absolute inset-0 size-full cursor-pointer bg-transparent text-transparent caret-transparent outline-none selection:bg-transparent"
      />
    </div>
  )
}
