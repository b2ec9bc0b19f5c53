/*
 * Draws the stars of a rating as buttons. It holds no state: a tap gives the star's number,
 * counted from 1, to `onChange`, and the row looks different only once the parent passes a new
 * `count`.
 */
import { Icon } from './Icon'

/** The best rating. */
export const mostStars = 4

interface Props {
  /**
   * With 3, the stars at index 0 to 2 are filled.
   */
  count: number
  onChange: (count: number) => unknown
  /** That of a star, in units of the design. */
  size?: number
  className?: string
}

/** Lets the user rate something. */
export const Stars = ({ count, onChange, size = 20, className = '' }: Props) => (
  <div className={`flex justify-center ${className}`}>
    {Array.from({ length: mostStars }, (_, i) => (
      <button
        key={i}
        type="button"
        aria-label={`${i + 1} / ${mostStars}`}
        aria-pressed={i < count}
        onClick={() => onChange(i + 1)}
        className={`flex items-center justify-center transition active:scale-96 ${i < count ? 'text-gold [animation:pop_300ms]' : 'text-white/50'}`}
        style={{ width: `${(size + 16) / 16}rem`, height: `${Math.max(size + 16, 44) / 16}rem` }}
      >
        <Icon name="star" size={size} fill={i < count} />
      </button>
    ))}
  </div>
)
