import { observer } from 'mobx-react-lite'
import { type ReactNode, useEffect, useRef } from 'react'
import { t } from '../../i18n'
import { Icon } from '../Icon'
import { useTyping } from './useTyping'

interface Props {
  value: string
  onChange: (value: string) => void
  /** Shown while the field is empty. */
  label?: string
  /** Shown instead of the label, for example a suggestion. */
  hint?: ReactNode
  /** For fields that react to the search key, too. It hides the keyboard. */
  onSubmit?: () => void
  /** After the button that empties the field. */
  onClear?: () => void
  onFocus?: () => void
  autoFocus?: boolean
  className?: string
}

/** Searches as the user types. */
export const SearchField = observer((props: Props) => {
  const { value, onChange, label = t('search'), hint, onSubmit, onClear, className = '', ...rest } = props
  const field = useRef<HTMLInputElement>(null)
  const typing = useTyping(value, onChange)

  // Scrolling through the results hides the keyboard to make room.
  useEffect(() => {
    const gone = new AbortController()
    const scrolled = ({ target }: Event) => target !== field.current && field.current!.blur()
    document.addEventListener('touchmove', scrolled, { signal: gone.signal, passive: true })
    return () => gone.abort()
  }, [])

  return (
    <label className={`flex h-40 cursor-text items-center gap-8 rounded-12 bg-white/8 px-12 ${className}`}>
      <Icon name="search" size={18} className="text-white/50" />
      <span className="relative h-full min-w-0 flex-1">
        {hint && !value && (
          <span aria-hidden className="absolute inset-0 content-center overflow-hidden text-14 text-white/50">
            {hint}
          </span>
        )}
        <input
          ref={field}
          type="search"
          enterKeyHint="search"
          {...rest}
          placeholder={hint ? undefined : label}
          aria-label={label}
          {...typing.field}
          onKeyDown={event => {
            if (event.key !== 'Enter' || event.nativeEvent.isComposing) return
            event.currentTarget.blur()
            onSubmit?.()
          }}
          className="relative size-full appearance-none text-14 outline-none placeholder:text-white/50 [&::-webkit-search-cancel-button]:hidden"
        />
      </span>
      {value && (
        <button
          type="button"
          aria-label={t('delete')}
          onClick={() => {
            onChange('')
            onClear?.()
            field.current!.focus()
          }}
          className="tap relative text-white/64 transition active:scale-96"
        >
          <Icon name="x" size={18} />
        </button>
      )}
    </label>
  )
})
