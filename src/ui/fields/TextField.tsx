import { observer } from 'mobx-react-lite'
import { type FocusEvent, type HTMLInputTypeAttribute, type ReactNode, type Ref, useId } from 'react'
import { t } from '../../i18n'
import { MarkedWords } from './MarkedWords'
import { Reason } from './Reason'
import { useTyping } from './useTyping'

interface Props {
  value: string
  onChange: (value: string) => void
  /** The label for screen readers. Also the placeholder, unless `placeholder` is given. */
  label: string
  placeholder?: string
  /** Why the text is refused. */
  error?: string
  /** These words are marked wherever they stand in the text. */
  marked?: readonly string[]
  /** Counted in characters as people see them. Users are told when there is no room for what they add. */
  maxLength?: number
  /** Shows how much of `maxLength` is used. */
  counted?: boolean
  /** If more than one, the field grows with its text up to this many lines. */
  lines?: number
  /** The field itself, if it has several lines. */
  area?: Ref<HTMLTextAreaElement>
  type?: HTMLInputTypeAttribute
  /** The kind of keyboard, if the type doesn't say it. */
  inputMode?: 'numeric'
  autoComplete?: string
  autoFocus?: boolean
  disabled?: boolean
  onFocus?: () => unknown
  /** The keyboard's return key was pressed. */
  onSubmit?: () => unknown
  /** Placed at the end of the field. */
  end?: ReactNode
  className?: string
}

export const TextField = observer(
  ({
    value,
    onChange,
    label,
    placeholder = label,
    error: refusal,
    marked = [],
    maxLength = Number.POSITIVE_INFINITY,
    counted,
    lines = 1,
    area,
    autoFocus,
    onFocus,
    onSubmit,
    end,
    className = '',
    ...rest
  }: Props) => {
    const id = useId()
    const reason = `${id}reason`
    const long = lines > 1
    const { wanted, field } = useTyping(value, onChange, maxLength)
    const error = wanted > maxLength ? t('tooLong', wanted, maxLength) : refusal
    const shared = {
      id,
      ...field,
      placeholder,
      'aria-label': label,
      'aria-invalid': !!error,
      'aria-describedby': error ? reason : undefined,
      autoFocus,
      onFocus: ({ currentTarget }: FocusEvent<HTMLElement>) => {
        // One that has only just appeared may still be half below the edge.
        if (autoFocus) currentTarget.scrollIntoView({ block: 'nearest' })
        onFocus?.()
      },
      ...rest,
    }
    const counter = counted && (
      <span className="text-12 text-white/50">
        {[...value].length}/{maxLength}
      </span>
    )
    return (
      <div className={className}>
        <label
          htmlFor={id}
          className={`flex min-h-56 cursor-text rounded-16 bg-white/5 px-16 transition ${long ? 'flex-col items-end gap-4 py-16' : 'items-center gap-8'} ${error ? 'edge-danger' : 'focus-within:edge-bright'}`}
        >
          <span className={`relative flex min-w-0 ${long ? 'w-full' : 'flex-1'}`}>
            <MarkedWords
              words={marked}
              text={field.value}
              className={
                long ? 'text-16 whitespace-pre-wrap wrap-break-word' : 'text-18 leading-56 font-medium whitespace-pre'
              }
            />
            {long ? (
              <textarea
                {...shared}
                ref={area}
                style={{ maxHeight: `${lines * 1.375}rem` }}
                className="relative field-sizing-content min-h-66 w-full scroll-my-40 resize-none text-16 outline-none placeholder:text-white/50"
              />
            ) : (
              <input
                {...shared}
                onKeyDown={event => {
                  if (event.key === 'Enter' && !event.nativeEvent.isComposing) onSubmit?.()
                }}
                className="relative h-56 min-w-0 flex-1 scroll-my-40 text-18 font-medium outline-none placeholder:text-white/50"
              />
            )}
          </span>
          {counter}
          {end}
        </label>
        {error && <Reason id={reason}>{error}</Reason>}
      </div>
    )
  },
)
