import { useEffect, useRef } from 'react'
import { t } from '../../i18n'
import { Icon } from '../Icon'

interface Props {
  value: string
  onChange: (value: string) => void
  /** Shown while the field is empty. */
  label?: string
  autoFocus?: boolean
  className?: string
}

/** Searches as the user types, without a submit button. */
export function SearchField({ value, onChange, label = t('search'), className = '', ...rest }: Props) {
  const field = useRef<HTMLInputElement>(null)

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
      <input
        ref={field}
        type="search"
        enterKeyHint="search"
        {...rest}
        value={value}
        placeholder={label}
        aria-label={label}
        onChange={event => onChange(event.target.value)}
        onKeyDown={event => event.key === 'Enter' && event.currentTarget.blur()}
        className="h-full min-w-0 flex-1 appearance-none text-14 outline-none placeholder:text-white/50"
      />
    </label>
  )
}
