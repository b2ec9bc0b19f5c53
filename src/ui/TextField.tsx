import { type HTMLInputTypeAttribute, type ReactNode, useId } from 'react'
import { Icon } from './Icon'

interface Props {
  value: string
  onChange: (value: string) => void
  /** What it is for, to a screen reader; shown in place of the text while there is none, unless `placeholder` is. */
  label: string
  placeholder?: string
  /** Why the text is refused. */
  error?: string
  /** In characters as a reader counts them. */
  maxLength?: number
  /** Shows how much of `maxLength` is used. */
  counted?: boolean
  /** More than one makes it grow with its text, up to this many. */
  lines?: number
  type?: HTMLInputTypeAttribute
  autoComplete?: string
  autoFocus?: boolean
  disabled?: boolean
  /** The keyboard's own key for sending. */
  onSubmit?: () => unknown
  /** Stands at the end of the field. */
  end?: ReactNode
  className?: string
}

export function TextField({
  value,
  onChange,
  label,
  placeholder = label,
  error,
  maxLength,
  counted,
  lines = 1,
  onSubmit,
  end,
  className = '',
  ...rest
}: Props) {
  const id = useId()
  const reason = `${id}reason`
  const change = (text: string) => onChange(maxLength ? [...text].slice(0, maxLength).join('') : text)
  const shared = {
    id,
    value,
    placeholder,
    'aria-label': label,
    'aria-invalid': !!error,
    'aria-describedby': error ? reason : undefined,
    className: 'min-w-0 flex-1 bg-transparent text-18 font-medium outline-none placeholder:text-white/50',
    ...rest,
  }
  return (
    <div className={className}>
      <label
        htmlFor={id}
        className={`flex min-h-56 items-center gap-8 rounded-16 border-[0.09375rem] bg-white/5 px-16 transition-colors ${error ? 'border-danger' : 'border-transparent focus-within:border-bright'}`}
      >
        {lines > 1 ? (
          <textarea {...shared} rows={lines} onChange={event => change(event.target.value)} />
        ) : (
          <input
            {...shared}
            onChange={event => change(event.target.value)}
            onKeyDown={event => {
              if (event.key === 'Enter' && !event.nativeEvent.isComposing) onSubmit?.()
            }}
          />
        )}
        {counted && maxLength && (
          <span className="text-12 text-white/50">
            {[...value].length}/{maxLength}
          </span>
        )}
        {end}
      </label>
      {error && (
        <p id={reason} role="alert" className="flex items-center gap-6 pt-8 text-14 text-danger">
          <Icon name="circle-alert" size={16} />
          {error}
        </p>
      )}
    </div>
  )
}
